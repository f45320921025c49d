import { entry, PackedColumn } from '../PackedColumn';

const { text, number, strictFlag, json } = entry;

/** How a bullet flies: the values of `typeId`. */
export const BulletKind = { STRAIGHT: '1', RETURNING: '2', FALLING: '3' } as const;

/** The column `clientPar`. `effects` are named below "ef/", all other effects in full. */
export const bulletDisplayColumn = new PackedColumn('|', {
  /** Each bullet is one of these, by chance. */
  effects: json<readonly string[]>(0),
  typeId: text(1),
  /** How high above the ground it flies. */
  midllePointY: number(2),
  /** Map pixels by which a bullet that is only seen stops short of its target. */
  bottomPointY: number(3),
  /** On whom it strikes. */
  hitEffectTop: text(4),
  hitEffect: text(5),
  /** Where it ends; the first only when the end acts. */
  finishEffectTop: text(6),
  finishEffect: text(7),
  /** For a bullet that is only seen: the share of half a body by which its end's effects are lifted. */
  effectOffset: number(18),
  /** It flies from the target to the caster. */
  isReverse: strictFlag(19),
  /** It ends at the target, whatever its distance. */
  isOnlyToTp: strictFlag(20),
  footEffect: text(21),
  /** Milliseconds until it blinks, 0 for never; and of each blink. */
  startFlashTime: number(22),
  flashInterval: number(23),
  /** It ends with its last strike. */
  hitMaxFinish: strictFlag(24),

  // The rest is only carried.
  finishHitEffectTop: text(8),
  finishHitEffect: text(9),
  topHitEffectRandom: strictFlag(13),
  bottomHitEffectRandom: strictFlag(14),
  effectAngle: strictFlag(15),
  hitSE: text(16),
});

export type BulletDisplayPar = ReturnType<typeof bulletDisplayColumn.read>;
