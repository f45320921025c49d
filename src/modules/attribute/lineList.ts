/*
 * Builds the list of names and values that attribute pages share. `numbered` gives each line its
 * index, the list hands the lines to its cells, and a cell writes the texts and uses the index for
 * its stripe.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import { pageOfPanel } from './AttributeMainUI';
import type { Line } from './sheets';

/**
 * The height is also the step to which the list is cut: from 100 down, 352 are left, which gives
 * 11 lines and a height of 330.
 */
const line = { width: pageOfPanel.width, height: 30 };

const AttributeBasicItemUI = view(
  'ui.tips.AttributeBasicItemUI',
  box(line, [
    image({ name: 'img', skin: 'Attribute/stripe.png', ...line }),
    label({
      name: 'lb_name',
      ...text.caption,
      text: '生命恢复',
      x: gap.edge,
      height: line.height,
      valign: 'middle',
    }),
    label({
      name: 'lb_value',
      ...text.value,
      text: '798110',
      right: gap.edge,
      width: 180,
      height: line.height,
      align: 'right',
      valign: 'middle',
    }),
  ]),
);

/** A name and its value; every second one lies on a stripe. */
class AttributeLine extends AttributeBasicItemUI {
  set dataSource(line: (Line & { idx: number }) | undefined) {
    // A cell without data keeps what it showed before.
    if (!line) return;
    this.lb_name.text = line.name;
    this.lb_value.text = line.value;
    // Indexes start at 0, so the first line is plain, the second striped, the third plain.
    this.img.visible = line.idx % 2 === 1;
  }
}

/** Fills a page from `top` down with whole lines. */
export const lineList = (top: number) =>
  list({
    name: 'list',
    cell: AttributeLine,
    y: top,
    width: line.width,
    height: Math.floor((pageOfPanel.height - top) / line.height) * line.height,
    repeatX: 1,
    scrollBarSkin: 'Common/vscroll.png',
  });

/** Lines as that list takes them. */
export const numbered = (lines: readonly Line[]) => lines.map((one, idx) => ({ ...one, idx }));
