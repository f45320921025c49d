/*
 * Remembers which pieces a player has ever owned and how far he has activated the collection's
 * stages, both in one kept record. Pieces enter it through `collect`, either from a deed reported
 * to `happened` or from a sweep of what he holds; losing a piece takes nothing back. `activate`
 * raises a stage by one step, and the steps reached feed `attributes`, while `redDots` counts the
 * stages with a step still to take.
 */
import {
  CS1960_EquipmentCollectInfoSchema,
  CS1961_EquipmentCollectActivateSchema,
  SC1960_EquipmentCollectInfoSchema,
  SC1961_EquipmentCollectActivateSchema,
} from '#proto/item';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  COLLECTED,
  type EquipmentCollectionVo,
  equipmentDots,
  equipmentSystems,
  equipmentTables,
  nextStep,
} from '../../../src/modules/equipment/tables';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { demandOpen, isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

interface Collection {
  /** A piece counts for good once the player has owned it. */
  owned: Record<string, true | undefined>;
  /** By stage. */
  progress: Record<number, number | undefined>;
}

const collectionOf = (player: Player) =>
  player.keep('equipmentCollection', (): Collection => ({ owned: {}, progress: {} }));
const stages = () => rowsOf(equipmentTables.equipmentCollectVos);

function recordOf(player: Player, { id, requiredItems }: EquipmentCollectionVo) {
  const { owned, progress } = collectionOf(player);
  return { id, progress: progress[id] ?? 0, equipIds: requiredItems.filter((piece) => owned[piece]) };
}

const stepOf = (player: Player, stage: EquipmentCollectionVo) =>
  stage.isListedAt(player.common.lv) ? nextStep(recordOf(player, stage)) : undefined;

const show = (player: Player) =>
  player.send(SC1960_EquipmentCollectInfoSchema, { dataList: stages().map((one) => recordOf(player, one)) });

/**
 * Ids that no stage asks for give false, so `owned` never fills with other items.
 */
const isToCollect = (player: Player, id: string) =>
  !collectionOf(player).owned[id] && stages().some(({ requiredItems }) => requiredItems.includes(id));

/** He collects by now, and lacks the piece. */
export const stillCollects = (player: Player, id: string) =>
  isOpen(player, equipmentSystems.collection) && isToCollect(player, id);

/** Answers whether the piece is a new one for the collection. */
const collect = (player: Player, id: string): boolean =>
  isToCollect(player, id) && (collectionOf(player).owned[id] = true);

/** The first day's gear is there without having come. */
function collectHeld(player: Player) {
  for (const { id } of inventoryOf(player).all()) collect(player, id);
}

function activate(player: Player, id: number) {
  const stage = stages().find((one) => one.id === id);
  const step = stage && stepOf(player, stage);
  if (!step || !demandOpen(player, equipmentSystems.collection)) return;
  // The reward comes only with the step `COLLECTED`, and before that step is recorded: if the
  // trade fails, the stage stays where it was and can be asked for again.
  if (step === COLLECTED && !trade(player, [], readEntries(stage.rewardType, stage.rewardPar))) return;
  collectionOf(player).progress[id] = step;
  player.send(SC1961_EquipmentCollectActivateSchema, { data: recordOf(player, stage) });
}

export const messages = [
  on(CS1960_EquipmentCollectInfoSchema, (player) => {
    // Collecting first lets the answer already count what he holds.
    collectHeld(player);
    show(player);
  }),
  on(CS1961_EquipmentCollectActivateSchema, (player, { id }) => activate(player, id)),
];

export const ready = collectHeld;

export function happened(player: Player, deed: Deed) {
  // `collect` is true just for a piece that was still missing, so a second one of the same id
  // sends nothing.
  if ((deed.kind === 'gain' || deed.kind === 'receive') && collect(player, deed.id)) show(player);
}

/**
 * A stage that was never activated is asked for its attributes at step 0.
 */
export const attributes = (player: Player) =>
  stages().flatMap((stage) => stage.propertysAt(collectionOf(player).progress[stage.id] ?? 0));

/**
 * A stage adds one to the number however many steps it could still take; while the system is
 * closed the dot is false.
 */
export const redDots = (player: Player) => ({
  [equipmentDots.collection]:
    isOpen(player, equipmentSystems.collection) && stages().filter((stage) => stepOf(player, stage)).length,
});
