/*
 * Draws one row of the dungeon's tier list: its number, the level it needs and a mark on the
 * highest open one. The tier comes in through dataSource; the mark is set apart from it, by the
 * page, because it depends on the row's place among all tiers.
 */
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, label, view } from '../../../kit/display/layout';
import { color, gap, text } from '../../../ui/theme';
import type { ExpCopyBase } from '../tables';

const TEXT_TIER = 3328;
const size = { width: 262, height: 58 } as const;
const middle = { height: size.height, valign: 'middle' } as const;

const ExpTierCellUI = view(
  'ui.modules.CopyHall.ExpTierCellUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'img_select', skin: 'Common/rowLight.png', ...size }),
    image({ name: 'img_icon', skin: 'CopyHall/tierOn.png', x: gap.item, centerY: 0 }),
    label({ name: 'lb_level', ...text.heading, ...middle, x: 68 }),
    label({ name: 'lb_need', ...text.caption, ...middle, width: size.width - gap.edge, align: 'right' }),
  ]),
);

/** A tier of the experience dungeon. */
export class ExpTierCell extends ExpTierCellUI {
  set dataSource(tier: ExpCopyBase | undefined) {
    // Without a tier the cell keeps its last texts.
    if (!tier) return;
    const { user } = Global.model;
    const lv = Number(tier.checklv);
    this.lb_level.text = Lang.get(TEXT_TIER, tier.id);
    // Reaching the level is enough: a tier for 80 is faint at level 79 and bright at 80, as in the
    // page's nextTier().
    this.lb_level.color = lv > user.lv ? color.faint : color.bright;
    this.lb_need.text = user.getRoleLvStrByLv(lv);
  }

  set isCurrent(value: boolean) {
    this.img_select.visible = value;
    this.img_icon.skin = value ? 'CopyHall/tierOn.png' : 'CopyHall/tierOff.png';
  }
}
