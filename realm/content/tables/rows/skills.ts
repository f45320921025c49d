import { GameEnum } from '../../../../src/core/GameEnum';
import { initialSkills } from '../../../../src/core/tables/SkillLvVo';
import { rows, tips } from '../rows';
import { jobSkills } from '../skills/jobSkills';
import { monsterSkills } from '../skills/monsterSkills';
import { type SkillFacts, skillRows } from '../skills/skillRows';

const ofJobs = [...jobSkills].flatMap(([job, skills]) => skills.map((skill, slot) => ({ job, skill, slot })));

function ofJob({ job, skill, slot }: (typeof ofJobs)[number]): SkillFacts {
  return {
    ...skill,
    row: {
      type: GameEnum.SKILL_TYPE_FORWARDLY,
      pro: job,
      pos: slot ? `${slot}_1` : '',
      isplayname: slot ? '1' : '',
    },
  };
}

export default [
  ...skillRows([...ofJobs.map(ofJob), ...monsterSkills]),
  rows(
    initialSkills,
    [...jobSkills].map(([job, [attack]]) => ({ job, lv: 1, skillid: `${attack.id}1` })),
  ),
  tips({ 13001: '安全区内不能攻击其他玩家', 13002: '此地不能使用该攻击模式' }),
];
