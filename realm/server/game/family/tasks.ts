/*
 * Runs the guild tasks: a player is offered several, takes one, makes progress by his deeds and
 * hands it in. The board with the offers and the taken task is kept across days, while the counts
 * of finished tasks and refreshes are daily. Requests pass through answer, which demands a guild,
 * does the work and then sends the board. Deeds come in through countForTask, which sends it only
 * after progress.
 */
import * as family from '#proto/family';
import { TaskStatusEnum } from '#proto/task';
import { readEntries } from '../../../../src/core/helpers/goods';
import { goalOf } from '../../../../src/core/tasks/Goal';
import { familyTables, type FamilyTaskVo } from '../../../../src/modules/family/tables';
import {
  FamilyTip,
  NO_TASK,
  refreshCost,
  ShareValue,
  TASKS_PER_LEVEL,
} from '../../../../src/modules/family/terms';
import { taskBands } from '../../../content/tables/rows/family';
import { tell } from '../../amounts';
import { on } from '../../feature';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { drawSeveral } from '../../rules/draws';
import { demandGuild, guildSetting } from '../../rules/guilds';
import { advance, begin, handIn, hunts, type Task } from '../../rules/tasks';
import { rowsOf } from '../../tables';
import { meetDemand } from './joining';
import { share } from './sharing';

const OFFERS = 5;

/** A task that was taken outlasts midnight. */
const board = (player: Player) =>
  player.keep<{ offers: string[]; task?: Task }>('guildTasks', () => ({ offers: [] }));
/**
 * It shares its key with the board but is a daily record, so the counts start again at 0 while the
 * offers and the task remain.
 */
const today = (player: Player) => player.daily('guildTasks', () => ({ done: 0, refreshes: 0 }));

/**
 * Callers may pass an id that is missing, such as that of no task; they have to check the row
 * before using it.
 */
const rowOf = (id = ''): FamilyTaskVo | undefined => rowsOf(familyTables.familyTask)[id];
const goal = (row: FamilyTaskVo) => goalOf(row.conditiontype, row.conditionpars);
/**
 * The band is part of the id: if TASKS_PER_LEVEL were 100, id 3007 would belong to band 30.
 */
const levelOf = ({ id }: FamilyTaskVo) => Math.floor(Number(id) / TASKS_PER_LEVEL);

export const isTaskDone = (player: Player) => board(player).task?.status === TaskStatusEnum.COMPLETED;

/** The highest band of tasks that he has reached. */
const bandOf = ({ common }: Player) => taskBands.findLast((level) => level <= common.lv) ?? taskBands[0];

/** Different tasks of his band; the better ones are rarer. */
function drawOffers(player: Player) {
  // The weight falls with quality and with the square of multiple. A task with 1 and 1 weighs 1;
  // one with quality 3 and multiple 2 weighs 1 / (3 * 4), a twelfth of that.
  const band = bandOf(player);
  const pool = Object.values(rowsOf(familyTables.familyTask))
    .filter((row) => levelOf(row) === band)
    .map(({ id, quality, multiple }) => ({ id, weight: 1 / (quality * multiple ** 2) }));
  board(player).offers = drawSeveral(player.game, pool, OFFERS).map(({ id }) => id);
}

/** Offers that he has outgrown pay next to nothing. A task that was taken keeps its place among them. */
function isOutdated(player: Player): boolean {
  // Looking at the first offer is enough, since drawOffers takes them all from one band. An empty
  // board has no such row, so a new player gets his first offers in this way.
  const { offers, task } = board(player);
  const row = rowOf(offers[0]);
  return !task && (!row || levelOf(row) !== bandOf(player));
}

export function showTasks(player: Player) {
  // New offers must be drawn before the board is read below, or the client would be sent the old
  // list.
  if (isOutdated(player)) drawOffers(player);
  const { offers, task } = board(player);
  const { done, refreshes } = today(player);
  player.send(family.SC872_FamilyTaskInfoSchema, {
    familyTaskIds: offers,
    familyTaskIndex: task ? offers.indexOf(task.id) : NO_TASK,
    taskData: task,
    familyTaskCount: done,
    familyTaskRefreshCount: refreshes,
    isCompleteOnceTask: done > 0,
  });
}

export function huntsForGuild(player: Player, monsterId: string): boolean {
  const { task } = board(player);
  const row = rowOf(task?.id);
  return !!row && hunts(task, goal(row), monsterId);
}

export function dropTask(player: Player) {
  // Only the task goes; the offers stay, so a task given up can be taken again while its offer
  // stands. The count of finished tasks does not change.
  delete board(player).task;
}

export function countForTask(player: Player, deed: Deed) {
  const { task } = board(player);
  const row = rowOf(task?.id);
  // A deed that does not advance the task sends nothing, which spares the client a message for
  // each unrelated deed.
  if (!task || !row || !advance(player, task, goal(row), deed)) return;
  showTasks(player);
  if (isTaskDone(player)) tell(player, FamilyTip.TASK_DONE);
}

/** For what begins a task or changes the offers; it tells why not. */
function isFree(player: Player): boolean {
  const hasNoneLeft = today(player).done >= Number(guildSetting('familyTaskCount'));
  // A task in hand is named before the daily limit. With neither in the way tip is false, and the
  // player is free.
  const tip = board(player).task ? FamilyTip.HAS_TASK : hasNoneLeft && FamilyTip.NO_TASKS_LEFT;
  if (tip) tell(player, tip);
  return !tip;
}

function accept(player: Player, index: number) {
  // The index comes from the client. Without a row for it nothing is begun, and isFree is not
  // asked, so there is no tip either.
  const row = rowOf(board(player).offers[index]);
  if (row && isFree(player)) board(player).task = begin(player, row.id, goal(row));
}

function submit(player: Player) {
  const { task } = board(player);
  const row = rowOf(task?.id);
  // Nothing below happens unless handIn succeeds: a task that cannot be handed in stays on the
  // board and is not counted.
  if (!task || !row || !handIn(player, task, readEntries(row.reward, row.r_EwardParam), 'guild')) return;
  dropTask(player);
  today(player).done++;
  share(player, ShareValue.TASK);
  drawOffers(player);
}

function refresh(player: Player) {
  // Which paid refresh this would be; 0 or less is free. With 3 free ones, a player who has used 2
  // gets 2 - 3 + 1 = 0 and pays nothing; after 3 he gets 1, the first that costs.
  const paid = today(player).refreshes - Number(guildSetting('familyTaskFreeRefreshCount')) + 1;
  if (!isFree(player)) return;
  // The price is asked only once isFree has agreed, and the refresh is counted only once it is
  // paid.
  if (paid > 0 && !meetDemand(player, refreshCost(guildSetting('familyTaskRefreshCost'), paid))) return;
  today(player).refreshes++;
  drawOffers(player);
}

/** Each request is followed by the tasks as they are then. */
function answer(player: Player, work?: (player: Player) => void) {
  if (!demandGuild(player)) return;
  work?.(player);
  showTasks(player);
}

export const taskMessages = [
  on(family.CS872_FamilyTaskInfoSchema, (player) => answer(player)),
  on(family.CS876_FamilyTaskAcceptSchema, (player, { index }) => answer(player, () => accept(player, index))),
  on(family.CS878_FamilyTaskGiveUpSchema, (player) => answer(player, dropTask)),
  on(family.CS879_FamilyTaskSubmitSchema, (player) => answer(player, submit)),
  on(family.CS881_FamilyTaskRefreshSchema, (player) => answer(player, refresh)),
];
