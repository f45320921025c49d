/*
 * Turns the branch levels kept with a player into the strength and cost of one cast: rollBranches
 * looks up a row for each branch, has growthOf combine their parameters, then rolls for a master
 * stroke.
 */
import { TbRoleSkill, skillTables } from '../../../src/modules/skill/tables';
import { growthOf } from '../../../src/modules/skill/terms';
import type { Player } from '../Player';
import { table } from '../tables';

/** Levels by skill and branch. */
export const branchesOf = (player: Player) =>
  player.keep<Record<string, Record<number, number | undefined> | undefined>>('skillBranches', () => ({}));

export function branchRow(skillId: string, type: number, level: number): TbRoleSkill | undefined {
  return table(skillTables.tbRoleSkillList.name, TbRoleSkill, 'skillID_type_level')[
    `${skillId}_${type}_${level}`
  ];
}

/** What his branches make of one cast. */
export function rollBranches(player: Player, skillId: string) {
  const { power, masterGain, masterChance, costShare } = growthOf((type) => {
    // A branch without a level, or at 0, adds no parameter.
    const level = branchesOf(player)[skillId]?.[type];
    return level ? branchRow(skillId, type, level)?.param : undefined;
  });
  const isMasterStroke = Math.random() < masterChance;
  // Power 1.2 with a gain of 0.5 gives 1.8 on a master stroke.
  return { power: power * (isMasterStroke ? 1 + masterGain : 1), costShare, isMasterStroke };
}
