import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import type { PieceFacts } from '../../core/items';
import { readLater } from '../../core/tables/readLater';
import { type HandBookEntryVo, handBookTables, type HandBookVo } from './tables';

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

  /** What the card of an item gives, at its level or, before it is activated, the first. */
  factsOf(itemId: string): PieceFacts | undefined {
    const entry = this.entries.find(({ typeitemid }) => typeitemid === itemId);
    const row = entry && this.rowOf(entry.id, Math.max(1, this.levelOf(entry)));
    if (!row) return undefined;
    const power = AttributeModel.instance.getPowerByAttarr(row.propertys);
    return { kind: '怪物图鉴', power, attributes: row.propertys };
  }

  canRaise(entry: HandBookEntryVo): boolean {
    const next = this.rowOf(entry.id, this.levelOf(entry) + 1);
    return !!next && Global.model.props.checkItemEnough(entry.typeitemid, next.cost);
  }

  /** Whether that item's card is known to be at its last level. */
  isAtTop(itemId: string): boolean {
    const card = this._handbookInfo?.[itemId];
    return !!card && !this.rowOf(card.key, card.value + 1);
  }
}
