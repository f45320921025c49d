import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import { SC353_UpdateAttributeSchema, SC8_GameTipSchema } from '#proto/common';
import { PropertyInfoSchema, PropertyType } from '#proto/property';
import type { Player } from './Player';

/** The numbers of the login reply that change as the game goes on, and the property that tells of each. */
const types = {
  gold: PropertyType.gold,
  bindMoney: PropertyType.bindMoney,
  money: PropertyType.money,
  heavenlyCoin: PropertyType.heavenlyCoin,
  forgottenCoin: PropertyType.forgottenCoin,
  familyMoney: PropertyType.familyMoney,
  points: PropertyType.points,
  sandCityScore: PropertyType.sandCityScore,
  everyDayRecharge: PropertyType.everyDayRecharge,
  allRecharge: PropertyType.allRecharge,
  currentExp: PropertyType.currentExp,
  zhuanshengExp: PropertyType.zhuanshengExp,
  needExp: PropertyType.needExp,
  power: PropertyType.power,
  packIndex: PropertyType.bagExpand,
  storeIndex: PropertyType.storeExpand,
  bagExpandCard: PropertyType.bagExpandCard,
  worldLv: PropertyType.worldLv,
  weekCardEndTime: PropertyType.weekCardEndTime,
  monthCardEndTime: PropertyType.monthCardEndTime,
  cangBaoTuUseCount: PropertyType.cangBaoTuUseCount,
  cangBaoTuExtCount: PropertyType.cangBaoTuExtCount,
} as const;

export type Amounts = Partial<Record<keyof typeof types, number>>;
export type Properties = Partial<Record<PropertyType, number>>;

/** Sets numbers of the login reply, and tells the player: `{ packIndex: 80 }`. Money changes by `trade` only. */
export function setAmounts(player: Player, amounts: Amounts) {
  player.game.turn.guard(player.state);
  Object.assign(player.state, amounts);
  const propertyInfo = Object.entries(amounts).map(([name, value]) => ({
    type: types[name as keyof Amounts],
    value,
  }));
  player.send(SC353_UpdateAttributeSchema, { propertyInfo });
}

/** Properties by their number, as messages carry them. */
export function propertyInfo(properties: Properties) {
  return Object.entries(properties).map(([type, value]) =>
    create(PropertyInfoSchema, { type: Number(type), value }),
  );
}

export const propertyOf = ({ common }: Player, type: PropertyType) =>
  common.propertyInfo.find((one) => one.type === type)?.value ?? 0;

/** Sets properties, and tells the player alone. What others must see too goes by the scene's `change`. */
export function setProperties(player: Player, properties: Properties) {
  const { common, game, state } = player;
  game.turn.guard(state);
  const news = propertyInfo(properties);
  common.propertyInfo = [...common.propertyInfo.filter(({ type }) => !(type in properties)), ...news];
  player.send(SC353_UpdateAttributeSchema, { propertyInfo: news });
}

/** The `result` of a reply. */
export const resultOf = (isDone: boolean) => (isDone ? ResultTypeEnum.SUCCESS : ResultTypeEnum.FAILURE);

/** Shows the player a tip of the table, its placeholders filled. */
export function tell(player: Player, tip: number, ...values: (string | number)[]) {
  player.send(SC8_GameTipSchema, { id: tip, msg: values.join(';') });
}

/** Tells why not: `return refuse(player, TIP)`. Unlike all else, it is heard also from a transaction that fails. */
export function refuse(player: Player, tip: number, ...values: (string | number)[]): false {
  player.game.turn.regardless(() => tell(player, tip, ...values));
  return false;
}
