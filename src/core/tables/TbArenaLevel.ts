import { i32, str } from './fieldTypes';
import { record } from './record';

/** A stage of a tier of the arena. */
export class TbArenaLevel extends record({
  id: i32,
  /** The tier: copper, silver, gold, king. */
  level: i32,
  /** Shown as 6 less this number. */
  stage: i32,
  star: i32,
  /** Rules at "|", each a type and a value at "#"; type "1" names the robots. */
  matchRule: str,
  winLootId: str,
  failLootId: str,
  awardType: str,
  awardParam: str,
  levelBg: str,
  stageNum: str,
  awardIcon: str,
  lvTxt: str,
}) {}
