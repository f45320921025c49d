import { SpriteTypeEnum } from '#proto/base';

/** Kinds of entities. Those that the server sends carry its own numbers. */
export const EntityType = {
  PLAYER: SpriteTypeEnum.PLAYER,
  MONSTER: SpriteTypeEnum.MONSTER,
  GATHER: SpriteTypeEnum.COLLECTION,
  PET: SpriteTypeEnum.PET,
  ELFT: SpriteTypeEnum.ELF,
  NPC: SpriteTypeEnum.NPC,
  TELEPORT: SpriteTypeEnum.TELEPORT,
  TRAP: 201,
  STATIC: 202,
  STATIC_ATTACK: 203,
  /** Trigger files name it, too: a static object whose id is this number is an effect. */
  EFFECT: 204,
  SHADOW: 205,
  HERO: 206,
  WING: 207,
  GOODS: 208,
  ROBOTPLAYER: 209,
} as const;

/** Those who have a soft shadow on the ground. */
export function isShadowEntity({ entityType }: { entityType: number }): boolean {
  return SHADOWED.has(entityType);
}

const SHADOWED = new Set<number>([
  EntityType.PLAYER,
  EntityType.NPC,
  EntityType.MONSTER,
  EntityType.PET,
  EntityType.ELFT,
]);
