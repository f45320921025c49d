/*
 * Runs one ladder for each gold system, together with the equipment a player lays into that
 * system's places. The index of a system in goldSystems is also its type, and it ties together the
 * ladder, its table rows and the pieces kept for it. The pieces lie in a list of their own outside
 * the bag, so putting one on moves it from the bag to that list and hands back the one it
 * replaces. The current row of a ladder decides through gradeArr what may be laid in.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import {
  type CS2801_JinShenUpDate,
  CS2801_JinShenUpDateSchema,
  CS2802_JinShenUpLevelSchema,
  SC2800_JinShenInfoSchema,
  SC2801_JinShenUpDateSchema,
  SC2802_JinShenUpLevelSchema,
} from '#proto/jinshen';
import { readEntries } from '../../../src/core/helpers/goods';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { goldEquipmentTables } from '../../../src/modules/goldEquipment/tables';
import { type TbGoldEquipmentUpLevel } from '../../../src/modules/goldEquipment/tables';
import {
  goldSystems,
  HAND_IN_STONE,
  RAISE_DOT,
  slotsFor,
  slotsRaisedBy,
} from '../../../src/modules/goldEquipment/terms';
import { refuse, tell } from '../amounts';
import { type Feature, on } from '../feature';
import { equipTemplate, type Held, inventoryOf } from '../items/Inventory';
import { handTo } from '../items/tradable';
import type { Player } from '../Player';
import { powerOfPiece } from '../rules/attributes';
import { Ladder } from '../rules/Ladder';
import { demandOpen, isOpen } from '../rules/systems';
import { TIP_INVALID } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

export const TIP_STONE_NEEDED = 24_123;

const { BACKPACK } = ItemContainerTypeEnum;
const PUT_ON = 0;
const TIP_UNFIT = 24_120;

/** By type. */
export const goldBodies = goldSystems.map(
  (system, type) =>
    new Ladder<TbGoldEquipmentUpLevel>({
      name: `goldBody${type}`,
      system,
      // One table holds the rows of all types, so each ladder picks those whose type equals its
      // own index.
      steps: () =>
        Object.values(rowsOf(goldEquipmentTables.tbGoldEquipmentUpLevelData)).filter(
          (row) => row.type === type,
        ),
      cost: (row) => readEntries(row.costType, row.costValue),
      attributes: (row) => row.propertys,
    }),
);

/**
 * A bag item together with its place. putOn keeps at most one piece for a pair of type and pos.
 */
interface Piece extends Held {
  type: number;
  pos: number;
}

const piecesOf = (player: Player) => player.keep<Piece[]>('goldBodyPieces', () => []);
/**
 * Here equipID carries the id of the template, while in the request to put a piece on the same
 * name carries the realId of a single item.
 */
const recordOf = ({ type, pos, id, star }: Piece) => ({ type, pos, equipID: id, star });
/**
 * The position in this list is the type, so a ladder without a row must still fill its place, with
 * 0.
 */
const levelIds = (player: Player) => goldBodies.map((body) => body.at(player)?.id ?? 0);

/** A piece that was there goes back into the bag. */
function putOn(
  player: Player,
  { type: action, jinShenType: type, pos, equipID }: CS2801_JinShenUpDate,
): boolean {
  // An unknown type yields no level and is refused below, before goldSystems is read with it.
  const level = goldBodies[type]?.at(player);
  if (action !== PUT_ON || !level) return refuse(player, TIP_INVALID);
  if (!demandOpen(player, goldSystems[type])) return false;
  const inventory = inventoryOf(player);
  const cell = inventory.all([BACKPACK]).find(({ realId }) => realId === equipID);
  const template = cell && equipTemplate(cell.id);
  // A missing item, a missing template and a wrong place all leave held falsy and end in the same
  // tip, with nothing taken from the bag.
  const fits = template && slotsFor({ ...cell, template }, level.gradeArr).includes(pos);
  // The new piece leaves the bag before the old one returns, so a cell that this frees can serve
  // the old one.
  const held = fits && inventory.takeOut(BACKPACK, cell.position, 1);
  if (!held) return refuse(player, TIP_UNFIT);
  const pieces = piecesOf(player);
  const taken = pieces.findIndex((one) => one.type === type && one.pos === pos);
  if (taken >= 0) {
    const [{ id, realId, count, bind, star }] = pieces.splice(taken, 1);
    // Only the item's own fields go back: type and pos belong to the place, and star is left out
    // when it is 0 or missing.
    if (!handTo(player, { id, realId, count, bind, ...(star && { star }) })) return false;
  }
  const piece = { ...held, type, pos };
  pieces.push(piece);
  player.send(SC2801_JinShenUpDateSchema, { equipInfo: recordOf(piece) });
  return true;
}

export const messages = [
  on(CS2801_JinShenUpDateSchema, (player, request) =>
    inventoryOf(player).transaction(() => putOn(player, request)),
  ),

  // The request names the row that he sees: a second click before the answer pays for nothing.
  on(CS2802_JinShenUpLevelSchema, (player, { type, id }) => {
    const body = goldBodies[type];
    if (!body) return tell(player, TIP_INVALID);
    // With the ladder at row 5, a first request naming 5 raises it to 6. A second one naming 5 no
    // longer matches, skips the raise and is simply answered with 6. A raise that fails gets no
    // answer from here.
    if (body.at(player)?.id === id && !body.raise(player)) return;
    player.send(SC2802_JinShenUpLevelSchema, { type, id: body.at(player)?.id });
  }),
];

export const uses: Feature['uses'] = {
  [HAND_IN_STONE](player, coins, count) {
    // While even one ladder has a step left the stone is refused with a tip. Once all are at the
    // top it turns into bound money: 3 stones of 500 coins give 1500.
    if (goldBodies.some((body) => body.next(player))) return TIP_STONE_NEEDED;
    trade(player, [], [{ of: 'bindMoney', count: Number(coins) * count }]);
    return 0;
  },
};

export const ready = (player: Player) =>
  player.send(SC2800_JinShenInfoSchema, { equipInfo: piecesOf(player).map(recordOf), ids: levelIds(player) });

/**
 * Pieces count only while their system is open, a condition that is not applied to the ladders
 * here. A piece whose template is not found adds nothing.
 */
export const attributes = (player: Player) => [
  ...goldBodies.flatMap((body) => body.attributes(player)),
  ...piecesOf(player)
    .filter(({ type }) => isOpen(player, goldSystems[type]))
    .flatMap(({ id }) => equipTemplate(id)?.propertys ?? []),
];

/** How many places of the open bodies would be stronger by such a piece: each takes one of its own. */
export function goldBodyPlaces(player: Player, template: EquipVo): number {
  const gear = { template, power: powerOfPiece(template) };
  const placesOf = (body: (typeof goldBodies)[number], type: number) => {
    const level = isOpen(player, goldSystems[type]) && body.at(player);
    if (!level) return [];
    const lying = piecesOf(player).filter((one) => one.type === type);
    const pieceAt = (slot: number) => equipTemplate(lying.find(({ pos }) => pos === slot)?.id ?? '');
    // The grades come from the ladder's current row, as in putOn, so both agree on which places
    // fit. The callback gives the power that the new piece has to be compared with in a slot.
    return slotsRaisedBy(gear, level.gradeArr, (slot) => powerOfPiece(pieceAt(slot)));
  };
  // Each body contributes its own list of slots: two in the first and one in the second make 3.
  return goldBodies.flatMap(placesOf).length;
}

export const redDots = (player: Player) => ({
  [RAISE_DOT]: goldBodies.some((body) => body.canRaise(player)),
});

export const viewed = (player: Player) => ({
  jsEquipInfo: piecesOf(player).map(recordOf),
  ids: levelIds(player),
});
