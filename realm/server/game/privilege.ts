/*
 * Keeps the privilege cards of a player as one end time per card type, from which active cards,
 * attributes, daily gifts and red dots follow. A card is granted as a reward, which moves its end
 * time; buying one starts a payment. Gifts taken are noted per day, apart from the end times.
 */
import {
  CS3059_PrivilegeCardSchema,
  CS3060_BuyPrivilegeCardSchema,
  CS3061_PrivilegesRewardSchema,
  SC3059_PrivilegeCardSchema,
} from '#proto/activity';
import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { readEntries } from '../../../src/core/helpers/goods';
import { DAY } from '../../../src/core/timeUnits';
import { privilegeTables } from '../../../src/modules/privilege/tables';
import { cardOf, VIPEnum } from '../../../src/modules/privilege/VIPEnum';
import { refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { momentFor } from '../rules/calendar';
import { awaitEnds } from '../rules/cards';
import { type Deed, did } from '../rules/deeds';
import { TIP_INVALID } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { topUp } from './topUp';

const { ALL, COPPER, SILVER, GOLD } = VIPEnum.PRIVILEGE_TYPE;
/**
 * ALL is left out, as it has no end time of its own: granting it extends these three.
 */
const TYPES = [COPPER, SILVER, GOLD];
/** Everybody may try the silver card, and with it the warehouse, for so many days. */
const TRIAL_DAYS = 7;
const PRIVILEGED_BOSSES = 16;

const cards = () => rowsOf(privilegeTables.tbPrivilegeList);
/** When the player's cards end, by their types. */
const endsOf = (player: Player) => player.keep<Record<number, number | undefined>>('privileges', () => ({}));
/** The cards whose gift he has taken today. */
const claimed = (player: Player) => player.daily('privilegeGifts', (): number[] => []);
/**
 * A card never held counts as ended at 0, and one that ends exactly now no longer runs.
 */
const runs = (player: Player, type: number, at = player.game.now()) => (endsOf(player)[type] ?? 0) > at;

export const privilegeCardsOf = (player: Player) =>
  TYPES.filter((type) => runs(player, type)).map((type) => cards()[type]);

/** By the numbers that the client's `isPrevilegeValid` takes. */
export function hasPrivilege(player: Player, privilege: number): boolean {
  const type = cardOf(privilege);
  return type !== undefined && runs(player, type);
}

/** A card that still runs lasts longer by as much. */
function extend(player: Player, type: number, days: number) {
  const ends = endsOf(player);
  // With 2 days left, 30 more make 32. A card that has run out starts from now, so the time since
  // its end is not charged.
  ends[type] = Math.max(ends[type] ?? 0, player.game.now()) + days * DAY;
}

function show(player: Player) {
  // Cards that have run out stay in the list with 0 days. Days are rounded up, so a last hour
  // shows as 1. The keys come back as strings, hence the conversion.
  const privilegeCardData = Object.entries(endsOf(player)).map(([id, endTime = 0]) => ({
    id: Number(id),
    isActive: true,
    isGet: claimed(player).includes(Number(id)),
    endTime,
    lessDay: Math.max(0, Math.ceil((endTime - player.game.now()) / DAY)),
  }));
  player.send(SC3059_PrivilegeCardSchema, { privilegeCardData });
}

/**
 * The moment can be given, so that the same test serves for now and for another time.
 */
const gifts = (player: Player, at?: number) =>
  TYPES.filter((type) => runs(player, type, at) && !claimed(player).includes(type));
const giftOf = (type: (typeof TYPES)[number]) =>
  readEntries(cards()[type].dayRewardMagic, cards()[type].dayReward);

export const messages = [
  on(CS3059_PrivilegeCardSchema, show),
  on(CS3060_BuyPrivilegeCardSchema, (player, { id }) => {
    // Only starts the payment; no card is extended here.
    const card = cards()[id];
    if (card) topUp(player, String(card.rechargeId));
  }),
  on(CS3061_PrivilegesRewardSchema, (player, { id }) => {
    // Looks among the gifts open to him, so an unknown id, a card that has ended and a gift
    // already taken all find nothing.
    const type = gifts(player).find((one) => one === id);
    if (!type || !trade(player, [], giftOf(type))) return;
    claimed(player).push(type);
    show(player);
  }),
];

export const redDots = (player: Player) => ({ Privilege: gifts(player).length });
/**
 * Uses the player's moment from the calendar instead of now, since a card may have ended between
 * the two.
 */
export const unclaimed = (player: Player) => ({
  特权卡礼包: gifts(player, momentFor(player)).flatMap(giftOf),
});
export const newDay = show;

export function enter(player: Player) {
  // An end time stays recorded after the card has run out, so the trial is given once and a later
  // login does not renew it.
  if (!endsOf(player)[SILVER]) extend(player, SILVER, TRIAL_DAYS);
}

export const happened = (player: Player, deed: Deed) =>
  awaitEnds(
    player,
    deed,
    'privilege',
    TYPES.map((type) => endsOf(player)[type]),
  );

/**
 * The extra experience is stored in ten-thousandths: 5000 becomes a rate of 0.5.
 */
export const attributes = (player: Player) =>
  TYPES.filter((type) => runs(player, type)).flatMap((type) => {
    const { propertys, addExp } = cards()[type];
    return [...propertys, { key: PropertyType.EXP_RATE, value: addExp / 10_000 }];
  });

/**
 * Goes through a trade, so the card takes the same path as one granted as a reward.
 */
export const commands: Feature['commands'] = {
  /** A card by its type. */
  privilege: (player, type) => trade(player, [], [{ kind: 'e_Privilege', parts: [type] }]),
};

export const conditions: Feature['conditions'] = {
  checkPrivilegesBoss: (player) => hasPrivilege(player, PRIVILEGED_BOSSES),
};

export const rewards: Feature['rewards'] = {
  /** A card by its type, for the days of its row. */
  e_Privilege(player, [type], times) {
    const card = cards()[type];
    if (!card) return refuse(player, TIP_INVALID);
    // The card for ALL extends each of the three by its own days. The days are multiplied by the
    // number granted: two cards of 30 days give 60.
    for (const one of card.type === ALL ? TYPES : [card.type]) extend(player, one, card.day * times);
    // The deed is reported after the end times have moved, so whoever reacts to it reads the new
    // ones.
    did(player, { kind: 'card' });
    show(player);
    return true;
  },
};
