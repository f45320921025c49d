import type { Attribute } from '../../../src/core/attributes/AttributeModel';
import { attributes } from '../../../src/core/tables/derived';
import { skillLevels, type SkillLvVo } from '../../../src/core/tables/SkillLvVo';
import { rowsOf } from '../tables';

/** What the passive skills of mounts, pets and relics give their owner. They have one level, whose row names it. */
export const passiveAttributes = (skillIds: readonly string[]): Attribute[] =>
  skillIds.flatMap((id) => {
    const level: SkillLvVo | undefined = rowsOf(skillLevels)[`${id}_1`];
    return level ? attributes(level.mainMagicId, level.mainMagicPar) : [];
  });
