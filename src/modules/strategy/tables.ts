import { i32, i8, str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A piece of advice in the strategy window, or a recommendation. */
export class StrategyVo extends record({
  /** In the window, the entry's style; in the recommendations, their first key. */
  id: i8,
  /** The topic. */
  mainType: str,
  name: str,
  imgsrc: str,
  /** A system whose `termValue` is the level that it needs; empty for none. */
  termType: str,
  task_word: str,
  /** `OPEN` or `TRANSFER` of `GameEnum`, and its parameters at ",". */
  task_trace: str,
  task_trace_param: str,
}) {
  static readonly WITH_PICTURE = 1;
}

/** What the advice panel shows. The server names a row by its place, from 1. */
export class StrategyGuideVo extends record({
  id: i8,
  /** Only for the server: the level from which it gives this advice. */
  index: str,
  linkId: str,
  beginShow: str,
  sucessShow: str,
  tips: str,
  /** A picture, a model (or one for each sex, at ";") or an effect, as `isMondel` says. */
  icon: str,
  isMondel: i32,
  controlZoom: str,
  /** Degrees about x and y, at ";". */
  controlAngle: str,
  /** The effect's folder; empty for that of the interface effects. */
  route: str,
}) {
  static readonly PICTURE = 0;
  static readonly MODEL = 1;
  static readonly EFFECT = 2;
}

export const strategyTables = {
  entries: inOrder('strategy_1', StrategyVo),
  recommendations: inOrder('strategy_2', StrategyVo),
  StrategyGuideData: inOrder('strategy_3', StrategyGuideVo),
};
