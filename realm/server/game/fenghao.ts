/*
 * Raises a player's title one level at a time and derives everything else from that level. The
 * level lives in a scene property, and the table row found by it gives the attributes, the
 * conditions and the price of the next raise. The same rows decide how many materials are still of
 * use, when the red dot lights, and which transfers are closed to a title that is too low.
 */
import {
  CS660_FengHaoInfoSchema,
  CS661_FengHaoSchema,
  SC660_FengHaoInfoSchema,
  SC661_FengHaoSchema,
} from '#proto/fenghao';
import { PropertyType } from '#proto/property';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  equipmentDots,
  equipmentSystems,
  equipmentTables,
  type FenghaoLvVo,
} from '../../../src/modules/equipment/tables';
import { fenghaoTables, gatesOf, TIP_TITLE_TOO_LOW } from '../../../src/modules/fenghao/tables';
import { propertyOf, refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { demand, meets } from '../rules/conditions';
import { takenBy } from '../rules/materials';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const titleOf = (player: Player) => propertyOf(player, PropertyType.fengHaoId);
/**
 * A level outside the table gives undefined, which the callers use to recognise the top.
 */
const rowAt = (lv: number): FenghaoLvVo | undefined => rowsOf(equipmentTables.fenghaoLvs)[lv];
/** The row that tells what the next raise takes; nothing at the top. */
const stepOf = (player: Player) => rowAt(titleOf(player) + 1) && rowAt(titleOf(player));
const costOf = (step: FenghaoLvVo) => readEntries(step._consumes, step._consumePars);
const setTitle = (player: Player, lv: number) =>
  sceneOf(player).change(player, { [PropertyType.fengHaoId]: lv });
const show = (player: Player) => player.send(SC660_FengHaoInfoSchema, { fenghaoLv: titleOf(player) });

function raise(player: Player) {
  // The row of the present level holds the price of leaving it. At title 2, row 3 must exist, row
  // 2 is checked and paid, and the title becomes 3.
  const step = stepOf(player);
  if (!step || !demandOpen(player, equipmentSystems.titles)) return;
  // The order matters: conditions that are not met end the line before trade takes anything.
  if (!demand(player, step._conditions, step._conditionPars) || !trade(player, costOf(step))) return;
  setTitle(player, step.lv + 1);
  player.send(SC661_FengHaoSchema, { fenghaoLv: titleOf(player) });
}

export const messages = [on(CS660_FengHaoInfoSchema, show), on(CS661_FengHaoSchema, raise)];

export const attributes = (player: Player) => rowAt(titleOf(player))?.propertys ?? [];

export const stillTakes = takenBy({
  // The top row is left out, since nothing can be raised from it and its price would be counted
  // for nothing.
  rows: () => Object.values(rowsOf(equipmentTables.fenghaoLvs)).filter(({ lv }) => rowAt(lv + 1)),
  cost: costOf,
  // A row is still to be paid once if it lies at or above the present title. At title 3, rows 0 to
  // 2 count 0 times and row 3 counts once.
  times: (player, { lv }) => Number(lv >= titleOf(player)),
});

export function redDots(player: Player) {
  const step = isOpen(player, equipmentSystems.titles) && stepOf(player);
  // A dot merely asks, so meets and canPay stand where the raise itself uses demand and trade.
  const canRaise =
    step && meets(player, step._conditions, step._conditionPars) && canPay(player, costOf(step));
  return { [equipmentDots.titles]: !!canRaise };
}

export function mayTransfer(player: Player, id: string): boolean {
  // A transfer without a gate of its own is open to everyone, and a title equal to the gate's is
  // enough.
  const gate = gatesOf(rowsOf(fenghaoTables.enterRows)).find(({ transferId }) => transferId === id);
  if (!gate || gate.title <= titleOf(player)) return true;
  return refuse(player, TIP_TITLE_TOO_LOW, gate.name);
}

export const commands: Feature['commands'] = {
  /** "@title 3" */
  title(player, lv) {
    // The pattern admits plain digits alone, since Number would also accept forms such as "1e1" or
    // an empty text. The level must exist in the table; conditions and price are passed over.
    if (!/^\d+$/.test(lv) || !rowAt(Number(lv))) return false;
    setTitle(player, Number(lv));
    show(player);
    return true;
  },
};
