// Two players swap items face to face. What is on offer stays in its bag until both have confirmed.
import * as common from '#proto/common';
import { ItemContainerTypeEnum } from '#proto/item';
import { MAX_TRADE_NUM, TradeEnum, TradeTip as Tip, ID_TRADE } from '../../../src/modules/trade/TradeEnum';
import { tell } from '../amounts';
import { on } from '../feature';
import { type Held, inventoryOf, itemTypeOf } from '../items/Inventory';
import { handTo, isTradable, TIP_NOT_TRADABLE } from '../items/tradable';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { shuns } from '../rules/friends';
import { isResident } from '../rules/residents';
import { demandOpen, isOpen } from '../rules/systems';
import { sceneOf } from '../scene/Scene';

const { BACKPACK } = ItemContainerTypeEnum;
const { CONFIRM, CANCEL } = TradeEnum.CONFIRM_TYPE;
const { SUCCESS, FAILED } = TradeEnum.COMPLETE_STATUS;
/**
 * The status of a first confirmation. `report` keeps the trade alive for this value and ends it
 * for any other.
 */
const STILL_OPEN = 0;
/** To an invitation. */
const REFUSED = 0;

/**
 * One player's half of a running trade, kept on his own desk. The partner's desk holds the
 * matching half, and the two are created together and cleared together.
 */
interface Side {
  partner: Player;
  /** By slot: the stacks as the partner was shown them. */
  offer: (Held | undefined)[];
  /**
   * Goes from false to true once and is not taken back: a locked offer can be changed only by
   * ending the trade and starting another.
   */
  isLocked: boolean;
  hasConfirmed: boolean;
}

/**
 * `invitedBy` holds the ids of those who wait for this player's answer, so a repeated invitation
 * counts once. `side` is there only while he trades.
 */
const deskOf = (player: Player) =>
  player.visit<{ invitedBy: Set<string>; side?: Side }>('trade', () => ({ invitedBy: new Set() }));

const named = ({ id, character }: Player) => ({ playerId: id, playerName: character.name });

// ---------------------------------------------------------------- pairing

function sees(player: Player, other: Player): boolean {
  const scene = sceneOf(player);
  // Compares ids, since what a traveller sees are the scene's own objects and not players. Who has
  // no traveller in the scene sees nobody.
  return [...(scene.travellerOf(player)?.seen ?? [])].some(({ id }) => id === other.id);
}

/** The tip that says why not, if there is one. */
function obstacleTo(player: Player, other: Player): number | undefined {
  // The order decides which tip is given: sight first, then the partner's level of play, then
  // whether either of them is trading.
  if (other === player || !other.isOnline || !sees(player, other)) return Tip.OUT_OF_SIGHT;
  if (!isOpen(other, ID_TRADE)) return Tip.NOT_OPEN;
  return deskOf(player).side || deskOf(other).side ? Tip.BUSY : undefined;
}

function invite(player: Player, otherId: string) {
  if (!demandOpen(player, ID_TRADE)) return;
  // An unknown id falls back to the player himself, whom `obstacleTo` then turns down as out of
  // sight.
  const other = player.game.character(otherId) ?? player;
  // The realm's own people stroll about with nothing to sell.
  if (isResident(other) && sees(player, other)) {
    player.send(common.SC951_SendTradeCommandSchema);
    return player.send(common.SC954_RespondTradeCommandRespondSchema, { type: REFUSED, ...named(other) });
  }
  const obstacle = obstacleTo(player, other);
  if (obstacle) return tell(player, obstacle);
  player.send(common.SC951_SendTradeCommandSchema);
  // The inviter has had his usual acknowledgement by now, so nothing tells him that he is shunned.
  // No invitation is noted either.
  if (shuns(other, player)) return;
  deskOf(other).invitedBy.add(player.id);
  other.send(common.SC952_SendTradeCommandRespondSchema, named(player));
}

function answer(player: Player, { playerId, type }: common.CS953_RespondTradeCommand) {
  // Deleting is also the test: it yields false for somebody who never invited. The invitation is
  // used up by any answer, even by a yes that meets an obstacle below.
  const other = deskOf(player).invitedBy.delete(playerId) && player.game.character(playerId);
  if (!other) return tell(player, Tip.LAPSED);
  if (type) {
    // Checked anew, because either of them may have walked off or begun another trade since the
    // invitation. A refusal skips this and gets through regardless.
    const obstacle = obstacleTo(player, other);
    if (obstacle) return tell(player, obstacle);
    deskOf(player).side = { partner: other, offer: [], isLocked: false, hasConfirmed: false };
    deskOf(other).side = { partner: player, offer: [], isLocked: false, hasConfirmed: false };
  }
  player.send(common.SC953_RespondTradeCommandSchema, { type, ...named(other) });
  other.send(common.SC954_RespondTradeCommandRespondSchema, { type, ...named(player) });
}

// ---------------------------------------------------------------- offering

/** His side, while he may change his offer. */
function openSideOf(player: Player): Side | undefined {
  const { side } = deskOf(player);
  // Also true without a side, so a player who isn't trading gets undefined and no tip.
  if (!side?.isLocked) return side;
  tell(player, Tip.LOCKED);
  return undefined;
}

function offer(player: Player, position: number) {
  const side = openSideOf(player);
  const held = inventoryOf(player).at(BACKPACK, position);
  if (!side) return;
  if (!isTradable(held)) return tell(player, TIP_NOT_TRADABLE);
  // One stack in two slots would promise the same items twice.
  if (side.offer.some((offered) => offered?.realId === held.realId)) return;
  // Picks the lowest free slot; slots past the end of the array count as free. An offer of [a,
  // none, c] gives 1, [a, b] gives 2, and a full one gives -1.
  const indexY = Array.from({ length: MAX_TRADE_NUM }).findIndex((_, slot) => !side.offer[slot]);
  if (indexY < 0) return tell(player, Tip.FULL, MAX_TRADE_NUM);
  // A copy, so that later changes to the stack in the bag don't alter what the partner was shown.
  // `collect` compares against it.
  side.offer[indexY] = { ...held };
  const itemInfo = { ...held, type: itemTypeOf(held.id), position };
  player.send(common.SC955_TradeAddItemSchema, { indexY, currentIndexY: position });
  side.partner.send(common.SC956_TradeAddItemRespondSchema, { indexY, itemInfo });
}

function withdraw(player: Player, slot: number) {
  const side = openSideOf(player);
  if (!side?.offer[slot]) return;
  // The slot is blanked and not cut out, since both clients know the remaining pieces by their
  // slot numbers.
  side.offer[slot] = undefined;
  player.send(common.SC957_TradeRemoveItemSchema, { currentIndexY: slot });
  side.partner.send(common.SC958_TradeRemoveItemRespondSchema, { currentIndexY: slot });
}

function lock(player: Player) {
  const { side } = deskOf(player);
  if (!side || side.isLocked) return;
  side.isLocked = true;
  player.send(common.SC959_TradeLockCommandSchema);
  side.partner.send(common.SC960_TradeLockCommandRespondSchema);
}

// ---------------------------------------------------------------- the end

/** Takes an offer out of its bag; nothing if any of it is no longer what was shown. */
function collect(player: Player, { offer }: Side): Held[] | undefined {
  const inventory = inventoryOf(player);
  const taken: Held[] = [];
  for (const shown of offer) {
    if (!shown) continue;
    // Looked up by `realId`, because the stack may have been moved to another cell since it was
    // offered.
    const cell = inventory.all([BACKPACK]).find(({ realId }) => realId === shown.realId);
    const isSame = cell && isTradable(cell) && cell.id === shown.id && cell.star === shown.star;
    const held = isSame && inventory.takeOut(BACKPACK, cell.position, shown.count);
    // Pieces taken before this one are already out of the bag. The caller has to run this inside a
    // transaction that it then fails, or they would be lost.
    if (!held) return undefined;
    taken.push(held);
  }
  // An empty offer gives an empty list, which still counts as a success, so one side may give
  // something for nothing.
  return taken;
}

function swap(player: Player, own: Side, his: Side): boolean {
  const { partner } = own;
  const both = () => {
    // Both offers leave their bags before anything is handed over, so the cells they free can take
    // what comes in.
    const [given, received] = [collect(player, own), collect(partner, his)];
    if (!given || !received) return false;
    return given.every((held) => handTo(partner, held)) && received.every((held) => handTo(player, held));
  };
  // The two transactions are nested and pass on the same result, so a false from `both` undoes the
  // changes in both bags. Partners who have lost sight of each other don't get that far.
  return (
    sees(player, partner) && inventoryOf(player).transaction(() => inventoryOf(partner).transaction(both))
  );
}

function report(player: Player, { partner }: Side, type: number, status: number) {
  // Both halves go at once, whichever player ends the trade. A side left behind would make its
  // owner count as busy for good.
  if (status !== STILL_OPEN) deskOf(player).side = deskOf(partner).side = undefined;
  player.send(common.SC963_TradingCommandSchema, { type, status });
  partner.send(common.SC964_TradingCommandRespondSchema, { type, status });
}

function confirm(player: Player) {
  const own = deskOf(player).side;
  const his = own && deskOf(own.partner).side;
  // A confirmation counts only once neither offer can change any more.
  if (!own?.isLocked || !his?.isLocked) return;
  own.hasConfirmed = true;
  // Ann confirms first: Bob hasn't, so both hear that the trade is still open. When Bob confirms,
  // Ann's flag is set and the swap runs. Ann repeating hers only reports again.
  if (!his.hasConfirmed) report(player, own, CONFIRM, STILL_OPEN);
  else report(player, own, CONFIRM, swap(player, own, his) ? SUCCESS : FAILED);
}

function cancel(player: Player) {
  const { side } = deskOf(player);
  // Does nothing without a running trade, which is why this can serve as a hook for every player
  // who goes.
  if (side) report(player, side, CANCEL, FAILED);
}

/** Neither deals with the other, whoever of them has invited. */
export function happened(player: Player, deed: Deed) {
  const shunned = deed.kind === 'shun' && player.game.character(deed.id);
  if (!shunned) return;
  // Cleared in both directions, as either of the two may be the one who had invited.
  deskOf(player).invitedBy.delete(shunned.id);
  deskOf(shunned).invitedBy.delete(player.id);
}

/** His next client knows nothing of it. */
export const leave = cancel;
export const away = cancel;

/**
 * The last of these takes any type but a confirmation as a cancel.
 */
export const messages = [
  on(common.CS951_SendTradeCommandSchema, (player, { playerId }) => invite(player, playerId)),
  on(common.CS953_RespondTradeCommandSchema, answer),
  on(common.CS955_TradeAddItemSchema, (player, { currentIndexY }) => offer(player, currentIndexY)),
  on(common.CS957_TradeRemoveItemSchema, (player, { currentIndexY }) => withdraw(player, currentIndexY)),
  on(common.CS959_TradeLockCommandSchema, lock),
  on(common.CS963_TradingCommandSchema, (player, { type }) =>
    type === CONFIRM ? confirm(player) : cancel(player),
  ),
];
