import { Scene_data } from '../../base/Scene_data';
import * as TimeUtil from '../../base/TimeUtil';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';

const PERIOD = 1000;
const MOST_FRAMES = 600;
const strip = { left: 50, height: 30 };
const axes = [
  { name: 'x', end: new Vector3D(80, 0, 0), colour: '#ff0000' },
  { name: 'y', end: new Vector3D(0, 70, 0), colour: '#00ff00' },
  { name: 'z', end: new Vector3D(0, 0, 80), colour: '#0000ff' },
];

/** The count of frames, and its text. */
export class FpsMc {
  static fpsNowNum = 0;
  /** Whatever is to stand behind the number. */
  static tipStr = '';

  drawNum = 0;
  fpsStr = '';

  getStr() {
    FpsMc.fpsNowNum = Math.min(this.drawNum, MOST_FRAMES);
    return (this.fpsStr = `Fps:${FpsMc.fpsNowNum}-${FpsMc.tipStr}`);
  }
}

let instance: FpsStage | undefined;

/** Paints the frame rate once a second, and on request the world's axes, onto surfaces that the page lays over its canvas. */
export class FpsStage {
  static showFps = false;

  readonly fps = new FpsMc();
  /** Where the axes meet. */
  readonly cPos = new Vector2D(150, 100);
  lastTime = 0;
  canvasUi!: CanvasRenderingContext2D;
  private _loadSurface: HTMLElement | undefined;

  static getInstance() {
    return (instance ??= new FpsStage());
  }

  /** The second is what the page shows while it loads. */
  init(overlay: HTMLCanvasElement, loadSurface: HTMLElement) {
    this.canvasUi = overlay.getContext('2d')!;
    this._loadSurface = loadSurface;
    TimeUtil.addFrameTick(this.upData);
  }

  removeShowLoad() {
    this._loadSurface?.remove();
    FpsStage.showFps = true;
  }

  readonly upData = () => {
    this.fps.drawNum++;
    const now = TimeUtil.getTimer();
    if (now - this.lastTime <= PERIOD) return;
    this.lastTime = now;
    const { canvasUi: ctx } = this;
    if (FpsStage.showFps) this.paint(this.fps.getStr());
    else ctx.clearRect(0, 0, ctx.canvas.width, ctx.canvas.height);
    this.fps.drawNum = 0;
  };

  private paint(text: string) {
    const { canvasUi: ctx } = this;
    ctx.font = '40px Helvetica';
    ctx.canvas.width = ctx.measureText(text).width;
    ctx.canvas.height = strip.height;
    ctx.fillStyle = '#000000';
    ctx.fillRect(strip.left, 0, ctx.canvas.width - strip.left, strip.height);
    Object.assign(ctx, {
      font: '30px Helvetica',
      fillStyle: '#ffffff',
      textBaseline: 'top',
      textAlign: 'left',
    });
    ctx.fillText(text, strip.left, 0);
  }

  /** The overlay is cut to a strip with each count that it shows: beside the count, the axes need a surface of their own. */
  makeXyzLine(ctx = this.canvasUi) {
    const turn = new Matrix3D();
    turn.appendRotation(Scene_data.cam3D.rotationY, Vector3D.Y_AXIS);
    turn.appendRotation(Scene_data.cam3D.rotationX, Vector3D.X_AXIS);
    ctx.font = '12px Helvetica';
    for (const { name, end, colour } of axes) {
      const { x, y } = turn.transformVector(end);
      this.drawLine(new Vector2D(), new Vector2D(x, -y), colour, ctx);
      ctx.fillStyle = colour;
      ctx.fillText(name, x + this.cPos.x, -y + this.cPos.y);
    }
  }

  drawLine(a: Vector2D, b: Vector2D, colour = 'red', ctx = this.canvasUi) {
    const { x, y } = this.cPos;
    ctx.lineWidth = 2;
    ctx.strokeStyle = colour;
    ctx.beginPath();
    ctx.moveTo(a.x + x, a.y + y);
    ctx.lineTo(b.x + x, b.y + y);
    ctx.stroke();
  }

  resetSize() {
    this.cPos.y = Scene_data.stageHeight - 100;
  }
}
