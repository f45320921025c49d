import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbRoleSkill } from '../../../src/core/tables/TbRoleSkill';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** The three ways in which a learned skill grows. The first parameter of a level's row is a percentage. */
export const Branch = {
  /** The skill is stronger by that much. */
  might: 1,
  /** It takes that much less mana. */
  thrift: 2,
  /** The chance of a master stroke; the second parameter says by how much that is stronger. */
  mastery: 3,
} as const;

/** Levels by skill and branch. */
export const branchesOf = (player: Player) =>
  player.keep<Record<string, Record<number, number | undefined> | undefined>>('skillBranches', () => ({}));

export function branchRow(skillId: string, type: number, level: number): TbRoleSkill | undefined {
  return rowsOf(sharedTables.tbRoleSkillList).find(
    (row) => row.skillID === skillId && row.type === type && row.level === level,
  );
}

/** What his branches make of one cast. */
export function rollBranches(player: Player, skillId: string) {
  const shares = (type: number) => {
    const level = branchesOf(player)[skillId]?.[type];
    const row = level ? branchRow(skillId, type, level) : undefined;
    return row?.param.split(',').map((percent) => Number(percent) / 100) ?? [0, 0];
  };
  const [chance, gain] = shares(Branch.mastery);
  const isMasterStroke = Math.random() < chance;
  return {
    power: (1 + shares(Branch.might)[0]) * (isMasterStroke ? 1 + gain : 1),
    costShare: 1 - shares(Branch.thrift)[0],
    isMasterStroke,
  };
}
