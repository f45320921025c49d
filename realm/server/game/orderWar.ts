/*
 * Runs a pass whose seasons follow each other every 28 days: tasks give experience, experience
 * gives levels, and levels give rewards on a normal track and a bought high one. Nearly everything
 * reaches the pass through `passOf`, which first credits finished tasks of past days and weeks
 * and, when the season is over, mails what is owed and starts a new pass. No timer is set here;
 * the change happens when the pass is next asked for. Deeds advance tasks, but experience waits
 * for a hand-in or for that credit.
 */
import { ResultTypeEnum } from '#proto/base';
import * as orderwar from '#proto/orderwar';
import { TaskStatusEnum } from '#proto/task';
import { daysBetween, midnightOf } from '../../../src/core/helpers/days';
import { mergeGoods } from '../../../src/core/helpers/goods';
import { goalOf } from '../../../src/core/tasks/Goal';
import { orderWarTables, type OrderWarTaskVo } from '../../../src/modules/orderWar/tables';
import {
  LevelState,
  ORDER_WAR_SYSTEM,
  OrderWarDot,
  OrderWarTip,
  TaskClass,
} from '../../../src/modules/orderWar/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { calendarOf, type Remake } from '../rules/calendar';
import type { Deed } from '../rules/deeds';
import { itemPairs } from '../rules/itemPairs';
import { post } from '../rules/post';
import { demandOpen, isOpen } from '../rules/systems';
import { advance, begin, handIn, type Task } from '../rules/tasks';
import { type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const SEASON_DAYS = 28;

/**
 * By the id of the task's row; an entry is missing until the task is first asked for.
 */
type Tasks = Record<string, Task | undefined>;

function newPass(endTime: number, season: number) {
  const once: Tasks = {};
  // Positions: levels less one.
  const claimed: number[] = [];
  const claimedHigh: number[] = [];
  return { endTime, season, lv: 0, exp: 0, isHigh: false, claimed, claimedHigh, once };
}

type Pass = ReturnType<typeof newPass>;

/**
 * Table order matters: the row at position 0 is level 1, and claimed positions index this same
 * list.
 */
const levelsOf = ({ season }: Pass) => rowsOf(orderWarTables.datas).filter((row) => row.season === season);

/** The positions that wait to be claimed, on each track. */
function waiting({ lv, isHigh, claimed, claimedHigh }: Pass) {
  // Worked out from the level each time, so buying the high track late opens all levels already
  // reached. At level 3 with position 1 claimed, the normal track waits at 0 and 2.
  const reached = Array.from({ length: lv }, (_, pos) => pos);
  return {
    normal: reached.filter((pos) => !claimed.includes(pos)),
    high: reached.filter((pos) => isHigh && !claimedHigh.includes(pos)),
  };
}

function rewardsAt(pass: Pass, { normal, high }: ReturnType<typeof waiting>) {
  const levels = levelsOf(pass);
  return itemPairs([
    ...normal.map((pos) => levels[pos].RewardPropertyPar),
    ...high.map((pos) => levels[pos].RewardPropertyPar2),
  ]);
}

/**
 * `exp` is what remains above the current level, and one gain may climb several. If the steps cost
 * 100, 100 and 150, 80 exp at level 0 plus 250 makes 330, which ends at level 2 with 130. At the
 * top the loop stops and the rest just piles up.
 */
function rise(pass: Pass, exp: number) {
  const steps = rowsOf(orderWarTables.datasLV);
  const top = levelsOf(pass).length;
  pass.exp += exp;
  while (pass.lv < top && pass.exp >= steps[pass.lv].exp) pass.exp -= steps[pass.lv++].exp;
}

const isDone = ({ status }: { status: TaskStatusEnum }) => status === TaskStatusEnum.COMPLETED;

/** Experience that he has earned and not claimed is his when the tasks make way. */
function credit(player: Player, pass: Pass, tasks: Tasks) {
  if (!isOpen(player, ORDER_WAR_SYSTEM)) return;
  for (const task of Object.values(tasks)) {
    const row = task && isDone(task) && rowsOf(orderWarTables.datasTask)[task.id];
    // A week's record can reach into the next season. Its old tasks were credited when their
    // season ended, and must not count for the new pass too.
    if (row && row.season === pass.season) rise(pass, Number(row.rewardPar));
  }
}

/** The tasks of today and of this week. Those before them count for the pass. */
function datedTasks(player: Player, pass: Pass): Record<number, Tasks | undefined> {
  // Runs when the record of a day or week is replaced: the old tasks are credited first, since the
  // empty record returned here takes their place.
  const renew: Remake<Tasks> = (_, newest = {}) => {
    credit(player, pass, newest);
    return {};
  };
  return {
    [TaskClass.DAILY]: player.daily('orderWar', renew),
    [TaskClass.WEEKLY]: player.weekly('orderWar', renew),
  };
}

/**
 * The table's seasons take turns from the realm's opening, and each begins with nothing. What the last one still owes
 * comes by mail.
 */
function passOf(player: Player): Pass {
  const { game } = player;
  // The first pass has already ended at time 0, so the first call replaces it with a real one. It
  // has no levels and so owes no letter.
  const kept = player.keep('orderWar', () => ({ pass: newPass(0, 0) }));
  const last = kept.pass;
  // Must come before the season is closed, so that tasks of past days and weeks still count for
  // the old pass.
  const { [TaskClass.WEEKLY]: thisWeek = {} } = datedTasks(player, last);
  if (last.endTime <= game.now()) {
    // A season may end within a week.
    for (const tasks of [last.once, thisWeek]) credit(player, last, tasks);
    const { serverOpenTime } = calendarOf(game);
    // 60 days after the opening, round is floor(60 / 28) = 2; with two seasons in the table that
    // is the first again, ending at midnight 84 days after the opening. A negative distance counts
    // as round 0.
    const round = Math.floor(Math.max(daysBetween(serverOpenTime, game.now()), 0) / SEASON_DAYS);
    const seasons = Object.values(rowsOf(orderWarTables.datasGeneral));
    const endTime = midnightOf(serverOpenTime, (round + 1) * SEASON_DAYS);
    kept.pass = newPass(endTime, seasons[round % seasons.length].season);
    // Read from the old pass after its last credit, so levels gained just now are in the letter
    // too.
    const reward = mergeGoods(rewardsAt(last, waiting(last)));
    if (reward.length)
      post(player, { title: '侠义录奖励', content: '这是你在上一赛季尚未领取的奖励。', reward });
  }
  return kept.pass;
}

const goalIn = (row: OrderWarTaskVo) => goalOf(row.conditiontype, row.conditionpars);

/** The season's rows, each with its task, which begins when it is first asked for. Each deed asks for all of them. */
function tasksOf(player: Player, pass = passOf(player)): [row: OrderWarTaskVo, task: Task][] {
  const dated = datedTasks(player, pass);
  return Object.values(rowsOf(orderWarTables.datasTask))
    .filter(({ season }) => season === pass.season)
    .map((row) => {
      // Classes other than daily and weekly live in the pass itself and disappear with it.
      const tasks = dated[row.classification] ?? pass.once;
      return [row, (tasks[row.id] ??= begin(player, row.id, goalIn(row)))];
    });
}

function tracks(player: Player) {
  const { lv, isHigh, claimed, claimedHigh } = passOf(player);
  const stateAt = (pos: number) => (claimedHigh.includes(pos) ? LevelState.CLAIMED : LevelState.CLAIMABLE);
  // The tracks are told differently: the normal one as the list of claimed positions, the high one
  // as a state for each level reached, empty until it is bought.
  return { status: claimed, highStatus: Array.from({ length: isHigh ? lv : 0 }, (_, pos) => stateAt(pos)) };
}

function showPass(player: Player) {
  const { season, endTime, isHigh, lv, exp } = passOf(player);
  player.send(orderwar.SC1400_OpenOrderWarPanelSchema, {
    season,
    seasonEndTime: endTime,
    highWarBuyState: isHigh,
    curLv: lv,
    curExp: exp,
    ...tracks(player),
  });
}

const showTasks = (player: Player) =>
  player.send(orderwar.SC1404_OpenOrderWarTaskPanelSchema, {
    taskList: tasksOf(player).map(([, task]) => task),
  });

function showAll(player: Player) {
  showPass(player);
  showTasks(player);
}

const isAtTop = (pass: Pass) => pass.lv >= levelsOf(pass).length;

function addExp(player: Player, exp: number) {
  rise(passOf(player), exp);
  showPass(player);
}

function buyHigh(player: Player) {
  const pass = passOf(player);
  const { highPrice } = rowsOf(orderWarTables.datasExpBuy)[pass.season];
  // A pass already bought stops before the trade, so it can't be charged twice.
  if (pass.isHigh || !trade(player, [{ of: 'gold', count: highPrice }])) return;
  pass.isHigh = true;
  player.send(orderwar.SC1401_BuyOrderWarHighSchema, { result: ResultTypeEnum.SUCCESS });
  showPass(player);
}

function claim(player: Player, isWanted: (pos: number) => boolean) {
  const pass = passOf(player);
  const normal = waiting(pass).normal.filter(isWanted);
  const high = waiting(pass).high.filter(isWanted);
  if (!normal.length && !high.length) return tell(player, OrderWarTip.NOTHING_TO_CLAIM);
  // A full bag keeps back only what needs room.
  const take = (rewards: Terms) => trade(player, [], rewards);
  // Each position is a trade of its own and is marked as claimed just when it was paid; the others
  // go on waiting.
  pass.claimed.push(...normal.filter((pos) => take(rewardsAt(pass, { normal: [pos], high: [] }))));
  pass.claimedHigh.push(...high.filter((pos) => take(rewardsAt(pass, { normal: [], high: [pos] }))));
  player.send(orderwar.SC1402_GetOrderWarRewardSchema, tracks(player));
}

export const messages = [
  on(orderwar.CS1400_OpenOrderWarPanelSchema, showPass),
  on(orderwar.CS1404_OpenOrderWarTaskPanelSchema, showTasks),
  on(orderwar.CS1401_BuyOrderWarHighSchema, (player) => {
    if (demandOpen(player, ORDER_WAR_SYSTEM)) buyHigh(player);
  }),
  on(orderwar.CS1402_GetOrderWarRewardSchema, (player, { level, isOneKey }) =>
    claim(player, (pos) => isOneKey || pos === level - 1),
  ),
  on(orderwar.CS1405_ReceiveOrderWarTaskSchema, (player, { taskId }) => {
    // An id that isn't among this season's tasks finds nothing and is ignored.
    const [row, task] = tasksOf(player).find(([{ id }]) => id === taskId) ?? [];
    if (!row || !task || !demandOpen(player, ORDER_WAR_SYSTEM)) return;
    // Experience follows a successful hand-in, so asking twice for one task doesn't pay twice.
    if (!handIn(player, task, [], 'orderWar')) return;
    player.send(orderwar.SC1405_ReceiveOrderWarTaskSchema, { task });
    addExp(player, Number(row.rewardPar));
  }),
];

export const ready = showAll;
/**
 * For a player who is online, showing the pass at a new day is also what credits yesterday's tasks
 * and closes a season that ended at midnight.
 */
export const newDay = showAll;

export function happened(player: Player, deed: Deed) {
  if (!isOpen(player, ORDER_WAR_SYSTEM)) return;
  // Sends just the tasks that this deed moved, not the whole list.
  const taskList = tasksOf(player).flatMap(([row, task]) =>
    advance(player, task, goalIn(row), deed) ? task : [],
  );
  if (taskList.length) player.send(orderwar.SC1404_OpenOrderWarTaskPanelSchema, { taskList });
}

export function redDots(player: Player) {
  // While the system is closed the pass isn't touched and both dots are 0.
  const pass = isOpen(player, ORDER_WAR_SYSTEM) ? passOf(player) : undefined;
  return {
    [OrderWarDot.REWARDS]: pass ? Object.values(waiting(pass)).flat().length : 0,
    // At the top their experience brings nothing more.
    [OrderWarDot.TASKS]:
      pass && !isAtTop(pass) ? tasksOf(player, pass).filter(([, task]) => isDone(task)).length : 0,
  };
}
