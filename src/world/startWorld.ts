import { EventEnum } from '../core/EventEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { provideModels } from '../core/ModelFacade';
import { loader } from '../kit/load/Loader';
import { timer } from '../kit/time/Timer';
import { Scene_data } from '../kv3d/base/Scene_data';
import { Display3dShadow } from '../kv3d/display/Display3dShadow';
import { LoadManager } from '../kv3d/res/LoadManager';
import { TextureManager } from '../kv3d/res/TextureManager';
import { startAuto } from './auto/startAuto';
import { startCombat } from './combat/startCombat';
import { EntityMgr } from './entity/EntityMgr';
import { EntityUtils } from './entity/EntityUtils';
import { Figures } from './entity/figure/Figures';
import { lookThroughGiants } from './entity/lookThroughGiants';
import { PosMoveProxy } from './entity/PosMoveProxy';
import { SceneCharUtil } from './entity/SceneCharUtil';
import { SpriteProxy } from './entity/SpriteProxy';
import { MapModel } from './map/MapModel';
import { PointUtils } from './nav/PointUtils';
import { FindPathManger } from './path/FindPathManger';
import { JumpModel } from './path/JumpModel';
import { JumpProxy } from './path/JumpProxy';
import { MapProxy } from './scene/MapProxy';
import { RoleProxy } from './scene/RoleProxy';
import { SceneModel } from './scene/SceneModel';
import { SceneProxy } from './scene/SceneProxy';
import { SystemMgr } from './SystemMgr';
import { GameView3d } from './view/GameView3d';

/** Makes the world ready for the player's login: its classes, what listens to the server, and its part of a frame. */
export function startWorld() {
  Scene_data.fileRoot = loader.basePath + Global.assetsPath;
  LoadManager.getInstance()._versions = Global.engineVersions;
  provideModels({
    scene: SceneModel,
    world: GameView3d,
    entityMgr: EntityMgr,
    entityUtils: EntityUtils,
    sceneCharUtil: SceneCharUtil,
    figures: Figures,
    systems: SystemMgr,
    jumps: JumpModel,
    jumpProxy: JumpProxy,
  });
  PointUtils.ground = MapModel.instance;
  SceneProxy.instance.init();
  // They listen from now on.
  void [
    MapProxy.instance,
    PosMoveProxy.instance,
    SpriteProxy.instance,
    RoleProxy.instance,
    JumpProxy.instance,
    FindPathManger.ins,
  ];
  startCombat();
  startAuto();
  lookThroughGiants();
  timer.frameLoop(1, null, step);
  // Who loads the page anew stands where he was, and not at the end of his way.
  addEventListener('beforeunload', () => FindPathManger.ins.stop());
  // Not sooner: the engine starts with the first 3D view.
  MessageManager.once(EventEnum.MAP_COMPLETED, null, loadRoundShadow);
}

/** The picture of the engine's own round shadows. */
function loadRoundShadow() {
  TextureManager.getInstance().getTexture(`${Scene_data.fileRoot}base/shadow.png`, (picture) => {
    Display3dShadow.texture = picture?.texture ?? null;
  });
}

function step() {
  Global.model.systems.run(timer.currTimer);
}
