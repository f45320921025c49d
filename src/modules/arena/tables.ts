import { Global } from '../../core/Global';
import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbContent } from '../../core/tables/simpleRecords';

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

export class TbArenaRank extends record({
  /** The rank. */
  id: i32,
  /** The mail that brings the reward. */
  email: names('mail', i32),
  title: str,
}) {}

// Arena, trials and draws.

export class TbArenaChallenge extends record({
  id: i32,
  /** Fights of the day that give it. */
  conts: i32,
  awardParam: str,
}) {}

/** Opponents that the arena finds when there is no player. */
export class TbArenaRobot extends record(
  {
    id: i32,
    /** Spawns of the robots. */
    templateId: names('spawn', str),
    /** Arena levels, one of which is shown. */
    arenaId: str,
    /** One per robot. */
    sex: str,
  },
  {
    templateIds: (row) => row.templateId.split(';'),
    sexs: (row) => row.sex.split(';'),
    realTemplateIds: (row) => {
      const spawns = Global.model.scene.mosterresPawn;
      return row.templateId.split(';').map((id) => spawns?.[id]?.monstermodelid);
    },
    arenas: (row): string[] | undefined => (row.arenaId ? row.arenaId.split(';') : undefined),
  },
) {}

export const arenaTables = {
  tbArenaLevelData: byKey('arena_1', TbArenaLevel),
  tbArenaRankData: byKey('arena_2', TbArenaRank),
  tbArenaChallengeData: byKey('arena_3', TbArenaChallenge),
  tbArenaRobotData: byKey('arena_4', TbArenaRobot),
  tbArenaConfigData: byKey('arena_5', TbContent),
};
