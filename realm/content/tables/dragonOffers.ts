import { EquipPosEnum } from '../../../src/core/EquipPosEnum';

const names = [
  '龙牙刃',
  '龙鳞甲',
  '龙筋护腕',
  '龙目戒',
  '龙脊带',
  '龙角盔',
  '龙心坠',
  '龙爪护腕',
  '龙血戒',
  '龙行靴',
];

/** The pieces of the dragon set in the order of their slots, with what the first phase costs in dragon souls. */
export const dragonPieces = names.map((name, i) => ({
  slot: EquipPosEnum.LZ_WUQI + i,
  name,
  phase: 1,
  price: [60, 50][i] ?? 30,
}));

/** Weapon and armour of a higher phase come first: they have no price, and are won in the treasure hunt. */
export const dragonOffers = [
  ...dragonPieces.slice(0, 2).map((piece) => ({ ...piece, name: `四阶${piece.name}`, phase: 4, price: 0 })),
  ...dragonPieces,
];
