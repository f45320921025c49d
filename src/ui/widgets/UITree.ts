import type { Panel } from '../../kit/display/Panel';
import { timer } from '../../kit/time/Timer';
import { keepChoice } from '../frame/fillAnew';
import type { UITreeItem } from './UITreeItem';
import { UITreeVo, UITREE_TYPE_MAIN } from './UITreeVo';

/** Changes within so many ms are drawn together. */
const redrawDelay = 10;

/** Groups on a panel, of which one is open and shows its entries; one of those is selected. */
export class UITree<T = unknown> {
  private _groups: UITreeVo<T>[] = [];
  private _entries: readonly (readonly UITreeVo<T>[])[] = [];
  private readonly _rows: UITreeItem<T>[] = [];
  private _group = -1;
  private _entry = -1;
  /** The selection has changed, and may be out of sight. */
  private _hasMoved = false;

  /** The handler gets the selected entry with every redraw. */
  constructor(
    private readonly _panel: Panel,
    private readonly _rowType: new () => UITreeItem<T>,
    private readonly _select?: (vo: UITreeVo<T>) => void,
  ) {
    _panel.on('undisplay', this, () => timer.clear(this, this.refresh));
    keepChoice(_panel, () => {
      const isFolded = this._group < 0;
      const group = this._groups[this._group]?.key;
      const entry = this.selected?.key;
      return () => (isFolded ? this.setPos(-1, -1) : this.choose(group, entry));
    });
  }

  get selected(): UITreeVo<T> | undefined {
    return this._entries[this._group]?.[this._entry];
  }

  /** Entries by the names of their groups. The first entry of the first group is selected. */
  set dataSource(groups: Readonly<Record<string, readonly UITreeVo<T>[]>>) {
    this._groups = Object.keys(groups).map((key) => new UITreeVo<T>(key, undefined, UITREE_TYPE_MAIN));
    this._entries = Object.values(groups);
    this._group = this._entry = -1;
    this._panel.scrollTo(0, 0);
    this.setPos(0, 0);
  }

  setPos(group: number, entry: number) {
    if (group === this._group && entry === this._entry) return;
    this._group = group;
    this._entry = entry;
    this._hasMoved = true;
    timer.once(redrawDelay, this, this.refresh);
  }

  /** What is no longer there changes nothing. */
  private choose(groupKey: string | undefined, entryKey: string | undefined) {
    const group = this._groups.findIndex(({ key }) => key === groupKey);
    const entry = this._entries[group]?.findIndex(({ key }) => key === entryKey) ?? -1;
    if (entry >= 0) this.setPos(group, entry);
  }

  refresh() {
    timer.clear(this, this.refresh);
    const shown = this._groups.flatMap((group, index) => {
      const open = index === this._group;
      group.selected = open;
      return open ? [group, ...this._entries[index]] : [group];
    });
    const { selected } = this;
    for (const entry of this._entries[this._group] ?? []) entry.selected = entry === selected;
    let y = 0;
    shown.forEach((vo, index) => {
      const row = (this._rows[index] ??= this.makeRow());
      row.visible = true;
      row.setData(vo);
      row.y = y;
      y += row.height;
    });
    for (const row of this._rows.slice(shown.length)) row.visible = false;
    this._panel.measure();
    if (this._hasMoved && selected) this.reveal(this._rows[shown.indexOf(selected)]);
    this._hasMoved = false;
    if (selected) this._select?.(selected);
  }

  /** Scrolls as far as a row needs to be seen whole. */
  private reveal({ y, height }: UITreeItem<T>) {
    const { height: room, vScrollBar } = this._panel;
    vScrollBar.value = Math.min(y, Math.max(vScrollBar.value, y + height - room));
  }

  private makeRow() {
    const row = this._panel.addChild(new this._rowType());
    row.on('click', this, () => row.vo && this.clicked(row, row.vo));
    return row;
  }

  private clicked(row: UITreeItem<T>, vo: UITreeVo<T>) {
    const group = this._groups.indexOf(vo);
    if (group < 0) {
      // Its group may be about to fold, and then stays open.
      const open = this._entries.findIndex((entries) => entries.includes(vo));
      if (open >= 0) this.setPos(open, this._entries[open].indexOf(vo));
    } else if (group === this._group) {
      this.setPos(-1, -1);
    } else {
      this.setPos(group, 0);
      this.refresh();
      const opened = this._rows.find((one) => one.visible && one.vo === vo) ?? row;
      this._panel.scrollTo(0, opened.y);
    }
  }
}
