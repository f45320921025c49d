import { Lang } from '../Lang';
import { i32, str } from './fieldTypes';
import { record } from './record';

const TEXT_NEEDS_ITS_RELIC = 3206;

/** A skill of the goddess. */
export class TbNvShenSkill extends record({
  id: i32,
  /** What activates it. */
  costType: str,
  costValue: str,
  /** How much more, by skill. */
  effect: str,
  skillID: str,
  /** Where it is obtained. */
  linkID: i32,
}) {
  isActivation = false;

  get activiteTxt() {
    return Lang.get(TEXT_NEEDS_ITS_RELIC);
  }
}
