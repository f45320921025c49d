/*
 * Sells the week card and the month card, gives each running card's gift once a day, and enlarges
 * the bag with the first week card. A purchase takes the gold, moves the card's end forward and
 * sends the new standing. The claims are a daily record, while the note that the cells were given
 * is kept for good. `withGifts` sets the cards held against the day's claims, and the claim, the
 * red dot and the unclaimed gifts all rest on it.
 */
import {
  CS2632_WeekMonthCardInfoSchema,
  CS2633_BuyWeekMonthCardSchema,
  CS2634_WeekMonthCardRewardSchema,
  SC2632_WeekMonthCardInfoSchema,
} from '#proto/vip';
import { readEntries } from '../../../src/core/helpers/goods';
import { DAY } from '../../../src/core/timeUnits';
import { userTables } from '../../../src/modules/user/tables';
import { type TbWeekMonthCard, weekMonthCardTables } from '../../../src/modules/weekMonthCard/tables';
import { WEEK_MONTH_CARD } from '../../../src/modules/weekMonthCard/terms';
import { WeekMonthCardModel } from '../../../src/modules/weekMonthCard/WeekMonthCardModel';
import { setAmounts } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { momentFor } from '../rules/calendar';
import { awaitEnds, cardEnds, cardsOf } from '../rules/cards';
import { type Deed, did } from '../rules/deeds';
import { relationsOf } from '../rules/friends';
import { post } from '../rules/post';
import { demandPage } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const { TYPE_WEEK } = WeekMonthCardModel;

const cards = () => rowsOf(weekMonthCardTables.tbWeekMonthCardData);
const claimed = (player: Player) => player.daily('cardGifts', (): number[] => []);
/** The bag's cells come with the first week card, and stay. */
const cellsOf = (player: Player) => player.keep('weekCard', () => ({ hasCells: false }));
const show = (player: Player) =>
  player.send(SC2632_WeekMonthCardInfoSchema, {
    receiveIds: claimed(player),
    hasCells: cellsOf(player).hasCells,
  });

/** Cells of the bag that the player's week card adds for nothing. */
export const grantedCells = ({ game, state }: Player) =>
  game.now() < state.weekCardEndTime ? cards()[TYPE_WEEK].bagExtend : 0;

/** Cells that he cannot have, as he has no such card. */
export const withheldCells = (player: Player) => cards()[TYPE_WEEK].bagExtend - grantedCells(player);

function addCells(player: Player) {
  const kept = cellsOf(player);
  if (kept.hasCells) return;
  kept.hasCells = true;
  const most = Number(rowsOf(userTables.gameSet).bagNumMax?.value);
  // With 60 cells and 20 from the card the bag grows to 80, but not beyond `bagNumMax`.
  setAmounts(player, { packIndex: Math.min(player.state.packIndex + grantedCells(player), most) });
}

/**
 * `at` is handed on to `cardsOf`, so that unclaimed gifts can be reckoned for another moment; the
 * claims are those of the daily record either way.
 */
const withGifts = (player: Player, at?: number) =>
  cardsOf(player, at).filter(({ id }) => !claimed(player).includes(id));
const giftOf = ({ dayRewardMagic, dayReward }: TbWeekMonthCard) => readEntries(dayRewardMagic, dayReward);

export const messages = [
  on(CS2632_WeekMonthCardInfoSchema, show),

  on(CS2633_BuyWeekMonthCardSchema, (player, { id }) => {
    const end = cardEnds.get(id);
    // `cardEnds` names the state field that holds each card's end. An id that it lacks stops here,
    // before a price is looked up.
    if (!end || !demandPage(player, WEEK_MONTH_CARD)) return;
    if (!trade(player, [{ of: 'gold', count: cards()[id].costGold }])) return;
    // A card that still runs is extended from its end, an expired one from now: with 3 days left,
    // a card of 7 days then runs for 10.
    setAmounts(player, { [end]: Math.max(player.state[end], player.game.now()) + cards()[id].day * DAY });
    // Must follow the new end, because `grantedCells` gives 0 while no week card runs. Called
    // earlier, it would add nothing and still mark the cells as given.
    if (id === TYPE_WEEK) addCells(player);
    did(player, { kind: 'card' });
    show(player);
  }),

  on(CS2634_WeekMonthCardRewardSchema, (player, { id }) => {
    const card = withGifts(player).find((one) => one.id === id);
    // The claim is noted only after the trade has gone through, so a refused gift stays open.
    if (!card || !trade(player, [], giftOf(card))) return;
    claimed(player).push(id);
    show(player);
  }),
];

export const redDots = (player: Player) => ({ WeekMonthCard: withGifts(player).length });
export const unclaimed = (player: Player) => ({
  周卡月卡礼包: withGifts(player, momentFor(player)).flatMap(giftOf),
});
export const newDay = show;

/** The main screen reminds him only before its end. */
export function enter(player: Player) {
  const { game, state } = player;
  for (const [id, end] of cardEnds) {
    // Counts ends after he left and up to this moment. A card that had run out before he left is
    // passed over, so the next login does not post the mail again.
    const ranOut = state[end] > relationsOf(player).leftAt && state[end] <= game.now();
    const name = id === TYPE_WEEK ? '周卡' : '月卡';
    if (ranOut) post(player, { title: `${name}到期`, content: `你不在时，${name}到期了。` });
  }
}

export const happened = (player: Player, deed: Deed) =>
  awaitEnds(
    player,
    deed,
    'card',
    [...cardEnds.values()].map((end) => player.state[end]),
  );

export const conditions: Feature['conditions'] = {
  checkMonthCard: ({ game, state }) => game.now() < state.monthCardEndTime,
};
