import { create } from '@bufbuild/protobuf';
import { LearnedSkillDataSchema } from '#proto/skill';
import { initialSkills } from '../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import { rowsOf } from '../tables';

const knows = ({ state }: Player, id: string) => state.learnedSkillData.some((skill) => skill.id === id);

function add(player: Player, id: string) {
  if (!knows(player, id)) player.state.learnedSkillData.push(create(LearnedSkillDataSchema, { id, lv: 1 }));
}

const skillsOf = ({ data }: Player) =>
  Object.values(rowsOf(sharedTables.tbSkillData)).filter(({ pro, pos }) => pro === data.vocation && pos);

export function enter(player: Player) {
  add(player, rowsOf(initialSkills)[`${player.data.vocation}_1`].skillid.slice(0, 6));
  add(player, String(skillsOf(player)[0].id));
}

export const commands: Record<string, Command> = {
  /** "@skills": all of his job. */
  skills(player) {
    for (const { id } of skillsOf(player)) add(player, String(id));
    return true;
  },
};
