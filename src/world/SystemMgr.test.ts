/*
 * Runs SystemMgr frame by frame over bare entities that write down what is asked of them. The
 * models and the two spied systems write into the same list, so `told` shows the order of a whole
 * frame. Each test gets a new SystemMgr, whose frame count and last time begin at 0.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../core/Global';
import { giveModels } from '../core/testModels';
import { BulletSystem } from './combat/bullet/BulletSystem';
import { ComponentConst } from './entity/ComponentConst';
import { EntityType } from './entity/EntityType';
import { SystemMgr } from './SystemMgr';

const { AI, FSM, HEAD, JUMP } = ComponentConst;
const view = { x: 3, y: 2, width: 5, height: 4 };
/** What happens, in its order. */
let told: string[];
let systems: SystemMgr;

function somebody(name: string, entityType: number, death = false) {
  const names: Partial<Record<number, string>> = { [AI]: 'thinks', [FSM]: 'walks', [JUMP]: 'falls' };
  return {
    entityType,
    dataInfo: { death },
    isDestroy: () => false,
    getComponent: (kind: number) =>
      kind === HEAD ? { updatePos: () => told.push('name'), giveWay() {} } : undefined,
    // Steps without an entry in `names`, such as SKILL, stay silent.
    step: (kind: number) => names[kind] && told.push(`${name} ${names[kind]}`),
  };
}

beforeEach(() => {
  told = [];
  const hero = somebody('hero', EntityType.PLAYER);
  const list = [
    hero,
    somebody('wolf', EntityType.MONSTER),
    somebody('dead wolf', EntityType.MONSTER, true),
    somebody('dead man', EntityType.PLAYER, true),
    somebody('withered herb', EntityType.GATHER, true),
  ];
  giveModels({
    autoPlay: { wishes: { look: () => told.push('wishes') } },
    entityMgr: { list, getMainChar: () => hero },
    selection: {},
    taskProxy: {},
    user: { data: {} },
    world: { getViewRect: () => view },
  });
  systems = new SystemMgr();
  systems.ready = Global.isSocketConnect = true;
  vi.spyOn(BulletSystem.instance, 'run').mockImplementation((time) => void told.push(`bullets ${time}`));
  vi.spyOn(systems.bubbSys, 'run').mockImplementation(() => void told.push('words'));
});

test('in a frame everybody alive acts, and the dead only come down; then bullets fly, and the player has his wishes', () => {
  systems.run(1016);
  // The dead wolf and the dead man stop after JUMP. The herb is marked dead too, but GATHER is not
  // a kind that can die, so it goes through all its steps.
  expect(told).toEqual([
    'hero falls',
    'hero walks',
    'hero thinks',
    'wolf falls',
    'wolf walks',
    'wolf thinks',
    'dead wolf falls',
    'dead man falls',
    'withered herb falls',
    'withered herb walks',
    'withered herb thinks',
    'bullets 1016',
    'wishes',
    'name',
    'words',
  ]);
  expect(systems.elapsed).toBe(0);
  // The first frame had no earlier time to subtract, hence 0; now 1049 - 1016 gives 33.
  systems.run(1049);
  expect(systems.elapsed).toBe(33);
});

test('the world stands still before the first map, and while the line is lost', () => {
  // Each of the two runs lacks just one condition, so either is shown to be enough to stop the
  // frame.
  Global.isSocketConnect = false;
  systems.run(16);
  systems.ready = false;
  Global.isSocketConnect = true;
  systems.run(33);
  expect(told).toEqual([]);
});

test('what has come into view is looked at once a second, not in every frame', () => {
  const look = vi.spyOn(systems.checkViewSystem, 'checkLoadRes').mockReturnValue();
  const frames: number[] = [];
  for (let frame = 1; frame <= 200; frame++) {
    systems.run(frame * 16);
    if (look.mock.calls.length > frames.length) frames.push(frame);
  }
  // The count starts at 0 and stands at 60 in frame 61, then goes on from 1, so the next looks
  // come 60 frames apart, in 121 and 181. At 16 milliseconds a frame that is 960 milliseconds.
  expect([frames, look.mock.lastCall]).toEqual([[61, 121, 181], [view]]);
});
