import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { rows } from '../rows';
import { circleAtAim, skillRows } from '../skills/skillRows';
import { atAim, atCaster, blow, clip } from '../skills/timeline';

const POUNCE = 300000;
const BLAZE = 300100;
/** The `type`s of a pet's skills: upon one enemy, and upon a group. */
const PetSkill = { single: 8, group: 14 } as const;

export default [
  rows(sharedTables.tbPetBaseData, [
    {
      id: 1,
      petId: 1,
      lv: 1,
      quality: 2,
      grade: 1,
      star: 1,
      name: '赤焰幼狼',
      act: 'chiyanlang',
      scale: 0.5,
    },
  ]),
  rows(sharedTables.tbPetSkillData, [
    { id: 1, petId: 1, skillType: 1, skillID: String(POUNCE), qunSkill: String(BLAZE) },
  ]),
  ...skillRows([
    {
      id: POUNCE,
      name: '扑咬',
      icon: 'slash',
      distance: 120,
      cd: 1500,
      hurt: 100,
      area: circleAtAim(40, 1),
      shows: [clip('attack_01'), atCaster(150, 'skill/bite_cast', { scale: 0.7 }), blow(400)],
      desc: '扑向一个敌人，造成{0}%的伤害。',
      row: { type: PetSkill.single },
    },
    {
      id: BLAZE,
      name: '烈焰扑咬',
      icon: 'slash',
      distance: 120,
      cd: 1500,
      hurt: 100,
      area: circleAtAim(160, 4),
      shows: [clip('attack_01'), atAim(400, 'skill/fireball_impact'), blow(400)],
      desc: '挟着烈焰扑下，对最多4个敌人造成{0}%的伤害。',
      row: { type: PetSkill.group },
    },
  ]),

  rows(sharedTables.tbElvesBaseData, [
    { id: 1, grade: 1, star: 1, name: '金翅福蝠', act: 'fufu', scaling: 68 },
  ]),
  rows(sharedTables.tbElvesConfigData, [
    // Map pixels from the player within which the elf rests.
    { id: 'MobileDistance', content: '110' },
    // Jobs; the drops that must lie for a batch; the items that go into one.
    { id: 'pickItem', content: '1,2,3;3;I0102001,I0102002,I0100001,I0100004' },
  ]),
];
