import { BaseStage3dSprite } from '../../core/BaseStage3dSprite';
import { Global } from '../../core/Global';
import { Dialog } from '../../kit/display/Dialog';
import { build, control, image } from '../../kit/display/layout';
import { Node, type NodeProps, type PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { CompleteState } from '../../kv3d/display/Display3dMovie';
import type { FigureLook, WindowFigure } from '../../world/entity/figure/WindowFigure';
import type { PlayerLooks } from '../../world/entity/ModelIDUtil';

/** Parts of the box's height: from its top to the feet, and of a figure that fills it. */
const FEET = 0.88;
const FILLED = 0.85;
/** The same of who is armed: a staff is longer than a mage, and two beside each other are equally tall. */
const FILLED_ARMED = 0.7;
/** The circle below the feet: its part of the box's width, and its height for a width of 1. */
const PEDESTAL = { part: 0.8, flat: 0.3 };
const DEGREES_PER_PIXEL = 0.8;
/** While a figure loads, a sign turns in its place: its part of the box, and its most. It comes after so many milliseconds. */
const LOADING = { part: 0.4, most: 96, patience: 200, degreesPerMs: 0.3 };

export interface FigureBoxProps extends NodeProps {
  width: number;
  height: number;
  /** At 1 the figure fills the box, whatever its own size. */
  zoom?: number;
  /** Degrees; at 0 it faces the player. */
  turn?: number;
  /** What it does, over and over; "stand" when absent. */
  action?: string;
  /** False: no circle of light below its feet. */
  pedestal?: boolean;
}

/**
 * A 3D figure that fills a box and turns when it is dragged. It is made when the box comes onto the stage and let go
 * when the box leaves; the look is kept. Not for lists and panels: 3D views can't be clipped.
 */
export class FigureBox extends Node {
  zoom = 1;
  /** Degrees by which it leans further back, from its next turn on. */
  tilt = 0;
  private readonly _pedestal = this.addChild(
    build(image({ skin: 'Common/pedestal.png', anchorX: 0.5, anchorY: 0.5 })),
  );
  private readonly _loading = this.addChild(
    build(image({ skin: 'Common/ModuleLoadingBar.png', anchorX: 0.5, anchorY: 0.5, visible: false })),
  );
  private _scene: BaseStage3dSprite | undefined;
  private _figure: WindowFigure | undefined;
  private _look: FigureLook | undefined;
  /** Since when the player waits for the figure; `Infinity` while he doesn't. */
  private _awaitedSince = Infinity;
  private _action = 'stand';
  private _turn = 0;
  /** What the player has added by dragging, and where his pointer was last. */
  private _dragged = 0;
  private _dragX = 0;

  constructor() {
    super();
    this.on('display', this, this.make);
    this.on('undisplay', this, this.letGo);
    this.on('down', this, this.grab);
  }

  /** There while the box is on the stage and shows somebody. */
  get figure(): WindowFigure | undefined {
    return this._figure;
  }

  get pedestal(): boolean {
    return this._pedestal.visible;
  }
  set pedestal(value: boolean) {
    this._pedestal.visible = value;
  }

  get turn(): number {
    return this._turn;
  }
  set turn(degrees: number) {
    this._turn = degrees;
    this._figure?.turnTo(degrees + this._dragged, this.tilt);
  }

  get action(): string {
    return this._action;
  }
  set action(name: string) {
    this._action = name;
    this._figure?.play(name);
  }

  /** An action once; then it stands. On a slow line it waits until there is somebody to be seen. */
  playOnce(name: string) {
    const { _figure: figure, _look: look } = this;
    if (!figure || !look) return;
    void Global.model.figures.arrived(look.role).then(() => {
      if (figure === this._figure) figure.play(name, CompleteState.BACK);
    });
  }

  /** By the name of its role file: a pet, a mount, wings. */
  showRole(role: string | number) {
    this.show({ role: String(role) });
  }

  showMonster(templateId: string) {
    this.show(Global.model.figures.ofMonster(templateId));
  }

  /** Nobody empties the box. */
  showPlayer(player: PlayerLooks | undefined) {
    this.show(player && Global.model.figures.ofPlayer(player));
  }

  showMe() {
    this.show(Global.model.figures.ofMe());
  }

  clear() {
    this.show(undefined);
  }

  /** The look that it has already changes nothing, so a window may call this with every refresh. */
  show(look: FigureLook | undefined) {
    const old = this._look;
    if (old?.role === look?.role && old?.weapon === look?.weapon && old?.wing === look?.wing) return;
    this._look = look;
    this.letGo();
    if (this.onStage) this.make();
  }

  protected override sizeChanged() {
    super.sizeChanged();
    const { width, height } = this;
    const least = Math.min(width, height);
    const circle = least * PEDESTAL.part;
    const sign = Math.min(least * LOADING.part, LOADING.most);
    this._pedestal.pos(width / 2, height * FEET).size(circle, circle * PEDESTAL.flat);
    this._loading.pos(width / 2, height * (FEET - FILLED / 2)).size(sign, sign);
  }

  private make() {
    if (!this._look || this._figure) return;
    const scene = (this._scene = this.addChild(new BaseStage3dSprite()));
    const figure = (this._figure = Global.model.figures.make());
    scene.tscene.addMovieDisplay(figure);
    figure.dress(this._look);
    figure.play(this._action);
    figure.turnTo(this._turn, this.tilt);
    this._awaitedSince = timer.currTimer;
    void Global.model.figures.arrived(this._look.role).then(() => {
      if (figure === this._figure) this._awaitedSince = Infinity;
    });
    timer.frameLoop(1, this, this.follow);
    this.follow();
  }

  private letGo() {
    this.release();
    this._awaitedSince = Infinity;
    this._loading.visible = false;
    timer.clear(this, this.follow);
    if (this._figure) this._scene?.tscene.removeMovieDisplay(this._figure);
    this._figure?.destory();
    this._scene?.destroy();
    this._figure = this._scene = undefined;
    this._dragged = 0;
  }

  /** A 3D view knows nothing of the nodes above it: their places and scales are added up here, without a point made. */
  private follow() {
    const { _scene: scene, _figure: figure, _loading: loading } = this;
    if (!scene || !figure) return;
    loading.visible = timer.currTimer - this._awaitedSince > LOADING.patience;
    if (loading.visible) loading.rotation = timer.currTimer * LOADING.degreesPerMs;
    let x = this.width / 2;
    let y = this.height * FEET;
    let scale = this.zoom;
    for (let node = scene.parent; node?.parent; node = node.parent) {
      // Not by the node's own fields: their answers would take memory in every frame.
      const { pivot, position, scale: size } = node.view;
      x = (x - pivot.x) * size.x + position.x;
      y = (y - pivot.y) * size.y + position.y;
      scale *= size.y;
      if (node instanceof Dialog) {
        x += (stage.width / 2 - x) * (1 - node.openScale);
        y += (stage.height / 2 - y) * (1 - node.openScale);
        scale *= node.openScale;
      }
    }
    const filled = this._look?.weapon ? FILLED_ARMED : FILLED;
    const lift = figure.fit(this.width * scale, this.height * filled * scale);
    scene.pos(x, y - lift);
  }

  private grab({ stageX }: PointerInput) {
    this._dragX = stageX;
    stage.on('move', this, this.drag);
    stage.on('up', this, this.release);
  }

  private drag({ stageX }: PointerInput) {
    this._dragged += (this._dragX - stageX) * DEGREES_PER_PIXEL;
    this._dragX = stageX;
    this._figure?.turnTo(this._turn + this._dragged, this.tilt);
  }

  private release() {
    stage.off('move', this, this.drag);
    stage.off('up', this, this.release);
  }
}

export const figureBox = control<FigureBox, FigureBoxProps>(FigureBox);
