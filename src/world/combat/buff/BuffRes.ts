import { entry, PackedColumn } from '../PackedColumn';
import type { BufferConfigPropertyProxy } from './BufferConfigPropertyProxy';

const { text, number, flag, strictFlag, list, json } = entry;
type SkillIds = readonly string[];

/** The column `displayParStr`. Effects are named in full: "ef/buff/stun". */
export const buffResColumn = new PackedColumn('|', {
  // What it shows
  /** On its carrier, for as long as it lasts. */
  bufferEffect: text(4),
  /** In place of that. */
  addEffect: text(6),
  /** On whom it strikes. */
  hitTopEffect: text(10),

  // What it forbids
  canMove: flag(19, true),
  canSkill: flag(20, true),
  canJump: strictFlag(34),
  forbidSkillIds: json<SkillIds>(44),
  /** False leaves only the default attack. */
  canDoSkill: strictFlag(49, true),
  /** Only these can hit its carrier. */
  affectSkillIds: json<SkillIds>(61),
  onlyUseSkillIds: json<SkillIds>(62),

  /** The first of these that is learned follows each cast. */
  onAddChangeSkills: json<SkillIds>(30),

  // The rest is only carried.
  changeId: text(3),
  bufferEffectPos: text(5),
  addEffectPos: text(7),
  removeEffect: text(8),
  removeEffectPos: text(9),
  hitBottomEffect: text(11),
  hitTopEffectRandom: flag(12),
  hitBottomEffectRandom: flag(13),
  frozenAction: strictFlag(16),
  isHideModel: flag(17),
  isHideWeapon: flag(18),
  canBeAttack: flag(21, true),
  canRide: flag(22, true),
  canChant: flag(23, true),
  moveBlur: flag(24),
  hitSourceEffectId: json(25),
  hitToEffectId: json(26),
  bufferActionPar: json(27),
  cannotUseItemTypes: json(28),
  filter: json(29),
  onAddSkills: text(31),
  onRemoveChangeSkills: json(32),
  onRemoveSkills: text(33),
  hurtBottomEffect: text(35),
  hurtTopEffect: text(36),
  hurtEffectBottomRandom: strictFlag(37),
  hurtEffectTopRandom: strictFlag(38),
  blurPars: json(39),
  moveBottomEffect: text(40),
  moveTopEffect: text(41),
  removeActionPars: json(42),
  removeEffectTime: number(43, NaN),
  addSE: text(45),
  removeSE: text(46),
  hurtSE: text(47),
  hitSE: text(48),
  headEffect: text(50),
  canTran: strictFlag(51, true),
  endEffect: text(52),
  endEffectPos: text(53),
  changeCdSkillIds: json<SkillIds>(54),
  invisible: strictFlag(55),
  fuzhouEffect: list(56),
  lineEffect: text(57),
  scalev: number(58),
  progressBarType: number(59),
  canExecute: strictFlag(60),
});

/** How a kind of buff shows, and what it forbids. */
export interface BuffRes extends ReturnType<typeof buffResColumn.read> {
  readonly cfg: BufferConfigPropertyProxy;
  readonly effectFirstMagic: string;
  readonly effectFirstMagicParam: string;
}

// The realm asks the same of those who fight there.

/** Whether a buff keeps its carrier from a skill; without one, whether it forbids all. `attackId` is his plain attack. */
export function forbidsSkill(
  { canSkill, forbidSkillIds, canDoSkill }: Pick<BuffRes, 'canSkill' | 'forbidSkillIds' | 'canDoSkill'>,
  skillId?: string,
  attackId?: string,
): boolean {
  if (!canSkill) return true;
  return !!skillId && (!!forbidSkillIds?.includes(skillId) || (!canDoSkill && skillId !== attackId));
}
