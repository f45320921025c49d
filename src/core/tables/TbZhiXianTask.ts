import { i32, list, lists, names, str, u8 } from './fieldTypes';
import { record } from './record';

/** A task beside the main line. */
export class TbZhiXianTask extends record({
  id: str,
  /** One of `TaskConditionType`; also its branch. */
  type: u8,
  conditionpars: list(';'),
  /** What the player must meet to be given it. A task without conditions is given by a feature only. */
  conditions: list(';'),
  conditionParams: list(';'),
  /** Its title. */
  accept: str,
  /** Text while it runs, and when it is done. */
  accepttask: str,
  completetask: str,
  /** Of whom it is about: see `TaskVo.person`. Who asks for something has a "|", and thanks behind it. */
  talk: str,
  /** The link followed while it runs, and what that is handed; for an errand, who asks for it. */
  linkID: names('link', i32),
  extraParam: str,
  /** Rewards and their parameters. */
  rewards: list(';'),
  rewardParams: lists(';', ','),
  /** Its place in its branch, and in the list. */
  sort: i32,
  /** Ways to a higher level: picture and link of each. */
  pushActionMobile: str,
}) {
  get conditiontype() {
    return this.type;
  }

  get completed() {
    return this.completetask;
  }
}
