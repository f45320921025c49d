import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { strategyTables, type StrategyVo } from './tables';

/** Advice for players: by topic for the window, and the rows of the panel. */
export class StrategyModel extends readLater(strategyTables) {
  /** The topic with which the window opens next. */
  _num = 0;

  private _topics: Map<string, StrategyVo[]> | undefined;

  /** In the order of their first rows. */
  get StrategyList(): string[] {
    return [...this.StrategyData.keys()];
  }

  get StrategyData(): ReadonlyMap<string, readonly StrategyVo[]> {
    if (this._topics) return this._topics;
    const topics = new Map<string, StrategyVo[]>();
    for (const row of this.entries) topics.set(row.mainType, [...(topics.get(row.mainType) ?? []), row]);
    return (this._topics = topics);
  }

  /** What he has just grown into stands first, and what he has outgrown behind it; then what is still to come. */
  entriesFor(topic: string): StrategyVo[] {
    const { lv } = Global.model.user;
    const rows = (this.StrategyData.get(topic) ?? []).map((row) => ({ row, needLv: this.getNeedLv(row) }));
    const open = rows.filter(({ needLv }) => needLv <= lv).sort((a, b) => b.needLv - a.needLv);
    const toCome = rows.filter(({ needLv }) => needLv > lv);
    return [...open, ...toCome].map(({ row }) => row);
  }

  /** 1 for an entry without a condition, or whose system has no row or no level. */
  getNeedLv({ termType }: StrategyVo): number {
    return Global.model.tabBase.tbSysOpenData[termType]?.level || 1;
  }
}
