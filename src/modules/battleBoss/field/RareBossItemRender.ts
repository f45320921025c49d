/*
 * A heading cell for a list: a gold-lettered button with a red dot in its corner. Assigning
 * `dataSource` fills both from one kind of boss.
 */
import { Global } from '../../../core/Global';
import { box, button, image, view } from '../../../kit/display/layout';
import { color, fontSize } from '../../../ui/theme';
import { type RareBossTypeVo, RareStatus } from '../BattleBossModel';
import { nameTab } from '../pageParts';

export const kindStrip = { width: nameTab.width, height: 36 } as const;

export const RareBossItemUI = view(
  'ui.modules.BattleBoss.RareBossItemUI',
  box(kindStrip, [
    button({
      name: 'btn_name',
      skin: 'BattleBoss/btnboss4.png',
      ...kindStrip,
      labelSize: fontSize.body,
      labelColors: color.gold,
    }),
    image({ name: 'img_red', skin: 'GameMain/RedPoint.png', right: 2, y: 0 }),
  ]),
);

/** The heading over a kind's bosses. */
export class RareBossItemRender extends RareBossItemUI {
  set dataSource(kind: RareBossTypeVo | undefined) {
    if (!kind) return;
    // Types count from 1 and the names from 0, so type 1 reads index 0. A type without a name
    // gives an empty label.
    this.btn_name.label = Global.model.battleBoss.rareBossTypeNames[kind.type - 1] ?? '';
    this.img_red.visible = kind.status === RareStatus.READY;
  }
}
