import { skillLevels } from '../../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { rows, type TableRows } from '../rows';

/** A `type` that is never cast. */
const PASSIVE = 1;

export interface PassiveSkill {
  id: number | string;
  name: string;
  /** A key of `skillIcons`. */
  icon: string;
  desc: string;
  gives?: [attribute: string, value: number];
}

/** Skills that are only had and shown: those of pets, elves and the like. */
export const passiveSkills = (skills: readonly PassiveSkill[]): TableRows[] => [
  rows(
    sharedTables.tbSkillData,
    skills.map(({ id, name, icon, desc }) => ({
      id: Number(id),
      name,
      icon,
      desc1: desc,
      maxLv: 1,
      type: PASSIVE,
    })),
  ),
  rows(
    skillLevels,
    skills.map(({ id, gives }) => ({
      id: String(id),
      lv: 1,
      mainMagicId: gives?.[0],
      mainMagicPar: gives && String(gives[1]),
    })),
  ),
];
