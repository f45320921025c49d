/*
 * Sells daily and weekly packs, some for gold and some free, each up to a number of purchases per
 * period. The flag isWeekly selects both the table and the player's counter, so the two must be
 * picked with the same flag. A purchase passes its checks, then the trade, then the counting, and
 * ends by sending the whole state again.
 */
import {
  CS2630_FuliPackInfoSchema,
  CS2631_BuyFuliPackSchema,
  SC2630_FuliPackInfoSchema,
} from '#proto/welfare';
import { TIP_SOLD_OUT } from '../../../src/core/commonWords';
import { readEntries } from '../../../src/core/helpers/goods';
import { fuliTables, ID_FULI, type PackVo } from '../../../src/modules/fuli/tables';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { demandUse, isOfUse } from '../rules/needless';
import { demandOpen, isOpen } from '../rules/systems';
import { type Terms, trade } from '../rules/trade';
import { rowsOf } from '../tables';

type Bought = Record<string, number>;

const none = (): Bought => ({});
const boughtBy = (player: Player, isWeekly: boolean) =>
  isWeekly ? player.weekly('weekPacks', none) : player.daily('dayPacks', none);
const packs = (isWeekly: boolean) => rowsOf(isWeekly ? fuliTables.weekPacks : fuliTables.dayPacks);
/**
 * A pack not bought yet has no entry and counts as 0. With buyNum 3 and one purchase, 2 are left.
 */
const leftOf = (player: Player, isWeekly: boolean, { id, buyNum }: PackVo) =>
  buyNum - (boughtBy(player, isWeekly)[id] ?? 0);

/**
 * Free packs give an empty list here, so the check for usefulness does not see their rewards.
 */
const soldBy = ({ price, rewardMagic, rewardParam }: PackVo): Terms =>
  price ? readEntries(rewardMagic, rewardParam) : [];

function show(player: Player) {
  const told = (isWeekly: boolean) =>
    Object.entries(boughtBy(player, isWeekly)).map(([key, value]) => ({ key, value }));
  // Collects the ids of packs whose contents are of no use to this player.
  const useless = (isWeekly: boolean) =>
    Object.values(packs(isWeekly)).flatMap((pack) => (isOfUse(player, soldBy(pack)) ? [] : pack.id));
  player.send(SC2630_FuliPackInfoSchema, {
    day: told(false),
    week: told(true),
    uselessToday: useless(false),
    uselessThisWeek: useless(true),
  });
}

export const messages = [
  on(CS2630_FuliPackInfoSchema, show),
  on(CS2631_BuyFuliPackSchema, (player, { id, isWeekly }) => {
    const pack: PackVo | undefined = packs(isWeekly)[id];
    // An unknown id ends here without an answer.
    if (!pack || !demandOpen(player, ID_FULI)) return;
    if (leftOf(player, isWeekly, pack) <= 0) return tell(player, TIP_SOLD_OUT);
    if (!demandUse(player, soldBy(pack))) return;
    const cost: Terms = pack.price ? [{ of: 'gold', count: pack.price }] : [];
    // The trade comes before the counting, so a purchase that fails does not use up the limit.
    if (!trade(player, cost, readEntries(pack.rewardMagic, pack.rewardParam))) return;
    const bought = boughtBy(player, isWeekly);
    bought[id] = (bought[id] ?? 0) + 1;
    // A free pack is no purchase as a deed.
    if (pack.price) did(player, { kind: 'purchase', shopId: '', count: 1 });
    show(player);
  }),
];

export function redDots(player: Player) {
  // Adds up what is left of the free packs: two of them with 1 and 2 left give 3. While the system
  // is closed the dot is false.
  const gifts = (isWeekly: boolean) =>
    isOpen(player, ID_FULI) &&
    Object.values(packs(isWeekly)).reduce(
      (sum, pack) => sum + (pack.price ? 0 : leftOf(player, isWeekly, pack)),
      0,
    );
  return { Fuli_0: gifts(false), Fuli_1: gifts(true) };
}

export const newDay = show;
