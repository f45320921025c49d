import type { Context3D } from '../gl/Context3D';
import type { GpuTexture } from '../gl/GpuTexture';
import { Matrix3D } from '../math/Matrix3D';
import type { CubeTexture } from '../spare/gl/CubeTexture';
import { Camera3D } from './Camera3D';
import { LightVo } from './LightVo';
import { Object3D } from './Object3D';

/** What all 3D views share. Each view sets the camera for itself before it draws. */
export const Scene_data = {
  /** What every engine file's address begins with. */
  fileRoot: '',
  /** There from the engine's start on. */
  context3D: null as unknown as Context3D,
  isPc: true,
  cam3D: new Camera3D(),
  /** The point that the camera looks at. */
  focus3D: new Object3D(),
  /** World to camera, then projection. */
  vpMatrix: new Matrix3D(),
  /** The projection: one unit is one stage pixel, and depth is a thousandth. */
  viewMatrx3D: new Matrix3D(),
  stageWidth: 1280,
  stageHeight: 720,
  light: new LightVo(),

  fogColor: [0, 0, 0],
  /** Where fog begins, and how fast it thickens from there. */
  fogData: [0, 0],
  /** Grows with each scene, so that materials know when to take up its fog and light. */
  sceneNumId: 0,
  gameAngle: 0,
  camFar: 500,
  scaleLight: [1],
  pubLut: null as GpuTexture | null,
  /** The sky as ever rougher surfaces mirror it: six pictures. */
  skyCubeMap: null as CubeTexture[] | null,

  /** Files carry their pictures themselves; otherwise they name them and have "_base" in their own names. */
  supportBlob: false,
  /** Milliseconds of a key frame of effects and skills; a clip's frame lasts two of them. */
  frameTime: 1000 / 60,
  /** Stands for a time without end. */
  MAX_NUMBER: 2 ** 31,
  /** Effects of a higher render priority are not drawn. */
  effectsLev: 100,
  /** From map pixels to world depth: a ground point seen at 45 degrees lands on its own map pixel. */
  SCALE_Z: Math.SQRT2,
  sceneViewHW: 800,
};
