import type { TbZhanlingTask } from './tables';

export class EarnDiamondBaseVo {
  /** The season whose rows apply. */
  dataSeason = 0;
  /** From 1. */
  cycle = 1;
  openSeasonTime = 0;
  certifyGrade = 0;
  certifyExp = 0;
  /** 1 once the paid track is unlocked. */
  isPay = 0;
}

/** One reward of a level. */
export interface EarnDiamondRewardStateVo {
  readonly lv: number;
  /** One of `Track`. */
  readonly type: number;
  readonly index: number;
  readonly itemId: string;
  readonly itemCount: number;
  /** One of `ClaimStatus`. */
  state: number;
}

export interface EarnDiamondRewardVo {
  readonly lv: number;
  readonly freeRewards: readonly EarnDiamondRewardStateVo[];
  readonly payRewards: readonly EarnDiamondRewardStateVo[];
}

export interface EarnDiamondTaskVo {
  readonly id: number;
  readonly baseData: TbZhanlingTask;
  /** Claims that the cycle allows, and the experience of each. */
  readonly totalCount: number;
  readonly score: number;
  /** Claims that wait, and that were taken. */
  optCount: number;
  rewardCount: number;
  completeCount: number;
}
