/*
 * Plays effects from an in-memory file table against a clock that moves only when told to, and
 * checks when they complete, what gets fetched and what is logged. Each test starts with a fresh
 * manager and file table, while the clock runs on from one test to the next. The usual course is
 * to play, settle so that the files arrive, then pass some time and look at the completion mocks.
 * Afterwards the remaining effects are destroyed and the caches collected, and any entry still
 * there fails the test, so a use that is never given back shows up.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BaseEvent } from '../base/EventDispatcher';
import { output } from '../base/log';
import { ParticleType, type EffectItem } from '../files/EffectFile';
import { encodeMaterial, pictureMaterial } from '../files/MaterialFile';
import { ball, common, effectBytes, facet, key, vector } from '../testing/makeEffect';
import { serveFiles } from '../testing/memoryFiles';
import { caches, collect, settle } from '../testing/settle';
import { CombineParticleData } from './CombineParticleData';
import { EffectFiles } from './EffectFiles';
import { ParticleManager } from './ParticleManager';

/**
 * Log lines are swallowed and counted. The count is cleared before each test, so an expected
 * number of calls means calls of that test alone.
 */
const told = vi.spyOn(output, 'write').mockReturnValue();
let now = 0;
vi.spyOn(performance, 'now').mockImplementation(() => now);

/**
 * The keys reach up to frame 60, in the second item, which is one second of play. The first item
 * ends its keys at 30, so taking its end for the whole file would complete too early.
 */
const second = effectBytes(
  facet({ keys: [key(0), key(30)], life: 500 }),
  facet({ keys: [key(10), key(60)] }),
);
let manager: ParticleManager;
/**
 * Tests change this table after it has been served, and later requests see the change.
 */
let files: Parameters<typeof serveFiles>[0];
let asked: string[];

beforeEach(() => {
  files = { 'white_byte.txt': encodeMaterial(pictureMaterial('')), 'second_byte.txt': second };
  asked = serveFiles(files);
  manager = new ParticleManager();
  told.mockClear();
});

// Destroying is enough to give the file back, because the effects were made without an extra use.
afterEach(() => {
  for (const effect of manager.particleList) effect.destory();
  collect();
  expect(caches().flatMap(({ _dic }) => [..._dic.keys()])).toEqual([]);
});

/**
 * Passing false keeps the file's use count to that of the effect itself. The mock counts every
 * COMPLETE, and an effect that stays in the manager sends one at each update past its end.
 */
function play(url = 'second.txt') {
  const effect = manager.getParticleByte(url, false);
  const completed = vi.fn();
  effect.addEventListener(BaseEvent.COMPLETE, completed, null);
  manager.addParticle(effect);
  return { effect, completed };
}

function pass(time: number) {
  now += time;
  manager.updateTime();
}

// Both names lead to the same byte file, so two effects cause one request. The 600 ms before the
// file arrives count: 990 ms is still too short, while 1010 and 1030 each bring a COMPLETE. The
// effect that isn't visible gets no time at all.
test('an effect lasts until the last key of its file, counted from before the file came', async () => {
  pass(5000);
  const [early, paused] = [play(), play('second_byte.txt')];
  paused.effect.sceneVisible = false;
  pass(600);
  await settle();
  expect(asked).toEqual(['second_byte.txt', 'white_byte.txt']);
  pass(390);
  expect(early.completed).not.toHaveBeenCalled();
  pass(20);
  pass(20);
  expect(early.completed).toHaveBeenCalledTimes(2);
  expect(paused.completed).not.toHaveBeenCalled();
});

test('a listener may remove and add effects while the others go on', async () => {
  const all = [play(), play(), play()];
  await settle();
  // Runs in the middle of the manager's loop. The second effect is gone before its turn, the third
  // must still get its turn, and the new one must wait for the next update.
  all[0]!.completed.mockImplementationOnce(() => {
    for (const { effect } of all.slice(0, 2)) {
      manager.removeParticle(effect);
      effect.destory();
    }
    all.push(play());
  });
  pass(1100);
  pass(10);
  // The third is past its end in both updates, hence 2. The new effect has lived only 10 ms, hence
  // 0.
  expect(all.map(({ completed }) => completed.mock.calls.length)).toEqual([1, 0, 2, 0]);
  // Adding an effect that is already there changes nothing, neither the number nor the order.
  manager.addParticle(all[2]!.effect);
  expect(manager.particleList).toEqual([all[2]!.effect, all[3]!.effect]);
});

test.each([
  ['missing', undefined],
  ['damaged', second.slice(0, -9)],
])('an effect whose file is %s completes at once, with one line in the log', async (_, file) => {
  // Without data the effect's end is set to 0, so a single millisecond completes it. No material
  // is asked for, because the items that would name one were never read.
  files['bad_byte.txt'] = file;
  const { completed } = play('bad.txt');
  await settle();
  pass(1);
  expect(completed).toHaveBeenCalled();
  expect(told).toHaveBeenCalledTimes(1);
  expect(asked).not.toContain('white_byte.txt');
});

const skin = { objScale: 1, vertices: [], uvs: [], indices: [], boneIds: [], boneWeights: [], posScale: 1 };
const bone = { qx: 0, qy: 0, qz: 0, qw: 1, x: 0, y: 0, z: 0 };
const path = { tangentSpeed: 1, posAry: [0, 0, 0], angleAry: [], tangentAry: [0, 0, 1] };

// Each row breaks one limit, and the pattern picks out the message for it. A count of 16384.5 is
// rounded up to 16385 before it is compared. The NaN angle passes the constructor and is only
// found when the directions are drawn, once the material is there.
test.each<[RegExp, EffectItem]>([
  [/16384/, { type: ParticleType.BALL, head: ball({ totalNum: 16384.5 }), common: common() }],
  [
    /发射锥角/,
    { type: ParticleType.BALL, head: ball({ shootAngly: vector(0, 1, 0, NaN) }), common: common() },
  ],
  [/30 fit/, { type: ParticleType.FOLLOW, head: ball({ totalNum: 31 }), common: common() }],
  [/15 segments/, { type: ParticleType.FOLLOW_LOCUS, head: { fenduanshu: 15 }, common: common() }],
  [/without frames/, { type: ParticleType.BONE, head: { ...skin, frames: [] }, common: common() }],
  [
    /55 bones/,
    { type: ParticleType.BONE, head: { ...skin, frames: [Array(55).fill(bone)] }, common: common() },
  ],
  [
    /1 points/,
    { type: ParticleType.LOCUS_BALL, head: { ...path, ball: ball({ totalNum: 2 }) }, common: common() },
  ],
])('an item is left out, and the others stay: %s', async (message, item) => {
  // The faulty item shares its file with a good card. The second play finds the file in the cache,
  // so the message appears once for the file and not once for each effect.
  files['mixed_byte.txt'] = effectBytes(item, facet());
  const { effect } = play('mixed.txt');
  await settle();
  play('mixed.txt');
  expect(told.mock.calls).toEqual([[expect.stringMatching(message)]]);
  expect(effect.sourceData!.dataAry.filter(({ materialParam }) => materialParam)).toHaveLength(1);
});

test('a preloaded file stays until it is released, and a material that failed is asked for again', async () => {
  const material = files['white_byte.txt'];
  delete files['white_byte.txt'];
  // The preload's registration is what carries the file through collect; the use taken for loading
  // is given back as soon as the data is there.
  manager.preload('second.txt');
  await settle();
  collect();
  expect([...EffectFiles.getInstance()._dic.keys()]).toEqual(['second_byte.txt']);
  files['white_byte.txt'] = material;
  // The cached file gives the effect its two items at once, before anything is awaited. Only the
  // material that failed has to be fetched.
  const { effect } = play();
  expect(effect.size).toBe(2);
  await settle();
  expect(effect.sourceData!.dataAry.every(({ materialParam }) => materialParam)).toBe(true);
  // Gives back the preload's use; otherwise the final check would find the file still cached.
  manager.releaseUrl('second.txt');
});

test('an effect reaches as far as its farthest item, whichever comes first', () => {
  const data = new CombineParticleData({ items: [] } as never);
  // The largest value comes in the middle, so neither the first nor the last may win, and 90.2 is
  // rounded up to 91. The bracket form gets at a member that TypeScript would otherwise refuse.
  for (const reach of [20.5, 90.2, 40]) data['widenReach']({ reach } as never);
  expect(data.reach).toBe(91);
});
