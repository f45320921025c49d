/*
 * Draws one boss name in the list of the field page. The name is written into two labels of
 * different style, and chosen decides which of them is seen; the red dot shows that the boss is
 * free.
 */
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { box, label, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';
import { UIHelper } from '../../../ui/UIHelper';
import { nameButton, nameTab } from '../pageParts';
import type { TbFieldBoss } from '../TbFieldBoss';

const centred = { ...nameTab, align: 'center', valign: 'middle' } as const;

export const BOSSNameItemUI = view(
  'ui.modules.BattleBoss.BOSSNameItemUI',
  box(nameTab, [
    nameButton('btn_name'),
    label({ name: 'lb_name', ...text.caption, ...centred }),
    label({ name: 'lb_select', ...text.value, ...centred }),
  ]),
);

export class FieldBossItem extends BOSSNameItemUI {
  set dataSource(row: TbFieldBoss | undefined) {
    if (!row) return;
    const { type, bossName, level } = row;
    // For this type the level goes into the name: with level 3, '名流' becomes '名流-3转'. Names
    // without that word stay as they are.
    const name = type === GameEnum.BATTLE_RARE_BOSS2 ? bossName.replace('名流', `名流-${level}转`) : bossName;
    this.lb_name.text = this.lb_select.text = name;
    UIHelper.showBtnRedPoint(this.btn_name, Global.model.battleBoss.isFree(row));
  }

  /**
   * Set apart from the row, as the selection changes while the row stays.
   */
  set chosen(isChosen: boolean) {
    this.btn_name.selected = this.lb_select.visible = isChosen;
    this.lb_name.visible = !isChosen;
  }
}
