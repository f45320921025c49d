/*
 * Keeps the rewards of each level, the tasks of the cycle and the milestones, built from tables
 * and then corrected by what the server tells. baseInfo has to be filled before buildLists, which
 * reads season, cycle and level from it. applyAwards and applyTask then change the entries in
 * place and skip what they can't find. The questions in the second half are answered from this
 * state at each call. clearZhanlingData empties the lists but leaves baseInfo alone.
 */
import type { CertifyAward, CertifyTask } from '#proto/combatcertify';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { HOUR } from '../../core/timeUnits';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import {
  EarnDiamondBaseVo,
  type EarnDiamondRewardStateVo,
  type EarnDiamondRewardVo,
  type EarnDiamondTaskVo,
} from './records';
import type { TbZhanlingShow } from './tables';
import { EarnDiamondTaskEnum, entriesOf, mayRiseBy, rewardsAt, Track } from './terms';

/** The systems whose grade is a task's progress. */
const gradedSystems: Record<number, string | undefined> = {
  [EarnDiamondTaskEnum.WEAPON_CUT_LEVEL]: 'weaponCut',
  [EarnDiamondTaskEnum.PET_GRADE]: 'pet',
  [EarnDiamondTaskEnum.WING_GRADE]: 'wing',
  [EarnDiamondTaskEnum.NV_SHEN_GRADE]: 'goddess',
  [EarnDiamondTaskEnum.BONE_GRADE]: 'bone',
  [EarnDiamondTaskEnum.OFFICIAL_GRADE]: 'official',
};

const { RUNNING, CLAIMABLE, CLAIMED } = ClaimStatus;
const waits = ({ state }: EarnDiamondRewardStateVo) => state === CLAIMABLE;

/** The battle pass. Its levels and tasks are there only while its window is open. */
export class EarnDiamondModel extends Single {
  baseInfo = new EarnDiamondBaseVo();
  /**
   * Filled in ascending order of level, which a Map keeps; the search for the lowest claimable
   * level relies on it.
   */
  private readonly _levels = new Map<number, EarnDiamondRewardVo>();
  private _tasks: EarnDiamondTaskVo[] = [];
  /**
   * Ascending too, as getNextFixedLv takes the first one that is higher.
   */
  private _milestones: number[] = [];

  get hasLists(): boolean {
    return this._levels.size > 0;
  }

  /** The numbers of a setting. */
  setting(key: string): number[] {
    // "1,5,10" becomes [1, 5, 10]. A missing setting gives an empty list, whose first entry is
    // undefined.
    return Global.model.tabBase.tbZhanlingConfigData[key]?.value.split(',').map(Number) ?? [];
  }

  // ---------------------------------------------------------------- what the server tells

  /** All that he has reached counts as claimed, until the server lists it. */
  buildLists() {
    const { tbZhanlingDefaultRewardData, tbZhanlingRewardData, tbZhanlingCycleData, tbZhanlingTaskData } =
      Global.model.tabBase;
    const { dataSeason, cycle } = this.baseInfo;
    const ladder = Object.values(tbZhanlingDefaultRewardData).sort((a, b) => a.id - b.id);
    this._levels.clear();
    for (const row of ladder) {
      const lv = row.id;
      const rewards = rewardsAt(row, dataSeason, tbZhanlingRewardData);
      const track = (type: keyof typeof rewards) =>
        rewards[type].map(([itemId, count], index) => ({
          lv,
          type,
          index,
          itemId,
          itemCount: Number(count),
          state: RUNNING,
        }));
      this._levels.set(lv, {
        lv,
        freeRewards: track(Track.FREE),
        payRewards: track(Track.PAID),
      });
    }
    // Has to follow the loop, as it works on the levels just built. At level 2 without payment it
    // marks the free rewards of 1 and 2; the rest stay locked.
    this.updateRewardListToClose();
    this._milestones = ladder.filter(({ isFixed }) => isFixed === 1).map(({ id }) => id);
    // Each entry is a task's id, its total and its score. A cycle without a row gives no tasks,
    // and an id without a row is dropped by the empty array. The counts stay 0 until applyTask
    // brings them.
    this._tasks = entriesOf(tbZhanlingCycleData[`${dataSeason}_${cycle}`]?.taskInfo ?? '').flatMap(
      (entry) => {
        const [id, totalCount, score] = entry.map(Number);
        const baseData = tbZhanlingTaskData[id];
        return baseData
          ? { id, baseData, totalCount, score, optCount: 0, rewardCount: 0, completeCount: 0 }
          : [];
      },
    );
  }

  clearZhanlingData() {
    this._levels.clear();
    this._tasks = [];
    this._milestones = [];
  }

  /**
   * Each type other than FREE is looked up in the paid track. A level or index that isn't in the
   * lists is passed over, as after clearZhanlingData.
   */
  applyAwards(list: readonly CertifyAward[]) {
    for (const { certifyGrade, type, index, status } of list) {
      const entry =
        this._levels.get(certifyGrade)?.[type === Track.FREE ? 'freeRewards' : 'payRewards'][index];
      if (entry) entry.state = status;
    }
  }

  /**
   * The counts replace the old ones instead of adding to them, so the same message twice changes
   * nothing more.
   */
  applyTask(told: CertifyTask | undefined) {
    const task = this._tasks.find(({ id }) => id === told?.id);
    if (!task || !told) return;
    task.optCount = told.canReceivedCount;
    task.completeCount = told.doTaskCount;
    task.rewardCount = told.receivedCount;
  }

  /**
   * The order matters: first all that is reached becomes claimed, then the listed exceptions get
   * their own state back.
   */
  updateRewardListToClose(except: readonly CertifyAward[] = []) {
    for (const entry of this.reached) entry.state = CLAIMED;
    this.applyAwards(except);
  }

  /**
   * The level never falls here. It is raised before the loop, because reached reads it. Only
   * locked rewards open, so what is claimed stays claimed; after payment this includes paid
   * rewards still locked at lower levels.
   */
  riseTo(level: number) {
    if (level <= this.baseInfo.certifyGrade) return;
    this.baseInfo.certifyGrade = level;
    for (const entry of this.reached) if (entry.state === RUNNING) entry.state = CLAIMABLE;
  }

  // ---------------------------------------------------------------- questions

  get zhanlingRewardInfo(): EarnDiamondRewardVo[] {
    return [...this._levels.values()];
  }

  /** The rewards of the levels above one up to another; the paid ones only once they are unlocked. */
  private rewardsBetween(above: number, upTo: number): EarnDiamondRewardStateVo[] {
    return this.zhanlingRewardInfo
      .filter(({ lv }) => above < lv && lv <= upTo)
      .flatMap(({ freeRewards, payRewards }) =>
        this.baseInfo.isPay ? [...freeRewards, ...payRewards] : freeRewards,
      );
  }

  /**
   * These are the stored entries, not copies, so a state set on them is at once that of the level.
   */
  private get reached() {
    return this.rewardsBetween(0, this.baseInfo.certifyGrade);
  }

  getPreviewRewardByLv(levels: number) {
    return this.rewardsBetween(this.baseInfo.certifyGrade, this.baseInfo.certifyGrade + levels);
  }

  getFixedRewardData(lv: number | undefined): EarnDiamondRewardVo | undefined {
    return this._levels.get(lv ?? 0);
  }

  /** The next milestone above a level, or else the last. */
  getNextFixedLv(lv: number): number | undefined {
    return this._milestones.find((milestone) => milestone > lv) ?? this._milestones.at(-1);
  }

  /** The lowest level with something to claim, or else his own. */
  get canOptLv(): number {
    // The first match is the lowest level; paid rewards count only once they are unlocked.
    return this.reached.find(waits)?.lv ?? this.baseInfo.certifyGrade;
  }

  getUnlockPreviewReward(): EarnDiamondRewardVo[] {
    return this.setting('payTipLvs').flatMap((lv) => this._levels.get(lv) ?? []);
  }

  /**
   * Looks at one level only, the first number of the setting, and takes the first reward of each
   * track. A reward without a row to show is left out, so there are at most two.
   */
  getBestRewards(): TbZhanlingShow[] {
    const level = this._levels.get(this.setting('awardLv')[0]);
    const { tbZhanlingShowData } = Global.model.tabBase;
    return [level?.freeRewards[0], level?.payRewards[0]].flatMap(
      (entry) => (entry && tbZhanlingShowData[entry.itemId]) ?? [],
    );
  }

  /** Whether each of the three tabs has a red dot. */
  getTabHongdian(): boolean[] {
    const canClaim = this.zhanlingRewardInfo.some(
      (level) => level.freeRewards.some(waits) || level.payRewards.some(waits),
    );
    return [canClaim, this._tasks.some((task) => this.isClaimable(task)), false];
  }

  /** There more experience brings nothing, and no level is for sale. */
  get isAtTop(): boolean {
    return !this.mayBuy(1);
  }

  /**
   * At the top a task isn't claimable, whatever the server counts.
   */
  isClaimable({ optCount }: EarnDiamondTaskVo): boolean {
    return optCount > 0 && !this.isAtTop;
  }

  mayBuy(levels: number): boolean {
    // The number of levels stands for the highest one, so the ladder has to run from 1 without
    // gaps.
    return mayRiseBy(levels, this.baseInfo.certifyGrade, this._levels.size);
  }

  getTaskArr(): EarnDiamondTaskVo[] {
    // The state is added to the table's sort, not ranked before it: a claimable task of sort 6
    // weighs 7, as does an unfinished one of sort 5. Equal weights keep the order of the cycle.
    const sort = (task: EarnDiamondTaskVo) =>
      task.baseData.sort + (task.rewardCount >= task.totalCount ? 3 : this.isClaimable(task) ? 1 : 2);
    return this._tasks.toSorted((a, b) => sort(a) - sort(b));
  }

  /** A task's progress as it is shown. */
  getTaskCount(kind: number, value: number): number {
    // For a graded system the value is turned into a grade, or 0 if that system offers no grades;
    // other kinds show the value itself.
    const system = gradedSystems[kind];
    return system ? (contributions.grades?.[system]?.(value) ?? 0) : value;
  }

  /** In ms, like `seasonLeftTime`; negative once it is over. */
  get cycleLeftTime(): number {
    const { openSeasonTime, cycle } = this.baseInfo;
    // Cycle n ends n lengths after the season opens: with a length of 168 hours, cycle 3 ends
    // after 504. The server's time is used, not the device's.
    return openSeasonTime + cycle * this.setting('cycleTime')[0] * HOUR - Global.serverTime;
  }

  get seasonLeftTime(): number {
    return this.baseInfo.openSeasonTime + this.setting('seasonTime')[0] * HOUR - Global.serverTime;
  }
}
