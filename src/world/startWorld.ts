import { provideModels } from '../core/ModelFacade';
import { MapModel } from './map/MapModel';
import { PointUtils } from './nav/PointUtils';
import { FindPathManger } from './path/FindPathManger';
import { MapProxy } from './scene/MapProxy';
import { SceneModel } from './scene/SceneModel';
import { SceneProxy } from './scene/SceneProxy';
import { GameView3d } from './view/GameView3d';

/** Makes the world ready for the player's login: its classes, and what listens to the server. */
export function startWorld() {
  provideModels({ scene: SceneModel, world: GameView3d });
  PointUtils.ground = MapModel.instance;
  SceneProxy.instance.init();
  void [MapProxy.instance, FindPathManger.ins];
}
