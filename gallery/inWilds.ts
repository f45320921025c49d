// For tests: the player and others stand in the wild land at noon, and time passes only by `run`.
import { vi } from 'vitest';
import { Global } from '../src/core/Global';
import { serverClock } from '../src/core/ServerClock';
import { testStage } from '../src/kit/testing/stage';
import { MapModel } from '../src/world/map/MapModel';
import { SceneProxy } from '../src/world/scene/SceneProxy';
import { startWorld } from '../src/world/startWorld';
import { hearTheRest, stopClocks } from './playedField';
import { standOnMap } from './sceneField';
import { standWithoutGame } from './standWithoutGame';

const NOON = new Date(2027, 0, 6, 12);
vi.setSystemTime(NOON);
vi.spyOn(Math, 'random').mockReturnValue(0.5);
const stage = await testStage();
stage.renderer.gl.enable(stage.renderer.gl.RASTERIZER_DISCARD);
await standWithoutGame();
let begun = performance.now();
vi.spyOn(serverClock, 'now', 'get').mockImplementation(() => NOON.getTime() + performance.now() - begun);
startWorld();
stopClocks();
begun = performance.now();
standOnMap();
SceneProxy.instance.registerProto();
/** Where one may fight, and an elf picks up. */
const WILDS = '1002';
const { scene } = Global.model;
scene.currentMapID = MapModel.instance.mapID = WILDS;
scene.currentMap = scene.mapCfgClient[WILDS];
hearTheRest();
