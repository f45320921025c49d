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

/** What its branches make of a player's skill. */
export interface SkillGrowth {
  /** Its damage and its effects are so many times as strong. A master stroke is stronger still, by the share `masterGain`. */
  readonly power: number;
  readonly masterGain: number;
  readonly masterChance: number;
  /** The share of its mana that it still takes. */
  readonly costShare: number;
}

/** `paramOf` finds the column `param` of a branch's present level; nothing for one that was never raised. */
export function growthOf(paramOf: (branch: number) => string | undefined): SkillGrowth {
  const shares = (branch: number) =>
    (paramOf(branch) || '0').split(',').map((percent) => Number(percent) / 100 || 0);
  const [masterChance, masterGain = 0] = shares(Branch.mastery);
  return {
    power: 1 + shares(Branch.might)[0],
    masterGain,
    masterChance,
    costShare: 1 - shares(Branch.thrift)[0],
  };
}

/** To a tenth: of a cheap skill, a level of the branch saves half a point. */
export const manaFor = (mana: number, { costShare }: Pick<SkillGrowth, 'costShare'>) =>
  Math.round(mana * costShare * 10) / 10;

export const branches: readonly number[] = Object.values(Branch);

export const branchNames: Record<number, string> = { 1: '精进', 2: '凝神', 3: '绝学' };

/** The `grade` of a skill book. */
export const BookGrade = { middle: 1, senior: 2 } as const;

/** By each job's special skill: the setting by which it is cast by itself. */
export const autoSkillSettings = { 110400: 25, 120400: 26, 130400: 27 } as const;

interface Book {
  readonly type: number;
  readonly grade: number;
}

export interface BookPlace {
  readonly book?: Book;
}

/** Where a skill book can be worn, of the places that are open. */
export interface PlaceForBook<P> {
  /** In place of a lesser one of its kind, else of the one that the player gives up for it, else where none is. */
  readonly place?: P;
  /** One as good of its kind is worn already. */
  readonly isNeedless: boolean;
}

export function placeForBook<P extends BookPlace>(
  { type, grade }: Book,
  open: readonly P[],
  given?: P,
): PlaceForBook<P> {
  const ofKind = open.find(({ book }) => book?.type === type);
  if (ofKind) return { place: ofKind, isNeedless: ofKind.book!.grade >= grade };
  return { place: given ?? open.find(({ book }) => !book), isNeedless: false };
}
