import { i8, names, str } from '../../core/tables/fieldTypes';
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
  /** A system, at whose level it is of use; empty for none. */
  termType: names('system', str),
  task_word: str,
  /** `OPEN` or `TRANSFER` of `GameEnum`, and its parameters at ",". */
  task_trace: str,
  task_trace_param: str,
}) {
  static readonly WITH_PICTURE = 1;
}

export const strategyTables = {
  entries: inOrder('strategy_1', StrategyVo),
  recommendations: inOrder('strategy_2', StrategyVo),
};
