import { box, image, label } from '../../../kit/display/layout';

/** Width of a tooltip's body. The buttons stand to the right of it. */
export const bodyWidth = 308;
export const buttonsX = bodyWidth + 4;

const small = { fontSize: 14, height: 20, valign: 'middle', stroke: 2 } as const;

/** A line of the head: what it tells, and the value. */
export const headRow = <const N extends string>(name: N, text: string, y: number, color = '#f2ceaa') =>
  box({ x: 92, y, width: 208, height: 20 }, [
    label({ ...small, text, color: '#c7baaa' }),
    label({ ...small, name, x: 14 * text.length, color }),
  ]);

/** The head of a tooltip: its colour tells the quality. */
export const head = <const N extends string>(name: N) =>
  box({ x: 4, y: 4, width: 300, height: 100 }, [
    image({ name: 'img_phase', width: 300, height: 100 }),
    image({ name: 'img_propview', skin: 'GameMain/Cell_01.png', x: 12, y: 17, width: 66, height: 66 }),
    label({ name, x: 88, y: 12, height: 26, valign: 'middle', fontSize: 20, bold: true, stroke: 2 }),
    image({ name: 'lb_bind', skin: 'Tipscommon/yibangding.png', right: 4, bottom: 4, scale: 0.9 }),
  ]);

/** The heading of a part of the text. */
export const heading = <const N extends string>(name: N, text = '') =>
  label({ name, text, x: 23, height: 22, valign: 'middle', fontSize: 16, color: '#d2b283', stroke: 2 });

export const divider = <const N extends string>(name: N) =>
  image({ name, skin: 'Tipscommon/qiegexian.png', x: 4, width: 300 });
