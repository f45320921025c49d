import { StrategyModel as Used } from '../StrategyModel';
import { type StrategyVo } from '../tables';

/** `StrategyModel` with the advice of the desktop task panel. */
export class StrategyModel extends Used {
  private _taskTrackData: Record<number, Record<string, StrategyVo>> | undefined;

  /** The recommendations by `id` and `imgsrc`. */
  get taskTrackData() {
    if (this._taskTrackData) return this._taskTrackData;
    this._taskTrackData = {};
    for (const row of this.recommendations) (this._taskTrackData[row.id] ??= {})[row.imgsrc] = row;
    return this._taskTrackData;
  }
}
