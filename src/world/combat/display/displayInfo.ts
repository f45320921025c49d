import { Vector3D } from '../../../kv3d/math/Vector3D';
import type { ActionPars } from '../skills/SkillDisplayActionVO';

// The parameters of a timeline's entries, which are JSON: a number may be written as a text, a flag as either.

export const numberOf = (par: unknown): number => Number(par) || 0;
export const textOf = (par: unknown): string =>
  typeof par === 'string' || typeof par === 'number' ? String(par) : '';
export const flagOf = (par: unknown): boolean => par === 'true' || !!numberOf(par);

function vectorOf(par: unknown): Vector3D {
  const [x, y, z] = textOf(par).split(';');
  return new Vector3D(numberOf(x), numberOf(y), numberOf(z));
}

/** Reads each list of parameters once. */
function remembered<T>(read: (pars: ActionPars) => T): (pars: ActionPars) => Readonly<T> {
  const known = new WeakMap<ActionPars, T>();
  return (pars) => {
    let info = known.get(pars);
    if (!info) known.set(pars, (info = read(pars)));
    return info;
  };
}

export const getEffectInfo = remembered((pars) => ({
  targetType: numberOf(pars[0]),
  /** On the map: "tp" the target point, "sp" the start point, else the caster's place and the offset. */
  targetID: textOf(pars[1]),
  targetIndex: numberOf(pars[2]),
  /** Its file, below "ef/". */
  effectResID: textOf(pars[3]),
  /** With its owner's key, this names it for an entry that removes it. */
  effectRealID: textOf(pars[4]),
  /** "Foot", "Spine", "Head", or a socket. */
  bindTag: textOf(pars[5]),
  offsetPos: vectorOf(pars[6]),
  autoDispose: numberOf(pars[7]) === 0,
  easeTime: numberOf(pars[8]),
  /** Degrees; a `y` of −1 turns it towards the target point. */
  offsetRotation: vectorOf(pars[9]),
  scale: numberOf(pars[10]),
  isBind: flagOf(pars[11]),
}));
export type EffectDisplayInfo = ReturnType<typeof getEffectInfo>;

/** What a position entry's `speed` is: pixels in a millisecond, or milliseconds. With any other, the clip sets the time. */
export const TimeKind = { SPEED: 0, FIXED: 1 } as const;

export const getPositionInfo = remembered((pars) => ({
  speed: numberOf(pars[5]),
  /** A `PathKind`. */
  pathType: numberOf(pars[7]),
  height: numberOf(pars[8]),
  /** It leads to the start point. */
  isReverse: flagOf(pars[9]),
  isGhost: flagOf(pars[10]),
  timeType: numberOf(pars[11]),
  throughRatio: 0.5,
}));
export type PositionDisplayInfo = ReturnType<typeof getPositionInfo>;

/** One variant of an animation entry, cut at its commas. */
export function getAniInfo([aniName = '', state, aniSpeed]: readonly string[]) {
  return { aniName, state: numberOf(state), aniSpeed: numberOf(aniSpeed) };
}
export type AnimationDisplayInfo = ReturnType<typeof getAniInfo>;

/** The variants of an animation entry: each as it is written, and read. */
export const getVariants = remembered((pars) =>
  textOf(pars[3])
    .split('~')
    .map((text) => ({ text, ...getAniInfo(text.split(',')) })),
);

export const getGhostInfo = remembered((pars) => ({
  /** Behind the caster's key, this is the clone's. */
  ghostID: textOf(pars[0]),
  /** A `ShadowStart`. */
  positionType: numberOf(pars[1]),
}));
