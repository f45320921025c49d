/*
 * Plays skills from an encoded file held in memory and checks what they show, when they complete
 * and when they are freed. Time is a variable that the tests move by hand, so no test waits for a
 * real clock. Each test gets a new scene and view, but the skill pool, the effect files and the
 * clock are shared by all. That is why every test has to end with its skills released: the check
 * after it expects the shared maps to be empty.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { output } from '../../base/log';
import { ResCount } from '../../base/ResCount';
import { Scene_data } from '../../base/Scene_data';
import * as TimeUtil from '../../base/TimeUtil';
import { EffectFiles } from '../../effect/EffectFiles';
import { encodeMaterial, pictureMaterial } from '../../files/MaterialFile';
import { fileSection, imageSection, SectionTag } from '../../files/sections';
import type { Matrix3D } from '../../math/Matrix3D';
import { SceneManager } from '../../scene/SceneManager';
import { effectBytes, facet, key, vector } from '../../testing/makeEffect';
import { serveFiles } from '../../testing/memoryFiles';
import { collect, settle } from '../../testing/settle';
import { encodeSkill, type SkillRecord } from '../files/SkillFile';
import { Skill } from './Skill';
import { SkillManager } from './SkillManager';
import { SkillMulTrajectory } from './SkillMulTrajectory';
import { SoundManager } from './SoundManager';
import { StageOverride2dSkillManager } from './StageOverride2dSkillManager';

/**
 * Silences the log and counts its lines for the test of the damaged file.
 */
const told = vi.spyOn(output, 'write').mockReturnValue();
const sounded = vi.spyOn(SoundManager.prototype, 'playSkillSound').mockReturnValue();
let now = 0;
// The function reads the variable at each call, so raising it is enough to move the clock.
vi.spyOn(performance, 'now').mockImplementation(() => now);

const [SHORT, FLYING] = ['short_byte.txt', 'flying_byte.txt'];
/**
 * The caster is turned by 90 degrees, which makes 5 ahead on z into 5 along x: from a caster at x
 * 10 the effect stands at 15.
 */
const beside = (frame: number) =>
  ({ url: SHORT, frame, hasSocket: false, pos: vector(0, 0, 5), rotation: vector() }) as const;
const flight = {
  url: FLYING,
  frame: 0,
  beginType: 0,
  beginPos: vector(0, 0, 5),
  endParticle: SHORT,
  multype: 0,
  speed: 0.5,
};
const named = (skillname: string) => ({ skillname, action: 'cast', blood: 0 });

/**
 * Type 4 goes with configFixEffect and type 1 with the trajectory calls; a multype of 1 makes a
 * flight from several casters. The keys of the first skill are out of time order on purpose, frame
 * 12 before frame 3.
 */
const skills: SkillRecord[] = [
  {
    ...named('fixed'),
    type: 4,
    sound: { time: 6, name: 'boom.wav' },
    shock: [{ time: 6, lasttime: 18, amp: 4 }],
    data: [{ url: SHORT, frame: 0, hasSocket: true, socket: 'hand' }, beside(12), beside(3)],
  },
  { ...named('flight'), type: 1, data: [flight, { ...flight, frame: 6 }] },
  { ...named('several'), type: 1, data: [{ ...flight, multype: 1 }] },
];

/**
 * The effects and their material travel inside the file, so loading a skill asks for one file
 * only.
 */
const file = encodeSkill({
  version: 36,
  skillUrl: '',
  images: imageSection(),
  materials: fileSection(SectionTag.MATERIAL_TYPE, [
    { name: 'white_byte.txt', bytes: encodeMaterial(pictureMaterial('')) },
  ]),
  particles: fileSection(SectionTag.PARTICLE_TYPE, [
    { name: SHORT, bytes: effectBytes(facet({ keys: [key(0), key(24)] })) },
    { name: FLYING, bytes: effectBytes(facet()) },
  ]),
  skills,
});

const person = (x = 10) => ({
  x,
  y: 0,
  z: 20,
  rotationY: 90,
  visible: true,
  inView: true,
  getIsShadow: () => false,
  // Reads the position at each call, so an effect on the socket follows a caster who moves. The
  // height of 100 tells it from effects on the ground.
  getSocket(_name: string, target: Matrix3D) {
    target.identity();
    target.appendTranslation(this.x, 100, this.z);
  },
});

const pool = SkillManager.getInstance();
const [completed, hit] = [vi.fn(), vi.fn()];
let files: Parameters<typeof serveFiles>[0];
let asked: string[];
let scene: SceneManager;
let view: StageOverride2dSkillManager;

beforeEach(() => {
  // Clears the recorded calls but keeps the replaced functions, so the clock and the silenced log
  // stay in force.
  vi.clearAllMocks();
  // One byte short, the second file can't be read to its end.
  files = { 'skills.txt': file, 'damaged.txt': file.slice(0, -1) };
  asked = serveFiles(files);
  scene = new SceneManager();
  scene.ready = true;
  view = new StageOverride2dSkillManager(scene);
});

/**
 * An unused skill lasts GCTime passes. Three times as many leave room for what it held to run out
 * after it.
 */
function collectSkills(passes = ResCount.GCTime * 3) {
  for (let i = 0; i < passes; i++) pool.gc();
}

afterEach(() => {
  expect(shown()).toEqual([]);
  expect(view.skillAry).toEqual([]);
  collectSkills();
  collect();
  expect(
    [pool._dic, pool._skillDic, EffectFiles.getInstance()._dic].flatMap((dic) => [...dic.keys()]),
  ).toEqual([]);
});

/**
 * The clock moves first, then the frame ticks run, then the scene draws, once for each step.
 */
function pass(time: number, step = 10) {
  for (const end = now + time; now < end; scene.upFrame(false)) {
    now += step;
    TimeUtil.update();
  }
}

/**
 * Rounding a small negative number gives -0, which toEqual tells apart from 0; adding 0 turns it
 * into 0.
 */
const shown = () =>
  scene.particleManager.particleList.map(({ url, x, y, z }) => [
    url,
    ...[x, y, z].map((value) => Math.round(value) + 0),
  ]);

async function loaded(name: string) {
  const skill = view.getSkill('skills.txt', name);
  await settle();
  return skill;
}

test('fixed keys start in the order of their list, each at its place, and complete together once', async () => {
  const [skill, caster] = [await loaded('fixed'), person()];
  skill.configFixEffect(caster, completed);
  // Time that passed before is not the skill's.
  now += 5000;
  view.playSkill(skill);
  // Frame 3 is long past, yet its key waits for the one of frame 12 that stands before it in the
  // list.
  pass(190);
  expect(shown()).toEqual([[SHORT, 10, 100, 20]]);
  pass(20);
  // Only the effect on the socket goes along to 50; the other two keep the place at which they
  // started.
  caster.x = 50;
  pass(10);
  expect(shown()).toEqual([
    [SHORT, 50, 100, 20],
    [SHORT, 15, 0, 20],
    [SHORT, 15, 0, 20],
  ]);
  pass(370);
  expect(completed).not.toHaveBeenCalled();
  pass(100);
  expect(completed).toHaveBeenCalledOnce();
  expect(sounded).not.toHaveBeenCalled();

  expect(view.getSkill('skills.txt', 'fixed')).toBe(skill);
  // Given places replace the caster's. There are two for three keys, so the third key shares the
  // second place.
  skill.configFixEffect(caster, completed, [vector(1, 2, 3), vector(4, 5, 6)]);
  skill.needSound = true;
  view.playSkill(skill);
  pass(250);
  expect(shown()).toEqual([
    [SHORT, 1, 2, 3],
    [SHORT, 4, 5, 6],
    [SHORT, 4, 5, 6],
  ]);
  expect(sounded.mock.calls).toEqual([['boom.wav']]);
  expect(Scene_data.cam3D.offset.length).toBeGreaterThan(0);
  pass(500);
  expect(Scene_data.cam3D.offset.length).toBe(0);
  expect(completed).toHaveBeenCalledTimes(2);
});

test('flights follow their target, also to the origin and after the arrival; end effects go after each play', async () => {
  // Loads the file beforehand, so that the requests in the loop get their records without waiting.
  await loaded('flight').then((skill) => skill.removeSkillForce());
  for (const [play, x] of [0, 200].entries()) {
    const [skill, target] = [view.getSkill('skills.txt', 'flight'), { x: 0, y: 0, z: 0 }];
    skill.configTrajectory(person(-100), target, completed, hit);
    view.playSkill(skill);
    pass(50);
    target.x = x;
    while (!skill.trajectoryAry[0]?.path?.hasReached) pass(10);
    // Moved after the arrival, to show that the end effects still take the target's latest place.
    target.z = 30;
    while (!skill.isDeath) pass(10);
    expect(shown()).toEqual([
      [SHORT, x, 0, 30],
      [SHORT, x, 0, 30],
    ]);
    // Each play has two flights but reports one hit.
    expect([completed, hit].map(({ mock }) => mock.calls.length)).toEqual([play + 1, play + 1]);
    pass(450);
    expect(shown()).toEqual([]);
  }
});

test('what stands in no view is advanced by hand', async () => {
  const skill = await loaded('flight');
  const wait = () => {
    // Counting up to and including MaxTime gives one step more than would just fit, so the limit
    // is surely passed.
    for (let time = 0; time <= Skill.MaxTime; time += 500) {
      now += 500;
      pool.update();
    }
  };
  // The target is too far to be reached before the time-out, so only that can complete the skill.
  skill.configTrajectory(person(), { x: 1e6, y: 0, z: 0 }, completed, hit);
  pool.playSkill(skill);
  // Taken out again, the skill gets no time from the pool, and the first wait must leave it
  // incomplete.
  pool.removeSkill(skill);
  wait();
  expect(completed).not.toHaveBeenCalled();
  pool.playSkill(skill);
  wait();
  expect(completed).toHaveBeenCalledOnce();
});

test.each<[string, (skill: Skill) => void]>([
  ['a forced stop', (skill) => skill.removeSkillForce()],
  ['the time-out', () => pass(Skill.MaxTime, 500)],
])('%s completes once and drops the flights', async (_, stop) => {
  const skill = await loaded('flight');
  skill.configTrajectory(person(), { x: 1e6, y: 0, z: 0 }, completed, hit);
  view.playSkill(skill);
  pass(200);
  expect(skill.trajectoryAry).toHaveLength(2);
  stop(skill);
  // A second stop must not report completion again.
  skill.removeSkillForce();
  pass(500);
  expect(skill.trajectoryAry).toEqual([]);
  expect(completed).toHaveBeenCalledOnce();
  expect(hit).not.toHaveBeenCalled();
});

test('a flight from several casters plays in the view, with more casters the second time', async () => {
  const skill = await loaded('several');
  for (const places of [[0], [0, -100, -200]]) {
    // The same skill is played twice, and its list of positions has to grow from one caster to
    // three.
    skill.reset();
    skill.configMulTrajectory(places.map(person), person(), person(100), completed);
    view.playSkill(skill);
    pass(50);
    const [started] = skill.trajectoryAry;
    expect(
      started instanceof SkillMulTrajectory && started.currentPosList.map(({ x }) => Math.round(x)),
    ).toEqual(places.map((x) => x + 25));
    // However many casters there are, the view lists a single effect for the flight.
    expect(shown()).toHaveLength(1);
    pass(1400);
  }
  expect(completed).toHaveBeenCalledTimes(2);
});

test('requests and a preload share one load; all have their records before the first hears of it', async () => {
  // The callback reads a list that is still being built here, so it may run only after all three
  // requests have returned. An unknown name is called back too, without keys.
  const heard = vi.fn(() => waiting.map(({ keyAry }) => keyAry?.length));
  const waiting = ['flight', 'flight', 'unknown'].map((name) => view.getSkill('skills.txt', name, heard));
  view.preLoadSkill('skills.txt');
  await settle();
  expect(asked).toEqual(['skills.txt']);
  expect(heard.mock.results.map(({ value }) => value)).toEqual(waiting.map(() => [2, 2, undefined]));
  const source = view.getSkill('skills.txt', 'flight');
  expect(source.src).toBe(true);
  for (const skill of [...waiting, source]) skill.removeSkillForce();

  collectSkills(ResCount.GCTime - 1);
  expect(waiting[0]!.hasDestory).toBe(false);
  collectSkills(1);
  expect(waiting[0]!.hasDestory).toBe(true);
  collectSkills();
  const kept = pool._dic.get('skills.txt')!;
  // The skills are gone, but the preload still counts as one user and keeps the file's records.
  expect([kept.useNum, kept.srcList.length]).toEqual([1, skills.length]);
  // Gives up the preload's hold by hand; otherwise the file would outlast the check after the
  // test.
  kept.useNum = 0;
  pool['_preLoadDic'].clear();
});

test('a damaged file leaves one line and a skill that completes at once; the next request tries again', async () => {
  // The callback names the skill that this very call returns, so it relies on failure being
  // reported later, not during the request.
  const skill = view.getSkill('damaged.txt', 'fixed', () => view.playSkill(skill));
  skill.configFixEffect(person(), completed);
  await settle();
  expect(told).toHaveBeenCalledOnce();
  expect(completed).toHaveBeenCalledOnce();
  // The failed load isn't kept: the new request reads the file again and finds the whole one.
  files['damaged.txt'] = file;
  const second = view.getSkill('damaged.txt', 'fixed');
  await settle();
  expect(second.keyAry).toHaveLength(3);
  second.removeSkillForce();
});
