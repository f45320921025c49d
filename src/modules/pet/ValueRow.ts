/*
 * Lays out one line of a sheet: a caption, the value now, an arrow and the value to come.
 * `valueRow` embeds it in a window's layout, and the window then calls `show` with texts that are
 * already formatted.
 */
import { box, embed, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';
import { inSheet } from './layoutParts';

const line = { height: 36, valign: 'middle' } as const;

const ValueRowUI = view(
  'ui.modules.Pet.ValueRowUI',
  box({ width: inSheet.width, height: line.height }, [
    image({ skin: 'Common/row.png', width: inSheet.width, height: line.height, alpha: 0.6 }),
    label({ name: 'lb_name', ...text.caption, ...line, x: 12 }),
    label({ name: 'lb_now', ...text.value, ...line, x: 96, width: 114, align: 'right' }),
    image({ name: 'img_arrow', skin: 'Common/jiantou.png', x: 218, width: 22, height: 18, centerY: 0 }),
    label({
      name: 'lb_next',
      ...text.value,
      ...line,
      color: color.enough,
      right: gap.item,
      width: 120,
      align: 'right',
    }),
  ]),
);

/** A value that is no attribute of the player, now and at the next level. */
export class ValueRow extends ValueRowUI {
  set caption(words: string) {
    this.lb_name.text = words;
  }

  /** At the top level it stands alone. */
  show(now: string, next: string | undefined) {
    const isTop = next === undefined;
    this.lb_now.text = isTop ? '' : now;
    this.lb_next.text = isTop ? now : next;
    // Set both ways, as the same row may be shown again for another level.
    this.lb_next.color = isTop ? text.value.color : color.enough;
    this.img_arrow.visible = !isTop;
  }
}

/**
 * `const N` keeps the name as a literal type instead of a plain string.
 */
export const valueRow = <const N extends string>(name: N, caption: string, y: number) =>
  embed(ValueRow, { name, caption, x: inSheet.x, y });
