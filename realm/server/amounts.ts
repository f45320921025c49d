import { SC353_UpdateAttributeSchema, SC8_GameTipSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import type { Player } from './Player';

/** What only the player himself learns, and the property that tells it. */
const types = {
  gold: PropertyType.gold,
  bindMoney: PropertyType.bindMoney,
  money: PropertyType.money,
  packIndex: PropertyType.bagExpand,
  storeIndex: PropertyType.storeExpand,
} as const;

/** Sets money and sizes of the bag: `setAmounts(player, { gold: player.state.gold - 5 })` */
export function setAmounts(player: Player, amounts: Partial<Record<keyof typeof types, number>>) {
  Object.assign(player.state, amounts);
  const propertyInfo = Object.entries(amounts).map(([name, value]) => ({
    type: types[name as keyof typeof types],
    value,
  }));
  player.send(SC353_UpdateAttributeSchema, { propertyInfo });
}

/** Shows the player a tip of the table, its placeholders filled. */
export function tell(player: Player, tip: number, ...values: (string | number)[]) {
  player.send(SC8_GameTipSchema, { id: tip, msg: values.join(';') });
}
