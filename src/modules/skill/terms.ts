/** Windows that no other feature opens. */
export const SKILL_ACTIVATION = 'RoleSkill_activation';
export const ROLE_SKILL = 'RoleSkill';

/** The `type` of the skills that are learned; one of none is a pet's, a monster's or an item's. */
export const SKILL_TYPE_FORWARDLY = 1;

/** Pages of the skill window. */
export const SKILL_VIEW_TYPE_ACTIVATION = 0;
export const SKILL_VIEW_TYPE_UPLEVEL = 1;

/** The three ways in which a learned skill grows. The first parameter of a level's row is a percentage. */
export const Branch = {
  /** The skill is stronger by that much. */
  might: 1,
  /** It takes that much less mana. */
  thrift: 2,
  /** The chance of a master stroke; the second parameter says by how much that is stronger. */
  mastery: 3,
} as const;

export const branches: readonly number[] = Object.values(Branch);

export const branchNames: Record<number, string> = { 1: '精进', 2: '凝神', 3: '绝学' };

/** The `grade` of a skill book. */
export const BookGrade = { middle: 1, senior: 2 } as const;

/** The setting by which the special skill is cast by itself. */
export const AUTO_USE_SPECIAL_SKILL = 25;
