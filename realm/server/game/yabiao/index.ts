/*
 * Answers the client's escort requests and ties escorts to teleports, deaths, logging in and out,
 * and daily deeds. The state is kept by the player's `Escort`, fetched through `escortOf`; the
 * functions here check whether a step is allowed and then call it. Client and server each move a
 * cart of their own, so arrivals and teleports are judged by the server's, with some tiles allowed
 * for its lag. Requests to raise, give up or finish end by sending the escort's state, also after
 * a refusal.
 */
import {
  CS713_GetYabiaoInfoSchema,
  CS714_FlushYabiaoQualitySchema,
  CS715_StartYabiaoSchema,
  CS716_FlyToBiaoCheSchema,
  CS717_AutoYabiaoSchema,
  CS718_GiveupYabiaoSchema,
  CS719_FinishYabiaoSchema,
  CS720_BiaoCheMoveSchema,
  CS721_BiaoCheChangeBlockSchema,
  SC715_StartYabiaoInfoSchema,
} from '#proto/task';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { TIP_ESCORTING } from '../../../../src/core/commonWords';
import { readEntries } from '../../../../src/core/helpers/goods';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { TIP_NO_ESCORT_LEFT, yabiaoTables } from '../../../../src/modules/yabiao/tables';
import { isDungeon } from '../../../../src/world/scene/mapKinds';
import { refuse, tell } from '../../amounts';
import type { Fighter } from '../../combat/Fighter';
import { PlayerFighter } from '../../combat/PlayerFighter';
import { type Feature, on, onFleeting } from '../../feature';
import type { Player } from '../../Player';
import { chance } from '../../rules/draws';
import { demandSection } from '../../rules/schedules';
import { items, trade } from '../../rules/trade';
import { mapRow } from '../../scene/mapRow';
import { rowsOf } from '../../tables';
import { Robber } from '../yabiao/Ambush';
import { escortConfig, escortOf, placeOf } from '../yabiao/Escort';

const TIP_BEST_CART = 22_102;

declare module '../../rules/deeds' {
  interface Deeds {
    escort: { quality: number };
  }
}

const Tip = { NOT_RAISED: 22_103, NOT_HERE: 22_104, NOT_ARRIVED: 22_105, MAY_BE_ROBBED: 22_112 };
/** Of an ordinary refresh, to raise the cart by one. */
const LUCK = 0.5;
/** Tiles by which the cart here may lag behind the client's. */
const LAG = 13;
/** Tiles south of its groom at which a cart waits. */
const YARD = 3;

/**
 * Shared by raising and setting out, so a cart on the map can no longer be raised, and nobody pays
 * for a better one when no escort is left today.
 */
function mayPrepare(player: Player): boolean {
  const { cart, left } = escortOf(player);
  if (cart) return refuse(player, TIP_ESCORTING);
  if (!demandSection(player, ActivityIds.ESCORT)) return false;
  return left > 0 || refuse(player, TIP_NO_ESCORT_LEFT);
}

/**
 * Qualities count from 1, so the number of rows is also the best quality. The one-key way pays the
 * current row's price and goes straight to the top.
 */
function refresh(player: Player, isOnekey: boolean) {
  const escort = escortOf(player);
  const { quality, onekeyTopMagic, onekeyTopParam } = escort.row;
  const { consumeId, consumeCount } = escortConfig();
  const best = rowsOf(yabiaoTables.yabiaoArrs).length;
  if (!mayPrepare(player)) return;
  if (quality >= best) return tell(player, TIP_BEST_CART);
  const cost = isOnekey ? readEntries(onekeyTopMagic, onekeyTopParam) : [items(consumeId, consumeCount)];
  // Payment comes before the draw: an ordinary refresh that fails has cost its items all the same.
  if (!trade(player, cost, [])) return;
  if (isOnekey) escort.quality = best;
  else if (chance(player.game) < LUCK) escort.quality = quality + 1;
  else tell(player, Tip.NOT_RAISED);
}

/** All carts set out from their groom, wherever the player has stood. */
function setOut(player: Player) {
  const escort = escortOf(player);
  if (!mayPrepare(player)) return escort.show();
  if (player.common.death || isDungeon(mapRow(player))) return tell(player, Tip.NOT_HERE);
  const { mapId, tile } = placeOf(escort.row.acceptNpc);
  // This uses up one of the day's escorts, so the checks have to stand above it.
  escort.start(mapId, { x: tile.x, y: tile.y + YARD });
  escort.show();
  player.send(SC715_StartYabiaoInfoSchema);
  tell(player, Tip.MAY_BE_ROBBED);
  // He may be far from the groom or on another map. The cart is tested too, because `start` leaves
  // none if its map cannot be found.
  if (escort.cart && !escort.isLed) escort.joinCart();
}

function finish(player: Player) {
  const escort = escortOf(player);
  const { cart, row } = escort;
  if (!cart) return;
  const { mapId, tile } = placeOf(row.submitNpc);
  // An arrival once recorded holds wherever he is now. Without it, cart and owner must be near at
  // this moment; 13 tiles are enough here, while `Escort` records an arrival only within 5.
  if (!escort.hasArrived && !(cart.isAt(mapId, tile, LAG) && escort.isLed)) {
    tell(player, Tip.NOT_ARRIVED);
    // His client takes the cart for arrived, until it is shown anew.
    return escort.joinCart();
  }
  // Delivering ends the escort, so a repeated request finds no cart above and pays nothing.
  escort.deliver();
}

/**
 * Takes cart and owner through a teleport together. If the cart is still too far off, or he is not
 * near it, it stays on its map and he is brought back to it.
 */
export function cartTeleports(player: Player, id: string) {
  const escort = escortOf(player);
  const teleport = rowsOf(sharedTables.tbTeleportData)[id];
  const { cart } = escort;
  if (!cart || !teleport) return;
  // A dead owner is not moved. The cart is put on its same tile under a new id, which frees the
  // client's waiting one.
  if (player.common.death) return escort.showAnew();
  if (cart.isAt(teleport.mapId, teleport, LAG) && escort.isLed)
    escort.putCart(teleport.targetMapId, { x: teleport.targetx, y: teleport.targetY });
  // Also after a refusal: the client's cart waits at the teleport until it is shown anew.
  escort.joinCart();
}

export const messages = [
  on(CS713_GetYabiaoInfoSchema, (player) => escortOf(player).show()),
  on(CS714_FlushYabiaoQualitySchema, (player, { isOneKeyFlush }) => {
    refresh(player, isOneKeyFlush);
    escortOf(player).show();
  }),
  on(CS715_StartYabiaoSchema, setOut),
  on(CS716_FlyToBiaoCheSchema, (player) => {
    if (!player.common.death) escortOf(player).joinCart();
  }),
  on(CS717_AutoYabiaoSchema, (player) => escortOf(player).showPlace()),
  on(CS718_GiveupYabiaoSchema, (player) => {
    const escort = escortOf(player);
    // A cart that has arrived is already earned, so giving up pays for it instead of dropping it.
    if (escort.hasArrived) escort.deliver();
    else if (escort.cart) escort.end();
    escort.show();
  }),
  on(CS719_FinishYabiaoSchema, (player) => {
    finish(player);
    escortOf(player).show();
  }),
  onFleeting(CS720_BiaoCheMoveSchema, (player, { id, SpritePoint }) => {
    // `putCart` gives the cart a new id, so a late move meant for the one before is dropped, as is
    // one from an owner on another map.
    const { cart } = escortOf(player);
    if (cart?.id === id && cart.map.players.includes(player)) cart.follow(SpritePoint);
  }),
  // The scene knows by itself where everybody is.
  onFleeting(CS721_BiaoCheChangeBlockSchema, () => {}),
];

/** Of a cart that is held up. */
export function died(victim: Fighter) {
  // A robber's death concerns the player it robs, a player's death his own escort. Fighters of
  // other kinds are passed over, even if they have a player.
  const owner = victim instanceof Robber ? victim.victim : victim.player;
  if (owner && (victim instanceof Robber || victim instanceof PlayerFighter)) escortOf(owner).mourn(victim);
}

/**
 * Puts the cart back where `leave` noted it, or settles an escort whose time ran out meanwhile.
 */
export const enter = (player: Player) => escortOf(player).resume();
export const leave = (player: Player) => escortOf(player).pause();
export const newDay = (player: Player) => escortOf(player).show();

/** Who has come to a map without his cart is told the way to it. */
export function arrived(player: Player) {
  const escort = escortOf(player);
  if (escort.cart && !escort.isLed) escort.showPlace();
}

/**
 * Gives the tip that bars him, or undefined if nothing does; `mayTransfer` gives a boolean and
 * does the refusing itself.
 */
export const barsCopies = (player: Player) => (escortOf(player).cart ? TIP_ESCORTING : undefined);
export const mayTransfer = (player: Player) => !escortOf(player).cart || refuse(player, TIP_ESCORTING);

export const conditions: Feature['conditions'] = {
  checkEscort: (player) => escortOf(player).isPossible,
};

/**
 * `deliver` reports this deed, so a cart that timed out or was given up on the road does not
 * count.
 */
export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.ESCORT]: ({ kind }) => kind === 'escort',
};
