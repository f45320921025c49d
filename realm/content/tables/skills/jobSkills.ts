/*
 * Describes the five skills of each of three jobs as plain facts and gives them out by job type.
 * Nothing is computed here beyond the calls that build areas and timeline entries; skillRows can
 * turn such a fact into one skill row and two level rows, for levels 0 and 1. From there `area`
 * decides whom a blow reaches, `effects` becomes the `mod` column, and `shows` becomes the
 * timeline at the end of `clientPar`. Where a skill has a bullet, its `at` comes before the
 * `blow`, as 340 before 560 for the first, so move the two together.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { circle, circleAtAim, rectangle, sector, type SkillFacts } from './skillRows';
import { atAim, atCaster, blow, clip, dash, onCaster, onTargets, shake, stop } from './timeline';

/**
 * The placeholder stays in the text: levelRow writes `hurt` into `dscParams`, so 170 reads as
 * 170%. Use it only in skills with `hurt`, since one with neither that nor a heal gets "0". Target
 * counts in the descriptions are typed by hand and must follow the last argument of the area.
 */
const HITS = '造成攻击{0}%的伤害';
/**
 * The first skill of each job hands both names to `clip`; the others name a single clip.
 */
const PLAIN = ['attack_01', 'attack_02'];

// The first skill of a job is its plain attack; the others stand in the order in which they are learned.

const runeMaster: SkillFacts[] = [
  {
    id: 110000, name: '火弹', icon: 'fireball', distance: 320, cd: 900, hurt: 100,
    desc: `射出火弹，${HITS}。`,
    area: circleAtAim(60, 1),
    bullet: { id: '110000', at: 340 },
    shows: [clip(PLAIN, { lasts: 700 }), blow(560)],
  },
  {
    id: 110100, name: '冰枪术', icon: 'iceSpear', distance: 320, cd: 4000, mp: 10, hurt: 170,
    desc: `凝冰为枪，贯穿一线上最多5名敌人，${HITS}。`,
    area: rectangle(480, 100, 5),
    bullet: { id: '110100', at: 440 },
    shows: [clip('skill_02', { lasts: 850 }), blow(640), onTargets(640, 'common/ice')],
  },
  {
    id: 110200, name: '连锁雷霆', icon: 'chainThunder', distance: 340, cd: 8000, mp: 18, hurt: 180,
    desc: `雷霆在最多4名敌人之间跳跃，${HITS}，并使其眩晕。`,
    area: circleAtAim(220, 4),
    effects: { buff: ['stun'] },
    shows: [clip('skill_02', { lasts: 850 }), atAim(440, 'common/shockwave'), blow(500)],
  },
  {
    id: 110300, name: '流火天坠', icon: 'fireRain', distance: 380, cd: 14000, mp: 32, hurt: 320,
    desc: `吟唱片刻，召来流火砸向最多8名敌人，${HITS}。`,
    area: circleAtAim(260, 8),
    chant: {
      lasts: 900,
      shows: [clip('skill_03', { lasts: 900 }), onCaster(0, 'common/motes', { isHeld: true }), stop(800, 'common/motes')],
    },
    bullet: { id: '110300', at: 200 },
    shows: [clip('skill_02', { lasts: 900 }), atAim(620, 'common/explosion'), shake(640, 6), blow(640)],
  },
  {
    id: 110400, name: '寒冰护体', icon: 'shield', distance: 0, cd: 30000, mp: 30,
    desc: '以寒冰结成护盾，短时间内吸收所受的伤害。',
    effects: { selfBuff: ['shield'] },
    shows: [clip('skill_01', { lasts: 1000 }), atCaster(500, 'common/ice'), blow(600)],
  },
];

/**
 * These areas lie at the caster, not at the aim. The charge needs `dash` twice: in `effects` for
 * the realm, where the empty list still yields "dash;buff,stun" in `mod`, and in `shows` for the
 * display.
 */
const guardian: SkillFacts[] = [
  {
    id: 120000, name: '劈砍', icon: 'slash', distance: 100, cd: 750, hurt: 110,
    desc: `挥刀劈砍，${HITS}。`,
    area: sector(150, 100, 1),
    shows: [clip(PLAIN, { lasts: 650 }), atCaster(240, 'common/sword_arc'), blow(340)],
  },
  {
    id: 120100, name: '横扫千军', icon: 'sweep', distance: 120, cd: 5000, mp: 10, hurt: 170,
    desc: `横扫身前最多5名敌人，${HITS}，并将其击退。`,
    area: sector(220, 150, 5),
    effects: { repel: [60] },
    shows: [clip('skill_01', { lasts: 950 }), atCaster(400, 'common/sword_arc', { scale: 1.5 }), blow(560)],
  },
  {
    id: 120200, name: '蛮牛冲撞', icon: 'charge', distance: 320, cd: 9000, mp: 18, hurt: 190,
    desc: `冲向目标，对沿途最多3名敌人${HITS}，并使其眩晕。`,
    area: rectangle(440, 110, 3),
    effects: { dash: [], buff: ['stun'] },
    shows: [clip('skill_02', { lasts: 850 }), dash(160, 1.2), atAim(460, 'common/shockwave'), blow(460)],
  },
  {
    id: 120300, name: '裂地斩', icon: 'quake', distance: 130, cd: 12000, mp: 30, hurt: 280,
    desc: `重击地面，对周围最多8名敌人${HITS}，并将其击飞。`,
    area: circle(260, 8),
    effects: { hitFly: [90] },
    shows: [clip('skill_03', { lasts: 1050 }), atCaster(520, 'common/shockwave', { scale: 1.5 }), shake(540, 8), blow(540)],
  },
  {
    id: 120400, name: '战神怒吼', icon: 'warCry', distance: 240, cd: 24000, mp: 30, hurt: 80,
    desc: `一声怒吼，将周围最多8名敌人拉到身前，${HITS}；短时间内提高自身攻击。`,
    area: circle(380, 8),
    effects: { pull: [70], selfBuff: ['warCry'] },
    shows: [clip('skill_03', { lasts: 1000 }), atCaster(400, 'common/shockwave', { scale: 2 }), blow(500)],
  },
];

/**
 * Two skills here have neither `area` nor `hurt`, so they get no `rangePars` and stay out of auto
 * attack. The heal's 25 stands both in `effects` and in its text, so change both. The `trap` skill
 * keeps a distance of 260 because 0 would make it unaimed.
 */
const exorcist: SkillFacts[] = [
  {
    id: 130000, name: '御剑诀', icon: 'flyingSword', distance: 300, cd: 850, hurt: 100,
    desc: `飞剑去而复返，${HITS}。`,
    area: circleAtAim(60, 1),
    bullet: { id: '130000', at: 300 },
    shows: [clip(PLAIN, { lasts: 650 }), blow(520)],
  },
  {
    id: 130100, name: '毒雾', icon: 'poison', distance: 320, cd: 6000, mp: 12, hurt: 130,
    desc: `放出毒雾，对最多5名敌人${HITS}，并使其中毒。`,
    area: circleAtAim(200, 5),
    effects: { buff: ['poison'] },
    shows: [clip('skill_01', { lasts: 900 }), atAim(560, 'common/shockwave'), blow(660)],
  },
  {
    id: 130200, name: '回春术', icon: 'heal', distance: 0, cd: 12000, mp: 20,
    desc: '调息回春，立即恢复自身25%的气血。',
    effects: { heal: [25] },
    shows: [clip('skill_03', { lasts: 950 }), onCaster(360, 'common/flash'), blow(500)],
  },
  {
    id: 130300, name: '万剑归宗', icon: 'swordRain', distance: 340, cd: 14000, mp: 32, hurt: 290,
    desc: `剑雨自天而降，对最多8名敌人${HITS}。`,
    area: circleAtAim(240, 8),
    bullet: { id: '130300', at: 360 },
    shows: [clip('skill_02', { lasts: 1000 }), atAim(740, 'common/shockwave'), shake(760, 4), blow(760)],
  },
  {
    id: 130400, name: '太极图', icon: 'taiji', distance: 260, cd: 30000, mp: 30,
    desc: '展开太极图挡住去路；短时间内提高自身防御。',
    effects: { trap: ['taiji'], selfBuff: ['taiji'] },
    shows: [clip('skill_01', { lasts: 900 }), atAim(560, 'common/flash'), blow(660)],
  },
];

/**
 * The arrays are handed out as they are, not copied, and a job type without an entry yields
 * undefined.
 */
export const jobSkills = new Map<number, SkillFacts[]>([
  [GameEnum.JOB_TYPE_FUWEN, runeMaster],
  [GameEnum.JOB_TYPE_SHOUHU, guardian],
  [GameEnum.JOB_TYPE_QUMO, exorcist],
]);
