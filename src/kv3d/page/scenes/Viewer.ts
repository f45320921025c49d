import { Scene_data } from '../../base/Scene_data';
import * as TimeUtil from '../../base/TimeUtil';
import * as Engine from '../../Engine';
import { updateVp } from '../../math/MathClass';
import { Vector3D } from '../../math/Vector3D';
import { SceneManager } from '../../scene/SceneManager';

/** What the page shows at a time. */
export interface Show {
  /** Before the camera is placed. */
  step?(elapsed: number): void;
  /** In the view's turn, before the scene and after it. */
  drawFirst?(): void;
  drawLast?(): void;
}

const FIELD_OF_VIEW = 0.85;
const clip = { near: 20, far: 4000 };

/** Draws the engine's own scene on a canvas, through a camera with perspective that circles around the focus. */
export class Viewer {
  readonly gl: WebGL2RenderingContext;
  readonly scene: SceneManager;
  /** Of the last frame. */
  drawCalls = 0;

  constructor(readonly canvas: HTMLCanvasElement) {
    this.gl = canvas.getContext('webgl2', { alpha: false, stencil: true })!;
    Scene_data.fileRoot = '/web/assets/';
    Scene_data.fogColor = [0.16, 0.18, 0.21];
    Engine.init({
      gl: this.gl,
      stageWidth: canvas.width,
      stageHeight: canvas.height,
      countDraw: () => this.drawCalls++,
    });
    this.scene = SceneManager.getInstance();
    this.scene.ready = true;
  }

  /** The angles are degrees; `down` is how steeply it looks. */
  lookAt(x: number, y: number, z: number, { distance = 420, down = 38, turn = 0 } = {}) {
    Object.assign(Scene_data.focus3D, { x, y, z, rotationX: -down, rotationY: turn });
    Scene_data.cam3D.distance = distance;
  }

  frame(show: Show, elapsed: number) {
    const { gl, canvas } = this;
    const { context3D: context, fogColor } = Scene_data;
    TimeUtil.update();
    show.step?.(elapsed);
    this.placeCamera();
    this.drawCalls = 0;
    if (!context.begin()) return;
    gl.viewport(0, 0, canvas.width, canvas.height);
    gl.clearColor(fogColor[0]!, fogColor[1]!, fogColor[2]!, 1);
    gl.clear(gl.COLOR_BUFFER_BIT);
    context.setBlendParticleFactors(0);
    show.drawFirst?.();
    this.scene.upFrame();
    show.drawLast?.();
    context.end();
  }

  placeCamera() {
    const { cam3D: camera, focus3D: focus, viewMatrx3D } = Scene_data;
    const { width, height } = this.canvas;
    // With this, the engine's way from the stage into the world fits a perspective of any angle.
    Object.assign(Scene_data, { stageWidth: width, stageHeight: height, sceneViewHW: width });
    viewMatrx3D.perspectiveFieldOfViewLH(FIELD_OF_VIEW, width / height, clip.near, clip.far);
    const matrix = camera.cameraMatrix;
    matrix.identity();
    matrix.prependRotation((camera.rotationX = focus.rotationX), Vector3D.X_AXIS);
    matrix.prependRotation((camera.rotationY = focus.rotationY), Vector3D.Y_AXIS);
    // The third row is the way that it looks.
    camera.x = focus.x - matrix.m[2]! * camera.distance;
    camera.y = focus.y - matrix.m[6]! * camera.distance;
    camera.z = focus.z - matrix.m[10]! * camera.distance;
    matrix.prependTranslation(-camera.x, -camera.y, -camera.z);
    updateVp();
  }
}
