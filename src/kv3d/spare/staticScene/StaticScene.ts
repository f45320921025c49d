import { attempt } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import { CombineParticle } from '../../effect/CombineParticle';
import * as Engine from '../../Engine';
import { ItemType } from '../../files/GroupFile';
import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';
import { Display3DSprite } from '../display/Display3DSprite';
import type { EffectItem, MeshItem, Placement, Xyz } from '../files/SceneFile';
import { AstarUtil } from '../staticScene/AstarUtil';
import type { GroundDataMesh } from '../staticScene/GroundDataMesh';
import { LightProbeManager } from '../staticScene/LightProbeManager';
import { ResManager } from '../staticScene/ResManager';
import { SceneQuadTree } from '../staticScene/SceneQuadTree';
import type { SceneData } from '../staticScene/SceneRes';
import { TerrainDisplay3DSprite } from './TerrainDisplay3DSprite';
import { ViewFrustum } from './ViewFrustum';

/** The first argument of `getDisplayByID`. */
const kinds = ['build', 'particle'];
const EFFECTS_WITHIN = 1000;
const far = { least: 500, beyondAll: 100 };

export class Building extends Display3DSprite {
  id = 0;
  isPerspective = false;
}

const vector = ({ x, y, z }: Xyz) => new Vector3D(x, y, z);
const scratch = new Vector3D();

/**
 * Fills a scene with what a scene file describes: ground, buildings, effects, light, walk grid and quadtree. It owns
 * all that, and leaves the characters alone. It is no part of `SceneManager`, which every player downloads.
 */
export class StaticScene {
  readonly viewFrustum = new ViewFrustum();
  /** By "ground", "build" or "particle" and an id. */
  readonly sceneDic = new Map<string, Display3DSprite | CombineParticle>();
  sceneQuadTree: SceneQuadTree | null = null;
  /** The scene asked for last, unless it has failed. */
  private _current: { url: string; isApplied: boolean } | null = null;

  constructor(readonly scene = SceneManager.getInstance()) {}

  testUrl(url: string) {
    return this._current?.url === url;
  }

  /**
   * `completeFun` tells that the file has come. `analysisCompleteFun` is called in any case, with whether the scene
   * stands now: not when it has failed, or when another was asked for meanwhile.
   */
  loadScene(
    url: string,
    completeFun: () => void,
    progressFun: (fraction: number) => void,
    analysisCompleteFun: (isApplied: boolean) => void,
  ) {
    if (!this.testUrl(url)) this.clearStaticScene();
    const wanted = (this._current ??= { url, isApplied: false });
    if (wanted.isApplied) {
      AstarUtil.porcessBak(true, this.scene);
      this.scene.ready = true;
      completeFun();
      return analysisCompleteFun(true);
    }
    ResManager.getInstance().loadSceneRes(url, completeFun, progressFun, (data) => {
      if (this._current === wanted && !wanted.isApplied) {
        wanted.isApplied = !!data && attempt(url, () => this.loadSceneConfigCom(data)) !== null;
        if (!wanted.isApplied) this.clearStaticScene();
      }
      analysisCompleteFun(this._current === wanted);
    });
  }

  /** Also takes out the static displays that others have added. */
  clearStaticScene() {
    for (const item of this.sceneDic.values()) {
      if (item instanceof CombineParticle) this.scene.particleManager.removeParticle(item);
      else item.removeStage();
      item.destory();
    }
    this.sceneDic.clear();
    this.sceneQuadTree?.destory();
    if (this._current) ResManager.getInstance().clearSceneUse();
    this.sceneQuadTree = this._current = null;
    this.scene.ready = false;
    this.scene.clearDisplays();
  }

  loadSceneConfigCom(data: SceneData) {
    const { scene } = this;
    const { fogColor, fogDistance, fogAttenuation, gameAngle } = data;
    Scene_data.fogColor = [fogColor.x / 255, fogColor.y / 255, fogColor.z / 255];
    // Fog that begins where it is thickest stands as a wall.
    Scene_data.fogData = [fogDistance * fogAttenuation, 1 / ((1 - fogAttenuation) * fogDistance || 1)];
    Scene_data.focus3D.rotationY = Scene_data.gameAngle = Number(gameAngle) || 0;
    Scene_data.sceneNumId++;

    for (const item of data.groundItem ?? []) scene.addDisplay(this.getGroundSprite(item, data.terrain));
    for (const item of data.buildItem) {
      if (item.type === ItemType.PREFAB_TYPE && 'objsurl' in item)
        scene.addDisplay(this.getBuildSprite(item));
      else if (item.type === ItemType.SCENE_PARTICLE_TYPE && 'url' in item)
        scene.particleManager.addParticle(this.getParticleSprite(item));
    }

    Scene_data.light.setData(vector(data.SunNrm), vector(data.SunLigth), vector(data.AmbientLight));
    LightProbeManager.getInstance().setLightProbeData(data.lightProbeItem);
    if (data.astar) AstarUtil.setData(data.astar, scene);
    else AstarUtil.forget();
    scene.ready = true;
    this.sceneQuadTree = data.quadTreeData ? new SceneQuadTree(data.quadTreeData, this.sceneDic) : null;
  }

  getGroundSprite(item: MeshItem, terrain?: readonly GroundDataMesh[]) {
    const ground = this.file(`ground${item.id}`, dress(new TerrainDisplay3DSprite(), item), item);
    const tile = terrain?.[item.id];
    if (tile) ground.setGrounDataMesh(tile);
    return ground;
  }

  getBuildSprite(item: MeshItem) {
    const building = this.file(`build${item.id}`, dress(new Building(), item), item);
    return Object.assign(building, { id: item.id, isPerspective: !!item.isPerspective });
  }

  getParticleSprite(item: EffectItem) {
    const effect = this.scene.particleManager.getParticleByte(Scene_data.fileRoot + item.url, false);
    return this.file(`particle${item.id}`, effect, item);
  }

  private file<T extends Display3DSprite | CombineParticle>(key: string, thing: T, place: Placement) {
    const { scaleX, scaleY, scaleZ, x, y, z, rotationX, rotationY, rotationZ } = place;
    Object.assign(thing, { scaleX, scaleY, scaleZ, x, y, z, rotationX, rotationY, rotationZ });
    this.sceneDic.set(key, thing);
    return thing;
  }

  /** Type 0 is a building, 1 an effect. */
  getDisplayByID(type: number, id: number) {
    return this.sceneDic.get(`${kinds[type]}${id}`) ?? null;
  }

  /** Hides the effects that stand still and are far from the focus, and shows the others again. */
  setParticleVisible() {
    const { x, y, z } = Scene_data.focus3D;
    for (const effect of this.scene.particleManager.particleList) {
      if (!effect.dynamic)
        effect.sceneVisible = Math.hypot(effect.x - x, effect.y - y, effect.z - z) < EFFECTS_WITHIN;
    }
  }

  /** Sets `camFar` just behind the furthest box that is seen. */
  mathCamFar() {
    let furthest = 0;
    for (const display of this.scene.displayList) {
      if (!display.sceneVisible || !(display instanceof Display3DSprite)) continue;
      for (const corner of display.aabbVect) {
        furthest = Math.max(furthest, Scene_data.cam3D.cameraMatrix.transformVector(corner, scratch).z);
      }
    }
    Scene_data.camFar = Math.max(far.least, furthest + far.beyondAll);
    Engine.resetViewMatrx3D();
  }
}

function dress<T extends Display3DSprite>(sprite: T, item: MeshItem) {
  sprite.setObjUrl(item.objsurl);
  sprite.setMaterialUrl(item.materialurl, item.materialInfoArr);
  sprite.setLightMapUrl(item.lighturl ?? '');
  return sprite;
}
