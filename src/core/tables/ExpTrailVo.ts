import { i8, str } from './fieldTypes';
import { record } from './record';

/** A layer of the experience trial. */
export class ExpTrailVo extends record({
  id: i8,
  name: str,
  consumPar: str,
  /** Level that opens it. */
  consumVal: str,
  monsterId: str,
  /** Item and count. */
  rewardItem: str,
  /** Steps: minutes, amount and count. */
  rewardPar: str,
}) {}
