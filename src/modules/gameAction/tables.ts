import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** What the advice panel shows. The server names a row by its place, from 1. */
export class StrategyGuideVo extends record({
  id: i8,
  /** Only for the server: the level from which it gives this advice. */
  index: str,
  linkId: names('link', str),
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

export const adviceTables = { StrategyGuideData: inOrder('strategy_3', StrategyGuideVo) };
