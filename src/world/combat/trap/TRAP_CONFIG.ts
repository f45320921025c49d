import { flag, i8, i32, stored, str } from '../../../core/tables/fieldTypes';
import { byKey } from '../../../core/tables/readLater';
import { record } from '../../../core/tables/record';

/** What a trap shows: the values of `disType`. */
export const TrapDisplayType = { DIS_TYPE_SINGLE: 1, DIS_TYPE_TILE: 2, DIS_TYPE_MODEL: 3 } as const;

/** What a trap does when it comes, and when it goes. */
export const ADD_BLOCK = 'addblock';
export const DEL_BLOCK = 'delblock';

const wideFlag = stored(i32, (raw) => raw === 1, Number);

/**
 * A kind of trap. `onAddEffect`, and `topEffect`, `enemyTopEffect` and `deathEffect` of a single effect, are named
 * below "ef/"; all other effects in full.
 */
export class TRAP_CONFIG extends record({
  id: str,
  /** Milliseconds until its main display. */
  delayTime: i32,
  viewType: stored(i8, Boolean, Number),
  maxHp: i32,
  /** Its area, as a skill's. The third group has the width and height of a tiled one. */
  rangePars: str,
  /** `ADD_BLOCK`, and how many tiles from it the ring lies. */
  onAddMagicPro: str,
  onAddMagicPars: str,
  /** `DEL_BLOCK`. */
  onDelMagicPro: str,
  onDelMagicPars: str,
  canAttack: flag,
  /** What it does to those in its area: the server's matter. */
  dealType: i32,
  dealTypePar: str,
  topEffect: str,
  topEffectLoop: wideFlag,
  bottomEffect: str,
  bottomEffectLoop: wideFlag,
  /** Map pixels between the effects of a tiled one: along its direction, and across. */
  hw: i32,
  hh: i32,
  disType: i32,
  deathEffect: str,
  moveEffect: str,
  /** It has to end: without a delay, the main display waits for that. */
  onAddEffect: str,
  /** When it goes without dying. */
  onDelEffect: str,
  effectAutoRemove: wideFlag,
  /** On whom it strikes. */
  hitTopEffect: str,
  hitBottomEffect: str,
  hitEffectRandom: wideFlag,
  sound: str,
  isShowHP: wideFlag,
  headPoint: str,
  /** In place of `topEffect`, for those who are not on its owner's side. */
  enemyTopEffect: str,
  /** Milliseconds for which a dead one stays. */
  delayDeathRemove: str,
  modelId: str,
  /** "motion,end state,speed" */
  modelAction: str,
  modelDeathAction: str,
  /** "count,gap,delay", the last two in milliseconds. */
  hitpars: str,
}) {}

export const trapTable = byKey('skill_trap_1', TRAP_CONFIG);
