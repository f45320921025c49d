/*
 * Runs the classes of the spare folder on a real stage, in a small world that is made anew before
 * each test. Buffs, heights and the camera are replaced by fixed values, so that each result can
 * be worked out by hand. The pool of results and the table of commands are shared beyond one test,
 * and the tests that fill them empty them again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../../../core/Global';
import { single } from '../../../core/single';
import { testStage } from '../../../kit/testing/stage';
import { ComponentConst } from '../../entity/ComponentConst';
import { MapModel } from '../../map/MapModel';
import type { BuffVo } from '../buff/BuffVo';
import { SkillEffect } from '../display/SkillEffect';
import { FightResultPool } from '../results/FightResultPool';
import type { FightResultVO } from '../results/FightResultVO';
import { PKRelationManager as Relations } from '../targets/PKRelationManager';
import { bareWorld } from '../testing/bareWorld';
import { BuffSystem } from './BuffSystem';
import { CommandManager } from './CommandManager';
import { EnmityManager } from './EnmityManager';
import { FightResultManager } from './FightResultManager';
import { PKRelationManager } from './PKRelationManager';
import { SkillDisplayUtils } from './SkillDisplayUtils';

const stage = await testStage();

let world: ReturnType<typeof bareWorld>;
// The void keeps the hook from returning the world, as vitest would take a returned function for a
// clean-up.
beforeEach(() => void (world = bareWorld()));

test('a buff forbids jumping unless its row allows it', () => {
  const { player } = world;
  const buffs = new BuffSystem();
  // Replaces the getter of the player's buffs, with one buff for each flag given; a later call
  // takes the place of an earlier one.
  const carry = (...canJump: boolean[]) =>
    vi
      .spyOn(player.getComponent(ComponentConst.BUFF, true), 'buffs', 'get')
      .mockReturnValue(canJump.map((can) => ({ res: { canJump: can } }) as BuffVo));
  // With no buffs at all nothing forbids the jump.
  expect(buffs.checkBuffJump(player)).toBe(true);
  carry(true);
  expect(buffs.checkBuffJump(player)).toBe(true);
  // One buff that forbids outweighs another that allows.
  carry(true, false);
  expect(buffs.checkBuffJump(player)).toBe(false);
});

test('somebody is hit where a corner of the one box lies in the other', () => {
  const wolf = world.enemy('wolf', 500, 500);
  const near = world.enemy('near', 510, 510);
  const far = world.enemy('far', 900, 500);
  // The near one is 10 pixels off both ways, so the boxes overlap; the far one is 400 pixels to
  // the side.
  expect([near, far].map((other) => SkillDisplayUtils.isHit(wolf, other))).toEqual([true, false]);
  const facing = SkillDisplayUtils.getDirectionByPoint(wolf, { x: 900, y: 500 });
  SkillDisplayUtils.trunToDirection(wolf, { x: 900, y: 500 });
  // The one is the way there, the other how a figure looks that way.
  expect(wolf.positionComponent.angle - facing).toBe(180);
  // The angle is stored as given, without the turn by 180 degrees.
  SkillDisplayUtils.trunToDirectionByAngle(wolf, 90);
  expect(wolf.positionComponent.angle).toBe(90);
});

test('an effect is faster on who attacks faster, and stands at his middle', () => {
  const wolf = world.enemy('wolf');
  Object.defineProperty(wolf.dataInfo, 'attackSpeed', { value: 1.5 });
  const speed = (start: number, end: number) => SkillDisplayUtils.getEffectSpeed(wolf, 2, 400, start, end);
  // From 100 to 300 it is 200 / 2 * 1.5 = 150. Where the end is not after the start, the lifetime
  // of 400 counts instead: 400 / 2 * 1.5 = 300.
  expect([speed(100, 300), speed(0, 0)]).toEqual([150, 300]);
  vi.spyOn(wolf.renderComponent, 'meshMiddleHeight', 'get').mockReturnValue(60);
  // Only kind 1 asks for the middle of the figure; another kind answers 0.
  expect([0, 1].map((kind) => SkillDisplayUtils.getHeightByPos(wolf, kind))).toEqual([0, 60]);
  const effect = new SkillEffect('ef/glow');
  expect(SkillDisplayUtils.addEffectToEntityByEntity(wolf, effect)).toBe(effect);
  expect(effect.effect.bindTarget).toBe(wolf.renderComponent.char);
});

test('the corner of the camera stays on the map', () => {
  const { width, height } = MapModel.instance.editorCfg!;
  const corner = (x: number, y: number) => {
    // Puts a fixed camera corner over the one of the world, for this call and those after it.
    Object.assign(Global.model.world, { getCameraTopPoint: () => ({ x, y }) });
    const top = SkillDisplayUtils.getTopPoint();
    return [top.x, top.y];
  };
  // The -5 is raised to 0 and the 7 stays. A corner far outside is drawn back until the stage just
  // ends at the map's edge.
  expect([corner(-5, 7), corner(1e6, 1e6)]).toEqual([
    [0, 7],
    [width - stage.width, height - stage.height],
  ]);
});

test('everybody on the map is judged anew', () => {
  const [wolf, guard] = [world.enemy('wolf'), world.enemy('guard')];
  guard.dataInfo!.group = Relations.FRIEND_GROUP;
  // Both start from the same value, so the difference below comes from the new judgement.
  for (const { infoComponent } of [wolf, guard]) infoComponent.pkRelation = 0;
  PKRelationManager.updateAroundPKRelation();
  expect([wolf, guard].map(({ infoComponent }) => infoComponent.pkRelation)).toEqual([
    Relations.ENEMY,
    Relations.FRIEND,
  ]);
});

test("who was killed by the player's cast is taken out, once", () => {
  const record = (targetId: string, death: boolean, isMainCharSource = true) =>
    ({ targetId, death, isMainCharSource }) as FightResultVO;
  // Only the third record fits: the first is alive, and the second was killed by somebody else.
  const waiting = [record('hurt', false), record('others', true, false), record('dead', true)];
  FightResultPool.Instance.addResult('cast', waiting);
  // The first call removes the record, so the second finds none. An id without any records also
  // gives an empty string.
  expect(['cast', 'cast', 'none'].map((id) => FightResultManager.getDeathId(id))).toEqual(['dead', '', '']);
  // The removal works on the pool's own list, and the records that did not fit stay in it.
  expect(FightResultPool.Instance.getResult('cast')).toHaveLength(2);
  FightResultPool.Instance.clear();
});

test('a command that is forgotten is not called', () => {
  const execute = vi.fn();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  class Ride {
    execute = execute;
  }
  // Clears whatever may be registered under this key; deleting a missing key does nothing.
  CommandManager.unregister('HORSE_CHANGE_RIDE');
  CommandManager.register('HORSE_CHANGE_RIDE', Ride);
  CommandManager.call('HORSE_CHANGE_RIDE', true);
  CommandManager.unregister('HORSE_CHANGE_RIDE');
  CommandManager.call('HORSE_CHANGE_RIDE', true);
  // Only the call between registering and forgetting arrived, with its argument.
  expect(execute.mock.calls).toEqual([[true]]);
  warn.mockRestore();
});

test('a sector ends at 0 degrees', () => {
  const centre = { x: 100, y: 100 };
  // Makes a point at a direction and distance from the centre, with y growing downwards as on the
  // map.
  const holds = (degrees: number, distance = 50) => {
    const angle = (degrees * Math.PI) / 180;
    const point = { x: 100 + distance * Math.cos(angle), y: 100 + distance * Math.sin(angle) };
    return single(EnmityManager).umbellate(centre, point, { angle: 10, opening: 40, radius: 60 });
  };
  // The sector reaches 20 degrees to either side of 10. So 25 is in and 31 is out, and 350 counts
  // as 340 away because the difference does not wrap. The last point has the right direction but
  // lies beyond the radius of 60.
  expect([holds(25), holds(350), holds(31), holds(25, 61)]).toEqual([true, false, false, false]);
});
