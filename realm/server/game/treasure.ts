/*
 * Trades keys for prizes drawn by weight and puts them into a store apart from the bag, from which
 * the player later takes them. A player's lasting progress, his counts for the day and the realm's
 * shared ledger are kept separately, and `show` gathers them into one message. The total of draws
 * steers much of the rest: it selects the pool, meets conditions and opens the hunting grounds.
 * `draw` pays and fills the store in one transaction, and only then are the day and the realm
 * counted and the news sent out.
 */
import { ItemChangeSource, ItemContainerTypeEnum } from '#proto/item';
import * as lottery from '#proto/lottery';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { readEntries } from '../../../src/core/helpers/goods';
import { nested } from '../../../src/core/tables/derived';
import { nobleTables } from '../../../src/modules/noble/tables';
import { treasureTables } from '../../../src/modules/treasure/tables';
import { nobleFor, TIP_NOBLE_NEEDED, TIP_STORE_FULL, wishStage } from '../../../src/modules/treasure/terms';
import { huntingGrounds } from '../../content/maps/places/treasure';
import {
  FULL_WISH,
  TREASURE_KEY,
  TREASURE_SYSTEM as SYSTEM,
  treasurePools,
  type TreasurePrize,
} from '../../content/tables/treasurePools';
import { refuse, tell } from '../amounts';
import { type Feature, on } from '../feature';
import type { GameServer } from '../GameServer';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { countOf, meets } from '../rules/conditions';
import { drawByWeight } from '../rules/draws';
import { itemPairs } from '../rules/itemPairs';
import { needOf } from '../rules/needless';
import { purseOf } from '../rules/purses';
import { residentsOf } from '../rules/residents';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_INVALID } from '../rules/tips';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;
const { PLAYERDRAW, SERVERDRAW, SERVEREXCHANGE } = lottery.LotteryLogEnum;
const TIP_TOO_FEW_DRAWS = 156;
const RECORDS_KEPT = 30;

interface Entry {
  itemId: string;
  playerName: string;
}

/**
 * `wish` counts the draws since the last great prize, `draws` all he has ever made. Callers change
 * the returned object in place.
 */
const huntOf = (player: Player) =>
  player.keep('treasure', () => ({ draws: 0, wish: 0, records: [] as Entry[] }));
const today = (player: Player) => player.daily('treasure', () => ({ draws: 0, rewardId: 0 }));
const ledgerOf = (game: GameServer) =>
  game.keep('treasure', () => ({ draws: 0, records: [] as Entry[], exchanges: [] as Entry[] }));
/**
 * Takes the last pool whose threshold is reached, so the pools must be listed by rising `from`,
 * and one must be open at 0 draws.
 */
export const poolOf = (player: Player) => treasurePools.findLast(({ from }) => from <= huntOf(player).draws)!;

function recordsOf(player: Player, type: lottery.LotteryLogEnum): Entry[] {
  if (type === PLAYERDRAW) return huntOf(player).records;
  return ledgerOf(player.game)[type === SERVERDRAW ? 'records' : 'exchanges'];
}

function note(player: Player, type: lottery.LotteryLogEnum, itemIds: readonly string[]) {
  if (!itemIds.length) return;
  // Lists run from newest to oldest: prizes won as a, b, c are put in front as c, b, a.
  const record = itemIds.map((itemId) => ({ itemId, playerName: player.common.name })).reverse();
  const kept = recordsOf(player, type);
  kept.unshift(...record);
  // Cuts off whatever lies past the first thirty, which are the newest.
  kept.splice(RECORDS_KEPT);
  // A player's own record goes to him alone, the shared ones to everybody in the game.
  for (const hearer of type === PLAYERDRAW ? [player] : player.game.players.values())
    hearer.send(lottery.SC682_LotteryRecordUpdateSchema, { type, record });
}

function show(player: Player) {
  player.send(lottery.SC680_LotteryInfoSchema, {
    id: poolOf(player).id,
    score: purseOf(player, 'lotteryScore')?.held(player),
    totalCount: huntOf(player).draws,
    serverCount: ledgerOf(player.game).draws,
    todayCount: today(player).draws,
    todayRewardId: today(player).rewardId,
    wishValue: huntOf(player).wish,
  });
}

/** With what lies in the store he has enough of it. */
const isPlenty = (player: Player, itemId: string): boolean =>
  needOf(player, itemId) <= inventoryOf(player).count(itemId, LotteryStore);

function drawOne(player: Player): TreasurePrize {
  const hunt = huntOf(player);
  const stages = rowsOf(treasureTables.tbLotteryConfigData).probability.content;
  // Stages count from 1, hence the step back. The second entry of a stage is the factor by which
  // great prizes gain weight as the wish grows.
  const favour = Number(nested(stages)[wishStage(stages, hunt.wish) - 1][1]);
  // At a wish of `FULL_WISH` - 1 the coming draw is the one that completes it, so it has to be
  // great.
  const isCertain = hunt.wish + 1 >= FULL_WISH;
  // Great prizes stay in whatever happens. Others drop out when a great one is due, or when he has
  // enough of them, so that a draw isn't wasted on them.
  const prizes = poolOf(player)
    .prizes.filter(({ id, isGreat }) => isGreat || !(isCertain || isPlenty(player, id)))
    .map((prize) => ({ ...prize, weight: prize.weight * (prize.isGreat ? favour : 1) }));
  const prize = drawByWeight(player.game, prizes)!;
  hunt.wish = prize.isGreat ? 0 : hunt.wish + 1;
  // The pool is chosen anew for each draw, so a round can cross into the next one. With 295 draws
  // and a pool that opens at 300, five prizes of ten come from the old pool and five from the new.
  hunt.draws++;
  return prize;
}

function draw(player: Player, count: number) {
  // The table is keyed by the size of a round, so a number from the client that has no row, such
  // as -1, ends here.
  const cost = rowsOf(treasureTables.tbLotteryCostData)[count];
  if (!cost) return tell(player, TIP_INVALID);
  if (!demandOpen(player, SYSTEM)) return;
  const inventory = inventoryOf(player);
  // Asks for one free cell per prize, as if none of them would stack.
  if (inventory.size(LotteryStore) - inventory.cells(LotteryStore).length < count)
    return tell(player, TIP_STORE_FULL);
  let won: TreasurePrize[] = [];
  // Keys, score and prizes stand or fall together: a false from any step undoes the changes to the
  // containers.
  const isDrawn = inventory.transaction(() => {
    if (!trade(player, [items(cost.Itemid, count)], [{ of: 'lotteryScore', count }])) return false;
    won = [];
    while (won.length < count) {
      const prize = drawOne(player);
      if (!inventory.add({ id: prize.id }, LotteryStore)) return false;
      won.push(prize);
    }
    return true;
  });
  if (!isDrawn) return;
  // Counted only after the round has succeeded, so a refused one brings him no nearer to the day's
  // rewards.
  today(player).draws += count;
  ledgerOf(player.game).draws += count;
  const itemID = won.map(({ id }) => id);
  player.send(lottery.SC683_LotteryDrawSchema, { dayCount: today(player).draws, itemID });
  note(player, PLAYERDRAW, itemID);
  // Only rare prizes are news for the realm. If there were none, `note` sends nothing.
  note(
    player,
    SERVERDRAW,
    won.filter(({ isRare }) => isRare).map(({ id }) => id),
  );
  show(player);
}

function demandNoble(player: Player, grant: Parameters<typeof nobleFor>[1]): boolean {
  // Where no level is named for the grant, 0 is demanded, which leaves it open to everybody.
  const level = nobleFor(rowsOf(nobleTables.NobleConfigObj), grant) ?? 0;
  return player.data.nobleLv >= level || refuse(player, TIP_NOBLE_NEEDED, level);
}

/** Whether he may take things out of the store; tells him why not. */
export const mayEmptyStore = (player: Player) => demandNoble(player, 'lotteryPackages');

function takeAll(player: Player) {
  if (!mayEmptyStore(player)) return;
  const inventory = inventoryOf(player);
  inventory.transaction(() => {
    for (const [position, held] of inventory.cells(LotteryStore)) {
      // Each stack has a transaction of its own, so one that doesn't fit goes back to its cell
      // while the others stay moved. With ten single pieces and room for four, four go over and
      // six remain.
      inventory.transaction(() => {
        inventory.set(LotteryStore, position, undefined);
        return inventory.stow(BACKPACK, { ...held });
      });
    }
    return true;
  }, ItemChangeSource.ITEMMOVE);
  // What is still in the store found no room. An empty store gives no tip.
  if (inventory.cells(LotteryStore).length) tell(player, TIP_BAG_FULL);
}

/** The cost and gain of a row of exchanges or of recycling. */
function swap(player: Player, row: { consumeMagicId: string; consumeMagicAtt: string; getMagicAtt: string }) {
  const isDone = trade(
    player,
    readEntries(row.consumeMagicId, row.consumeMagicAtt),
    itemPairs(row.getMagicAtt),
  );
  // The trade may have changed the score, which the client learns from this message.
  if (isDone) show(player);
  return isDone;
}

export const messages = [
  on(lottery.CS680_LotteryInfoSchema, show),
  on(lottery.CS683_LotteryDrawSchema, (player, { drawCount }) => draw(player, drawCount)),
  on(lottery.CS684_LotteryRecordSchema, (player, { type }) =>
    player.send(lottery.SC684_LotteryRecordSchema, { type, record: recordsOf(player, type) }),
  ),
  on(lottery.CS685_LotteryRecyclingSchema, (player, { id }) => {
    const row = rowsOf(treasureTables.tbLotteryRecycleData)[id];
    // Recycling is limited to rows of the pool he draws from now. An unknown id has no row and
    // matches no pool.
    if (row?.tab === poolOf(player).id && demandOpen(player, SYSTEM)) swap(player, row);
  }),
  on(lottery.CS686_LotteryExchangeSchema, (player, { id }) => {
    const row = rowsOf(treasureTables.tbLotteryExchangeData)[id];
    // One met term is enough, and an empty code counts as met. Without a row this is undefined,
    // and nothing is offered.
    const isOffered = row?.termTypes.some((code, i) => !code || meets(player, code, row.termValues[i]));
    // The swap comes last since it is the step that pays, and the exchange is recorded only if it
    // went through.
    if (isOffered && demandNoble(player, 'digPrecious') && swap(player, row))
      note(player, SERVEREXCHANGE, [row.getValue[0]]);
  }),
  on(lottery.CS687_LotteryTakeSchema, takeAll),
  on(lottery.CS688_LotteryWishValueSchema, (player) =>
    player.send(lottery.SC688_LotteryWishValueSchema, { wishValue: huntOf(player).wish }),
  ),
  on(lottery.CS689_LotteryRewardSchema, (player) => {
    // Finds the first step above the one last claimed, which relies on the list rising by `key`.
    // Each request claims one step, so a player who is several behind asks several times.
    const row = rowsOf(treasureTables.tbLotteryCountList).find(({ key }) => key > today(player).rewardId);
    if (!row || row.key > today(player).draws || !trade(player, [], readEntries(row.award, row.awardPar)))
      return;
    // Set only once the award has been handed out, so a failed trade leaves the step open.
    today(player).rewardId = row.key;
    show(player);
  }),
];

/** The realm's own people have had their luck already. */
export function start(game: GameServer) {
  const { records } = ledgerOf(game);
  // Runs only on an empty ledger, so a restart doesn't add the residents again.
  if (records.length) return;
  const rare = treasurePools[0].prizes.filter(({ isRare }) => isRare);
  // The first resident gets the first rare prize, and so on. The cut keeps `i` within the prizes,
  // and fewer residents simply make fewer records.
  for (const [i, { common }] of residentsOf(game).slice(0, rare.length).entries())
    records.unshift({ itemId: rare[i].id, playerName: common.name });
}

export const mayTransfer: Feature['mayTransfer'] = (player, id) => {
  // Asked for every transfer in the game, so one that isn't a hunting ground demands 0 draws and
  // passes.
  const draws = huntingGrounds.find(({ transferId }) => transferId === id)?.draws ?? 0;
  return huntOf(player).draws >= draws || refuse(player, TIP_TOO_FEW_DRAWS, draws);
};

/**
 * Both turn their argument into a number first, as it may come as text.
 */
export const conditions: Feature['conditions'] = {
  checkLotteryCount: (player, least) => huntOf(player).draws >= Number(least),
  checkTreasureID: (player, id) => poolOf(player).id === Number(id),
};

const showIfOpen = (player: Player) => isOpen(player, SYSTEM) && show(player);
export const newDay = showIfOpen;
/** The answer to a draw may have been lost with the line. */
export const ready = showIfOpen;

/**
 * The first dot depends on the system being open, the second only on something lying in the store.
 */
export const redDots = (player: Player) => ({
  Treasure_0: isOpen(player, SYSTEM) && countOf(player, TREASURE_KEY),
  Treasure_1: inventoryOf(player).cells(LotteryStore).length > 0,
});
