/*
 * Lets a player raise his dual blades along a ladder of table rows and turns his rung into
 * attributes. The `Ladder` does the paying, the climbing and the check for the red dot; the
 * handlers here only report the new position. `attributes` adds to the rung's own values a share
 * of the worn weapons' values.
 */
import {
  CS2342_ShuangRenInfoSchema,
  CS2343_ShuangRenUpSchema,
  SC2342_ShuangRenInfoSchema,
  SC2343_ShuangRenUpSchema,
} from '#proto/shenbing';
import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import { propsTables } from '../../../src/modules/bag/tables';
import { dualBladesTables } from '../../../src/modules/dualBlades/tables';
import { ID_DUAL_BLADES } from '../../../src/modules/dualBlades/terms';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { Ladder } from '../rules/Ladder';
import { isOpen } from '../rules/systems';
import { rowsOf } from '../tables';

export const blades = new Ladder({
  name: 'dualBlades',
  system: ID_DUAL_BLADES,
  steps: () => Object.values(rowsOf(dualBladesTables.dualblades)),
  cost: (row) => readEntries(row.costmagic, [row.costitem]),
  attributes: (row) => [...row.propertys, { key: row.specialEffectmagic, value: row.specialEffectvalue }],
});

/**
 * Before the first rung there is no row, and level and star stay undefined.
 */
function positionOf(player: Player) {
  const row = blades.at(player);
  return { orderBy: 1, level: row?.lv, star: row?.start };
}

export const messages = [
  on(CS2342_ShuangRenInfoSchema, (player) =>
    player.send(SC2342_ShuangRenInfoSchema, { shenBingData: [positionOf(player)] }),
  ),
  on(CS2343_ShuangRenUpSchema, (player) => {
    // The answer goes out only when the raise succeeded.
    if (blades.raise(player)) player.send(SC2343_ShuangRenUpSchema, { shenBingData: positionOf(player) });
  }),
];

/** The ladder's own, and its share of what the worn weapons give. */
export function attributes(player: Player) {
  const own = blades.attributes(player);
  const share = Number(own.find(({ key }) => key === PropertyType.ADD_RHAND_ATTRPER)?.value ?? 0);
  // Without a share the bag needn't be searched.
  if (!share) return own;
  const ofWeapons = inventoryOf(player)
    .worn.filter(({ position }) => position === EquipPosEnum.WUQI)
    .flatMap(({ id }) => rowsOf(propsTables.equipVos)[id]?.propertys ?? []);
  // The share is a plain factor: at 0.1, a weapon's value of 200 adds an entry of 20 under the
  // same key, beside the weapon's own, which aren't touched here.
  return [...own, ...ofWeapons.map(({ key, value }) => ({ key, value: value * share }))];
}

export const redDots = (player: Player) => ({ DualBlades_up: blades.canRaise(player) });

export const viewed = (player: Player) =>
  isOpen(player, ID_DUAL_BLADES) ? { shuangRen: positionOf(player) } : {};
