import { CS723_HuoYueDuInfoSchema, CS724_HuoYueDuOptSchema, SC723_HuoYueDuInfoSchema } from '#proto/huoyuedu';
import { TaskStatusEnum } from '#proto/task';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  DailyDot,
  dailyTables,
  HuoyueduOpt,
  HuoYueDuTaskMainEnum as Main,
  type HuoyueduTaskVo,
} from '../../../src/modules/daily/tables';
import { ID_DAILY } from '../../../src/modules/daily/terms';
import { shopTables } from '../../../src/modules/shop/tables';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { itemPairs } from '../rules/itemPairs';
import { demandOpen, isOpen } from '../rules/systems';
import { type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';

declare module '../feature' {
  interface Feature {
    /** By the main type of a daily task: whether a deed does it once. */
    dailyDeeds?: Record<number, (deed: Deed) => boolean>;
    /**
     * By the main types 1 to 7: the entries that are left today, and those that can be bought. Call `showDaily` when they
     * change. Where yesterday's can be recovered, also how many of those were `missed`.
     */
    dailyEntries?: Record<number, (player: Player) => { left: number; buyable: number; missed?: number }>;
  }
}

const { NONE, ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

/** The points of all days, and the medal that they have brought. */
const career = (player: Player) =>
  player.keep('activity', (): { points: number; medal?: number } => ({ points: 0 }));
const FIRST_MEDAL = 1;

/** Characters of earlier versions have it where their office stands now. */
export const medalOf = (player: Player) =>
  (career(player).medal ??= Math.max(player.data.huoyueduId, FIRST_MEDAL));

/** How often each task was done, by its id. */
type Counts = Record<number, number | undefined>;

interface Day {
  points: number;
  chests: number[];
  claimed: number[];
  counts: Counts;
  yesterday?: Counts;
}

const today = (player: Player) =>
  player.daily<Day>('activity', (last) => ({
    points: 0,
    chests: [],
    claimed: [],
    counts: {},
    yesterday: { ...last?.counts },
  }));

export const activityToday = (player: Player) => today(player).points;

const tasks = () => Object.values(rowsOf(dailyTables.huoyueduTaskVos));
const levelOf = (row: HuoyueduTaskVo) => row.levelAmong(rowsOf(dailyTables.huodongVos));
/** There is nothing to claim: its points have come with each time. */
const endsByItself = (row: HuoyueduTaskVo) => row.paysEachTime && !row.rewardPar;

function statusOf(player: Player, row: HuoyueduTaskVo): TaskStatusEnum {
  const { counts, claimed } = today(player);
  if (player.common.lv < levelOf(row)) return NONE;
  if ((counts[row.id] ?? 0) < row.count) return ACCEPTED;
  return endsByItself(row) || claimed.includes(row.id) ? SUBMIT : COMPLETED;
}

/** How often the task of a main type could still have been done when yesterday ended: more often than it counts, with entries. */
export function missedYesterday(player: Player, mainType: number): number {
  const row = tasks().find(({ taskMainType }) => taskMainType === mainType);
  if (!row || player.common.lv < levelOf(row)) return 0;
  const missed = player.game.named('dailyEntries', String(mainType))?.(player).missed;
  return missed ?? row.count - (today(player).yesterday?.[row.id] ?? 0);
}

export function showDaily(player: Player) {
  if (!isOpen(player, ID_DAILY)) return;
  const { points, chests, counts } = today(player);
  const entries = tasks().flatMap((row) => {
    const entriesOf = player.game.named('dailyEntries', String(row.taskMainType));
    return entriesOf ? { key: row.id, ...entriesOf(player) } : [];
  });
  player.send(SC723_HuoYueDuInfoSchema, {
    id: medalOf(player),
    rewardId: medalOf(player),
    allHuoYueDu: career(player).points,
    dayHuoYueDu: points,
    dayRewardMark: chests,
    surplusCountList: entries.map(({ key, left }) => ({ key, value: left })),
    canBuyCountList: entries.map(({ key, buyable }) => ({ key, value: buyable })),
    taskList: tasks().map((row) => ({
      id: row.id,
      status: statusOf(player, row),
      completedCount: counts[row.id] ?? 0,
    })),
  });
}

function claimTask(player: Player, id: number) {
  const row = rowsOf(dailyTables.huoyueduTaskVos)[id];
  if (!row || statusOf(player, row) !== COMPLETED) return;
  const points = row.paysEachTime ? [] : [{ of: 'activity', count: row.add } as const];
  if (trade(player, [], [...itemPairs(row.reward), ...points])) today(player).claimed.push(id);
}

function claimChest(player: Player, value: number) {
  const row = rowsOf(dailyTables.huoyueduAwardVos)[value];
  if (!row || !opensChest(player, value)) return;
  if (trade(player, [], readEntries(row.rewardMagicName, row.rewardMagicPar)))
    today(player).chests.push(value);
}

const opensChest = (player: Player, value: number) =>
  today(player).points >= value && !today(player).chests.includes(value);

/** Points that he has not claimed count for that day: they may fill a chest, and the measure of his guild's salary. */
export function unclaimed(player: Player): Record<string, Terms> {
  const done = isOpen(player, ID_DAILY) ? tasks().filter((row) => statusOf(player, row) === COMPLETED) : [];
  for (const row of done) if (!row.paysEachTime) addPoints(player, row.add);
  const chests = Object.values(rowsOf(dailyTables.huoyueduAwardVos)).filter(({ value }) =>
    opensChest(player, value),
  );
  return {
    日常任务奖励: done.flatMap(({ reward }) => itemPairs(reward)),
    活跃宝箱: chests.flatMap((row) => readEntries(row.rewardMagicName, row.rewardMagicPar)),
  };
}

function nextMedal(player: Player) {
  const medals = rowsOf(dailyTables.huoyueduVos);
  return career(player).points >= medals[medalOf(player)].need ? medals[medalOf(player) + 1] : undefined;
}

/** It pays the rewards of the medal that is reached. */
function rise(player: Player) {
  const next = nextMedal(player);
  if (!next || !trade(player, [], readEntries(next.rewardMagicName, next.rewardMagicPar))) return;
  career(player).medal = next.id;
}

export const messages = [
  on(CS723_HuoYueDuInfoSchema, showDaily),
  on(CS724_HuoYueDuOptSchema, (player, { type, param }) => {
    if (!demandOpen(player, ID_DAILY)) return;
    if (type === HuoyueduOpt.RISE) rise(player);
    else if (type === HuoyueduOpt.CHEST) claimChest(player, param);
    else if (type === HuoyueduOpt.TASK) claimTask(player, param);
    showDaily(player);
  }),
];

const isOfGuildShop = (shopId: string) => shopId in rowsOf(shopTables.familyVos);

export const dailyDeeds: Feature['dailyDeeds'] = {
  [Main.EVERYDAYLOGIN]: ({ kind }) => kind === 'login',
  [Main.BOUNTYTASK]: (deed) => deed.kind === 'task' && deed.of === 'bounty',
  [Main.DIAMONDSSHOP]: (deed) => deed.kind === 'purchase' && !isOfGuildShop(deed.shopId),
  [Main.FAMILYSHOP]: (deed) => deed.kind === 'purchase' && isOfGuildShop(deed.shopId),
};

/** Answers whether it has counted for any task. */
function count(player: Player, deed: Deed): boolean {
  const done = tasks().filter(
    (row) =>
      player.game.named('dailyDeeds', String(row.taskMainType))?.(deed) && statusOf(player, row) === ACCEPTED,
  );
  for (const row of done) {
    const { counts } = today(player);
    counts[row.id] = (counts[row.id] ?? 0) + 1;
    if (row.paysEachTime) trade(player, [], [{ of: 'activity', count: row.add }]);
  }
  return done.length > 0;
}

export function happened(player: Player, deed: Deed) {
  const hasCounted = count(player, deed);
  const opensTask =
    deed.kind === 'level' && tasks().some((row) => deed.from < levelOf(row) && levelOf(row) <= deed.lv);
  if ((hasCounted || opensTask) && deed.kind !== 'login') showDaily(player);
}

/** Who plays through midnight has come on the new day too. */
export function newDay(player: Player) {
  count(player, { kind: 'login' });
  showDaily(player);
}

function addPoints(player: Player, points: number) {
  career(player).points += points;
  today(player).points += points;
  player.game.turn.later(() => showDaily(player));
}

export const purses: Feature['purses'] = {
  activity: {
    // Points are never a price.
    held: () => 0,
    add: addPoints,
  },
};

export const redDots = (player: Player) => ({
  [DailyDot.TASKS]:
    isOpen(player, ID_DAILY) &&
    tasks().filter((row) => statusOf(player, row) === COMPLETED).length +
      Object.values(rowsOf(dailyTables.huoyueduAwardVos)).filter(({ value }) => opensChest(player, value))
        .length +
      Number(!!nextMedal(player)),
});

export const attributes = (player: Player) =>
  rowsOf(dailyTables.huoyueduVos)[medalOf(player)]?.propertys ?? [];
