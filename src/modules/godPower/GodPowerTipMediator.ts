/*
 * Shows the titles in a scrolling list, each beside the prestige it takes. The layout and its
 * mediator stand together here: opened gets the pairs from the model's getPreviewArr and a render
 * handler puts them into the cells. GodPowerPage opens it on a click.
 */
import { Global } from '../../core/Global';
import { box, dialog, image, label, list } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { titleSize } from './GodPowerUI';

const { top, side } = dialogInset;
/**
 * The measure for the rest: the dialog is a row plus an inset on both sides, and the heading band
 * is as wide as a row.
 */
const row = { width: 400, height: 72 } as const;
/**
 * Half a row, 200 wide. The headings and the prestige column use it, so the numbers stay centred
 * under their heading.
 */
const half = { width: row.width / 2, align: 'center' } as const;

/**
 * The names in the cell, img_title and lb_need, are what the render handler below takes apart.
 */
export const GodPowerTipUI = dialog(
  'ui.tips.GodPowerTipUI',
  box({ width: row.width + 2 * side, height: 560 }, [
    dialogFrame('GodPower/weiwangchenghao.png'),
    image({ skin: 'Common/band.png', x: side, y: top, width: row.width, height: 32 }),
    label({ ...text.caption, ...half, text: '称号', x: side, y: top + 7 }),
    label({ ...text.caption, ...half, text: '威望值', x: side + half.width, y: top + 7 }),
    list({
      name: 'list',
      cell: box(row, [
        image({ skin: 'Common/row.png', ...row }),
        image({ name: 'img_title', x: 10, y: 4, ...titleSize }),
        label({ name: 'lb_need', ...text.heading, ...half, x: half.width, centerY: 0 }),
      ]),
      x: side,
      y: top + 40,
      width: row.width,
      height: 432,
      spaceY: gap.tight,
      elastic: 200,
      selectEnable: false,
    }),
  ]),
);

/** All titles, each with its prestige. */
export class GodPowerTipMediator extends UIBase<InstanceType<typeof GodPowerTipUI>> {
  override get mdrName() {
    return 'GodPowerTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GodPowerTipUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened() {
    const { godPower } = Global.model;
    const levels = godPower.getPreviewArr();
    // Set before the array, so that the handler is in place when the cells are first drawn. It
    // reads the same levels array that the list gets, so index fits both.
    this._view.list.renderHandler = ({ img_title, lb_need }, index) => {
      img_title.skin = godPower.getTitleByLv(levels[index].lv);
      // The amount comes from the level before: if the first two rows, levels 0 and 1, need 100
      // and 300, the first cell shows title 1 with 100.
      lb_need.text = String(levels[index].needExp);
    };
    this._view.list.array = levels;
  }
}
