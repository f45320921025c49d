/*
 * Activates and raises a player's legend pieces and works out what they give. The one thing stored
 * is a step for each piece, by rebirth level and slot; costs, attributes, suits and red dots are
 * looked up from it in the tables. A raise finds the next row, takes its cost, writes the new step
 * and shows the whole list again. The red dot uses the same next row and cost, so it agrees with
 * what a raise would ask for.
 */
import {
  CS1950_LegendEquipInfoSchema,
  type CS1952_LegendActivate,
  CS1952_LegendActivateSchema,
  SC1951_LegendInfoSchema,
} from '#proto/legend';
import { readEntries } from '../../../src/core/helpers/goods';
import { equipmentDots, equipmentSystems } from '../../../src/modules/equipment/tables';
import { legendEquipTables } from '../../../src/modules/legendEquip/tables';
import type { TbLegendEquip } from '../../../src/modules/legendEquip/TbLegendEquip';
import { ANSWERS_RAISE, FIRST_STEP } from '../../../src/modules/legendEquip/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { takenBy } from '../rules/materials';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, trade } from '../rules/trade';
import { rowsOf } from '../tables';

/** The quality steps of the active pieces, by rebirth level and slot. */
const piecesOf = (player: Player) =>
  player.keep<Record<number, Record<number, number>>>('legendEquip', () => ({}));
/**
 * Undefined for a piece that isn't active yet; callers then count from one below FIRST_STEP, which
 * makes the first step the next one.
 */
const stepOf = (player: Player, level: number, slot: number): number | undefined =>
  piecesOf(player)[level]?.[slot];

/**
 * Level 0, slot 201 and step 3 give the key "0_201_3". Past the last step there is no row, and
 * that is how the top is known.
 */
const rowAt = (level: number, slot: number, step: number): TbLegendEquip | undefined =>
  rowsOf(legendEquipTables.tbLegendEquipData)[`${level}_${slot}_${step}`];

/** The row that the next action reaches, and whose cost it takes. */
const nextRow = (player: Player, level: number, slot: number) =>
  rowAt(level, slot, (stepOf(player, level, slot) ?? FIRST_STEP - 1) + 1);

const costOf = (row: TbLegendEquip) => readEntries(row.costTypeArr, row.costValues);
/**
 * A suit type without a row has no slots, so none of its pieces count.
 */
const slotsOf = (suitType: number) =>
  rowsOf(legendEquipTables.tbLegendEquipRelationData)[suitType]?.place ?? [];

function show(player: Player, type = 0) {
  const LegendEquipInfo1 = Object.entries(piecesOf(player)).map(([level, steps]) => ({
    zhuansheng: Number(level),
    LegendEquipInfo: Object.entries(steps).map(([slot, value]) => ({ key: Number(slot), value })),
  }));
  player.send(SC1951_LegendInfoSchema, { type, LegendEquipInfo1 });
}

function raise(player: Player, { zhuansheng: level, id: slot }: CS1952_LegendActivate) {
  // A level above the player's own rebirth level is dropped without an answer.
  if (level > player.state.zhuanshengLv || !demandOpen(player, equipmentSystems.legend)) return;
  const next = nextRow(player, level, slot);
  if (!next) return tell(player, TIP_LADDER_TOP);
  // The cost must be taken before the step is written; a failed trade leaves the piece as it was.
  if (!trade(player, costOf(next))) return;
  // The row's quality is the step itself, so it must match the last part of the row's key. The
  // level's record is made with its first piece.
  (piecesOf(player)[level] ??= {})[slot] = next.quality;
  show(player, ANSWERS_RAISE);
}

export const messages = [
  on(CS1950_LegendEquipInfoSchema, (player) => show(player)),
  on(CS1952_LegendActivateSchema, raise),
];

export const stillTakes = takenBy({
  rows: () => Object.values(rowsOf(legendEquipTables.tbLegendEquipData)),
  cost: costOf,
  // A row still takes its cost once if it lies above the piece's step. At step 4 the rows 5 and 6
  // count 1 each, 3 and 4 count 0.
  times: (player, { zsLv, equipPos, quality }) =>
    Number(quality > (stepOf(player, zsLv, equipPos) ?? FIRST_STEP - 1)),
});

/** The pieces, and every tier of every step's suits that they reach. */
export function attributes(player: Player) {
  const all = piecesOf(player);
  const pieces = Object.entries(all).flatMap(([level, steps]) =>
    Object.entries(steps).flatMap(
      ([slot, step]) => rowAt(Number(level), Number(slot), step)?.propertys ?? [],
    ),
  );
  // With no active piece the suit table needn't be gone through.
  if (!pieces.length) return [];
  const suits = Object.values(rowsOf(legendEquipTables.tbLegendEquipSuitData)).flatMap((suit) => {
    // A missing piece compares as undefined and so doesn't count. Pieces at 6, 3 and 4 give 2 for
    // a suit of quality 4, and 3 for one of quality 3.
    const reached = slotsOf(suit.type).filter((slot) => all[suit.zsLv]?.[slot] >= suit.quality).length;
    // Tiers add up: with three pieces reached, a tier for two and a tier for three both count.
    return suit.suitPropertys.flatMap(({ count, propertys }) => (reached >= count ? propertys : []));
  });
  return [...pieces, ...suits];
}

export function redDots(player: Player) {
  // Compares the row objects themselves, which works as long as the table hands out the same
  // object for a row.
  const isNext = (row: TbLegendEquip) =>
    row.zsLv <= player.state.zhuanshengLv && row === nextRow(player, row.zsLv, row.equipPos);
  return {
    [equipmentDots.legend]:
      isOpen(player, equipmentSystems.legend) &&
      Object.values(rowsOf(legendEquipTables.tbLegendEquipData)).some(
        (row) => isNext(row) && canPay(player, costOf(row)),
      ),
  };
}
