/*
 * Draws one tab in the list of solo bosses: setting `dataSource` finds the boss by his map's id,
 * writes his name and settles the red dot.
 */
import type { PersonBossData } from '#proto/copymap';
import { Global } from '../../../core/Global';
import { box, view } from '../../../kit/display/layout';
import { UIHelper } from '../../../ui/UIHelper';
import { nameButton, nameTab } from '../pageParts';
import { PersonalBossType } from '../terms';
import { personalBossOf } from './personalBossOf';

export const NewPersonalBossTabUI = view(
  'ui.modules.BattleBoss.NewPersonalBossTabUI',
  box(nameTab, [nameButton('Button_Name')]),
);

export class PersonalBossItemRender extends NewPersonalBossTabUI {
  set dataSource(entry: PersonBossData | undefined) {
    if (!entry) return;
    const { row, name } = personalBossOf(entry.id);
    this.Button_Name.label = name;
    // The type is tested first, so `canChallenge` is asked for welfare bosses alone.
    const isLit = row?.type === PersonalBossType.WELFARE && Global.model.battleBoss.canChallenge(entry);
    UIHelper.showBtnRedPoint(this.Button_Name, isLit);
  }
}
