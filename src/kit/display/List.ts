import { stage } from '../stage/Stage';
import { Node, type NodeProps, type PointerInput } from './Node';
import { ScrollBar } from './ScrollBar';

export interface ListProps extends NodeProps {
  /** Columns and rows; found from the size when absent. */
  repeatX?: number;
  repeatY?: number;
  spaceX?: number;
  spaceY?: number;
  /** Scrolls sideways and fills column by column. */
  sideways?: boolean;
  scrollBarSkin?: string;
  elastic?: number;
  selectEnable?: boolean;
  rowKey?: string;
}

/** A cell that takes its row of the data itself. */
interface DataCell {
  dataSource: unknown;
}

/**
 * Shows an array in equal cells. Only cells in view exist; they are reused as the list scrolls.
 *
 * Setting `array` redraws every cell, even for the same array, and keeps the place of the scroll. The selection goes with its
 * row. Rows that are made anew are known again only by a `rowKey`; else they leave the selected index as it is, and only an
 * empty array clears it.
 */
export class List<C extends Node = Node> extends Node {
  readonly scrollBar: ScrollBar;
  /** Fills a cell. Runs again whenever the selection changes. */
  renderHandler: ((cell: C, index: number) => void) | undefined;
  /** Runs when another index is selected, -1 included; not when the current one is set again. */
  selectHandler: ((index: number) => void) | undefined;
  /** Runs on every click on a cell, before it is selected. */
  clickHandler: ((cell: C, index: number, input: PointerInput) => void) | undefined;
  /** False: clicks select nothing. */
  selectEnable = true;
  /** The field by which a row is known again: "id", where each answer of the server brings all rows as new objects. */
  rowKey = '';

  private readonly _content = new Node();
  private _makeCell: (() => C) | undefined;
  private readonly _shown = new Map<number, C>();
  private _spare: C[] = [];
  private _cellWidth = 0;
  private _cellHeight = 0;
  private _array: readonly unknown[] = [];
  private _selectedIndex = -1;
  private _repeatX = 0;
  private _repeatY = 0;
  private _spaceX = 0;
  private _spaceY = 0;
  private _sideways = false;

  constructor() {
    super();
    this.addChild(this._content);
    this.scrollBar = this.addChild(new ScrollBar(this, false));
    this.scrollBar.on('change', this, this.scrolled);
    // Its width is known once its picture is there.
    this.scrollBar.on('resize', this, this.placeBar);
  }

  // ---------------------------------------------------------------- data

  get array(): readonly unknown[] {
    return this._array;
  }
  set array(value: readonly unknown[] | null | undefined) {
    const { _array: before, selectedItem } = this;
    this._array = value ?? [];
    if (!this._array.length) this._selectedIndex = -1;
    // The player has chosen the row, not its place.
    else if (selectedItem instanceof Object && this.selectedItem !== selectedItem) {
      const place = this.keysOf(this._array).indexOf(this.keyOf(selectedItem));
      if (place >= 0) this._selectedIndex = place;
    }
    this.measure();
    this.refresh();
    if (before.length && this.onStage) this.spareMoved(before);
  }

  private keyOf(row: unknown): unknown {
    return this.rowKey && row instanceof Object ? (row as Record<string, unknown>)[this.rowKey] : row;
  }

  private keysOf(rows: readonly unknown[]): readonly unknown[] {
    return this.rowKey ? rows.map((row) => this.keyOf(row)) : rows;
  }

  /** A press that was meant for the row that stood there a moment ago does nothing. */
  private spareMoved(rowsBefore: readonly unknown[]) {
    const [before, now] = [this.keysOf(rowsBefore), this.keysOf(this._array)];
    for (const [index, cell] of this._shown) {
      const [was, is] = [before[index], now[index]];
      if (was !== is && ((is && before.includes(is)) || (was && now.includes(was))))
        stage.pointer.hasMoved(cell);
    }
  }

  get length() {
    return this._array.length;
  }

  getItem(index: number): unknown {
    return this._array[index];
  }

  get selectedItem(): unknown {
    return this._array[this._selectedIndex];
  }

  get selectedIndex() {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (value === this._selectedIndex) return;
    this._selectedIndex = value;
    this.refresh();
    this.selectHandler?.(value);
    this.event('select', value);
  }

  /** Draws every cell in view anew. */
  refresh() {
    this.showCells(true);
  }

  /** The cell of an index, while it is in view. */
  getCell(index: number): C | undefined {
    return this._shown.get(index);
  }

  /** The cells in view, in the order of their indexes. */
  get cells(): C[] {
    return [...this._shown].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  // ---------------------------------------------------------------- cells and their places

  /** Sets what cells are made of, in place of what the layout says. */
  set itemRender(type: new () => C) {
    this.makeCells(() => new type());
  }

  makeCells(make: () => C) {
    for (const cell of [...this._shown.values(), ...this._spare]) cell.destroy();
    this._shown.clear();
    this._makeCell = make;
    const first = this.newCell();
    this._cellWidth = first.width;
    this._cellHeight = first.height;
    this._spare = [first];
    this.measure();
    this.refresh();
  }

  get repeatX() {
    return this._repeatX || this.columns;
  }
  set repeatX(value: number) {
    this._repeatX = value;
    this.relayout();
  }
  get repeatY() {
    return this._repeatY || this.rows;
  }
  set repeatY(value: number) {
    this._repeatY = value;
    this.relayout();
  }
  get spaceX() {
    return this._spaceX;
  }
  set spaceX(value: number) {
    this._spaceX = value;
    this.relayout();
  }
  get spaceY() {
    return this._spaceY;
  }
  set spaceY(value: number) {
    this._spaceY = value;
    this.relayout();
  }
  get sideways() {
    return this._sideways;
  }
  set sideways(value: boolean) {
    this._sideways = value;
    this.scrollBar.sideways = value;
    this.relayout();
  }

  get scrollBarSkin() {
    return this.scrollBar.skin;
  }
  set scrollBarSkin(value: string) {
    this.scrollBar.skin = value;
    this.placeBar();
  }
  get elastic() {
    return this.scrollBar.elasticDistance;
  }
  set elastic(value: number) {
    this.scrollBar.elasticDistance = value;
  }

  private get stepX() {
    return this._cellWidth + this._spaceX;
  }
  private get stepY() {
    return this._cellHeight + this._spaceY;
  }

  private get columns(): number {
    if (this._sideways) return Math.ceil(this.length / this.rows);
    if (this._repeatX) return this._repeatX;
    if (isNaN(this._width) || !this._cellWidth) return 1;
    return Math.max(1, Math.floor((this._width + this._spaceX) / this.stepX));
  }

  private get rows(): number {
    if (!this._sideways) return Math.ceil(this.length / this.columns);
    if (this._repeatY) return this._repeatY;
    if (isNaN(this._height) || !this._cellHeight) return 1;
    return Math.max(1, Math.floor((this._height + this._spaceY) / this.stepY));
  }

  protected override measureWidth() {
    const columns = this._sideways ? this._repeatX || this.columns : this.columns;
    return Math.max(0, columns * this.stepX - this._spaceX);
  }
  protected override measureHeight() {
    const rows = this._sideways ? this.rows : this._repeatY || this.rows;
    return Math.max(0, rows * this.stepY - this._spaceY);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.placeBar();
    this.relayout();
  }

  private relayout() {
    this.measure();
    this.showCells(false);
  }

  private measure() {
    const { scrollBar: bar } = this;
    if (this._sideways) bar.setRange(this.columns * this.stepX - this._spaceX, this.width);
    else bar.setRange(this.rows * this.stepY - this._spaceY, this.height);
    this.clip = bar.max > 0;
  }

  private placeBar() {
    const { scrollBar: bar } = this;
    if (this._sideways) {
      bar.width = this.width;
      bar.y = this.height - bar.height;
    } else {
      bar.height = this.height;
      bar.x = this.width - bar.width;
    }
  }

  // ---------------------------------------------------------------- scrolling

  /** First index in view. */
  get startIndex(): number {
    const { value } = this.scrollBar;
    return this._sideways
      ? Math.floor(Math.max(0, value) / this.stepX) * this.rows
      : Math.floor(Math.max(0, value) / this.stepY) * this.columns;
  }
  set startIndex(value: number) {
    this.scrollTo(value);
  }

  scrollTo(index: number) {
    this.scrollBar.value = this.offsetOf(index);
  }

  tweenTo(index: number, duration = 200, done?: () => void) {
    this.scrollBar.tweenTo(this.offsetOf(index), duration, done);
  }

  override get catchesPointer() {
    return this.mouseEnabled ?? this.scrollBar.max > 0;
  }

  private offsetOf(index: number) {
    return this._sideways
      ? Math.floor(index / this.rows) * this.stepX
      : Math.floor(index / this.columns) * this.stepY;
  }

  private scrolled() {
    this.showCells(false);
    this.event('scroll');
  }

  /** Makes, places and fills the cells in view; `all` fills also those that stood there before. */
  private showCells(all: boolean) {
    if (!this._makeCell) return;
    const { rows, columns, stepX, stepY, _sideways: sideways, _shown: shown } = this;
    const value = Math.round(this.scrollBar.value);
    this._content.pos(sideways ? -value : 0, sideways ? 0 : -value);

    const step = sideways ? stepX : stepY;
    const length = sideways ? this.width : this.height;
    const across = sideways ? rows : columns;
    const from = Math.max(0, Math.floor(value / step)) * across;
    const to = Math.min(this.length, Math.ceil((value + length) / step) * across);
    for (const [index, cell] of shown) {
      if (index >= from && index < to) continue;
      shown.delete(index);
      cell.visible = false;
      this._spare.push(cell);
    }
    for (let index = from; index < to; index++) {
      let cell = shown.get(index);
      const fresh = !cell;
      if (!cell) {
        cell = this._spare.pop() ?? this.newCell();
        cell.visible = true;
        shown.set(index, cell);
        if (!cell.parent) this._content.addChild(cell);
      }
      const column = sideways ? Math.floor(index / rows) : index % columns;
      const row = sideways ? index % rows : Math.floor(index / columns);
      cell.pos(column * stepX, row * stepY);
      if (fresh || all) this.fill(cell, index);
    }
  }

  private newCell(): C {
    const cell = this._makeCell!();
    cell.mouseEnabled = true;
    cell.on('click', this, (input: PointerInput) => this.clicked(cell, input));
    return cell;
  }

  private fill(cell: C, index: number) {
    const box = cell.getChildByName('selectBox');
    if (box) box.visible = index === this._selectedIndex;
    if ('dataSource' in cell) (cell as unknown as DataCell).dataSource = this._array[index];
    this.renderHandler?.(cell, index);
  }

  private clicked(cell: C, input: PointerInput) {
    for (const [index, one] of this._shown) {
      if (one !== cell) continue;
      this.clickHandler?.(cell, index, input);
      if (this.selectEnable) this.selectedIndex = index;
      return;
    }
  }
}
