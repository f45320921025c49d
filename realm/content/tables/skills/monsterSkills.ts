import { circle, circleAtAim, sector, type SkillFacts } from './skillRows';
import { aroundCaster, atAim, atCaster, blow, clip, shake, stop } from './timeline';

/** Their ids, for the column `skills` of a template: the plain attack first, the strongest last. */
export const monsterSkill = { bite: 200000, spit: 200100, quake: 200200, sweep: 200300 } as const;

/**
 * The circle that a boss marks on the ground. Who has just begun a blow of a second still has the time to run out of
 * it. Who stays loses so much of his life that two in a row fell him, whatever he drinks between them.
 */
export const QUAKE = { radius: 340, chant: 3000 };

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
    id: monsterSkill.quake,
    name: '震地',
    icon: 'quake',
    distance: 220,
    cd: 7500,
    hurt: 220,
    area: circle(QUAKE.radius, 20),
    effects: { hitFly: [110], crush: [70], buff: ['stun'] },
    chant: {
      lasts: QUAKE.chant,
      shows: [
        clip('skill_01', { lasts: QUAKE.chant }),
        aroundCaster(0, 'skill/bossQuake_chant', { isHeld: true }),
        stop(QUAKE.chant - 100, 'skill/bossQuake_chant'),
      ],
    },
    shows: [
      clip('attack_01'),
      atCaster(100, 'skill/bossQuake_cast'),
      aroundCaster(380, 'skill/bossQuake_impact'),
      shake(400, 8),
      blow(400),
    ],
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
];
