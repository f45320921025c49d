import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { type Area, Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { TimeLine } from '../../kit/time/TimeLine';
import { timer } from '../../kit/time/Timer';
import { Scene_data } from '../../kv3d/base/Scene_data';
import type { Display3dMovie } from '../../kv3d/display/Display3dMovie';
import { Vector3D } from '../../kv3d/math/Vector3D';
import { GameMapUtils } from '../map/GameMapUtils';
import { MapConst } from '../map/MapConst';
import { MapModel } from '../map/MapModel';
import type { GameMapLayer } from './GameMapLayer';
import { Scene2dSprite } from './Scene2dSprite';

/** Stage pixels by which the player stands below the middle, so that more is seen of what lies ahead. */
const FOCUS_DOWN = 100;
/** Half of the smallest stage. */
const LEAST_HALF = { width: 640, height: 360 };
/** View blocks across and down in which things exist; a wide window sees more. */
const LEAST_BLOCKS = 3;

/**
 * The camera of the map, reached as `Global.model.world`. It stands at a point of the stage, in stage pixels: map
 * pixels times `MAP_SCALE`.
 */
export class GameView3d {
  readonly scene2d = new Scene2dSprite();
  /** Head bar and floating texts of the player, which stay where they are when the camera moves. */
  readonly mainTopSceneContainer = new Node();
  /** While set, the camera stays where it is. */
  cameraLock = false;

  private _ground: GameMapLayer | null = null;
  private readonly _topLeftPos: Place = { x: 0, y: 0 };
  private readonly _forcusPos: Place = { x: 0, y: 0 };
  private readonly _blockRect: Area = { x: -2, y: -2, width: LEAST_BLOCKS, height: LEAST_BLOCKS };
  // Handed out, and written anew by each call.
  private readonly _view: Area = { x: 0, y: 0, width: 0, height: 0 };
  private readonly _mapPoint: Place = { x: 0, y: 0 };

  constructor() {
    this.mainTopSceneContainer.name = 'mainTopSceneContainer';
    stage.addChildAt(this.scene2d, 0);
    if (!Global.hideUI) stage.addChildAt(this.mainTopSceneContainer, 1);
    stage.on('resize', this, this.resetSize);
  }

  get ground(): GameMapLayer | null {
    return this._ground;
  }

  /** The scene of the map's characters and effects. */
  get myScene() {
    return this.scene2d.stageSceneLevel.tscene;
  }

  getTopSceneContainer(isMain: boolean): Node {
    return isMain ? this.mainTopSceneContainer : this.scene2d.topSceneContainer;
  }

  addMovieDisplay(character: Display3dMovie) {
    this.myScene.addMovieDisplay(character);
  }

  // The ground.

  setMapScene(ground: GameMapLayer) {
    this.freeMapScene();
    this._ground = ground;
    this.scene2d.addChildAt(ground, 0);
    this.scene2d.scale = this.mainTopSceneContainer.scale = MapConst.MAP_SCALE;
  }

  freeMapScene() {
    timer.clear(this, this.shake);
    this._ground?.freeGameMap();
    this._ground = null;
  }

  // The camera.

  /** Looks at a map pixel, as far as the map's edges let it. */
  syncMap(x: number, y: number) {
    this.onPlayerMoveint(x, y);
  }

  resetSize() {
    this.onPlayerMoveint(this._forcusPos.x, this._forcusPos.y);
  }

  onPlayerMoveint(x: number, y: number) {
    if (this.cameraLock) return;
    this._forcusPos.x = x;
    this._forcusPos.y = y;
    const ground = this._ground;
    if (!ground) return;
    const scale = MapConst.MAP_SCALE;
    const halfWidth = stage.width / 2;
    const halfHeight = stage.height / 2;
    const aside = Math.max(halfWidth, LEAST_HALF.width * scale);
    const above = Math.max(halfHeight, LEAST_HALF.height * scale);
    const left = Math.floor(bound(x * scale, aside, ground.width * scale) - halfWidth);
    const top = Math.floor(bound(y * scale - FOCUS_DOWN, above, ground.height * scale) - halfHeight);
    this._topLeftPos.x = left;
    this._topLeftPos.y = top;
    const { scene2d } = this;
    scene2d.pos(-left, -top);
    scene2d.stageSceneLevel.pos(-left, -top);
    ground.checkViewport(this.getCameraTopRect());
    this.checkBlocks();
  }

  /** Tells the view checks when other view blocks than before surround the camera. */
  private checkBlocks() {
    const { mapLumpColumns, mapLumpRows } = MapModel.instance.editorCfg!;
    const { x, y, width, height } = this.getCameraTopRect();
    const column = firstBlock(x / MapConst.MAP_BLOCK_WIDTH, mapLumpColumns);
    const row = firstBlock(y / MapConst.MAP_BLOCK_HEIGHT, mapLumpRows);
    const last = GameMapUtils.getBlockByPixel(x + width, y + height);
    const columns = Math.max(last.x - column + 1, LEAST_BLOCKS);
    const rows = Math.max(last.y - row + 1, LEAST_BLOCKS);
    const rect = this._blockRect;
    if (column === rect.x && row === rect.y && columns === rect.width && rows === rect.height) return;
    rect.x = column;
    rect.y = row;
    rect.width = columns;
    rect.height = rows;
    const checks = Global.model.systems.checkViewSystem;
    if (!checks) return;
    checks.blockChange = true;
    checks.checkLoadRes(rect);
  }

  /** The view blocks around the camera. Always the same object. */
  getViewRect(): Readonly<Area> {
    return this._blockRect;
  }

  /** In stage pixels. */
  getCameraTopPoint(): Readonly<Place> {
    return this._topLeftPos;
  }

  /** What the camera sees, in map pixels. The next call overwrites the answer. */
  getCameraTopRect(): Readonly<Area> {
    const scale = MapConst.MAP_SCALE;
    const view = this._view;
    view.x = this._topLeftPos.x / scale;
    view.y = this._topLeftPos.y / scale;
    view.width = stage.width / scale;
    view.height = stage.height / scale;
    return view;
  }

  /**
   * Shakes the ground: up by so many pixels and back, `count` times in `time` ms, each time less far. What stands
   * on the ground stays where it is.
   */
  shake(offset: number, time: number, count = 1, delay = 0) {
    if (delay) {
      timer.once(delay, this, this.shake, [offset, time, count]);
      return;
    }
    const ground = this._ground;
    if (!ground || !time) return;
    const shakes = count || 1;
    const half = time / shakes / 2;
    const height = offset / MapConst.MAP_SCALE;
    const line = new TimeLine();
    for (let k = 1; k <= shakes; k++) line.to(ground, { y: -height / k }, half).to(ground, { y: 0 }, half);
    line.play();
  }

  /** Smears what is seen of the map away from a map pixel, for `time` ms; `strength` is a share of the way there. */
  blur({ x, y }: Place, strength: number, time: number) {
    const centre = this.scene2d.localToGlobal(x, y);
    this.scene2d.stageSceneLevel.blur(centre.x, centre.y, strength, time);
  }

  // Between the stage, the map and the 3D scene.

  /** The map pixel under the pointer; 0, 0 without a map. */
  getMousePoint(): Place {
    return this._ground?.globalToLocal(stage.mouseX, stage.mouseY) ?? { x: 0, y: 0 };
  }

  /** The map pixel of a place in the 3D scene. The next call overwrites the answer. */
  projectToMap(place: { readonly x: number; readonly z: number }): Readonly<Place> {
    this._mapPoint.x = place.x;
    this._mapPoint.y = -place.z / Scene_data.SCALE_Z;
    return this._mapPoint;
  }

  /** The place of a map pixel on the ground of the 3D scene. */
  unprojectXZFromMap(x: number, y: number): Vector3D {
    return new Vector3D(x, 0, -y * Scene_data.SCALE_Z);
  }
}

/**
 * Keeps the focus away from the map's edges. The smallest stage leaves a rim of the map out of sight; a larger one shows
 * that rim, and not less of who walks beside it. On a map smaller than the stage the far edge counts.
 */
function bound(focus: number, least: number, mapSize: number): number {
  return Math.min(Math.max(focus, least), mapSize - least);
}

/** The first of the blocks around a camera that stands at `at` (in blocks); at the map's end there are fewer. */
function firstBlock(at: number, blocks: number): number {
  return Math.ceil(Math.min(Math.max(at, 1), blocks - 2) - 1);
}
