import type { CrossLayerInfo, TianGuanRankData } from '#proto/copymap';
import { readLater } from '../../core/tables/readLater';
import { LAYER_BY_LAYER, type RuneTowerVo, runeTowerTables, type RuneUnlockVo } from './tables';

export class RuneTowerModel extends readLater(runeTowerTables) {
  /** The highest layer cleared, plus one. */
  currentchallenge = 1;
  /** Every layer is cleared. */
  isFinish = false;
  chllangeType: number = LAYER_BY_LAYER;

  /** Sweeps left today: free ones, and paid ones. */
  Residualtimes = 0;
  payResidualtimes = 0;
  sweepInfo: readonly CrossLayerInfo[] = [];

  /** The own place; 0 or less without one. */
  rankcount = 0;
  runeRank: readonly TianGuanRankData[] = [];

  // The fight.

  /** The server time when the player is put out. */
  autoTimer = 0;
  /** He meets the terms of the current layer. */
  ischallenge = false;
  issuccess = false;
  /** The layer is decided, and nobody has shown it yet: who comes back into a fight may hear of its end before he sees anything. */
  isResultDue = false;
  crossReward: readonly CrossLayerInfo[] = [];
  /** The next multiple of ten above the highest layer cleared. */
  crossCell = 0;

  // The wheel and the daily reward.

  /** Draws left, and the wheel's pool. */
  rewardcount = 0;
  lotteryPond = 0;
  /** Sectors count from 1: those that were drawn from this pool, and the last. */
  idlist: readonly number[] = [];
  drawIndex = 0;

  /** Nothing above the last. */
  get currentLayer(): RuneTowerVo | undefined {
    return this.runeinfo[this.currentchallenge];
  }

  get sweepCost(): number {
    return Number(this.runecontent.payGod?.content ?? 0);
  }

  nextUnlockRune(): RuneUnlockVo | undefined {
    return Object.values(this.runeunlock).find(({ id }) => id >= this.currentchallenge);
  }
}
