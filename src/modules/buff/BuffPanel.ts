import type { Node } from '../../kit/display/Node';
import { Panel } from '../../kit/display/Panel';

/** Lines of different heights, one below the other. */
export class BuffPanel extends Panel {
  /** Between two lines. */
  spaceY = 0;
  private _cells: readonly Node[] = [];

  get cells(): readonly Node[] {
    return this._cells;
  }

  /** The lines before are destroyed; it stays scrolled as far as it can. */
  set cells(cells: readonly Node[]) {
    const { value: scrolled } = this.vScrollBar;
    for (const cell of this._cells) cell.destroy();
    this._cells = cells;
    let y = 0;
    for (const cell of cells) {
      this.addChild(cell).pos(0, y);
      y += cell.height + this.spaceY;
    }
    this.measure();
    this.scrollTo(0, scrolled);
  }

  removeCells() {
    this.cells = [];
  }
}
