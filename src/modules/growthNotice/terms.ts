import { PropertyType } from '#proto/property';

/** The properties whose rise is told, with the number of their name's picture, "GameMain/art_….png". */
export const risePictures = [
  [PropertyType.maxHp, 1],
  [PropertyType.maxMp, 2],
  [PropertyType.maxAttack, 3],
  [PropertyType.maxDefense, 4],
  [PropertyType.critDamage, 5],
  [PropertyType.critDefense, 6],
] as const;
