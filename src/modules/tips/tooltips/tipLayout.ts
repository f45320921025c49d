import { box, image, label } from '../../../kit/display/layout';
import type { Node } from '../../../kit/display/Node';
import { color, fontSize, gap, text } from '../../../ui/theme';

/** A tooltip's body. The buttons stand to the right of it. */
export const BODY = { width: 348, head: 116, textX: gap.edge + gap.tight, textWidth: 312 } as const;
export const buttonsX = BODY.width + gap.tight;
export const tipSize = { width: buttonsX + 112, height: 300 } as const;

const RIM = 4;
const BESIDE_ICON = 96;
const HEAD_LINE = 22;

export const tipText = { ...text.body, fontSize: fontSize.small } as const;

/** A line of the head, from 0: what it tells, and the value. */
export const headRow = <const N extends string>(
  name: N,
  caption: string,
  line: number,
  tone: string = color.text,
) =>
  box({ x: BESIDE_ICON, y: 46 + line * HEAD_LINE }, [
    label({ ...text.overlay, text: caption, color: color.caption }),
    label({ ...text.overlay, name, x: fontSize.small * caption.length, color: tone }),
  ]);

/** Ground and head of a tooltip: the head's colour tells the quality. */
export const ground = <const N extends string>(name: N) =>
  box({}, [
    image({ name: 'img_bg', skin: 'Tipscommon/Bg.png', width: BODY.width, height: tipSize.height }),
    image({ name: 'img_phase', x: RIM, y: RIM, width: BODY.width - 2 * RIM, height: BODY.head - RIM }),
    image({ name: 'img_propview', skin: 'GameMain/Cell_01.png', x: 18, y: 27, width: 66, height: 66 }),
    label({ name, ...text.heading, stroke: 3, strokeColor: color.outline, x: BESIDE_ICON, y: 14 }),
    image({
      name: 'lb_bind',
      skin: 'Tipscommon/yibangding.png',
      x: BODY.width - 76,
      y: BODY.head - 46,
      scale: 0.9,
    }),
  ]);

/** What follows the text: the line above the count panel, and the time that is left. */
export const foot = box({}, [
  image({ name: 'img_shopLine', skin: 'Tipscommon/qiegexian.png', x: RIM, width: BODY.width - 2 * RIM }),
  label({ name: 'lb_timer', ...tipText, color: color.short, x: BODY.textX }),
]);

/** Puts those that show below each other; answers where they end. */
export function stack(nodes: readonly Node[], top: number): number {
  let end = top;
  for (const node of nodes) {
    if (!node.visible) continue;
    node.y = end + gap.item;
    end = node.y + node.height;
  }
  return end;
}
