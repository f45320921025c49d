/*
 * Makes a drop-down of a box that is already laid out. A click on the head toggles the list; a
 * click on a row, or a press outside the box, folds it. Picking a row, assigning `array` and
 * restoring a choice all end in the `curSelIndex` setter, which marks the entry, redraws head and
 * rows, and then tells the handler.
 */
import { Button } from '../../kit/display/Button';
import type { Label } from '../../kit/display/Label';
import type { List } from '../../kit/display/List';
import type { Node, PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { keepChoice } from '../frame/fillAnew';

/** A choice of a drop-down. */
export class UIComboBoxVo {
  selected = false;

  constructor(
    readonly index: number,
    readonly type: number | string,
    /** What the player reads. */
    readonly key: string,
    /** The head's picture while it is chosen. */
    readonly skin = '',
  ) {}
}

/** A drop-down over a box with "head", which holds "lb_name" and "btn", and "list". */
export class UIComboBox {
  private readonly _head: Node;
  private readonly _list: List;
  private readonly _zOrder: number;
  private _array: readonly UIComboBoxVo[] = [];
  private _index = -1;

  /** The handler runs with every choice, also of what was chosen already. */
  constructor(
    private readonly _box: Node,
    rowType: new () => Node,
    private readonly _select?: (index: number) => void,
  ) {
    this._head = _box.getChildByName('head')!;
    this._list = _box.getChildByName('list') as List;
    this._zOrder = _box.zOrder;
    this._list.itemRender = rowType;
    this._list.selectEnable = false;
    this._list.clickHandler = (_cell, index) => {
      // Folded first, so that the list is already shut when the handler runs.
      this.isOpen = false;
      this.curSelIndex = index;
    };
    this._head.on('click', this, () => (this.isOpen = !this.isOpen));
    _box.on('undisplay', this, () => (this.isOpen = false));
    this._list.visible = false;
    keepChoice(_box, () => {
      const index = this._index;
      return () => {
        // The noted index returns only if the choice has moved and an entry still stands there: 3
        // noted, then an array of two, leaves 0 chosen.
        if (index !== this._index && this._array[index]) this.curSelIndex = index;
      };
    });
  }

  get array(): readonly UIComboBoxVo[] {
    return this._array;
  }
  /** Chooses the first entry. */
  set array(array: readonly UIComboBoxVo[]) {
    this._array = array;
    this._list.array = array;
    // Runs for an empty array too: the index is then 0 and `selectedItem` undefined.
    this.curSelIndex = 0;
  }

  get selectedItem(): UIComboBoxVo | undefined {
    return this._array[this._index];
  }

  get curSelIndex(): number {
    return this._index;
  }
  set curSelIndex(index: number) {
    this._index = index;
    const chosen = this._array[index];
    for (const entry of this._array) entry.selected = entry === chosen;
    const label = this._head.getChildByName('lb_name') as Label | undefined;
    const button = this._head.getChildByName('btn');
    if (label) label.text = chosen?.key ?? '';
    if (chosen?.skin && button instanceof Button) button.skin = chosen.skin;
    // The marks were changed in place, so the rows must be drawn again.
    this._list.refresh();
    this._select?.(index);
  }

  get isOpen(): boolean {
    return this._list.visible;
  }
  set isOpen(open: boolean) {
    this._list.visible = open;
    // The list hangs over what stands below the box.
    this._box.zOrder = open ? this._zOrder + 1000 : this._zOrder;
    if (open) stage.on('down', this, this.pressed);
    else stage.off('down', this, this.pressed);
  }

  private pressed({ target }: PointerInput) {
    // Presses inside are left to the click handlers: folding on a press on the head would let its
    // click open the list again.
    if (!this._box.contains(target)) this.isOpen = false;
  }
}
