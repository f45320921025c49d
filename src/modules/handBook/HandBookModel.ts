import type { Attribute } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { UIManager } from '../../ui/UIManager';
import { type HandBookEntryVo, handBookTables, type HandBookVo } from './tables';
import { HAND_BOOK_TIP } from './terms';

export interface HandBookCard {
  readonly itemId: string;
  readonly propertys: readonly Attribute[];
}

/** The cards that the player has collected. */
export class HandBookModel extends readLater(handBookTables) {
  /** His cards and their levels, by the item that raises them; nothing until the server has told. */
  _handbookInfo: Record<string, { key: string; value: number } | undefined> | undefined;

  /** Chapter by chapter. */
  get entries(): HandBookEntryVo[] {
    return Object.values(this.HandBookListVos1).flatMap(({ listid }) =>
      listid.flatMap((id) => this.HandBookListVos2[id] ?? []),
    );
  }

  /** The items of all handbook entries. */
  getHandBookAllList(): string[] {
    return this.entries.map(({ typeitemid }) => typeitemid);
  }

  setLevel(key: string, value: number) {
    const entry: HandBookEntryVo | undefined = this.HandBookListVos2[key];
    if (entry) (this._handbookInfo ??= {})[entry.typeitemid] = { key, value };
  }

  /** 0 until it is activated. */
  levelOf({ typeitemid }: HandBookEntryVo): number {
    return this._handbookInfo?.[typeitemid]?.value ?? 0;
  }

  rowOf(key: string | number, level: number): HandBookVo | undefined {
    return this.HandBookVos1[`${key}_${level}`];
  }

  canRaise(entry: HandBookEntryVo): boolean {
    const next = this.rowOf(entry.id, this.levelOf(entry) + 1);
    return !!next && Global.model.props.getEquiporItemcount(entry.typeitemid) >= next.cost;
  }

  /** Whether that item's card is known to be at its last level. */
  isAtTop(itemId: string): boolean {
    const card = this._handbookInfo?.[itemId];
    return !!card && !this.rowOf(card.key, card.value + 1);
  }

  /** A card at a level, for its tooltip. */
  getCard(id: number, level: number): HandBookCard | undefined {
    const itemId = this.HandBookListVos2[id]?.typeitemid;
    const row = this.rowOf(id, Math.max(level, 1));
    return itemId && row ? { itemId, propertys: row.propertys } : undefined;
  }

  handBookTips(id: number, kind: number) {
    const card = this.getCard(id, kind);
    if (card) UIManager.show(HAND_BOOK_TIP, card);
  }
}
