import { Button } from '../../kit/display/Button';
import type { Node } from '../../kit/display/Node';

/**
 * Drives the cells that a box holds already, named "item0", "item1" … A cell's child "selectBtn" shows as selected,
 * and its child "selectBox" shows at all, only on the selected cell.
 */
export class UIFixedList<C extends Node = Node> {
  renderHandler: ((cell: C, index: number) => void) | undefined;
  /** Runs when another cell is selected; not when none is. */
  selectHandler: ((index: number) => void) | undefined;
  selectEnabled = true;
  readonly cells: readonly C[];
  private _array: readonly unknown[] = [];
  private _selectedIndex = -1;

  constructor(box: Node) {
    const cells: C[] = [];
    for (let cell; (cell = box.getChildByName(`item${cells.length}`));) cells.push(cell as C);
    this.cells = cells;
    cells.forEach((cell, index) => cell.on('click', this, () => (this.selectedIndex = index)));
    this.showSelected();
  }

  get array(): readonly unknown[] {
    return this._array;
  }
  /** Cells without a value, or with 0, hide. */
  set array(array: readonly unknown[]) {
    this._array = array;
    this.cells.forEach((cell, index) => {
      cell.visible = !!array[index];
      if (cell.visible) this.renderHandler?.(cell, index);
    });
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(index: number) {
    if (!this.selectEnabled || index === this._selectedIndex) return;
    this._selectedIndex = index;
    this.showSelected();
    if (index >= 0) this.selectHandler?.(index);
  }

  private showSelected() {
    this.cells.forEach((cell, index) => {
      const selected = index === this._selectedIndex;
      const button = cell.getChildByName('selectBtn');
      const frame = cell.getChildByName('selectBox');
      if (button instanceof Button) button.selected = selected;
      if (frame) frame.visible = selected;
    });
  }
}
