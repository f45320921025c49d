import { i32, list, lists, str, u8 } from './fieldTypes';
import { record } from './record';

/** A task beside the main line. */
export class TbZhiXianTask extends record({
  id: str,
  /** What completes it; also its branch. */
  type: u8,
  conditionpars: list(';'),
  name: str,
  /** Text while it runs. */
  accept: str,
  /** Text when it is done. */
  completetask: str,
  talk: str,
  link: str,
  linkpars: list(','),
  /** Rewards and their parameters. */
  rewards: list(';'),
  rewardParams: lists(';', ','),
  sort: i32,
  /** Ways to a higher level: picture and link of each. */
  pushActionMobile: str,
}) {}
