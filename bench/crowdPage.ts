// The town with 100 people and monsters walking in view, for crowd.ts.
import { create } from '@bufbuild/protobuf';
import { SpriteTypeEnum } from '#proto/base';
import { type SpriteData, SpriteDataSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyInfoSchema, PropertyType } from '#proto/property';
import { gameContributions, gameModels } from '../src/app/game/features';
import { parserProperty } from '../src/core/attributes/parserProperty';
import { contributions } from '../src/core/contributions';
import { Global } from '../src/core/Global';
import { provideModels } from '../src/core/ModelFacade';
import { loader } from '../src/kit/load/Loader';
import { createStage } from '../src/kit/stage/Stage';
import { StageView } from '../src/kv3d/scene/StageView';
import { type UserData, UserModel } from '../src/modules/user/UserModel';
import { addLayers } from '../src/ui/layers';
import { letOthersCome } from '../src/world/entity/figure/heroFirst';
import { SpriteProxy } from '../src/world/entity/SpriteProxy';
import { MapProxy } from '../src/world/scene/MapProxy';
import { startWorld } from '../src/world/startWorld';
import { SystemMgr } from '../src/world/SystemMgr';
import { fillNothing } from './fillNothing';

/**
 * Loads the tables, creates the stage, starts the world, enters the town with a made-up login
 * reply and adds the sprites, and only exposes `bench` once every mesh is ready. From then on the
 * caller drives the frames, each of which moves a shared clock on by 16 ms. Two methods are
 * wrapped before anything is built, and the time they take adds up in `parts`, which `times`
 * clears and reads.
 */
const COUNT = 100;
/** Every fifth is a monster. */
const MONSTERS = 5;
const MEASURED = 240;
/** The market place of the town, and what the camera sees around it, in tiles. */
const [middleX, middleY] = [141, 128];
const [halfWidth, halfHeight] = [18, 9];
const TURNS = 500;

const parts = { systems: 0, scene3d: 0 };

/** Adds up the time that a method takes. */
function clock(prototype: object, method: string, part: keyof typeof parts) {
  const own = prototype as Record<string, (...args: unknown[]) => unknown>;
  const call = own[method];
  // Passes on a single argument and drops the result, so it fits only methods that take at most
  // one and whose result nobody uses. An arrow function would lose the instance in `this`.
  own[method] = function (this: unknown, argument: unknown) {
    const start = performance.now();
    call.call(this, argument);
    parts[part] += performance.now() - start;
  };
}
clock(SystemMgr.prototype, 'run', 'systems');
clock(StageView.prototype, 'renderSubmit', 'scene3d');

let seed = 1;
const random = (limit: number) => {
  // The same sprites and paths come out on every run. From seed 1 the first two values are 48271
  // and 182605794; a seed of 0 would stay 0 for ever.
  seed = (seed * 48271) % 2147483647;
  return seed % limit;
};
/**
 * Gives x from 123 to 158 and y from 119 to 136. The first place drawn is 154, 125.
 */
const place = () => ({
  x: middleX - halfWidth + random(halfWidth * 2),
  y: middleY - halfHeight + random(halfHeight * 2),
});
const properties = (values: Partial<Record<PropertyType, number>>) =>
  Object.entries(values).map(([type, value]) => create(PropertyInfoSchema, { type: Number(type), value }));

function sprite(i: number): SpriteData {
  const turningPoints = Array.from({ length: TURNS }, place);
  const isMonster = i % MONSTERS === 0;
  const commonData = {
    id: `c${i}`,
    name: `路人${i}`,
    point: turningPoints[0],
    turningPoints,
    propertyInfo: properties({
      [PropertyType.nowHp]: 50 + random(50),
      [PropertyType.maxHp]: 100,
      [PropertyType.moveSpeed]: isMonster ? 110 : 300,
      [PropertyType.avatorWeaponId]: 1 + (i % 3),
    }),
  };
  if (isMonster) {
    const templateIds = Object.keys(Global.model.scene.monsterTemps);
    // The index wraps round in steps of five: with 12 templates it would go 0, 5, 10, 3.
    const monsterData = { commonData, templateId: templateIds[i % templateIds.length] };
    return create(SpriteDataSchema, { type: SpriteTypeEnum.MONSTER, monsterData });
  }
  const playerData = { commonData, vocation: 1 + (i % 3), sex: i % 2 };
  return create(SpriteDataSchema, { type: SpriteTypeEnum.PLAYER, playerData });
}

async function enterTown() {
  const reply = create(SC2_PlayerLoginSchema, {
    playerData: {
      vocation: 1,
      commonData: { id: 'me', name: '我', lv: 1, mapId: '1001', point: { x: middleX, y: middleY } },
    },
  });
  const { playerData } = reply;
  // The cast to `UserData` below relies on this `base`, which the reply does not bring along.
  Object.assign(playerData!, { base: parserProperty(playerData!.commonData!.propertyInfo) });
  UserModel.instance.userData = reply as UserData;
  Global.isSocketConnect = true;
  MapProxy.instance.init(reply);
  // Looks once per animation frame; if the flag were never set, `bench` would never reach the
  // window.
  while (!Global.model.scene.isEnterGame) await nextFrame();
}

const nextFrame = () => new Promise(requestAnimationFrame);

loader.basePath = '/web/';
await loader.load([{ url: 'assets/data/all.data', type: 'bytes' }, { url: 'res/atlas/Common.atlas' }]);
Global.initTable(loader.get('assets/data/all.data') as ArrayBuffer);
const stage = await createStage({
  canvas: document.querySelector('canvas')!,
  designWidth: 1280,
  designHeight: 720,
});
fillNothing(stage.renderer.gl);

let time = performance.now();
/**
 * The step is fixed however long the script took, so a number of frames covers the same stretch of
 * game time on slow and fast machines.
 */
const frame = () => stage.frame((time += 16));

provideModels(gameModels);
Object.assign(contributions, gameContributions);
startWorld();
addLayers();
await enterTown();
// No loading screen closes here, behind which they would come.
letOthersCome();
const people = Array.from({ length: COUNT }, (_, i) => sprite(i));
SpriteProxy.instance['spriteViewMsgHandler']({ list: people } as never);
const figures = people.map((_, i) => Global.model.entityMgr.getEntity(`c${i}`)!.renderComponent.char);
// A figure without a mesh yet gives undefined and so counts as not ready.
while (!figures.every(({ skinMesh }) => skinMesh?.meshAry.every(({ ready }) => ready))) {
  frame();
  await nextFrame();
}

export const bench = {
  /** Milliseconds of script in a frame, on average. */
  async times() {
    for (let i = 0; i < 60; i++) frame();
    // The wrappers have been adding since the page loaded, so the sums start afresh after the 60
    // frames above.
    parts.systems = parts.scene3d = 0;
    let total = 0;
    for (let i = 0; i < MEASURED; i++) {
      // This wait stays outside the measured time.
      await nextFrame();
      const start = performance.now();
      frame();
      total += performance.now() - start;
    }
    const { systems, scene3d } = parts;
    // The 2D stage is what remains of the total. That holds only while neither clocked method runs
    // inside the other, as nested time would be taken off twice.
    const perFrame = (sum: number) => sum / MEASURED;
    return {
      total: perFrame(total),
      systems: perFrame(systems),
      scene3d: perFrame(scene3d),
      stage2d: perFrame(total - systems - scene3d),
    };
  },

  frames(count: number) {
    for (let i = 0; i < count; i++) frame();
  },

  walking: () => Global.model.entityMgr.list.filter(({ moveComponent }) => moveComponent.isMoving).length,
};

Object.assign(window, { bench });
