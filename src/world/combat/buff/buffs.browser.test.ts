/*
 * Drives buffs from a server message to what a player would notice: the buffs held, the effects
 * drawn, the skills allowed and the events sent. The table and the server's clock are replaced
 * once, before the tests; a bare world is built anew for each. Nearly every case goes in through
 * `tell`, and then reads the player's component through `held` or asks the world itself.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import type { BuffInfoSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { SC392_UpdateBuffSchema } from '#proto/skill';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { tableOf } from '../../../core/testModels';
import { testStage } from '../../../kit/testing/stage';
import { CharStateCheck } from '../../entity/CharStateCheck';
import { ComponentConst } from '../../entity/ComponentConst';
import { SpriteProxy } from '../../entity/SpriteProxy';
import { SkillManager } from '../skills/SkillManager';
import { SkillVO } from '../skills/SkillVO';
import { takeLoginBuffs } from '../startCombat';
import { bareWorld } from '../testing/bareWorld';
import { BufferConfigPropertyProxy, buffTable } from './BufferConfigPropertyProxy';
import { buffResColumn } from './BuffRes';
import { BuffUtils } from './BuffUtils';

await testStage();

/**
 * Packed by the column's own `write`, so that reading a row is tried as well. The kinds with
 * nothing in them matter by their ids alone.
 */
const kinds: Record<string, Parameters<typeof buffResColumn.write>[0]> = {
  glow: { bufferEffect: 'glow' },
  flash: { addEffect: 'flash', bufferEffect: 'glow' },
  root: { canMove: false },
  stun: { canSkill: false },
  silence: { canDoSkill: false },
  noA: { forbidSkillIds: ['a'] },
  onlyA: { onlyUseSkillIds: ['a'] },
  onlyB: { onlyUseSkillIds: ['b'] },
  warded: { affectSkillIds: ['a'] },
  thenA: { onAddChangeSkills: ['a'] },
  thenBC: { onAddChangeSkills: ['b', 'c'] },
  SK_expRate3: {},
  pet_add_damage: {},
};
/**
 * 9000 differs from the 3000 that `tell` sends, so an end shows which of the two durations was
 * used.
 */
const rows = Object.entries(kinds).map(([id, res]) => ({
  id,
  lasttime: '9000',
  showToOther: id === 'glow' ? 2 : 0,
  displayParStr: buffResColumn.write(res),
}));
vi.spyOn(buffTable, 'read').mockReturnValue(tableOf(BufferConfigPropertyProxy, 'id', rows));
// The clock stands still, so ends can be compared as exact numbers.
vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(50_000);

let world: ReturnType<typeof bareWorld>;
// `void` drops the assigned world: Vitest would take a returned function for a cleanup.
beforeEach(() => void (world = bareWorld()));

/**
 * Asked anew each time, since `world` is replaced before each test.
 */
const held = () => world.player.getComponent(ComponentConst.BUFF, true);

/** The server tells of a buff. */
function tell(id: string, info: Omit<MessageInitShape<typeof BuffInfoSchema>, '$typeName'> = {}, key = 'me') {
  // The uuid is the id unless `info` names another, so telling the same id twice renews one buff.
  // `info` is spread last, to override all defaults.
  const message = { id: key, info: { id, uuid: id, count: 1, lastTime: 3000, ...info } };
  SpriteProxy.instance['addBuff'](create(SC392_UpdateBuffSchema, message));
}

test('two of a kind are told apart, and their effect stays until the last has gone', () => {
  tell('glow', { uuid: 'first' });
  tell('glow', { uuid: 'second' });
  expect(world.effects()).toEqual(['glow']);
  // Glow is shown to others from two stacks on; two buffs with one stack each do not add up.
  expect(held().getOtherShowBuffs()).toEqual([]);

  // A new one has the time that the server names, a renewed one that of its kind.
  tell('glow', { uuid: 'second', count: 2 });
  // The first ends at 50,000 + 3,000; the renewed one at 50,000 + 9,000, although its message said
  // 3000 again.
  expect(held().buffs.map(({ count, leftTime }) => [count, leftTime])).toEqual([
    [1, 53_000],
    [2, 59_000],
  ]);
  expect(held().getOtherShowBuffs()).toMatchObject([{ uuid: 'second' }]);

  tell('glow', { uuid: 'second', count: 0 });
  expect([held().buffs.map(({ uuid }) => uuid), world.effects()]).toEqual([['first'], ['glow']]);
  // The other way to be over: it still has a stack, but its `cd` is 0. `doBuffArray` leaves that
  // `cd` alone, because a `lastTime` of 0 does not replace it.
  tell('glow', { uuid: 'first', lastTime: 0, cd: 0 });
  expect([held().buffs, world.effects()]).toEqual([[], []]);
});

test('an add effect stands in for the lasting one, and goes with its buff or its carrier', () => {
  world.enemy('wolf');
  for (const key of ['me', 'wolf']) tell('flash', { uuid: key }, key);
  expect(world.effects()).toEqual(['flash', 'flash']);
  tell('flash', { uuid: 'me', count: 0 });
  world.entityMgr.removeEntity('wolf');
  expect(world.effects()).toEqual([]);
});

// The last column lists the ends of the buffs held: `[undefined]` is one buff without an end, `[]`
// is no buff. The first two need uuids of their own: `leftTime` does not store a duration of 0 or
// less, so an end kept earlier under a shared uuid could still be read.
test.each([
  ['without end', 'glow', { uuid: 'endless', lastTime: -1 }, [undefined]],
  ['without a time', 'glow', { uuid: 'timeless', lastTime: 0 }, [undefined]],
  ['with only a cd', 'glow', { lastTime: 0, cd: 700 }, [50_700]],
  ['that is over', 'glow', { lastTime: 0, cd: 0 }, []],
  ['without stacks', 'glow', { count: 0 }, []],
  ['that only marks a client', 'miniClient', {}, []],
  ['that the table lacks', 'unknown', {}, []],
])('a buff %s', (_, id, info, ends) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  tell(id, info);
  expect(held().buffs.map(({ leftTime }) => leftTime)).toEqual(ends);
});

test('a root stops a walk though it shows nothing; a new login frees who has missed its end', () => {
  const { player } = world;
  player.moveComponent.setMovePath([0, 9].map((x) => ({ x, y: 0 })));
  tell('root');
  expect(player.moveComponent.movePathArr).toEqual([]);
  expect(CharStateCheck.canMove(player)).toBe(false);

  // The root is not in the login's list, and that alone must end it.
  const buffs = [{ id: 'glow', uuid: 'kept', count: 1, lastTime: 500 }];
  takeLoginBuffs(player, create(SC2_PlayerLoginSchema, { buffs }));
  expect([CharStateCheck.canMove(player), world.effects()]).toEqual([true, ['glow']]);
});

test("the pet's buff is listed for the player only when it is his own", () => {
  world.enemy('other');
  tell('pet_add_damage', {}, 'other');
  const own = () => Global.model.buffSystem.getSelfPrivateBuffById('pet_add_damage');
  expect(own()).toBeUndefined();
  world.entityMgr.mainPetKey = world.enemy('pet').key;
  for (const key of ['pet', 'me']) {
    // Emptied before each turn, or the pet's buff would still be found when the player's is
    // tested.
    Global.model.buffSystem.clearSelfPrivateBuffs();
    tell('pet_add_damage', {}, key);
    expect(own()).toBeDefined();
  }
  expect(held().buffs).toEqual([]);
});

// Columns: the buffs told, whether a cast is allowed when no skill is named, and the skills left.
// In the last row `onlyB` came first and so decides alone; `onlyA` does not add "a".
test.each([
  [[], true, ['plain', 'a', 'b']],
  [['stun'], false, []],
  [['silence'], true, ['plain']],
  [['noA'], true, ['plain', 'b']],
  [['onlyB', 'onlyA'], true, ['b']],
])('with %j he may cast at all: %s; namely %j', (ids, mayCast, skills) => {
  const { player } = world;
  // Silence spares the default skill, so that has to be a known one.
  vi.spyOn(player.infoComponent, 'getDefaultSkillId').mockReturnValue('plain');
  for (const id of ids) tell(id);
  const allowed = ['plain', 'a', 'b'].filter(
    (id) => BuffUtils.checkBuffCanUseSkill(player, id) && BuffUtils.checkBuffOnlyCanUseSkill(player, id),
  );
  expect([BuffUtils.checkBuffCanUseSkill(player), allowed]).toEqual([mayCast, skills]);
});

test('a ward lets only its skills hit; the first learned of the skills that buffs grant follows a cast', () => {
  // The second list mixes a plain id with an object, as `checkUseSkill` takes both.
  const hits = () => [['b'], ['b', { id: 'a' }]].map((list) => BuffUtils.checkUseSkill(world.player, list));
  expect(hits()).toEqual([true, true]);
  for (const id of ['warded', 'thenA', 'thenBC']) tell(id);
  expect(hits()).toEqual([false, true]);

  const learned = new SkillVO();
  // Only "c" is learned, so the search must pass over "a" of the first buff and "b" of the second.
  vi.spyOn(SkillManager, 'getSkillVo').mockImplementation((id) => (id === 'c' ? learned : undefined));
  expect(held().getAddSkillID()).toBe(learned);
});

test("only the player's own experience buff is announced", () => {
  const heard = vi.fn();
  MessageManager.on(EventEnum.UPDATE_EXPAddRate, null, heard);
  world.enemy('wolf');
  // One carrier is not the player, and the other key belongs to no entity made here.
  for (const key of ['wolf', 'nobody']) tell('SK_expRate3', {}, key);
  tell('glow');
  expect(heard).not.toHaveBeenCalled();
  tell('SK_expRate3');
  expect(heard).toHaveBeenCalledOnce();
});
