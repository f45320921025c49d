import { scaleWorld } from '../../../kv3d/base/Object3D';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { HALF_SIZE } from '../../../kv3d/res/UnitFunction';
import { StageSceneChar } from './StageSceneChar';

const DEGREE = Math.PI / 180;
/** Degrees by which the scene's camera looks down. */
const CAMERA = 45;
/** The same in a window: nearly from the front. */
const VIEW = 14;
/** Wings that are worn are smaller than on the map: at their full span a box would leave the wearer tiny. */
const WINGS = 0.7;
/** So much of its height may a role that stands reach below the ground. */
const SUNKEN = 0.1;

/** What a figure in a window wears, by the names and numbers of the models. */
export interface FigureLook {
  readonly role: string;
  readonly weapon?: number;
  readonly wing?: number;
}

export const roleUrl = (role: string | number) => `role/${role}_base.txt`;

/** A figure in a window. It leans back, so that the scene's high camera sees its face. */
export class WindowFigure extends StageSceneChar {
  private _isFine = false;

  dress({ role, weapon = 0, wing = 0 }: FigureLook) {
    this._isFine = false;
    this.setRoleUrl(roleUrl(role));
    this.setWeapon(weapon);
    this.setWing(wing);
  }

  /** Turns it about its own upright: at 0 degrees it faces the player. */
  turnTo(degrees: number, tilt = 0) {
    const turn = (degrees + 180) * DEGREE;
    const lean = (CAMERA - VIEW + tilt) * DEGREE;
    // The lean must come after the turn; the engine turns about x, y and z in this order.
    const x = Math.atan2(Math.sin(lean), Math.cos(lean) * Math.cos(turn)) / DEGREE;
    const y = Math.asin(Math.cos(lean) * Math.sin(turn)) / DEGREE;
    const z = Math.atan2(Math.sin(lean) * Math.sin(turn), Math.cos(turn)) / DEGREE;
    for (const part of [this, this.wing]) {
      if (part) Object.assign(part, { rotationX: x, rotationY: y, rotationZ: z });
    }
  }

  /**
   * Makes it as large as a box lets it be, whichever way it is turned. Answers how far above the floor its origin
   * belongs: 0 for what stands, while wings that nobody wears float in the middle.
   */
  fit(width: number, height: number): number {
    const body = this.skinMesh?.extent;
    if (!this._isFine) this.refine();
    const { wing } = this;
    const radius = Math.max(body?.radius ?? 0, (wing?.skinMesh?.extent.radius ?? 0) * WINGS);
    const fitting = body ? Math.min(width / (2 * radius), height / (body.top - body.bottom)) : 0;
    // The map's scale counts in every 3D view. Its role may come between this and the drawing:
    // until it is measured it is too small to be seen.
    const scale = Math.max(fitting / scaleWorld.y, 1e-3);
    if (scale !== this.scale) {
      this.scale = scale;
      if (wing) wing.scale = scale * WINGS;
    }
    const floats = body && -body.bottom > body.top * SUNKEN;
    return floats ? (height - (body.top + body.bottom) * fitting) / 2 : 0;
  }

  /** The map makes do with pictures of half the size: here one sees the difference. */
  private refine() {
    const meshes = this.skinMesh?.meshAry;
    if (!meshes?.every(({ ready }) => ready)) return;
    this._isFine = true;
    for (const { materialParam } of meshes) {
      for (const { url, textureRes } of materialParam?.dynamicTexList ?? [])
        if (url.includes(HALF_SIZE)) textureRes?.refine(Scene_data.fileRoot + url.replace(HALF_SIZE, ''));
    }
  }
}
