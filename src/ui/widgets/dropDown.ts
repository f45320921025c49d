/*
 * Lays out the head and the list under the names by which `UIComboBox` finds them. The outer box
 * is only as high as the head, so the list lies beyond its height on either side.
 */
import { box, button, image, label, list } from '../../kit/display/layout';
import { gap, text } from '../theme';

interface DropDownProps<N> {
  name: N;
  x: number;
  y?: number;
  width: number;
  /**
   * Also the offset of an upwards list: with 200 it starts at -200 and ends at the head's top
   * edge.
   */
  listHeight: number;
  /** The skin of the button in its head. */
  arrow: string;
  /** The list unfolds above the head. */
  upwards?: boolean;
}

/** The box of a `UIComboBox`. */
export const dropDown = <const N extends string>({
  name,
  x,
  y = 0,
  width,
  listHeight,
  arrow,
  upwards,
}: DropDownProps<N>) =>
  box({ name, x, y, width, height: gap.thumb }, [
    box({ name: 'head', width, height: gap.thumb }, [
      image({ skin: 'Common/input.png', width, height: gap.thumb }),
      label({ name: 'lb_name', ...text.value, height: gap.thumb, valign: 'middle', x: gap.edge }),
      button({ name: 'btn', skin: arrow, right: 10, centerY: 0, width: 24, height: 24 }),
    ]),
    list({
      name: 'list',
      y: upwards ? -listHeight : gap.thumb,
      width,
      height: listHeight,
      repeatX: 1,
      scrollBarSkin: 'Common/vscroll.png',
    }),
  ]);
