/*
 * Runs the material dungeons: a player fights the level he has reached or sweeps dungeons without
 * a fight, and the rewards wait as one prize until he claims them, once or doubled for gold.
 * Victories and sweeps both go through `earn`, which stores the prize, and `claim` or `mailPrize`
 * takes it away again. All levels of a dungeon share one daily count of challenges, kept under the
 * dungeon's id. After a change to the counts both the dungeon list and the daily page are sent
 * again.
 */
import {
  CS1990_MaterialCopyInfoSchema,
  CS1993_MaterialCopySweepSchema,
  CS1994_MaterialCopyDoubleSchema,
  CS1995_MaterialCopyBuyCountSchema,
  SC1990_MaterialCopyInfoSchema,
  SC1992_MaterialCopySuccessOrFailSchema,
  SC1996_MaterialCopyInsideInfoSchema,
} from '#proto/copymap';
import { TIP_NONE_LEFT } from '../../../src/core/commonWords';
import { GameEnum } from '../../../src/core/GameEnum';
import { MINUTE } from '../../../src/core/timeUnits';
import { HuoYueDuTaskMainEnum } from '../../../src/modules/daily/tables';
import { materialCopyTables, type TbMaterialCopy } from '../../../src/modules/materialCopy/tables';
import {
  ALL_COPIES,
  copyWithNoble,
  currentLevel,
  rewardsOf,
  SWEEPING,
} from '../../../src/modules/materialCopy/terms';
import { tell } from '../amounts';
import { type CopyRun, startCopy } from '../copies/CopyRun';
import { DailyEntries } from '../copies/DailyEntries';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import { did } from '../rules/deeds';
import { mayEnter } from '../rules/entering';
import { award, post } from '../rules/post';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_TOO_FEW_LEFT } from '../rules/tips';
import { items, type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { showDaily } from './daily';
import { hasPrivilege } from './privilege';

const SYSTEM = GameEnum.ID_CAILIAOFUBEN;
const TIP_LOST_TO_CLOCK = 20102;
const TIP_NO_PRIVILEGE = 20103;
/**
 * The type in a claim that asks for the doubled prize; other values take it single.
 */
const DOUBLE = 1;
/** Milliseconds after which a prize that nobody has claimed goes by mail. */
const KEPT_FOR = MINUTE;
const letter = { title: '材料副本奖励', content: '这是你在材料副本中尚未领取的奖励。' };

/**
 * A player has at most one of these at a time.
 */
interface Prize {
  /** What message 1994 names it by. */
  mapId: string;
  /**
   * The single reward; doubling happens only when it is claimed.
   */
  reward: Terms;
  /**
   * The gold for doubling the whole prize, summed over its victories.
   */
  doubleCost: number;
}

const allLevels = () => rowsOf(materialCopyTables.tbMaterialCopyData);
/** Each dungeon by its first level, which bears its id. */
const copies = () => Object.values(allLevels()).filter(({ id, childId }) => id === childId);
/**
 * Takes the player first, so that the result can be handed on as a test of a level.
 */
const isMetBy = (player: Player) => (level: TbMaterialCopy) =>
  meets(player, level.condition, level.conditionParam);
/** A card opens by its map, also for a sweep. */
const openCopies = (player: Player) =>
  isOpen(player, SYSTEM) ? copies().filter(({ id }) => mayEnter(player, id)) : [];

/**
 * Looks only at the levels that share the dungeon's id. The `!` counts on one being found for the
 * player.
 */
function levelOf(player: Player, id: string): TbMaterialCopy {
  const levels = Object.values(allLevels()).filter((level) => level.id === id);
  return currentLevel(levels, isMetBy(player))!;
}

/**
 * The count is stored under the dungeon's id, so the row of any of its levels reaches the same
 * one. `buyArr` names the item that buys further challenges and how many of it are needed.
 */
const entriesOf = (player: Player, { id, intoCounts, buyArr: [itemId, count] }: TbMaterialCopy) =>
  new DailyEntries(player, id, {
    free: intoCounts,
    itemId,
    count: Number(count),
    allowance: copyWithNoble[id],
  });

/** `cleared` has the highest level won of each dungeon. */
const kept = (player: Player) =>
  player.keep<{ prize?: Prize; cleared: Record<string, number | undefined> }>('materialCopy', () => ({
    cleared: {},
  }));

/**
 * Lists every dungeon, also those not open to him yet. A dungeon never won shows level 0 and
 * counts as not beaten.
 */
function show(player: Player) {
  const info = copies().map((copy) => {
    const { left, bought } = entriesOf(player, copy);
    const guanKa = kept(player).cleared[copy.id] ?? 0;
    return { mapId: copy.id, leftChallengeCount: left, buyCount: bought, guanKa, areadyKill: guanKa > 0 };
  });
  player.send(SC1990_MaterialCopyInfoSchema, { info });
}

function showChange(player: Player) {
  show(player);
  showDaily(player);
}

/**
 * Does nothing without a prize. The prize is removed before the letter is posted, so it cannot be
 * sent twice. As this also runs when the player enters, a prize left from his last visit reaches
 * him even if its timer is gone.
 */
function mailPrize(player: Player) {
  const { prize } = kept(player);
  delete kept(player).prize;
  if (prize) post(player, { ...letter, reward: prize.reward });
}

/** Keeps the rewards of so many victories on each level until they are claimed. */
function earn(player: Player, mapId: string, taken: readonly (readonly [TbMaterialCopy, number])[]) {
  // There is room for one prize only, so an earlier one that is still waiting goes out by mail
  // before it would be overwritten.
  mailPrize(player);
  const reward = taken.flatMap((win) => rewardsOf(...win).map((pair) => items(...pair)));
  // Two victories on a level that costs 10 to double and one on a level that costs 20 make 40.
  const doubleCost = taken.reduce((sum, [level, times]) => sum + level.doubleCost * times, 0);
  const prize = (kept(player).prize = { mapId, reward, doubleCost });
  // The timer compares the object itself, not the map: if the prize has been claimed or replaced
  // meanwhile, this timer leaves the newer one alone, which has its own.
  player.game.clock.after(KEPT_FOR, () => kept(player).prize === prize && mailPrize(player));
}

/**
 * The map must be the one the prize was stored under. After a sweep of everything that is
 * `ALL_COPIES`, not a single dungeon.
 */
function claim(player: Player, mapId: string, type: number) {
  const { prize } = kept(player);
  if (prize?.mapId !== mapId) return;
  const isDouble = type === DOUBLE;
  // The gold is taken first; if he cannot pay, the prize stays and can still be claimed single.
  if (isDouble && !trade(player, [{ of: 'gold', count: prize.doubleCost }])) return;
  delete kept(player).prize;
  award(player, isDouble ? [...prize.reward, ...prize.reward] : prize.reward, letter);
}

/**
 * Turns all remaining challenges of the chosen dungeons into victories on the level he has reached
 * in each. Dungeons with nothing left drop out, and if none remain he is told so and an earlier
 * prize is not touched.
 */
function sweep(player: Player, mapId: string) {
  if (!demandOpen(player, SYSTEM)) return;
  if (!hasPrivilege(player, SWEEPING)) return tell(player, TIP_NO_PRIVILEGE);
  const wins = openCopies(player)
    .filter(({ id }) => mapId === ALL_COPIES || id === mapId)
    .map((copy) => [levelOf(player, copy.id), entriesOf(player, copy).left] as const)
    .filter(([, left]) => left > 0);
  if (!wins.length) return tell(player, TIP_TOO_FEW_LEFT);
  earn(player, mapId, wins);
  for (const [level, times] of wins)
    for (let i = 0; i < times; i++) {
      // Challenges are taken one by one, and a deed is reported for each, so three swept
      // challenges count as three dungeons elsewhere. The counts in `wins` were read beforehand
      // and do not shrink during the loop.
      entriesOf(player, level).take();
      did(player, { kind: 'dungeon', mapId: level.id });
    }
}

/**
 * Serves both on arrival and when the run announces something. The boss is taken to be the first
 * monster of the last wave; without waves its id stays undefined.
 */
function showProgress(run: CopyRun) {
  const bossRefreshId = run.waves.at(-1)?.[0].spawnId;
  run.send(SC1996_MaterialCopyInsideInfoSchema, { wave: run.wave, allWave: run.waves.length, bossRefreshId });
}

export const copyEntrances: Feature['copyEntrances'] = {
  /** Whichever level he asks for, he fights the one that he has reached. Only a victory takes a challenge. */
  [GameEnum.MAP_COPY_TYPE_MATERIAL](player, { mapId }) {
    if (!demandOpen(player, SYSTEM)) return;
    const level = levelOf(player, allLevels()[mapId].id);
    // This only looks at the count. The challenge is taken at the end, so a lost fight costs
    // nothing.
    if (entriesOf(player, level).left <= 0) return tell(player, TIP_NONE_LEFT);
    const { id, childId, index } = level;
    startCopy(player, childId, {
      lasts: level.timeLimit,
      countsAs: id,
      arrived: showProgress,
      announced: showProgress,
      // A won fight is a success only if a challenge can still be taken, for which the run's
      // opening time is passed on. Without that he gets no prize and the window reports a failure,
      // yet the level still counts as cleared.
      ended(run, outcome) {
        if (outcome === 'lost') tell(player, TIP_LOST_TO_CLOCK);
        // The result window shows the level that he has by now. A sweep may have taken his last challenge meanwhile.
        const reached = levelOf(player, id);
        const isSuccess = outcome === 'won' && entriesOf(player, reached).take(run.openTime);
        if (isSuccess) earn(player, childId, [[reached, 1]]);
        if (outcome === 'won') {
          // Records the level that was fought, not the one he has reached since, and never lowers
          // what he had.
          kept(player).cleared[id] = Math.max(kept(player).cleared[id] ?? 0, index);
          showChange(player);
        }
        run.send(SC1992_MaterialCopySuccessOrFailSchema, { isSuccess, mapId: childId });
        if (!isSuccess) return false;
      },
    });
  },
};

export const messages = [
  on(CS1990_MaterialCopyInfoSchema, show),
  on(CS1993_MaterialCopySweepSchema, (player, { mapId }) => {
    sweep(player, mapId);
    showChange(player);
  }),
  on(CS1994_MaterialCopyDoubleSchema, (player, { mapId, type }) => claim(player, mapId, type)),
  on(CS1995_MaterialCopyBuyCountSchema, (player, { mapId }) => {
    // A dungeon that is closed to him is not found, so nothing is bought, but he is sent the
    // current counts all the same.
    const copy = openCopies(player).find(({ id }) => id === mapId);
    if (copy && entriesOf(player, copy).buyable) entriesOf(player, copy).buy();
    showChange(player);
  }),
];

/**
 * Offers the item to each dungeon until one accepts it as payment for challenges. False tells the
 * caller that none did.
 */
export function credits(player: Player, itemId: string, count: number): boolean {
  const isCredited = copies().some((copy) => entriesOf(player, copy).credit(itemId, count));
  if (isCredited) player.game.turn.later(() => showChange(player));
  return isCredited;
}

const openEntries = (player: Player) => openCopies(player).map((copy) => entriesOf(player, copy));

export const enter = mailPrize;
export const newDay = show;
/**
 * The dot shows only for challenges he still has, not for those he could buy.
 */
export const redDots = (player: Player) => ({ CopyHall_1: openEntries(player).some(({ left }) => left > 0) });

/**
 * Deeds carry the dungeon's id, which is also the key of its first level, so both fights and
 * sweeps can be matched here.
 */
export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.MATERIALCOPY]: (deed) => deed.kind === 'dungeon' && deed.mapId in allLevels(),
};

/**
 * Adds up the figures of all the dungeons open to him, so that the daily page shows them as one
 * entry.
 */
export const dailyEntries: Feature['dailyEntries'] = {
  [HuoYueDuTaskMainEnum.MATERIALCOPY](player) {
    const entries = openEntries(player);
    const sumOf = (what: 'left' | 'buyable' | 'missed') => entries.reduce((sum, one) => sum + one[what], 0);
    return { left: sumOf('left'), buyable: sumOf('buyable'), missed: sumOf('missed') };
  },
};
