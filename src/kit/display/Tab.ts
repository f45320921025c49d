/*
 * Keeps a row or column of buttons in step with one selected index. Buttons come from `labels` or
 * are added as children, and either way `addChildAt` wires their clicks to `selectedIndex`, whose
 * setter marks the buttons and then tells the listeners. The look properties are stored here and
 * handed to the buttons by `arrange`.
 */
import { Button } from './Button';
import { Node, type NodeProps } from './Node';

export interface TabProps extends NodeProps {
  /** Captions of the buttons: "全部,装备,道具". A tab bar may instead hold buttons named item0, item1 … */
  labels?: string;
  skin?: string;
  labelSize?: number;
  labelColors?: string;
  vertical?: boolean;
  space?: number;
  selectedIndex?: number;
}

/** Buttons of which one is selected. */
export class Tab extends Node {
  /** Runs when another index is selected, -1 included. */
  selectHandler: ((index: number) => void) | undefined;
  private _skin = '';
  private _labelSize = 18;
  private _labelColors = '';
  private _vertical = false;
  private _space = 0;
  private _selectedIndex = -1;

  /**
   * Filtered anew at each read, so an index counts buttons only, in child order, and skips other
   * children.
   */
  get items(): Button[] {
    return this.children.filter((child): child is Button => child instanceof Button);
  }

  get labels() {
    return this.items.map((item) => item.label).join(',');
  }
  set labels(value: string) {
    const labels = value.split(',');
    const { items } = this;
    // Existing buttons are kept and renamed: two labels over four buttons destroy the last two.
    // `items` is a copy, so destroying does not disturb the loop.
    for (const extra of items.slice(labels.length)) extra.destroy();
    labels.forEach((label, index) => {
      const item = items[index] ?? this.addChild(new Button());
      item.name = `item${index}`;
      item.label = label;
    });
    this.arrange();
  }

  get skin() {
    return this._skin;
  }
  set skin(value: string) {
    this._skin = value;
    this.arrange();
  }
  get labelSize() {
    return this._labelSize;
  }
  set labelSize(value: number) {
    this._labelSize = value;
    this.arrange();
  }
  get labelColors() {
    return this._labelColors;
  }
  set labelColors(value: string) {
    this._labelColors = value;
    this.arrange();
  }
  get vertical() {
    return this._vertical;
  }
  set vertical(value: boolean) {
    this._vertical = value;
    this.arrange();
  }
  get space() {
    return this._space;
  }
  set space(value: number) {
    this._space = value;
    this.arrange();
  }

  get selectedIndex() {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    // Selecting the current index again tells nobody. Otherwise the index and the buttons are
    // already up to date when the handler runs, and the event follows it.
    if (value === this._selectedIndex) return;
    this._selectedIndex = value;
    this.showSelected();
    this.selectHandler?.(value);
    this.event('select', value);
  }

  override addChildAt<T extends Node>(child: T, index: number): T {
    super.addChildAt(child, index);
    if (child instanceof Button) {
      // The index is looked up at the click, as it may have shifted since the button was added.
      child.on('click', this, () => (this.selectedIndex = this.items.indexOf(child)));
      // An index may be set before its button exists; the button is then marked once it arrives.
      this.showSelected();
    }
    return child;
  }

  private showSelected() {
    this.items.forEach((item, index) => (item.selected = index === this._selectedIndex));
  }

  /** Dresses and lines up the buttons that `labels` made; buttons of the layout keep their own look and place. */
  private arrange() {
    if (!this._skin) return;
    let at = 0;
    for (const item of this.items) {
      item.skin = this._skin;
      item.labelSize = this._labelSize;
      if (this._labelColors) item.labelColors = this._labelColors;
      if (this._vertical) item.pos(0, at);
      else item.pos(at, 0);
      // With widths of 100 and a space of 5, buttons stand at 0, 105 and 210.
      at += (this._vertical ? item.height : item.width) + this._space;
      // A place depends on the sizes of all buttons before it, so a loaded skin lines up the whole
      // row again.
      item.on('loaded', this, this.arrange);
    }
  }
}
