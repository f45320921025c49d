import type { Attribute } from '../../core/attributes/AttributeModel';
import type { Label } from '../../kit/display/Label';
import { box, build, control, image, label } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { color, fontSize, gap, text } from '../theme';
import { type AttributeLine, attributeLines } from './attributeLines';
import { fitText } from './fitText';

const WIDTH = 400;
const ROW = gap.line + gap.tight;
const NAME = 108;
const ARROW = 22;
/** The stamp gives way to long values, down to its least width. */
const STAMP = { width: 110, height: 80, least: 70 } as const;

const cell = { height: ROW, valign: 'middle' } as const;
const row = box({ height: ROW }, [
  image({ name: 'img_band', skin: 'Common/row.png', left: 0, right: 0, y: 1, height: ROW - 2, alpha: 0.6 }),
  label({ name: 'lb_name', ...text.caption, ...cell, x: gap.edge, width: NAME }),
  label({ name: 'lb_now', ...text.value, ...cell, x: gap.edge + NAME, align: 'right' }),
  image({ name: 'img_arrow', skin: 'Common/jiantou.png', width: ARROW, height: 18, centerY: 0 }),
  label({ name: 'lb_next', ...text.value, ...cell, color: color.enough, align: 'right' }),
]);
const makeRow = () => build(row);

/** Attributes now and at the next level, a row for each; at the top level a stamp stands in place of the next. */
export class AttributeTable extends Node {
  private readonly _rows: ReturnType<typeof makeRow>[] = [];
  private readonly _top = this.addChild(
    build(
      image({
        name: 'img_max',
        skin: 'Common/Maxed.png',
        right: gap.edge,
        centerY: 0,
        zOrder: 1,
        visible: false,
      }),
    ),
  );

  constructor() {
    super();
    this.size(WIDTH, 0);
  }

  /** Without a next level it is at the top. */
  show(now: readonly Attribute[], next: readonly Attribute[] | undefined) {
    this.showLines(attributeLines(now, next), !next);
  }

  /** For values that a page writes in its own way. */
  showLines(lines: readonly AttributeLine[], isTop: boolean) {
    this.draw(lines, true, isTop);
    this._top.visible = isTop;
  }

  /** For what has no levels: one column. */
  showOnly(attributes: readonly Attribute[]) {
    this.showOnlyLines(attributeLines(attributes));
  }

  showOnlyLines(lines: readonly AttributeLine[]) {
    this.draw(lines, false);
    this._top.visible = false;
  }

  private draw(lines: readonly AttributeLine[], hasLevels: boolean, isTop = false) {
    const { _rows: rows, width } = this;
    const room = width - NAME - 2 * gap.edge;
    const column = hasLevels ? (room - ARROW - gap.edge) / 2 : room;
    while (rows.length < lines.length) rows.push(this.addChild(makeRow()));
    rows.forEach((one, i) => (one.visible = i < lines.length));
    // What stands in the second column leaves some of it to longer values in the first.
    const over = Math.max(0, ...lines.map(({ now }, i) => fullWidth(rows[i].lb_now, now) - column));
    const beside = column + ARROW;
    const spare = isTop
      ? beside - STAMP.least
      : Math.min(...lines.map(({ next }, i) => column - fullWidth(rows[i].lb_next, next)));
    const lent = hasLevels ? Math.max(0, Math.min(over, spare)) : 0;
    const stamp = Math.min(STAMP.width, beside - lent);
    this._top.size(stamp, (stamp * STAMP.height) / STAMP.width);
    lines.forEach(({ name, now, next }, i) => {
      const { lb_name, lb_now, img_arrow, lb_next } = rows[i].pos(0, i * ROW).size(width, ROW);
      lb_now.width = column + lent;
      lb_next.width = column - lent;
      img_arrow.x = lb_now.x + lb_now.width + gap.edge;
      lb_next.x = width - gap.edge - lb_next.width;
      fitText(lb_name, name);
      fitText(lb_now, now);
      fitText(lb_next, next);
      // Only what changes catches the eye.
      img_arrow.visible = !!next && next !== now;
      lb_next.color = img_arrow.visible ? color.enough : color.faint;
    });
    this.height = lines.length * ROW;
  }
}

function fullWidth(label: Label, text: string) {
  label.fontSize = fontSize.body;
  label.text = text;
  return label.textWidth;
}

export const attributeTable = control<AttributeTable, NodeProps>(AttributeTable);
