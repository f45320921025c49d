/*
 * Drives traps from a server broadcast to the effects, models and walking paths they leave in the
 * world. `lay` decodes a config row first and then hands a sprite message to the handler of
 * SpriteProxy. Every trap has the id 't', so a second `lay` within a test tells of the same trap
 * again. `beforeEach` gives a new world, while the proxy, the timer and MapModel are shared by the
 * tests.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { SpriteTypeEnum } from '#proto/base';
import { SC4_BroadcastSpriteSchema } from '#proto/common';
import type { Row } from '../../../core/tables/record';
import { testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { RenderComponent } from '../../entity/components/RenderComponent';
import { SpriteProxy } from '../../entity/SpriteProxy';
import { MapModel } from '../../map/MapModel';
import { bareWorld } from '../testing/bareWorld';
import { ADD_BLOCK, DEL_BLOCK, TRAP_CONFIG, TrapDisplayType } from './TRAP_CONFIG';
import { TrapConfigManager } from './TrapConfigManager';

await testStage();

const sprites = SpriteProxy.instance;
let world: ReturnType<typeof bareWorld>;
// `void` keeps the hook from returning the world: Vitest waits for what a hook returns and takes a
// returned function for a teardown.
beforeEach(() => void (world = bareWorld()));

// Only `pass` lets time go by.
vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
const pass = (ms: number) => timer.update(timer.currTimer + ms);

/** The server tells of the trap "t", on the tile (20, 20). */
function lay(row: Row<typeof TRAP_CONFIG>, ownerId = 'me', passable = false) {
  const effects = { topEffect: 'top', deathEffect: 'death', onDelEffect: 'del' };
  // `row` is spread last so that a test can replace a default: a `disType` of DIS_TYPE_TILE wins
  // over the single one here.
  const kind = { id: 'kind', disType: TrapDisplayType.DIS_TYPE_SINGLE, ...effects, ...row };
  TrapConfigManager.decodeTrapConfig(Object.assign(new TRAP_CONFIG(), kind));
  const trapData = {
    id: 't',
    templateId: 'kind',
    ownerId,
    passable,
    commonData: { point: { x: 20, y: 20 } },
  };
  const list = [{ type: SpriteTypeEnum.TRAP, trapData }];
  // The brackets reach a member that TypeScript would refuse after a dot. `create` gives the
  // fields left out here their protobuf defaults.
  sprites['spriteViewMsgHandler'](create(SC4_BroadcastSpriteSchema, { list }));
}

test('it shows after its delay, dies, and stays for its time', () => {
  lay({ onAddEffect: 'add', delayTime: 1000, delayDeathRemove: '800' });
  // One millisecond short of the delay of 1000, so only the add effect is there. The next `pass`
  // makes it 1001.
  pass(999);
  expect(world.effects()).toEqual(['ef/add']);
  pass(2);
  sprites.removeEntity('t');
  // Removing it again while it dies must neither end it at once nor play a second death effect:
  // 'ef/death' stands once in the list below.
  sprites.removeEntity('t');
  pass(799);
  expect([world.effects(), world.entityMgr.hasEntity('t')]).toEqual([['ef/add', 'ef/top', 'ef/death'], true]);
  pass(2);
  // 801 ms after its death the entity is gone, and the add and top effects with it. The death
  // effect goes on without it.
  expect([world.effects(), world.entityMgr.hasEntity('t')]).toEqual([['ef/death'], false]);
});

test('without a delay it waits for its add effect; of another it shows only that', () => {
  for (const [owner, then] of [
    ['me', ['ef/top']],
    ['other', []],
  ] as const) {
    // The hook runs once per test, not once per round, so the second owner needs a world of his
    // own.
    world = bareWorld();
    lay({ onAddEffect: 'add' }, owner);
    expect(world.effects()).toEqual(['ef/add']);
    // Plays the add effect to its end, however long it is. The clock stands still, so what follows
    // comes from that end and not from a timer.
    world.playing()[0].updateTime(Infinity);
    expect(world.effects()).toEqual(then);
  }
});

test('one that is taken away while it waits never shows', () => {
  lay({ delayTime: 1000 });
  world.entityMgr.removeEntity('t');
  // Well past the delay of 1000: a timer left running would have shown 'top' by now.
  pass(2000);
  expect(world.effects()).toEqual(['del']);
});

test('a tiled trap lies along its direction; told again, it shows once', () => {
  const row = { disType: TrapDisplayType.DIS_TYPE_TILE, rangePars: '1;rect;125,100', hw: 50, hh: 50 };
  lay(row);
  lay(row);
  // Two columns of three, 50 apart: [625, 513], [625, 563], [625, 613], then the same for 675.
  // `toEqual` also compares the order, and a trap shown twice would give twelve places.
  const places = [625, 675].flatMap((x) => [513, 563, 613].map((y) => [x, y]));
  expect(world.placesOf('top')).toEqual(places);
  world.entityMgr.removeEntity('t');
  expect([world.placesOf('top'), world.placesOf('del')]).toEqual([[], places]);
});

test("everybody sees a trap's model, which fades when it has gone", async () => {
  const shown = vi.spyOn(RenderComponent.prototype, 'initModelD').mockReturnValue();
  lay({ disType: TrapDisplayType.DIS_TYPE_MODEL, modelId: '1203' }, 'other');
  expect(shown).toHaveBeenCalledWith('1203');
  sprites.removeEntity('t');
  // The model is an entity of its own, with its own id, and is still there right after its trap
  // was removed.
  expect(world.entityMgr.hasEntity('trap_model_t')).toBe(true);
  // Each try moves the clock on by 100 ms and then looks, so the fade gets game time as well as
  // turns of the event loop.
  await expect.poll(() => (pass(100), world.entityMgr.hasEntity('trap_model_t'))).toBe(false);
});

test('ways lead round the ring of a trap until it has gone or is open to the player; its picture goes on', () => {
  const way = () => MapModel.instance.navFindPath.findPath({ x: 10, y: 20 }, { x: 30, y: 20 });
  // The farthest that the way strays from row 20, in tiles. Start and goal both lie on that row,
  // so 0 means a straight walk through the trap.
  const aside = () => Math.max(...way().map(({ y }) => Math.abs(y - 20)));
  const row = { onAddMagicPro: ADD_BLOCK, onAddMagicPars: '2', onDelMagicPro: DEL_BLOCK };
  lay({ ...row, onAddEffect: 'add' }, 'other', true);
  const shown = world.playing();
  expect(aside()).toBe(0);
  lay({ ...row, onAddEffect: 'add' }, 'other');
  // Told again with another `passable`, the trap changes its tiles but must not start its effect
  // anew.
  expect(world.playing()).toEqual(shown);
  expect(way().at(-1)).toMatchObject({ x: 30, y: 20 });
  expect(aside()).toBeGreaterThan(2);
  lay(row, 'other', true);
  expect(aside()).toBe(0);
  lay(row, 'other');
  sprites.removeEntity('t');
  // No time has passed since the removal: the tiles have to open at once.
  expect(aside()).toBe(0);
});
