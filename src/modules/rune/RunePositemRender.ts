/*
 * Draws one rune slot as a cell with its icon, lock, add button, choice frame, level and red dot.
 * The constructor ties the cell to one RuneVo, and onUpDate copies that slot's present state into
 * the named children. Nothing here listens for changes, so the owner has to call onUpDate again
 * once slots, bag or tower progress have changed.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, button, image, label, view } from '../../kit/display/layout';
import { color, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import type { RuneVo } from './RuneVo';
import { FLOORS_PER_SLOT } from './terms';

export const RUNE_CELL = { width: 81, height: 81 } as const;
const TEXT_FLOOR = 3730;
const DOT = { x: 58, y: 0 };
const middle = { centerX: 0, centerY: 0 } as const;
/**
 * The y comes to 81 + 2 = 83, so both labels hang under the cell, outside its own height.
 */
const below = { ...text.overlay, centerX: 0, y: RUNE_CELL.height + 2 } as const;

export const RuneItemUI = view(
  'ui.modules.Rune.RuneItemUI',
  box({ ...RUNE_CELL, mouseEnabled: true }, [
    image({ skin: 'Rune/slot.png', ...RUNE_CELL }),
    image({ name: 'box_icon', ...middle, width: 68, height: 68 }),
    button({ name: 'mcAdd', skin: 'Rune/add.png', ...RUNE_CELL }),
    image({ name: 'img_unlock', skin: 'GameMain/img_lock.png', ...middle }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', ...middle, width: 89, height: 89 }),
    label({ name: 'img_lv', ...below, color: color.bright }),
    label({ name: 'img_tip', ...below, color: color.bright }),
  ]),
);

/** A rune slot. */
export class RunePositemRender extends RuneItemUI {
  constructor(readonly data: RuneVo) {
    super();
  }

  onUpDate(isChosen: boolean) {
    const { data: slot } = this;
    const { isOpen, propVo } = slot;
    this.selectBox.visible = isChosen;
    this.img_unlock.visible = !isOpen;
    // A closed slot shows neither icon nor level, even if it holds a rune; the empty skin clears
    // an earlier picture.
    this.box_icon.skin = isOpen && propVo ? Global.iconPath + propVo.icon : '';
    this.mcAdd.visible = slot.isNewCanAdd;
    this.img_lv.text = isOpen && propVo ? `${slot.level}级` : '';
    this.drawTowerHint();
    UIHelper.showBtnRedPoint(this, slot.isNewHasHongDian, DOT.x, DOT.y);
  }

  /** Only the slot that the player is climbing towards names its floor. */
  private drawTowerHint() {
    const next = Global.model.runeTower.currentchallenge;
    // With F floors per slot, floors 1 to F give band 1 and F + 1 gives band 2; the maximum keeps
    // a 0 in band 1.
    const band = Math.max(1, Math.ceil(next / FLOORS_PER_SLOT));
    // Band 1 belongs to slot 2, so slot 1 never carries a hint.
    this.img_tip.visible = this.data.id === band + 1 && !this.data.isOpen;
    this.img_tip.text = Lang.get(TEXT_FLOOR, band * FLOORS_PER_SLOT);
  }
}
