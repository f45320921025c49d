import { SPLIT_FIX_2, SPLIT_FIX_3 } from '../../../../src/world/combat/skills/SkillClientPar';
import {
  ActionKind,
  PathKind,
  SkillDisplayActionVO,
  TargetKind,
} from '../../../../src/world/combat/skills/SkillDisplayActionVO';
import { skillSounds } from '../../sounds/skillSounds';

// The entries of a skill's display. `at` is in milliseconds from its start; effects are named without "ef/".

export interface Entry {
  kind: number;
  at: number;
  pars: (string | number | boolean)[];
}

const { SELF_ADD, SCENE_ADD } = TargetKind;
const NOTHING = '0;0;0';
const TOWARDS_AIM = '0;-1;0';
/** After the clip, the figure stands again. */
const BACK_TO_STAND = 2;

/** The caster faces the target and plays one of the clips, in turn; for `lasts` milliseconds, or to its end. */
export function clip(names: string | string[], { at = 0, lasts = 0 } = {}): Entry {
  const variants = [names].flat().map((name) => `${name},${BACK_TO_STAND},1`);
  const pars = [SELF_ADD, '', 0, variants.join('~'), Number(variants.length > 1), 0, lasts, 0, 0, 0];
  return { kind: ActionKind.ANIMATION, at, pars };
}

interface EffectOptions {
  scale?: number;
  /** It loops, until `stop` or the end of the display. */
  isHeld?: boolean;
  /** It points to what is aimed at. */
  isTurned?: boolean;
}

function effect(
  at: number,
  who: number,
  place: string,
  name: string,
  options: EffectOptions,
  bind = '',
): Entry {
  const { scale = 1, isHeld = false, isTurned = false } = options;
  const turn = isTurned ? TOWARDS_AIM : NOTHING;
  const pars = [who, place, 0, name, name, bind, NOTHING, Number(isHeld), 0, turn, scale, !!bind];
  return { kind: ActionKind.EFFECT, at, pars };
}

/** Where the caster stands, turned as he is. */
export const atCaster = (at: number, name: string, options: EffectOptions = {}) =>
  effect(at, SELF_ADD, '', name, options);

/** There, too, but as large for a giant as for anybody: it shows whom the blow reaches. */
export const aroundCaster = (at: number, name: string, options: EffectOptions = {}) =>
  effect(at, SCENE_ADD, 'sp', name, options);

/** It goes with the caster. */
export const onCaster = (at: number, name: string, options: EffectOptions = {}) =>
  effect(at, SELF_ADD, '', name, options, 'Foot');

/** On the ground that was aimed at. */
export const atAim = (at: number, name: string, options: EffectOptions = {}) =>
  effect(at, SCENE_ADD, 'tp', name, options);

export const stop = (at: number, name: string): Entry => ({
  kind: ActionKind.REMOVE_EFFECT,
  at,
  pars: [name],
});

/** The moment of the blow: those who are hit flinch, or fly. */
export const blow = (at: number): Entry => ({ kind: ActionKind.CHECK_RESULT, at, pars: [1, 0] });

/** The caster rushes to the target, at so many map pixels a millisecond. */
export const dash = (at: number, speed: number): Entry => ({
  kind: ActionKind.POSITION,
  at,
  pars: [SELF_ADD, '', 0, 0, 0, speed, 0, PathKind.LINE, 0, false, false, 0],
});

/** The view trembles by so many pixels. */
export const shake = (at: number, pixels: number): Entry => ({
  kind: ActionKind.SHAKE,
  at,
  pars: [pixels, 240, 4],
});

/** The view is smeared away from the aim for a moment. */
export const blur = (at: number, strength: number): Entry => ({
  kind: ActionKind.RADIAL_BLUR,
  at,
  pars: [strength, 320],
});

/** An effect brings the sound of its name along, if there is one. */
export const withSounds = (entries: readonly Entry[]) =>
  entries.flatMap((entry): Entry[] => {
    const { kind, at, pars } = entry;
    const name = kind === ActionKind.EFFECT ? String(pars[3]).replace('skill/', '') : '';
    return name in skillSounds ? [entry, { kind: ActionKind.PLAY_SOUND, at, pars: [name] }] : [entry];
  });

export function writeTimeline(entries: readonly Entry[] = []): string {
  return withSounds(entries)
    .map(({ kind, at, pars }) =>
      [kind, SkillDisplayActionVO.ENTER_TYPE_TIME, at, 0, 0, JSON.stringify(pars)].join(SPLIT_FIX_2),
    )
    .join(SPLIT_FIX_3);
}
