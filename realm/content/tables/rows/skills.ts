import { GameEnum } from '../../../../src/core/GameEnum';
import { byKey } from '../../../../src/core/tables/readLater';
import { SkillLvVo, UserSkillInitialVo } from '../../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { skillIcons } from '../../pictures/icons';
import { rows } from '../rows';

interface Skill {
  id: number;
  job: number;
  name: string;
  icon: keyof typeof skillIcons;
  /** Map pixels. */
  distance: number;
  /** Milliseconds. */
  cd: number;
  /** Level of the player that learns it. */
  lv: number;
  /** Damage in percent of the attack, at the first level. */
  hurt: number;
  /** Most targets, and the pixels around the aim in which they stand. */
  targets: number;
  radius: number;
  desc: string;
}

const RUNE_MASTER = GameEnum.JOB_TYPE_FUWEN;
const GUARDIAN = GameEnum.JOB_TYPE_SHOUHU;
const EXORCIST = GameEnum.JOB_TYPE_QUMO;

const HITS = '造成攻击{0}%的伤害';

// The first skill of a job is its plain attack.
// prettier-ignore
const skills: Skill[] = [
  { id: 110000, job: RUNE_MASTER, name: '火弹', icon: 'fireball', distance: 320, cd: 1000, lv: 1, hurt: 100, targets: 1, radius: 60, desc: `射出火弹，${HITS}。` },
  { id: 110100, job: RUNE_MASTER, name: '冰枪术', icon: 'iceSpear', distance: 360, cd: 4000, lv: 1, hurt: 160, targets: 1, radius: 60, desc: `凝冰为枪，${HITS}。` },
  { id: 110200, job: RUNE_MASTER, name: '连锁雷霆', icon: 'chainThunder', distance: 340, cd: 8000, lv: 10, hurt: 170, targets: 4, radius: 170, desc: `雷霆在敌人之间跳跃，${HITS}。` },
  { id: 110300, job: RUNE_MASTER, name: '流火天坠', icon: 'fireRain', distance: 380, cd: 14000, lv: 20, hurt: 280, targets: 8, radius: 200, desc: `召来流火，${HITS}。` },
  { id: 110400, job: RUNE_MASTER, name: '寒冰护体', icon: 'shield', distance: 0, cd: 30000, lv: 30, hurt: 0, targets: 1, radius: 0, desc: '以寒冰护体，短时间内减少所受伤害。' },
  { id: 120000, job: GUARDIAN, name: '劈砍', icon: 'slash', distance: 90, cd: 800, lv: 1, hurt: 100, targets: 1, radius: 60, desc: `挥刀劈砍，${HITS}。` },
  { id: 120100, job: GUARDIAN, name: '横扫千军', icon: 'sweep', distance: 110, cd: 5000, lv: 1, hurt: 150, targets: 5, radius: 140, desc: `横扫身前，${HITS}。` },
  { id: 120200, job: GUARDIAN, name: '蛮牛冲撞', icon: 'charge', distance: 260, cd: 9000, lv: 10, hurt: 180, targets: 3, radius: 90, desc: `冲向目标，${HITS}。` },
  { id: 120300, job: GUARDIAN, name: '裂地斩', icon: 'quake', distance: 180, cd: 12000, lv: 20, hurt: 260, targets: 6, radius: 170, desc: `重击地面，${HITS}。` },
  { id: 120400, job: GUARDIAN, name: '战神怒吼', icon: 'warCry', distance: 0, cd: 30000, lv: 30, hurt: 0, targets: 1, radius: 0, desc: '怒吼一声，短时间内提高攻击。' },
  { id: 130000, job: EXORCIST, name: '御剑诀', icon: 'flyingSword', distance: 300, cd: 900, lv: 1, hurt: 100, targets: 1, radius: 60, desc: `御剑伤敌，${HITS}。` },
  { id: 130100, job: EXORCIST, name: '毒雾', icon: 'poison', distance: 320, cd: 6000, lv: 1, hurt: 140, targets: 5, radius: 150, desc: `放出毒雾，${HITS}。` },
  { id: 130200, job: EXORCIST, name: '回春术', icon: 'heal', distance: 0, cd: 12000, lv: 10, hurt: 0, targets: 1, radius: 0, desc: '恢复自身气血。' },
  { id: 130300, job: EXORCIST, name: '万剑归宗', icon: 'swordRain', distance: 340, cd: 14000, lv: 20, hurt: 270, targets: 8, radius: 190, desc: `剑雨落下，${HITS}。` },
  { id: 130400, job: EXORCIST, name: '太极图', icon: 'taiji', distance: 0, cd: 30000, lv: 30, hurt: 0, targets: 1, radius: 0, desc: '以太极图护身，短时间内提高防御。' },
];

const MAX_LEVEL = 10;
const LEARNED_BY = 'I0400001';

const isAttack = ({ id }: Skill) => id % 10000 === 0;
/** A skill aimed at the caster needs no target. */
const rangeType = ({ radius }: Skill) => (radius ? 'T12' : 'T10');

export default [
  rows(
    sharedTables.tbSkillData,
    skills.map((skill) => ({
      id: skill.id,
      name: skill.name,
      type: GameEnum.SKILL_TYPE_FORWARDLY,
      maxLv: MAX_LEVEL,
      distance: skill.distance,
      cdTime: skill.cd,
      rangeType: rangeType(skill),
      // Players and monsters; a circle; its radius; the nearest first; how many.
      rangePars: skill.radius ? `0,1;1;${skill.radius};1;${skill.targets}` : '',
      pro: skill.job,
      isEnterAutoAttack: skill.hurt > 0,
      pos: isAttack(skill) ? '' : `${(skill.id / 100) % 100}_1`,
      desc1: skill.desc,
      isplayname: isAttack(skill) ? '' : '1',
      icon: skill.icon,
    })),
  ),
  rows(
    byKey('skill_skills_2', SkillLvVo, 'id_lv'),
    skills.flatMap((skill) =>
      Array.from({ length: MAX_LEVEL + 1 }, (_, lv) => {
        const hurtRatio = skill.hurt && Math.round(skill.hurt * (1 + Math.max(lv - 1, 0) * 0.08));
        return {
          id: String(skill.id),
          lv,
          lvUpCondition: 'checkLevel',
          lvUpPars: String(skill.lv + lv * 4),
          lvUpCost: 'consumItem',
          lvUpCostPars: `${LEARNED_BY},${lv + 1}`,
          dscParams: String(hurtRatio),
          hurtRatio,
          hurtcount: 1,
        };
      }),
    ),
  ),
  rows(
    byKey('player_playerInitial_2', UserSkillInitialVo, 'job_lv'),
    skills.filter(isAttack).map(({ id, job }) => ({ job, lv: 1, skillid: `${id}1` })),
  ),
];
