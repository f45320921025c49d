import { TEXT_CONDITION_UNMET } from '../commonWords';
import { Lang } from '../Lang';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** A skill of the elves. */
export class TbElvesSkill extends record({
  /** Also its slot. */
  id: i32,
  /** What activates it. */
  costType: str,
  costValue: str,
  effect: str,
  skillID: str,
  /** Where it is obtained. */
  linkID: i32,
}) {
  isActivation = false;

  get activiteTxt() {
    return Lang.get(TEXT_CONDITION_UNMET);
  }
}
