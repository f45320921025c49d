import { TbRoleSkill, skillTables } from '../../../src/modules/skill/tables';
import { Branch } from '../../../src/modules/skill/terms';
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
