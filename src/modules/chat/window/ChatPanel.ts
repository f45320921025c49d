import type { Node } from '../../../kit/display/Node';
import { Panel } from '../../../kit/display/Panel';
import type { ChatUIVo } from '../ChatUIVo';
import { KEPT_LINES } from '../terms';

/** The class of the cells for each of `ChatEnum.ITEM_TYPE`. */
export type ChatCells = Record<ChatUIVo['itemType'], new (entry: ChatUIVo) => Node>;

/** Lines below each other, each as high as it needs to be. */
export class ChatPanel extends Panel {
  spaceY = 16;
  /** In their order. */
  private _cells = new Map<ChatUIVo, Node>();

  constructor(private readonly types: ChatCells) {
    super();
    this.elastic = 80;
    this.content.name = 'box_cells';
  }

  get array(): readonly ChatUIVo[] {
    return [...this._cells.keys()];
  }
  /** Entries that stay keep their cells. */
  set array(entries: readonly ChatUIVo[]) {
    const old = this._cells;
    const cellOf = (entry: ChatUIVo) =>
      old.get(entry) ?? this.addChild(new this.types[entry.itemType](entry));
    this._cells = new Map(entries.map((entry) => [entry, cellOf(entry)]));
    for (const [entry, cell] of old) if (!this._cells.has(entry)) cell.destroy();
    let y = 0;
    for (const cell of this._cells.values()) {
      cell.y = y;
      y += cell.height + this.spaceY;
    }
    this.content.height = Math.max(0, y - this.spaceY);
    this.measure();
  }

  get length(): number {
    return this._cells.size;
  }

  get isAtEnd(): boolean {
    return this.vScrollBar.value >= this.vScrollBar.max - 1;
  }

  addItem(entry: ChatUIVo) {
    if (!this._cells.has(entry)) this.refill([...this.array, entry].slice(-KEPT_LINES));
  }

  /** Whatever comes or goes above it, what is being read stays where it is. */
  refill(entries: readonly ChatUIVo[]) {
    const { value } = this.vScrollBar;
    const yOf = (entry: ChatUIVo) => this._cells.get(entry)?.y ?? 0;
    const isBelowTop = (cell: Node | undefined) => !!cell && cell.y + cell.height > value;
    const read = entries.find((entry) => isBelowTop(this._cells.get(entry)));
    const scrolled = read ? value - yOf(read) : 0;
    this.array = entries;
    this.vScrollBar.value = Math.max(0, read ? yOf(read) + scrolled : value);
  }

  removeCells() {
    this.array = [];
  }

  /** So that the entry ends at the bottom. */
  vScrollToIndex(index: number) {
    const cell = this._cells.get(this.array[index]);
    if (!cell) return;
    this.vScrollBar.stopScroll();
    this.vScrollBar.value = Math.max(0, cell.y + cell.height - this.height);
  }
}
