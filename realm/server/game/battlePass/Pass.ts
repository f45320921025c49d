/*
 * Works out a player's battle pass from the clock and from what is kept of him. Building a `Pass`
 * is not a mere reading: it finds the present season and cycle and, if either has moved on, first
 * settles the old one, with experience for unclaimed tasks and mail for unclaimed rewards. Rewards
 * follow from the level and the paid flag, less the claims; tasks follow from the cycle's table
 * row joined with the kept counts. Callers change the state and counts in place.
 */
import { ActivityRewardStatusEnum } from '#proto/activity';
import { mergeGoods } from '../../../../src/core/helpers/goods';
import { HOUR } from '../../../../src/core/timeUnits';
import { earnDiamondTables } from '../../../../src/modules/earnDiamond/tables';
import { entriesOf, mayRiseBy, rewardsAt, Track } from '../../../../src/modules/earnDiamond/terms';
import type { Player } from '../../Player';
import { calendarOf } from '../../rules/calendar';
import { itemPairs } from '../../rules/itemPairs';
import { post } from '../../rules/post';
import { isOpen } from '../../rules/systems';
import { rowsOf } from '../../tables';
import { rowReached } from './reached';

export const ID_PASS = 29_110;

const passSetting = (key: string) => Number(rowsOf(earnDiamondTables.tbZhanlingConfigData)[key].value);

/** The table's seasons take turns. */
function dataSeasonOf(season: number): number {
  // With 3 seasons in the table, season 3 reads data 3 and season 4 reads data 1 again.
  const seasons = Object.values(rowsOf(earnDiamondTables.tbZhanlingCycleData)).map((row) => row.season);
  return ((season - 1) % Math.max(...seasons)) + 1;
}

const newSeason = (season: number) => ({ season, level: 0, exp: 0, isPaid: false, claimed: Array<string>() });
type Season = ReturnType<typeof newSeason>;
/**
 * The counts are held by task id and filled in as tasks are first looked at.
 */
const newCycle = (cycle: string) => {
  const counts: Record<number, { done: number; taken: number } | undefined> = {};
  return { cycle, counts };
};

/** Every reward of a season that is reached. A claim is kept by its `key`, and asked for by its `place`. */
function reached({ season, level, isPaid }: Season) {
  // A row's id is the level that it rewards. The paid track joins as soon as the pass is paid, for
  // levels reached before as well.
  return Object.values(rowsOf(earnDiamondTables.tbZhanlingDefaultRewardData))
    .filter(({ id }) => id <= level)
    .flatMap((row) => {
      const rewards = rewardsAt(row, dataSeasonOf(season), rowsOf(earnDiamondTables.tbZhanlingRewardData));
      const track = (type: keyof typeof rewards) =>
        rewards[type].map((pair, index) => ({
          key: `${row.id}_${type}_${pair[0]}`,
          place: `${row.id}_${type}_${index}`,
          pair: pair.join(),
          award: { certifyGrade: row.id, type, index, status: ActivityRewardStatusEnum.NORECEIVE },
        }));
      return [...track(Track.FREE), ...(isPaid ? track(Track.PAID) : [])];
    });
}

const unclaimed = (state: Season) => reached(state).filter(({ key }) => !state.claimed.includes(key));

/** Characters of earlier versions have claimed goods by their place. */
function nameClaims(state: Season) {
  const { claimed } = state;
  // The first claim speaks for the whole list. An empty list has none, which does not match, and
  // stays as it is.
  if (!/_\d+$/.test(claimed[0])) return;
  state.claimed = reached(state).flatMap(({ key, place }) => (claimed.includes(place) ? key : []));
}

/** A player's battle pass as it stands now. Seasons and their cycles count from the realm's opening. */
export class Pass {
  readonly season: number;
  readonly dataSeason: number;
  readonly openSeasonTime: number;
  readonly cycle: number;
  readonly state: Season;
  private readonly _tasks: ReturnType<typeof newCycle>;

  /**
   * Makes up for whatever time has passed since the last look, so every use should begin with a
   * new one.
   */
  constructor(private readonly _player: Player) {
    const opening = calendarOf(_player.game).serverOpenTime;
    // Before the opening the time is held at the opening, so season and cycle are never below 1.
    const now = Math.max(_player.game.now(), opening);
    const length = passSetting('seasonTime') * HOUR;
    this.season = Math.floor((now - opening) / length) + 1;
    this.dataSeason = dataSeasonOf(this.season);
    this.openSeasonTime = opening + (this.season - 1) * length;
    // Cycles begin at 1 in each season. With seasons of 720 hours and cycles of 168, hour 800 lies
    // in season 2, which opened at hour 720, and 80 hours into it is cycle 1.
    this.cycle = Math.floor((now - this.openSeasonTime) / (passSetting('cycleTime') * HOUR)) + 1;
    const cycle = `${this.season}_${this.cycle}`;
    this.state = _player.keep('battlePass', () => newSeason(this.season));
    nameClaims(this.state);
    this._tasks = _player.keep('battlePassTasks', () => newCycle(cycle));
    // The cycle must go first: its experience belongs to the old season's level, and may reach
    // rewards that the season's end then mails.
    if (this._tasks.cycle !== cycle) this.beginCycle(cycle);
    if (this.state.season !== this.season) this.beginSeason();
  }

  get topLevel(): number {
    return Object.keys(rowsOf(earnDiamondTables.tbZhanlingDefaultRewardData)).length;
  }

  get waiting() {
    return unclaimed(this.state);
  }

  get tasks(): PassTask[] {
    return this.tasksOf(this.dataSeason, this.cycle);
  }

  private tasksOf(dataSeason: number, cycleNumber: number): PassTask[] {
    const cycle = rowsOf(earnDiamondTables.tbZhanlingCycleData)[`${dataSeason}_${cycleNumber}`];
    // There more experience brings nothing, so nothing is left to claim.
    const isAtTop = !mayRiseBy(1, this.state.level, this.topLevel);
    return entriesOf(cycle?.taskInfo ?? '').map((entry) => {
      const [id, most, exp] = entry.map(Number);
      const { type, taskParArr } = rowsOf(earnDiamondTables.tbZhanlingTaskData)[id];
      // The kept object itself is handed out, so a change to a task's count lasts beyond this
      // `Pass`.
      const count = (this._tasks.counts[id] ??= { done: 0, taken: 0 });
      const [target, reached] = [Number(taskParArr[0]), rowReached[type]];
      // Progress is read from the system's row instead of being counted, and held at the target,
      // so such a task yields one claim at most.
      if (reached) count.done = Math.min(Number(reached(this._player)?.id ?? 0), target);
      // At the top the limit becomes what is already taken, which leaves nothing to claim.
      return { id, type, most: isAtTop ? count.taken : most, exp, target, count };
    });
  }

  /** Experience that he has earned and not claimed is his: it belongs to the season of the last cycle. */
  private beginCycle(cycle: string) {
    // '2_3' is cycle 3 of season 2. Its tasks are looked up by that season's data, not by the
    // present one's.
    const [season, last] = this._tasks.cycle.split('_').map(Number);
    const tasks = isOpen(this._player, ID_PASS) ? this.tasksOf(dataSeasonOf(season), last) : [];
    // Claims can come out below 0, and must not take experience away.
    for (const task of tasks) this.gain(task.exp * Math.max(claimsOf(task), 0));
    // Only now are the old counts let go, since the tasks above read them.
    Object.assign(this._tasks, newCycle(cycle));
  }

  /** What the last season still owes comes by mail. */
  private beginSeason() {
    // Gathered before the state is overwritten, as level, paid flag and claims are all lost with
    // it.
    const owed = itemPairs(unclaimed(this.state).map(({ pair }) => pair));
    Object.assign(this.state, newSeason(this.season));
    if (!owed.length) return;
    const content = '这是你在上一赛季尚未领取的奖励。';
    post(this._player, { title: '江湖战令奖励', content, reward: mergeGoods(owed) });
  }

  gain(exp: number) {
    const { state } = this;
    const step = passSetting('upgradeConsume');
    // With a step of 100, 70 held and 150 gained make 220: 2 levels, and 20 left over. One level
    // below the top only 1 level is given, and the remaining 120 is cut to 100, a full bar.
    const levels = Math.min(Math.floor((state.exp + exp) / step), this.topLevel - state.level);
    state.level += levels;
    state.exp = Math.min(state.exp + exp - levels * step, step);
  }
}

export interface PassTask {
  readonly id: number;
  readonly type: number;
  /** Claims in a cycle, the experience of each, and the progress that each needs. */
  readonly most: number;
  readonly exp: number;
  readonly target: number;
  /**
   * Shared with the kept counts, not a copy.
   */
  readonly count: { done: number; taken: number };
}

/**
 * With 7 done, a target of 3, at most 5 claims and 1 taken, 2 are earned and 1 is left.
 */
export const claimsOf = ({ most, target, count }: PassTask) =>
  Math.min(Math.floor(count.done / target), most) - count.taken;

/**
 * Counted tasks show the progress towards the next claim: 5 done with a target of 3 and 1 taken
 * shows 2, and more than the target shows as the target. Tasks read from a row show it as it is.
 */
export const taskInfo = (task: PassTask) => ({
  id: task.id,
  canReceivedCount: claimsOf(task),
  doTaskCount: rowReached[task.type]
    ? task.count.done
    : Math.min(task.count.done - task.count.taken * task.target, task.target),
  receivedCount: task.count.taken,
});
