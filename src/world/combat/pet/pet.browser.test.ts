/*
 * Runs pets in a simulated field and checks whom they attack, when they hold back, and how they
 * follow their owner. withPet sets up the skills, the cooldowns and the pet; a test then places
 * other beings, lets time pass with run, and reads the sent cast messages through casts, or the
 * pet's place or speed. Models are reached through the shared Global.model, so spies and the
 * altered monster template are put back with onTestFinished.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import { CS351_UseSkillSchema } from '#proto/skill';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { TbSkill } from '../../../core/tables/TbSkill';
import { tableOf } from '../../../core/testModels';
import { testStage } from '../../../kit/testing/stage';
import { groundDistance } from '../../auto/nodes/measures';
import { arrive, at, beast, placeOf, put, testField } from '../../auto/testField';
import { BOSS_QUALITY } from '../../entity/data/SceneMonsterData';
import { PetAttackMode } from '../../entity/data/ScenePetData';
import { EntityType } from '../../entity/EntityType';
import { SEL_TYPE_CLICK } from '../../scene/selTypes';
import { chooseFoe } from '../cast/aiming';
import { SkillConfigManager } from '../skills/SkillConfigManager';
import { READY, SkillManager, SkillTemplates } from '../skills/SkillManager';
import { SkillVO } from '../skills/SkillVO';

// Awaited at the top level: the model is read and the tests are registered only once the stage is
// ready.
await testStage();
const { model } = Global;

/** A chain of two bites at one enemy. Without a timeline, each shows for half a second. */
const bite = {
  type: 8,
  distance: 100,
  cdTime: 5000,
  rangeType: 'T12',
  rangePars: '1;circle;40;1;1',
  clientPar: '0|0||||1|1|0||0|0||',
};
/**
 * The chain's length is read from its first skill. After the first bite the count is 1 of 2, so
 * 300001 follows; after the second it is 2 of 2 and the chain ends.
 */
const tbSkillData = tableOf(TbSkill, 'id', [
  { ...bite, id: 300000, attackCount: 2, nextAttackId: 300001 },
  { ...bite, id: 300001 },
]);

function withPet(petAttackMode: number) {
  const field = testField({
    skillConfig: new SkillTemplates(),
    skill: {
      skillLvs: {},
      // The first ready skill in the order of the list, or an empty string while all are cooling
      // down.
      getAutoSkillByList: (ids: string[]) => ids.find((id) => CDManager.isReady(id)) ?? '',
    },
  });
  Object.assign(model.tabBase, { tbSkillData });
  SkillConfigManager.init();
  // Both bites must be ready: the pet's control checks before each attack of a chain and breaks
  // off at one that is not.
  for (const id of Object.keys(tbSkillData)) CDManager.setCD(id, READY);
  const petData = {
    commonData: at('pet', 9, 10),
    playerId: 'me',
    avatarPetId: 1,
    petMoveSpeed: 300,
    petAttackMode,
  };
  const casts = () => field.sent(CS351_UseSkillSchema);
  return { ...field, casts, pet: arrive({ type: SpriteTypeEnum.PET, petData }) };
}

// The pet starts at tile 9, 10, so the enemies are 15 tiles to the side and 12 tiles below. Both
// are out of reach, and a walk ends an attempt, so the bite comes from a later one.
test.each([
  ['beside', 24, 10],
  ['below', 9, 22],
])('a hunting pet walks to an enemy %s it, and bites out its chain at the first aim', (_, x, y) => {
  const { run, casts } = withPet(PetAttackMode.HUNTS);
  const wolf = beast('wolf', at('wolf', x, y));
  // Stops at the first cast, after at most 200 steps of 20, so that the wolf can be shifted
  // between the two bites.
  for (let i = 0; i < 200 && !casts().length; i++) run(20);
  wolf.positionComponent.pixel_x += 10;
  run(2000);
  const [first, second] = casts();
  expect(casts().map(({ id, skillId, targetId }) => [id, skillId, ...targetId].join())).toEqual([
    'pet,300000,wolf',
    'pet,300001,wolf',
  ]);
  // The wolf has moved 10 pixels, yet both bites carry the same point, as the chain aims once.
  // Each attack still draws a realId of its own, under which its results wait.
  expect([second.mousePoint, second.realId === first.realId]).toEqual([first.mousePoint, false]);
});

test.each([
  ['a person', EntityType.NPC],
  ['a friend', EntityType.PLAYER],
])('a hunting pet hunts on while its owner has %s selected', (_, type) => {
  const { run, casts } = withPet(PetAttackMode.HUNTS);
  // Nearer to the pet than the wolf, so that distance alone would favour the wrong one.
  const person = put(model.entityMgr.createEntity('Npc7'), 11, 10);
  person.entityType = type;
  model.scene.setSelObj(SEL_TYPE_CLICK, person.key);
  beast('wolf', at('wolf', 12, 10));
  run(1000);
  expect(casts()[0]?.targetId).toEqual(['wolf']);
});

test('a hunting pet takes on who is near while the monster of the task is too far off', () => {
  const { run, casts } = withPet(PetAttackMode.HUNTS);
  Object.assign(model.user, { appointMonBaseID: 'boar' });
  // 31 tiles from the pet, against 3 for the wolf.
  beast('boar', at('boar', 40, 10));
  beast('wolf', at('wolf', 12, 10));
  run(1000);
  expect(casts()[0]?.targetId).toEqual(['wolf']);
});

test('a helping pet waits for a selection, and spares players', () => {
  const { run, casts } = withPet(PetAttackMode.HELPS);
  const selection = vi.spyOn(model.selection, 'selectEntity', 'get');
  // Looks up the key at each read, so a new value of chosen changes the selection at once. It may
  // not be read before chosen is declared below.
  selection.mockImplementation(() => model.entityMgr.getEntity(chosen));
  onTestFinished(() => selection.mockRestore());
  let chosen = 'other';
  beast('wolf', at('wolf', 12, 10));
  arrive({ type: SpriteTypeEnum.PLAYER, playerData: { commonData: at('other', 11, 10) } });
  run(1000);
  expect(casts()).toEqual([]);
  chosen = 'wolf';
  run(300);
  // The 300 are less than the half second that a bite shows, so the second bite of the chain is
  // not out yet.
  expect(casts()).toHaveLength(1);
});

test('a pet keeps up with an owner who has mounted since it came', () => {
  const { pet, player } = withPet(PetAttackMode.HELPS);
  // The pet's speed is read anew after each change: its own 300 holds while the owner has 200, and
  // gives way to his 420.
  const speeds = [200, 420].map((speed) => {
    player.dataInfo!.moveSpeed = speed;
    return pet!.dataInfo!.moveSpeed;
  });
  expect(speeds).toEqual([300, 420]);
});

test('a boss of the open land that its owner only looks at is left alone by his pet, and by his skills if he has not chosen it', () => {
  const { run, casts, player } = withPet(PetAttackMode.HELPS);
  Object.assign(model.scene.monsterTemps.wolf, { quality: BOSS_QUALITY });
  onTestFinished(() => void Object.assign(model.scene.monsterTemps.wolf, { quality: 0 }));
  model.scene.monsterMap.m!.push({ monstermodelid: 'wolf', pos: ['11', '10'] } as never);
  const boss = beast('wolf', at('king', 11, 10));
  beast('boar', at('boar', 12, 10));
  const skill = SkillManager.findSkillTemplate('300000')!;
  run(20);
  // With nothing selected, the choice passes over the boss at tile 11 and falls on the boar at
  // tile 12, though the boss is nearer. The next check shows that a boss already selected stays
  // selected.
  expect([chooseFoe(player, skill), model.selection.selectEntity?.key]).toEqual([true, 'boar']);
  model.selection.selectEntity = boss;
  expect([chooseFoe(player, skill), model.selection.selectEntity]).toEqual([true, boss]);
  run(1000);
  expect(casts()).toEqual([]);
  // From here on the fight counts as begun, and the same selection that left the pet idle makes it
  // bite.
  const hasMet = vi.spyOn(model.fightClock, 'hasMet').mockReturnValue(true);
  onTestFinished(() => hasMet.mockRestore());
  run(1000);
  expect(casts()[0]?.targetId).toEqual(['king']);
});

test('a pet that strikes groups means whom it bites, not who stands beside him', () => {
  const area = vi.spyOn(SkillVO.prototype, 'rangePars', 'get');
  // Replaced on the prototype, so it holds for every SkillVO, the one the pet casts included,
  // until it is restored.
  area.mockReturnValue([['1'], ['circle'], ['300'], ['1'], ['4']]);
  onTestFinished(() => area.mockRestore());
  const { run, casts } = withPet(PetAttackMode.HUNTS);
  beast('boar', at('neighbour', 13, 10));
  beast('wolf', at('prey', 12, 10));
  run(1000);
  // The neighbour comes first in the list of those hit, so the intended target has to be told by
  // chooseTargetId.
  expect(casts()[0]).toMatchObject({ targetId: ['neighbour', 'prey'], chooseTargetId: 'prey' });
});

test('a pet follows a walk, and an owner who has been carried off, and leaves him alone', () => {
  const { run, pet, player } = withPet(PetAttackMode.HELPS);
  put(player, 30, 10);
  run(1000);
  // The pet has left its starting column 9, while the owner's own state is still control by hand:
  // the pet's walk must not switch it.
  expect([placeOf(pet)[0] > 9, model.autoPlay.myState]).toEqual([true, GameEnum.HAND_CONTROL]);
  model.systems.findPathSystem.currMapFindPath(null, { x: 40, y: 10 });
  run(3500);
  expect(groundDistance(pet, player)).toBeLessThan(150);
  // Who stops where it stands has it at his side, clear of his horse.
  const [x, y] = placeOf(pet);
  put(player, x, y);
  run(1500);
  // In tiles, and to either side.
  expect(Math.abs(placeOf(pet)[0] - x)).toBe(5);
});
