/** What an entry of a timeline does. The parameters of each stand at its class in `display/actions/`. */
export const ActionKind = {
  POSITION: 0,
  EFFECT: 1,
  REMOVE_EFFECT: 2,
  ADD_SHADOW: 3,
  REMOVE_SHADOW: 4,
  ANIMATION: 7,
  PLAY_SOUND: 8,
  STOP_SOUND: 9,
  HIDE_TARGET: 10,
  SHOW_TARGET: 11,
  RADIAL_BLUR: 12,
  SHAKE: 14,
  CHANGE_WEAPON: 16,
  CHECK_RESULT: 17,
  SCALE: 18,
  REMOVE_BUFF: 20,
} as const;

/** Whom an entry acts on: the first of its parameters. */
export const TargetKind = {
  SELF_ADD: 0,
  TARGET_RANDOM_ADD: 1,
  TARGET_INDEX_ADD: 2,
  TARGET_ALL_ADD: 3,
  /** The caster's shadow clone that the second parameter names. */
  GHOST_ADD: 4,
  TRAP_ADD: 5,
  /** Nobody: an effect on the map. */
  SCENE_ADD: 6,
} as const;

/** How a position entry moves: straight, up and down on the spot, or along a curve. */
export const PathKind = { LINE: 0, LINEH: 1, CURVE: 2 } as const;

/** Where a shadow clone appears. */
export const ShadowStart = {
  SHADOW_STARTPOINT_TP: 0,
  SHADOW_STARTPOINT_SP: 1,
  SHADOW_STARTPOINT_SELF: 2,
  SHADOW_STARTPOINT_RANDOM_TP: 3,
  SHADOW_STARTPOINT_INDEX_TP: 4,
} as const;

export type ActionPars = readonly unknown[];

/** An entry of a skill's timeline: what happens, and when. */
export class SkillDisplayActionVO {
  /** It starts at a time, when the entry of `doCode` starts, or when that ends. */
  static readonly ENTER_TYPE_TIME = '0';
  static readonly ENTER_TYPE_START_CODE = '1';
  static readonly ENTER_TYPE_END_CODE = '2';

  type = 0;
  enterType = '';
  /** Milliseconds; or the animation's variant that it waits for, and after a comma milliseconds. */
  enterPar = '';
  enterParArr: readonly string[] = [];
  /** Above 0, others can wait for it. */
  code = 0;
  doCode = 0;
  pars: ActionPars = [];
}
