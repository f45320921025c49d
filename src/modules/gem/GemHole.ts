/*
 * Draws one gem hole as a cell with a lock, an add button or its gem, and a caption below. `show`
 * sets all the changing parts from the hole on each call, so a cell can be used again for another
 * hole.
 */
import { box, button, image, label, view } from '../../kit/display/layout';
import { color, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { gemIcon, gemOf, openingLevel } from './gemTexts';
import type { TbGem } from './TbGem';

export const HOLE = { width: 84, height: 84 } as const;
const DOT = { x: 62, y: 0 };

export const GemHoleUI = view(
  'ui.modules.Gem.GemHoleUI',
  box({ ...HOLE, mouseEnabled: true }, [
    image({ name: 'itemBg', skin: 'Gem/socket.png', ...HOLE }),
    image({ name: 'item', centerX: 0, centerY: 0, width: 66, height: 66 }),
    image({ name: 'suo', skin: 'GameMain/img_lock.png', centerX: 0, centerY: 0 }),
    button({ name: 'btn_add', skin: 'Gem/add.png', ...HOLE }),
    image({ name: 'img_select', skin: 'Common/xuanzhong.png', x: -3, y: -3, width: 90, height: 90 }),
    label({ name: 'lb_state', ...text.overlay, centerX: 0, y: HOLE.height + 4 }),
  ]),
);

/** A hole of the chosen kind: locked, empty or with its gem. */
export class GemHole extends GemHoleUI {
  show(hole: TbGem | undefined, isSelected: boolean) {
    this.visible = !!hole;
    // The cell is hidden by now, and its other parts keep their last state until a hole comes
    // again.
    if (!hole) return;
    const { isOpen, insetItem } = hole;
    const gem = gemOf(insetItem);
    this.suo.visible = !isOpen;
    // Locked shows the lock, open and empty the add button, open and filled neither of the two.
    this.btn_add.visible = isOpen && !insetItem;
    this.item.skin = gemIcon(insetItem);
    this.img_select.visible = isSelected;
    // An open hole is captioned with its gem's name, or with nothing when empty; a locked one
    // tells the level at which it opens.
    this.lb_state.text = isOpen ? (gem?.name ?? '') : `${openingLevel(hole)}开启`;
    this.lb_state.color = gem?.color ?? color.caption;
    // Called for both values, so that a dot from an earlier hole does not stay.
    UIHelper.showBtnRedPoint(this, hole.isRedPoint, DOT.x, DOT.y);
  }
}
