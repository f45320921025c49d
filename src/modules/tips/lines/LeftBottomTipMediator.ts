import { stage } from '../../../kit/stage/Stage';
import { CommonTipMediator, type LineStyle } from './CommonTipMediator';
import type { CommonTipUI } from './CommonTipUI';

const plain: LineStyle = {
  pool: 'LeftBottomTipView',
  limit: 3,
  step: 26,
  dress(line) {
    line.img_bg.visible = false;
    Object.assign(line.html_info, {
      fontSize: 14,
      font: 'Arial',
      color: '#ffffff',
      stroke: 1,
      leading: 8,
      y: 4,
    });
  },
  fit() {},
  place(lines) {
    const widths = lines.children.map(
      (line) => (line as InstanceType<typeof CommonTipUI>).html_info.textWidth,
    );
    lines.pos(Math.round(stage.width / 2 - (Math.max(...widths) + 20) / 2), 200);
  },
};

/** Lines without a background, fewer at a time: what the player gains and loses. */
export class LeftBottomTipMediator extends CommonTipMediator {
  protected override readonly style = plain;
}
