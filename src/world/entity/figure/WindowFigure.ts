import { StageSceneChar } from './StageSceneChar';

const DEGREE = Math.PI / 180;
/** Degrees by which the scene's camera looks down. */
const CAMERA = 45;
/** The same in a window: nearly from the front. */
const VIEW = 14;
/** Hair, horns, arms and feathers reach beyond a role's hit box, by about these factors. */
const BEYOND_BOX = { x: 1.7, y: 1.2, wings: 1.25 };

/** What a figure in a window wears, by the names and numbers of the models. */
export interface FigureLook {
  readonly role: string;
  readonly weapon?: number;
  readonly wing?: number;
}

/** A figure in a window. It leans back, so that the scene's high camera sees its face. */
export class WindowFigure extends StageSceneChar {
  dress({ role, weapon = 0, wing = 0 }: FigureLook) {
    this.setRoleUrl(`role/${role}_base.txt`);
    this.setWeapon(weapon);
    this.setWing(wing);
  }

  /** Turns it about its own upright: at 0 degrees it faces the player. */
  turnTo(degrees: number) {
    const turn = (degrees + 180) * DEGREE;
    const lean = (CAMERA - VIEW) * DEGREE;
    // The lean must come after the turn; the engine turns about x, y and z in this order.
    const x = Math.atan2(Math.sin(lean), Math.cos(lean) * Math.cos(turn)) / DEGREE;
    const y = Math.asin(Math.cos(lean) * Math.sin(turn)) / DEGREE;
    const z = Math.atan2(Math.sin(lean) * Math.sin(turn), Math.cos(turn)) / DEGREE;
    for (const part of [this, this.wing]) {
      if (part) Object.assign(part, { rotationX: x, rotationY: y, rotationZ: z });
    }
  }

  /** The scale at which it fills a box whichever way it is turned; 0 until its role has come. */
  scaleToFit(width: number, height: number): number {
    const box = this.skinMesh?.hitBox;
    if (!box) return 0;
    const scale = Math.min(width / (box.x * BEYOND_BOX.x * 2), height / (box.y * BEYOND_BOX.y));
    const wings = this.wing?.skinMesh?.hitBox;
    return wings ? Math.min(scale, width / (wings.x * BEYOND_BOX.wings * 2)) : scale;
  }
}
