/*
 * Draws a legend piece as a list cell and opens its tooltip after a long press. Assigning
 * `dataSource` sets the frame, icon, lock, caption and red dot from the piece's present state. A
 * piece changes in place, so it has to be assigned again for the cell to follow.
 */
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { qualityLooks } from '../../ui/cells/quality';
import { playCommonEffect, removeCommonEffect } from '../../ui/effects/commonEffects';
import { color, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import type { LegendEquipVo } from './LegendEquipVo';

export const LEGEND_CELL = { width: 150, height: 80 } as const;
const FRAME = { x: 44, width: 62, height: 62 } as const;
const DOT = { x: 90, y: 0 };
/** Milliseconds. */
const LONG_PRESS = 500;

export const LegendEquipRenderUI = view(
  'ui.modules.Equipment.LegendEquipRenderUI',
  box(LEGEND_CELL, [
    image({ skin: 'GameMain/Cell_01.png', ...FRAME }),
    image({ name: 'img_color', ...FRAME }),
    image({ name: 'img', x: 46, y: 2, width: 58, height: 58 }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', x: 39, y: -5, width: 72, height: 72 }),
    image({ name: 'img_lock', skin: 'GameMain/img_lock.png', x: 84, y: 36, width: 22, height: 24 }),
    label({ name: 'lb_tip', ...text.overlay, color: color.enough, y: 65, width: 150, align: 'center' }),
  ]),
);

/** A legend piece in its slot. A long press opens its tooltip. */
export class LegendEquipRender extends LegendEquipRenderUI {
  private _piece: LegendEquipVo | undefined;
  /**
   * The effect now playing on the frame; empty for none.
   */
  private _effect = '';
  /**
   * Infinity means that no press is being timed: the difference in `release` is then minus
   * infinity and can't pass for a long press.
   */
  private _pressedAt = Infinity;

  constructor() {
    super();
    this.on('down', this, () => (this._pressedAt = performance.now()));
    // Leaving the cell cancels the press, even if the pointer comes back before it is let go.
    this.on('out', this, () => (this._pressedAt = Infinity));
    this.on('up', this, this.release);
  }

  get dataSource(): LegendEquipVo | undefined {
    return this._piece;
  }
  set dataSource(piece: LegendEquipVo | undefined) {
    this._piece = piece;
    if (!piece) return;
    const { isAcitive, baseData, quality } = piece;
    // Inactive pieces, and qualities without a look of their own, take entry 0.
    const { frame, effect } = qualityLooks[isAcitive ? quality : 0] ?? qualityLooks[0];
    this.img_lock.visible = this.img.gray = !isAcitive;
    this.lb_tip.text = isAcitive ? '' : baseData.getLinkStr();
    this.img.skin = Global.iconPath + baseData.icon;
    this.img_color.skin = frame;
    this.shine(effect);
    UIHelper.showBtnRedPoint(this, piece.isCan, DOT.x, DOT.y);
  }

  private shine(effect: string) {
    // Without this check, a refresh of the list would restart the running effect.
    if (effect === this._effect) return;
    removeCommonEffect(this.img_color, this._effect);
    this._effect = effect;
    // The frame is square, so 31 serves for both x and y.
    const middle = FRAME.width / 2;
    if (effect) playCommonEffect(this.img_color, effect, middle, middle, { autoRemove: false });
  }

  private release() {
    // Judged when the pointer is let go: down at 1000 and up at 1600 makes 600, which is long;
    // exactly 500 isn't.
    const isLong = performance.now() - this._pressedAt > LONG_PRESS;
    this._pressedAt = Infinity;
    if (isLong && this._piece) Global.model.legendEquip.showLegendEquipTip(this._piece);
  }
}
