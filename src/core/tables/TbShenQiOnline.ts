import { i32, i8, str } from './fieldTypes';
import { record } from './record';

/** What artefacts give for staying online. */
export class TbShenQiOnline extends record({
  /** Rewards per day. */
  count: i32,
  /** Milliseconds until the next one. */
  time: i32,
  reward: str,
  reward_param: str,
  vip_reward: str,
  vip_reward_param: str,
  vip_cost: i8,
}) {}
