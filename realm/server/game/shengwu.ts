/*
 * Raises the relics, one ladder for each table, and keeps a count of fragments for each type. Type
 * n of the client stands at index n − 1 in the ladders, the counts and the hook tables alike, so
 * their orders must match. Fragments come in through `gain`, whether as a reward or from a used
 * item, and go out through the cost hooks.
 */
import {
  CS221_ShengWuUpSchema,
  CS222_ShengWuInitSchema,
  SC221_ShengWuUpSchema,
  SC222_ShengWuInitSchema,
} from '#proto/player';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  FIRST_ROLE,
  fragmentGain,
  fragments,
  FRAGMENTS_GAIN,
  relicTableNames,
  SHENGWU_SYSTEM,
  shengwuTables,
  type ShengwuVo,
} from '../../../src/modules/shengwu/tables';
import { Shengwu } from '../../../src/modules/shengwu/terms';
import { refuse, tell } from '../amounts';
import { type Feature, on } from '../feature';
import { isCount, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { Ladder } from '../rules/Ladder';
import { passiveAttributes } from '../rules/passiveSkills';
import { TIP_INVALID } from '../rules/tips';
import { rowsOf } from '../tables';

const TIP_TOO_LITTLE_SPIRIT = 23_160;

/** Here and in `relics`, type n stands at n − 1. */
const held = (player: Player) => player.keep('relicFragments', () => fragments.map(() => 0));

export const relics = relicTableNames.map(
  (table, i) =>
    new Ladder<ShengwuVo>({
      name: `relic${i + 1}`,
      system: SHENGWU_SYSTEM + i + 1,
      steps: () => Object.values(rowsOf(shengwuTables[table])),
      cost: (row) => readEntries([row.check, row.costproper], [row.checklv, row.costvalues]),
      attributes: (row) => [
        ...row.propertys,
        ...(row.special ? [row.special] : []),
        ...passiveAttributes(row.skillid),
      ],
    }),
);

const recordsOf = (player: Player) =>
  relics.map((relic, i) => ({
    type: i + 1,
    orderBy: FIRST_ROLE,
    level: relic.at(player)?.id,
    star: relic.at(player)?.lv,
    shengWuVal: held(player)[i],
  }));

const show = (player: Player) => player.send(SC222_ShengWuInitSchema, { shengWuData: recordsOf(player) });

function gain(player: Player, index: number, count: number): boolean {
  // A refused count changes nothing; adding a product that is not a number would spoil the kept
  // amount from then on.
  if (!isCount(count)) return false;
  held(player)[index] += count;
  show(player);
  return true;
}

/** A table of hooks with an entry for each type. */
const perType = <T>(entry: (index: number) => [string, T]) =>
  Object.fromEntries(fragments.map((_, i) => entry(i)));

export const messages = [
  on(CS222_ShengWuInitSchema, show),
  on(CS221_ShengWuUpSchema, (player, { type, orderby }) => {
    // Type 0 or one past the last finds no relic and is turned down below.
    const relic = relics[type - 1];
    if (!relic || orderby !== FIRST_ROLE) return tell(player, TIP_INVALID);
    // The record is built after the raise, so it carries the new level and the fragments that
    // remain.
    if (relic.raise(player)) player.send(SC221_ShengWuUpSchema, { shengWuData: recordsOf(player)[type - 1] });
  }),
];

export const conditions: Feature['conditions'] = perType((i) => [
  fragments[i].word,
  (player, count) => held(player)[i] >= Number(count),
]);

export const costs: Feature['costs'] = perType((i) => [
  fragments[i].word,
  (player, [count], times) => {
    // The whole sum is checked before any is taken: 3 times 10 with 25 held takes nothing.
    if (held(player)[i] < Number(count) * times) return refuse(player, TIP_TOO_LITTLE_SPIRIT);
    held(player)[i] -= Number(count) * times;
    return true;
  },
]);

export const rewards: Feature['rewards'] = perType((i) => [
  fragmentGain(i + 1),
  (player, [count], times) => gain(player, i, Number(count) * times) || refuse(player, TIP_INVALID),
]);

/**
 * These hooks answer 0 for success and a tip otherwise, unlike the rewards above, which answer
 * with a boolean.
 */
export const uses: Feature['uses'] = {
  ...perType((i) => [
    fragmentGain(i + 1),
    (player, count, times) => (gain(player, i, Number(count) * times) ? 0 : TIP_INVALID),
  ]),
  // Each type gets the same count, so `gain` accepts it for all or for none, and `every` does not
  // stop halfway.
  [FRAGMENTS_GAIN]: (player, count, times) =>
    fragments.every((_, i) => gain(player, i, Number(count) * times)) ? 0 : TIP_INVALID,
};

/** As many as bring the fragments of all steps that are left. */
export function stillTakes(player: Player, itemId: string): number | undefined {
  const { useMagicProId: kind, useMagicPropar: worth } = itemTemplate(itemId) ?? {};
  const type = relics.findIndex((_, i) => fragmentGain(i + 1) === kind);
  // The item gives the fragments of no single type, so there is no number to name.
  if (type < 0) return undefined;
  const left = relics[type].steps.slice(relics[type].step(player), -1);
  // The sum starts at minus what is held. With steps of 10 and 20 left, 5 held and an item worth
  // 10, 25 are missing, which takes 3 items; a surplus gives 0.
  const missing = left.reduce((sum, { costvalues }) => sum + costvalues, -held(player)[type]);
  return Math.max(0, Math.ceil(missing / Number(worth)));
}

export const attributes = (player: Player) => relics.flatMap((relic) => relic.attributes(player));

export const redDots = (player: Player) =>
  Object.fromEntries(relics.map((relic, i) => [`${Shengwu}_${i}`, relic.canRaise(player)]));

export const viewed = (player: Player) => ({ shengwuData: recordsOf(player) });
