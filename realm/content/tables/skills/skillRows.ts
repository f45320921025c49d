import { SpriteTypeEnum } from '#proto/base';
import type { Row } from '../../../../src/core/tables/record';
import { type SkillLvVo, skillLevels } from '../../../../src/core/tables/SkillLvVo';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import type { TbSkill } from '../../../../src/core/tables/TbSkill';
import { SPLIT_FIX } from '../../../../src/world/combat/skills/SkillClientPar';
import { SkillDataConst as Const } from '../../../../src/world/entity/SkillDataConst';
import { rows, type TableRows } from '../rows';
import { type Entry, writeTimeline } from './timeline';

/** Map pixels. Upwards and downwards an area reaches half as far. */
export interface Area {
  shape: string;
  sizes: number[];
  /** The most that it takes. */
  targets: number;
  /** It lies at the aim, not at the caster. */
  isAtAim?: boolean;
}

export const circleAtAim = (radius: number, targets: number, hole?: number): Area => ({
  ...circle(radius, targets, hole),
  isAtAim: true,
});
/** Who stands in its hole is spared. */
export const circle = (radius: number, targets: number, hole?: number): Area => ({
  shape: Const.RANGE_CIRCLE,
  sizes: hole ? [radius, 0, hole] : [radius],
  targets,
});
export const sector = (radius: number, degrees: number, targets: number): Area => ({
  shape: Const.RANGE_SECTOR,
  sizes: [radius, degrees],
  targets,
});
export const rectangle = (length: number, width: number, targets: number): Area => ({
  shape: Const.RANGE_RECT,
  sizes: [width / 2, length],
  targets,
});

export interface SkillFacts {
  /** Six digits. */
  id: number;
  name: string;
  icon: string;
  /** Map pixels; 0 for a skill that is not aimed. */
  distance: number;
  /** Milliseconds. */
  cd: number;
  mp?: number;
  /** Damage in percent of the attack. */
  hurt?: number;
  /** Without one, it is cast upon the caster. */
  area?: Area;
  /** What else the realm does (`Skill.effects`): `{ repel: [60], buff: ['stun'] }`. */
  effects?: Record<string, (string | number)[]>;
  /** A row of the bullet table; they leave `at` milliseconds into the display. */
  bullet?: { id: string; at: number; count?: number };
  chant?: { lasts: number; shows: Entry[] };
  shows: Entry[];
  /** "{0}" stands for `hurt`, or for what it heals. */
  desc?: string;
  /** Columns that differ from the usual. */
  row?: Row<typeof TbSkill>;
  /** What learning it asks for: the columns of its level 0. */
  learning?: Row<typeof SkillLvVo>;
}

/** The rows of skills, each with one level: players raise its branches instead. */
export function skillRows(skills: readonly SkillFacts[]): TableRows[] {
  return [
    rows(sharedTables.tbSkillData, skills.map(skillRow)),
    rows(
      skillLevels,
      skills.flatMap((skill) => [
        { ...levelRow(skill), lv: 0, ...skill.learning },
        { ...levelRow(skill), lv: 1 },
      ]),
    ),
  ];
}

const HIT_KINDS = [SpriteTypeEnum.PLAYER, SpriteTypeEnum.MONSTER];
/** Of too many in the area, the nearest are taken. */
const NEAREST_FIRST = 1;

function skillRow(skill: SkillFacts): Row<typeof TbSkill> {
  const { id, name, icon, distance, cd, area, chant, hurt, desc, row } = skill;
  return {
    id,
    name,
    icon,
    maxLv: 1,
    distance,
    cdTime: cd,
    chantTime: chant?.lasts,
    rangeType: area ? Const.RANGE_T12 : Const.RANGE_T10,
    rangePars: area && [HIT_KINDS, area.shape, area.sizes, NEAREST_FIRST, area.targets].join(';'),
    clientPar: clientPar(skill),
    isEnterAutoAttack: !!hurt,
    desc1: desc,
    ...row,
  };
}

function clientPar({ distance, area, bullet, shows, chant }: SkillFacts): string {
  const aim = distance ? Const.TARGET_ROLE_1 : Const.TARGET_ROLE_0;
  const origin = area?.isAtAim ? Const.SP_ROLE_0 : Const.SP_ROLE_1;
  const timelines = [shows, chant?.shows].map(writeTimeline);
  return [0, 0, '', '', '', aim, 1, bullet?.at ?? 0, '', 0, origin, ...timelines].join(SPLIT_FIX);
}

function levelRow({ id, hurt = 0, mp, bullet, effects = {} }: SkillFacts): Row<typeof SkillLvVo> {
  return {
    id: String(id),
    ...(mp && { costMagicList: Const.CONDUM_MP, costMagicListPar: String(mp) }),
    ...(bullet && {
      mainMagicId: Const.MAIN_MAGIC_BULLET,
      mainMagicPar: ['line', [bullet.id, bullet.count ?? 1, 0, 0]].join(';'),
    }),
    mod: Object.entries(effects)
      .map(([kind, parts]) => [kind, ...parts])
      .join(';'),
    dscParams: String(hurt || (effects.heal?.[0] ?? 0)),
    hurtRatio: hurt,
    hurtcount: 1,
  };
}
