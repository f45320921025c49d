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

  /** 1 for an entry without a condition, or whose system has no row or no level. */
  getNeedLv({ termType }: StrategyVo): number {
    return Global.model.tabBase.tbSysOpenData[termType]?.level || 1;
  }
}
