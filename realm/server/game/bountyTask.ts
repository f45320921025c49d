/*
 * Runs two boards of repeatable tasks, bounties and recycling, with the same class. A player takes
 * one of the offers, his deeds advance it, and handing it in pays the reward and raises the day's
 * count, which in turn changes what is offered next. The held task and the count are stored apart,
 * because only the count belongs to the day. After each request, and after each deed that counts,
 * the board's state is sent again.
 */
import {
  CS728_BountyTaskShowSchema,
  CS729_BountyTaskAcceptSchema,
  CS730_BountyTaskSubmitSchema,
  CS741_RecycleTaskShowSchema,
  CS742_RecycleTaskAcceptSchema,
  CS743_RecycleTaskSubmitSchema,
  SC728_BountyTaskShowSchema,
  SC741_RecycleTaskShowSchema,
  TaskStatusEnum,
} from '#proto/task';
import { readEntries } from '../../../src/core/helpers/goods';
import { numbers } from '../../../src/core/tables/derived';
import { goalOf } from '../../../src/core/tasks/Goal';
import {
  BOUNTY_SETTING,
  bountyTables,
  type BountyTaskVo,
  mayTake,
  offersFor,
  RECYCLE_SETTING,
} from '../../../src/modules/bountyTask/tables';
import { refusalOf } from '../../../src/modules/bountyTask/terms';
import { userTables } from '../../../src/modules/user/tables';
import { UIEnum } from '../../../src/ui/UIEnum';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { advance, begin, handIn, hunts as isAbout, type Task } from '../rules/tasks';
import { rowsOf } from '../tables';

const goal = (row: BountyTaskVo) => goalOf(row.conditiontype, row.conditionpars);

/** One kind of task that is taken again and again, one at a time. A task that was taken outlasts midnight. */
class Board {
  /**
   * The kind names the stored records and is passed on when a task is handed in. Two boards of the
   * same kind would share one held task and one count.
   */
  constructor(
    private readonly _kind: 'bounty' | 'recycle',
    private readonly _table: typeof bountyTables.bountyIdTask,
    private readonly _setting: string,
  ) {}

  stateOf(player: Player) {
    return { taskData: this.held(player).task, count: this.today(player).done };
  }

  isDone(player: Player): boolean {
    return this.held(player).task?.status === TaskStatusEnum.COMPLETED;
  }

  /**
   * Depends on the level and on how many were handed in today, so the list can change after each
   * submission.
   */
  offers(player: Player): BountyTaskVo[] {
    return offersFor(rowsOf(this._table), player.common.lv, this.today(player).done);
  }

  /**
   * The terms come first, and a refusal there is told to the player. An id that is not among his
   * present offers, or a held task that forbids a new one, changes nothing and brings no tip.
   */
  accept(player: Player, id: string) {
    const terms = numbers(rowsOf(userTables.gameSet)[this._setting].value);
    const refusal = refusalOf(terms, player.common.lv, this.today(player).done);
    if (refusal) return tell(player, ...refusal);
    const [rows, held] = [rowsOf(this._table), this.held(player)];
    const row = this.offers(player).find((offer) => offer.id === id);
    if (row && mayTake(rows, player.common.lv, held.task)) held.task = begin(player, id, goal(row));
  }

  /** Answers whether it has counted. */
  count(player: Player, deed: Deed): boolean {
    // A task whose row is not in the table neither counts deeds nor can be handed in, but it stays
    // held.
    const { task } = this.held(player);
    const row = this.rowOf(player);
    return !!task && !!row && advance(player, task, goal(row), deed);
  }

  hunts(player: Player, monsterId: string): boolean {
    const row = this.rowOf(player);
    return !!row && isAbout(this.held(player).task, goal(row), monsterId);
  }

  submit(player: Player) {
    const { task } = this.held(player);
    const row = this.rowOf(player);
    // The task is removed only after the handing in has succeeded; if that fails, he keeps it and
    // can try again.
    if (!task || !row || !handIn(player, task, readEntries(row.rewardIF, row.rewardPars), this._kind)) return;
    delete this.held(player).task;
    // Counted on the day of handing in: a task taken yesterday and submitted today uses up one of
    // today's.
    this.today(player).done++;
  }

  private rowOf(player: Player): BountyTaskVo | undefined {
    return rowsOf(this._table)[this.held(player).task?.id ?? ''];
  }

  /**
   * The task sits inside a kept object, so accepting and submitting can set and delete it in
   * place.
   */
  private held(player: Player) {
    return player.keep<{ task?: Task }>(`${this._kind}Task`, () => ({}));
  }

  private today(player: Player) {
    return player.daily(`${this._kind}Task`, () => ({ done: 0 }));
  }
}

const bounties = new Board('bounty', bountyTables.bountyIdTask, BOUNTY_SETTING);
const recycling = new Board('recycle', bountyTables.recycleIdTask, RECYCLE_SETTING);

/** What is on his board now. */
export const bountiesFor = (player: Player) => bounties.offers(player);
export const recyclingFor = (player: Player) => recycling.offers(player);

const showBounty = (player: Player) => player.send(SC728_BountyTaskShowSchema, bounties.stateOf(player));
const showRecycling = (player: Player) => player.send(SC741_RecycleTaskShowSchema, recycling.stateOf(player));

export const messages = [
  on(CS728_BountyTaskShowSchema, showBounty),
  on(CS729_BountyTaskAcceptSchema, (player, { taskId }) => {
    bounties.accept(player, taskId);
    // Sent even when nothing was accepted, so the client's page agrees with the server after a
    // refusal too.
    showBounty(player);
  }),
  on(CS730_BountyTaskSubmitSchema, (player) => {
    bounties.submit(player);
    showBounty(player);
  }),
  on(CS741_RecycleTaskShowSchema, showRecycling),
  on(CS742_RecycleTaskAcceptSchema, (player, { taskId }) => {
    recycling.accept(player, taskId);
    showRecycling(player);
  }),
  on(CS743_RecycleTaskSubmitSchema, (player) => {
    recycling.submit(player);
    showRecycling(player);
  }),
];

/**
 * Both boards see each deed, so one deed may advance a task on each. A board that did not change
 * sends nothing.
 */
export function happened(player: Player, deed: Deed) {
  if (bounties.count(player, deed)) showBounty(player);
  if (recycling.count(player, deed)) showRecycling(player);
}

export const hunts = (player: Player, monsterId: string) => bounties.hunts(player, monsterId);

/**
 * The day's count begins again, and with it the offers may change, while a held task stays on the
 * page.
 */
export function newDay(player: Player) {
  showBounty(player);
  showRecycling(player);
}

/**
 * A dot lights only for a finished task that waits to be handed in, not for mere offers.
 */
export const redDots = (player: Player) => ({
  [`${UIEnum.BOUNTY_TASK}_0`]: bounties.isDone(player),
  [`${UIEnum.BOUNTY_TASK}_1`]: recycling.isDone(player),
});
