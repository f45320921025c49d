/*
 * Lets a player activate suit nodes one after another as the levels of his mounts add up. The only
 * state is `suitId` in his stable; the node table gives the thresholds and effects. A node's
 * values include those of the nodes before it, so his attributes come from the last node alone,
 * and the difference between two nodes is worked out only for the reply.
 */
import {
  CS1178_HorseSuitInfoSchema,
  CS1179_HorseSuitActivateSchema,
  SC1178_HorseSuitInfoSchema,
  SC1179_HorseSuitAttrInfoSchema,
} from '#proto/horse';
import type { Attribute } from '../../../../src/core/attributes/AttributeModel';
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { horseTables } from '../../../../src/modules/horse/tables';
import type { TbHorseSuit } from '../../../../src/modules/horse/TbHorseSuit';
import { suitBuffs } from '../../../../src/modules/horse/terms';
import { buffTable } from '../../../../src/world/combat/buff/BufferConfigPropertyProxy';
import { tell } from '../../amounts';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { rowsOf } from '../../tables';
import { levelOf, mountsOf, stableOf, TIP_ACTIVATED } from './stable';

const TIP_IN_ORDER = 23_122;
const TIP_TOTAL_LEVEL = 23_123;
/** What the first effect counts as 100%. */
const WHOLE = 10_000;

const nodeAt = (id: number): TbHorseSuit | undefined => rowsOf(horseTables.tbHorseSuitData)[id];
/**
 * Two mounts on levels 5 and 3 give 8; mounts that he hasn't activated add nothing.
 */
const totalLevel = (player: Player) => mountsOf(player).reduce((sum, { row }) => sum + levelOf(row), 0);

function valuesOf(node: TbHorseSuit, buffId: string): number[] {
  // An effect is a text such as `7,0.1,0.2`: the id of a buff, then its values. For buff `7` this
  // gives 0.1 and 0.2; a node without the buff gives an empty list.
  const effect = node.specialMagicidArr.map((text) => text.split(',')).find(([id]) => id === buffId);
  return effect?.slice(1).map(Number) ?? [];
}

/** What a node adds to the one before, for each attribute. */
function gainsOf(node: TbHorseSuit): number[] {
  // The first node has none before it, so its values count in full.
  const last = nodeAt(node.id - 1);
  const before = last ? valuesOf(last, suitBuffs.attributes) : [];
  // Rounding takes away what binary fractions leave behind: 0.3 - 0.1 would otherwise be sent as
  // 0.19999999999999998.
  return valuesOf(node, suitBuffs.attributes).map((value, i) =>
    Number((value - (before[i] ?? 0)).toFixed(6)),
  );
}

/** A node holds all that the suit gives up to it. */
export function suitAttributes(player: Player): Attribute[] {
  const node = nodeAt(stableOf(player).suitId);
  if (!node) return [];
  // The keys stand in the buff's row and the values in the node, matched by position, so both must
  // keep the same order.
  const keys = rowsOf(buffTable)[suitBuffs.attributes].effectFirstMagicParam.split(';');
  return [
    ...node.propertys,
    ...valuesOf(node, suitBuffs.damage).map((value) => ({
      key: PropertyType.HURT_RATIO,
      value: value / WHOLE,
    })),
    ...valuesOf(node, suitBuffs.attributes).map((value, i) => ({ key: keys[i], value })),
  ];
}

export function hasReachedNode(player: Player): boolean {
  // With no node activated the id is 0 and node 1 is the next; after the last node there is none,
  // and the answer is false.
  const next = nodeAt(stableOf(player).suitId + 1);
  return !!next?.isReachedAt(totalLevel(player));
}

const show = (player: Player) =>
  player.send(SC1178_HorseSuitInfoSchema, {
    activatedId: stableOf(player).suitId,
    totalLv: totalLevel(player),
  });

export const suitMessages = [
  on(CS1178_HorseSuitInfoSchema, show),
  on(CS1179_HorseSuitActivateSchema, (player, { suitId }) => {
    const stable = stableOf(player);
    const node = nodeAt(suitId);
    if (!node) return;
    if (suitId <= stable.suitId) return tell(player, TIP_ACTIVATED);
    // The level is looked at before the order, so for a node far ahead he hears what it requires
    // rather than that he skipped one.
    if (!node.isReachedAt(totalLevel(player))) return tell(player, TIP_TOTAL_LEVEL, node.grade);
    if (suitId !== stable.suitId + 1) return tell(player, TIP_IN_ORDER);
    // Set before the replies, because `show` reads it from the stable.
    stable.suitId = suitId;
    player.send(SC1179_HorseSuitAttrInfoSchema, { level: suitId, params: gainsOf(node) });
    show(player);
  }),
];
