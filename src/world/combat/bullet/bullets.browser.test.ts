/*
 * Flies real bullets through `BulletSystem` in a bare world and checks what can be seen: which
 * effects play, where they lie and on whom. `define` puts a kind into the configuration, `shoot`
 * launches one from `START` and gives it its first frame, and `pass` moves the shared clock on by
 * a single frame of the given length. Long passes are therefore slow frames, not many short ones.
 * The last tests check how launch parameters spread bullets and what an unknown id does.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { nested } from '../../../core/tables/derived';
import type { Row } from '../../../core/tables/record';
import { testStage } from '../../../kit/testing/stage';
import { EntityType } from '../../entity/EntityType';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { bareWorld } from '../testing/bareWorld';
import { BulletConfigManager } from './BulletConfigManager';
import { bulletDisplayColumn, type BulletDisplayPar, BulletKind } from './BulletDisplayPar';
import { BulletSystem } from './BulletSystem';
import { BulletUtils, type ShotOptions } from './BulletUtils';
import { TbBullet } from './TbBullet';

await testStage();

const system = BulletSystem.instance;
const START = { x: 100, y: 600 };
const RIGHT = { x: 400, y: 600 };
let world: ReturnType<typeof bareWorld>;
/**
 * Runs on through all tests and is not set back, since `run` is given a point in time and not a
 * length.
 */
let time = 0;

beforeEach(() => {
  // Some tests end while their bullet still flies, and `shoot` expects its own under the key
  // `me_0`.
  system.clear();
  world = bareWorld();
  world.player.positionComponent.moveTo(START.x, START.y);
});

/**
 * `row` and `shows` win over the usual values. The effect is named after the id, so the bullet "b"
 * is seen as `ef/b`.
 */
function define(id: string, row: Row<typeof TbBullet>, shows: Partial<BulletDisplayPar> = {}) {
  const usual = { speed: 300, distance: 600, hitMaxCount: -1, hitRangePars: String(EntityType.MONSTER) };
  const looks = { effects: [id], typeId: BulletKind.STRAIGHT, hitEffect: 'hit', finishEffect: 'end' };
  const clientPar = bulletDisplayColumn.write({ ...looks, ...shows });
  BulletConfigManager.decodeBulletConfig(Object.assign(new TbBullet(), { id, ...usual, ...row, clientPar }));
}

function pass(ms: number) {
  system.run((time += ms));
}

/** One bullet of the kind "b", after its first frame. */
function shoot(target = RIGHT, options?: ShotOptions) {
  // The flight is timed from the first frame, so these 16 ms do not count: a flight of 2000 ms
  // still goes on after a further 1999.
  BulletUtils.shootBulletByPars(nested('line;b,1'), START, target, world.player, options);
  const bullet = system.get('me_0')!;
  pass(16);
  return bullet;
}

/**
 * Keys of those to whom a playing effect is bound, in the order of the effects. An effect bound to
 * nobody, such as that of the bullet itself, gives an empty list, which `flatMap` drops.
 */
const struck = () =>
  world.playing().flatMap(({ bindTarget }) => {
    return world.entityMgr.list.find((one) => one.renderComponent.char === bindTarget)?.key ?? [];
  });

// Each row gives table fields, display fields, aim, flight time and end. 600 pixels at 300 per
// second last 2000 ms; the third way is 300 across and 400 up, so 500 pixels at 250 per second
// last as long.
test.each([
  ['sideways, all its distance', {}, {}, RIGHT, 2000, [700, 600]],
  ['upwards, half of it', {}, {}, { x: 100, y: 0 }, 1000, [100, 300]],
  ['to its target', { distance: -1, speed: 250 }, {}, { x: 400, y: 200 }, 2000, [400, 200]],
  ['from the target to the caster', { distance: -1 }, { isReverse: true }, RIGHT, 1000, [100, 600]],
])('a bullet flies %s', (_, row, shows, target, lasts, end) => {
  define('b', row, shows);
  const ended = vi.fn();
  shoot(target).onFinish.add(null, ended);
  pass(lasts - 1);
  expect(world.effects()).toEqual(['ef/b']);
  // Far more time than is left: the bullet must stop at its end, not beyond it, and report it
  // once.
  pass(5000);
  expect([world.effects(), world.placesOf('end')]).toEqual([['end'], [end]]);
  expect(ended).toHaveBeenCalledOnce();
});

// They are added out of order, so the result shows the order along the way. The second long frame
// leads from x 190 to 670, past all of them. `last` is spared because three strikes are used up;
// the jar, though hit, uses up none.
test('one slow frame strikes the enemies on its way in their order, each once, and breaks a jar', () => {
  define('b', { hitMaxCount: 3 });
  for (const [id, x, y] of [
    ['last', 650, 600],
    ['far', 500, 620],
    ['near', 200, 600],
    ['aside', 300, 630],
    ['mid', 300, 580],
  ] as const) {
    world.enemy(id, x, y);
  }
  world.enemy('dead', 150, 600).dataInfo!.death = true;
  world.enemy('friend', 150, 600).infoComponent.pkRelation = SkillDataConst.PK_RELATION_FRIEND;
  const jar = Object.assign(world.enemy('jar', 160, 600), { entityType: EntityType.STATIC_ATTACK });
  const bullet = shoot();
  pass(300);
  pass(1600);
  expect([struck(), jar.dataInfo!.death, bullet.isMoving]).toEqual([['near', 'mid', 'far'], true, true]);
});

// Both stand within the rectangle around the way from (100, 600) to (400, 300), but only `between`
// is on the line. At `corner` the bullet has left the box upwards long before it enters it
// sideways.
test('a slanting bullet passes who only stands near its line', () => {
  define('b', { hitMaxCount: 9, distance: -1 });
  world.enemy('corner', 380, 590);
  world.enemy('between', 250, 450);
  shoot({ x: 400, y: 300 });
  pass(9000);
  expect(struck()).toEqual(['between']);
});

// The strike comes within 600 ms of a flight of 2000. The new bullets are keyed by whom it struck,
// not by the player.
test('its last strike may end it, and send bullets on from whom it struck', () => {
  define('splinter', {});
  define(
    'b',
    { hitMaxCount: 1, hitMagicId: 'bullet', mainMagicPar: 'sector;splinter,2,90' },
    { hitMaxFinish: true },
  );
  world.enemy('wolf', 300, 600);
  const bullet = shoot();
  pass(600);
  expect(bullet.isMoving).toBe(false);
  expect(['wolf_0', 'wolf_1'].map((key) => system.get(key)?.model.id)).toEqual(['splinter', 'splinter']);
});

// The end lies at 600 - 80 * 0.5 = 560.
test('one that is only seen strikes nobody, and its end is lifted', () => {
  define('b', { hitMaxCount: 1 }, { effectOffset: 0.5 });
  world.enemy('wolf', 300, 600);
  shoot(RIGHT, { dis: true, halfBody: 80 });
  pass(2000);
  expect([struck(), world.placesOf('end')]).toEqual([[], [[700, 560]]]);
});

// The frames end at 500, 510, 610 and 710 ms, the last at x 313, just past the third footprint at
// 310.
test('footprints lie every 70 pixels, whatever the frames; blinking begins after its time', () => {
  define('b', {}, { footEffect: 'foot', startFlashTime: 500, flashInterval: 100 });
  shoot();
  const [{ sceneVisible: atFirst }] = world.playing();
  const seen = [500, 10, 100, 100].map((ms) => (pass(ms), world.playing()[0].sceneVisible));
  expect([atFirst, ...seen]).toEqual([true, true, true, false, true]);
  expect(world.placesOf('foot').map(([x]) => x)).toEqual([170, 240, 310]);
});

// It is at its target after 1000 ms, and the next frame starts the way back. After 250 ms it is
// halfway, at x 250, although its speed of 300 would need a whole second for the way.
test('a returning bullet is back after half a second', () => {
  define('b', { distance: -1 }, { typeId: BulletKind.RETURNING });
  shoot();
  for (const ms of [1000, 16, 250]) pass(ms);
  expect(world.placesOf('ef/b')).toEqual([[250, 600]]);
  pass(250);
  expect(world.placesOf('end')).toEqual([[100, 600]]);
});

// With the fixed random value it lands 25 pixels left of the aim and 55 below it.
test('a falling bullet comes from above, and lands near the aim', () => {
  define('b', { distance: -1 }, { typeId: BulletKind.FALLING });
  vi.spyOn(Math, 'random').mockReturnValue(0.25);
  shoot();
  expect(world.placesOf('ef/b')).toEqual([[225, 125]]);
  pass(9000);
  expect(world.placesOf('end')).toEqual([[375, 655]]);
});

test.each([
  [
    'sector;b,3,90',
    [
      [0, 0, -45],
      [0, 0, 0],
      [0, 0, 45],
    ],
  ],
  [
    'rect;b,3,100',
    [
      [0, 50, 0],
      [0, 0, 0],
      [0, -50, 0],
    ],
  ],
  [
    'line;b,2,60',
    [
      [0, 0, 0],
      [0, 0, 0],
    ],
  ],
  ['line;b,1,60,1', [[0, 0, 30]]],
])('"%s" spreads its bullets', (pars, ways) => {
  // Fixes the angle of the last row, which is drawn at random.
  vi.spyOn(Math, 'random').mockReturnValue(0.7);
  const found = ways.map((_, i) => {
    const { start, radian } = BulletUtils.getParsByMainMagicPar(
      nested(pars),
      { x: 0, y: 0 },
      { x: 9, y: 0 },
      i,
    )!;
    // Adding 0 turns -0 into 0, which `toEqual` tells apart.
    return [start.x, start.y, (radian * 180) / Math.PI].map((value) => Math.round(value) + 0);
  });
  expect(found).toEqual(ways);
});

test('an unknown bullet is an error', () => {
  const launch = () => BulletUtils.shootBulletByPars(nested('line;x,1'), START, RIGHT, world.player);
  expect(launch).toThrow('配置表中不存在:x的子弹！');
});
