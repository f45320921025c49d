import { BuffType } from '../../../../src/core/BuffType';
import { type Area, circle, circleAtAim, sector, type SkillFacts } from './skillRows';
import { aroundCaster, atAim, atCaster, blow, clip, type Entry, onCaster, shake, stop } from './timeline';

/** Their ids, for the column `skills` of a template. */
export const monsterSkill = {
  bite: 200000,
  spit: 200100,
  quake: 200200,
  sweep: 200300,
  pounce: 200400,
  pounceAgain: 200500,
  venom: 200600,
  wisp: 200700,
  wrath: 200800,
  rockfall: 200900,
  armour: 201000,
  idol: 201100,
  reel: 201200,
} as const;

/** The kind of monster that strengthens a boss while it stands. */
export const IDOL = '20130';

/**
 * The circles that bosses mark on the ground, by their effects, with the milliseconds until the blow. Who has just begun a
 * blow of a second still has the time to run out of one.
 */
export const marks = {
  bossQuake: { radius: 340, chant: 3000 },
  bossPounce: { radius: 160, chant: 2200 },
  bossPool: { radius: 240, chant: 2600 },
  /** Its hole is free: who has run out of a quake has to come back. */
  bossRockfall: { radius: 600, hole: 190, chant: 3200 },
} as const;

interface Mark {
  radius: number;
  chant: number;
  hole?: number;
}

interface MarkedBlow extends Pick<SkillFacts, 'id' | 'name' | 'icon' | 'cd' | 'effects'> {
  mark: keyof typeof marks;
  /** Percent of his life that it takes at least from who stays. */
  crush: number;
  /** Around the boss; else it is where his foe stood when he began. */
  isOwn?: boolean;
  impact: Entry;
}

/** Two in a row fell whoever stays, whatever he drinks between them: one that comes alone, and one that follows another. */
const ALONE = { crush: 70, cd: 7500 };
const FOLLOWING = { crush: 45, cd: 14_000 };

/** Map pixels from which a boss marks the ground under himself, and elsewhere. */
const REACH = { own: 220, foes: 480 };

function markedBlow({ mark, crush, isOwn, impact, effects, ...skill }: MarkedBlow): SkillFacts {
  const { radius, chant, hole }: Mark = marks[mark];
  const warning = `skill/${mark}_chant`;
  const area: Area = (isOwn ? circle : circleAtAim)(radius, 20, hole);
  return {
    ...skill,
    distance: isOwn && !hole ? REACH.own : REACH.foes,
    hurt: 220,
    area,
    effects: { ...effects, crush: [crush] },
    row: { chantBreakDisable: true },
    chant: {
      lasts: chant,
      shows: [
        clip('skill_01', { lasts: chant }),
        (isOwn ? aroundCaster : atAim)(0, warning, { isHeld: true }),
        stop(chant - 100, warning),
      ],
    },
    shows: [clip('attack_01'), atCaster(100, 'skill/bossQuake_cast'), impact, shake(400, 8), blow(400)],
  };
}

/** Milliseconds for which a boss gathers what a blow that stuns, throws or poisons can break. */
const GATHERING = 4500;

/** As large as the mark. */
const quakeAtAim = (mark: keyof typeof marks) =>
  atAim(380, 'skill/bossQuake_impact', { scale: marks[mark].radius / marks.bossQuake.radius });

export const monsterSkills: SkillFacts[] = [
  {
    id: monsterSkill.bite,
    name: '撕咬',
    icon: 'slash',
    distance: 100,
    cd: 2000,
    hurt: 100,
    area: circleAtAim(40, 1),
    shows: [clip('attack_01'), atCaster(140, 'skill/bite_cast'), blow(400)],
  },
  {
    id: monsterSkill.spit,
    name: '毒涎',
    icon: 'poison',
    distance: 280,
    cd: 2600,
    hurt: 110,
    area: circleAtAim(40, 1),
    bullet: { id: '200100', at: 360 },
    shows: [clip('attack_01'), atCaster(100, 'skill/spit_cast'), blow(640), atAim(640, 'skill/spit_impact')],
  },
  {
    id: monsterSkill.sweep,
    name: '横扫',
    icon: 'sweep',
    distance: 140,
    cd: 7000,
    hurt: 140,
    area: sector(240, 150, 8),
    effects: { repel: [70] },
    shows: [clip('skill_01'), aroundCaster(300, 'skill/bossSweep_cast', { isTurned: true }), blow(560)],
  },
  markedBlow({
    id: monsterSkill.quake,
    name: '震地',
    icon: 'quake',
    mark: 'bossQuake',
    ...ALONE,
    isOwn: true,
    effects: { hitFly: [110], buff: ['stun'] },
    impact: aroundCaster(380, 'skill/bossQuake_impact'),
  }),
  ...[monsterSkill.pounce, monsterSkill.pounceAgain].map((id) =>
    markedBlow({
      id,
      name: '扑影',
      icon: 'slash',
      mark: 'bossPounce',
      crush: 60,
      cd: 11_000,
      impact: quakeAtAim('bossPounce'),
    }),
  ),
  markedBlow({
    id: monsterSkill.venom,
    name: '毒沼',
    icon: 'poison',
    mark: 'bossPool',
    ...ALONE,
    impact: atAim(380, 'skill/bossVenom_impact'),
  }),
  markedBlow({
    id: monsterSkill.wisp,
    name: '鬼火',
    icon: 'quake',
    mark: 'bossPool',
    ...FOLLOWING,
    impact: quakeAtAim('bossPool'),
  }),
  markedBlow({
    id: monsterSkill.wrath,
    name: '狂怒',
    icon: 'quake',
    mark: 'bossPounce',
    ...FOLLOWING,
    effects: { rage: [35] },
    impact: quakeAtAim('bossPounce'),
  }),
  markedBlow({
    id: monsterSkill.rockfall,
    name: '崩岩',
    icon: 'quake',
    mark: 'bossRockfall',
    ...FOLLOWING,
    isOwn: true,
    impact: aroundCaster(380, 'skill/bossRockfall_impact'),
  }),
  {
    id: monsterSkill.armour,
    name: '凝岩成甲',
    icon: 'shield',
    distance: 0,
    cd: 30_000,
    effects: { rage: [85], selfBuff: ['rockArmour'] },
    chant: {
      lasts: GATHERING,
      shows: [
        clip('skill_01', { lasts: GATHERING }),
        onCaster(0, 'skill/bossArmour_chant', { isHeld: true }),
        stop(GATHERING - 100, 'skill/bossArmour_chant'),
      ],
    },
    shows: [clip('attack_01'), atCaster(0, 'skill/iceShield_cast'), shake(200, 5)],
  },
  {
    id: monsterSkill.idol,
    name: '请石像',
    icon: 'heal',
    distance: 0,
    cd: 55_000,
    effects: { rage: [80], summon: [IDOL], selfBuff: [BuffType.MONSTER_BUFF.IDOL] },
    shows: [clip('skill_01'), atCaster(0, 'skill/heal_impact')],
  },
  {
    id: monsterSkill.reel,
    name: '踉跄',
    icon: 'quake',
    distance: 0,
    cd: 0,
    effects: { selfBuff: ['reeling'] },
    // His armour lies in pieces.
    shows: [clip('injured'), atCaster(0, 'skill/quake_impact')],
  },
];
