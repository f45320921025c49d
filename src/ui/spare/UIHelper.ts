import type { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import type { RichText } from '../../kit/display/RichText';
import { UIHelper as Used } from '../UIHelper';

/** `UIHelper` with the centring that layouts do by themselves. */
export class UIHelper extends Used {
  /** Centres so many cells of a list in a width. */
  static resetPosX<C extends Node>(
    list: List<C>,
    count: number,
    width: number,
    leastCellWidth = 62,
    offset = 0,
  ) {
    const cell = Math.max(list.cells[0]?.width ?? 0, leastCellWidth);
    list.x = (width - ((cell + list.spaceX) * count - list.spaceX)) / 2 + offset;
  }

  /** Centres a text on its ground. */
  static resetHtmlPosX(background: Node, html: RichText) {
    html.x = background.x + (background.displayWidth - html.textWidth) / 2;
  }
}
