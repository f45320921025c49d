// What client, rows and realm agree on about the battle pass.
import type { TbZhanlingDefaultReward, TbZhanlingReward } from './tables';

/** Its window. */
export const EARN_DIAMOND = 'EarnDiamond';

export const EarnDiamondTaskEnum = {
  LOGIN: 1,
  KILL: 2,
  SPEND_GOLD: 3,
  FIELD_BOSS: 4,
  FORGE: 5,
  // The progress of these is the id of a row of their system's table.
  WEAPON_CUT_LEVEL: 11,
  PET_GRADE: 12,
  WING_GRADE: 13,
  NV_SHEN_GRADE: 14,
  BONE_GRADE: 15,
  OFFICIAL_GRADE: 16,
} as const;

export const Track = { FREE: 0, PAID: 1 } as const;
/** The `optType` of message 3045. */
export const PassChange = { UNLOCKED: 0, LEVEL: 1 } as const;

/** The row of the top-up table that unlocks the paid track. */
export const DO_PAY_UNLOCK_ZHANLING = 29_020;
/** With "-" and a number of levels, the key of the top-up row that buys them. */
export const BUY_LEVELS = 'e_CertifyBuyLv';

/** Levels are sold only as long as all of them lie below the top. */
export const mayRiseBy = (levels: number, level: number, top: number) => level + levels <= top;

/** The entries of a list of rewards or tasks: "a,1;b,2". */
export const entriesOf = (list: string) => (list ? list.split(';').map((entry) => entry.split(',')) : []);

/** What a level gives in a season, by its `Track`. */
export function rewardsAt(
  level: TbZhanlingDefaultReward,
  season: number,
  ofSeasons: Record<string, TbZhanlingReward | undefined>,
) {
  const { normal, pay } = ofSeasons[`${season}_${level.id}`] ?? level;
  return { [Track.FREE]: entriesOf(normal), [Track.PAID]: entriesOf(pay) };
}
