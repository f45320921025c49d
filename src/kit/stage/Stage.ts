import {
  type BindOptions,
  CLEAR,
  Color,
  extensions,
  GraphicsContextSystem,
  GraphicsPipe,
  MeshPipe,
  NineSliceSpritePipe,
  type RenderOptions,
  SystemRunner,
  Ticker,
  WebGLRenderer,
} from 'pixi.js';
import { type Area, Node, type Point } from '../display/Node';
import { loader } from '../load/Loader';
import { glyphs } from '../text/GlyphAtlas';
import { timer } from '../time/Timer';
import { findChangesByDepth } from './changedNodes';
import { Keyboard } from './Keyboard';
import { LayerUniforms } from './LayerUniforms';
import { Pointer } from './Pointer';
import { type Insets, ScreenEdges } from './ScreenEdges';
import { spareMemory } from './spareMemory';
// What the loader makes its pictures with.
import '../load/Pictures';

extensions.add(MeshPipe, GraphicsPipe, GraphicsContextSystem, NineSliceSpritePipe);

/** Milliseconds between two ticks of a hidden page. */
const TICK = 1000;
/** Milliseconds without a frame after which nobody looks on. */
const UNSEEN = 3000;
/** Milliseconds between two rounds in which PixiJS notes what is in use, and frees what has not been for a minute. */
const TIDYING = 1000;

export interface StageOptions {
  canvas: HTMLCanvasElement;
  /** The size that layouts are made for, in stage pixels. Neither a notch nor the home bar takes from it. */
  designWidth: number;
  designHeight: number;
  background?: string;
}

export interface KeyInput {
  readonly key: string;
  readonly ctrlKey: boolean;
  /** The key went to a text field. */
  readonly typing: boolean;
}

/**
 * The root of everything shown, and the frame: timers first, then drawing. It keeps the design's width or height
 * and extends the other, so that it always fills the page; on a portrait page the canvas lies a quarter turn. While
 * a field is typed in, it keeps its size: see `Keyboard`.
 * Events besides those of nodes: "resize", "keydown" and "keyup".
 */
export class Stage extends Node {
  readonly canvas: HTMLCanvasElement;
  renderer!: WebGLRenderer;
  pointer!: Pointer;
  /** The finger that is followed (see `Pointer`), or the mouse, in stage pixels. */
  mouseX = 0;
  mouseY = 0;
  /** True while the canvas lies a quarter turn. */
  turned = false;
  readonly keyboard = new Keyboard(this);
  private _edges!: ScreenEdges;
  /** In stage pixels. */
  private _insets: Insets = { left: 0, right: 0, top: 0, bottom: 0 };
  private _safeArea: Area = { x: 0, y: 0, width: 0, height: 0 };
  private _running = false;
  private _drawnAt = -Infinity;
  private _hiddenTicks: ReturnType<typeof setInterval> | undefined;
  private readonly _design: { width: number; height: number };
  private readonly _background: string;
  /** Made once: PixiJS would make them, and work out the colour, for each frame. */
  private _frame!: RenderOptions & BindOptions;

  constructor({ canvas, designWidth, designHeight, background = '#000000' }: StageOptions) {
    super();
    this.canvas = canvas;
    this.name = 'stage';
    this.mouseEnabled = true;
    this._design = { width: designWidth, height: designHeight };
    this._background = background;
    this.isLayer = true;
    this.setOnStage(true);
  }

  async init(): Promise<this> {
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas: this.canvas,
      antialias: true,
      backgroundColor: this._background,
      backgroundAlpha: 1,
      preferWebGLVersion: 2,
      powerPreference: 'high-performance',
      skipExtensionImports: true,
      hello: false,
    });
    this.renderer = renderer;
    const { view } = this;
    this._frame = {
      container: view,
      transform: view.localTransform,
      target: renderer.view.renderTarget,
      clearColor: new Color(this._background).toArray(),
    };
    // PixiJS would do this in each frame, though it keeps what is unused for a minute.
    Ticker.system.stop();
    renderer.runners.prerender.remove(renderer.gc);
    const tidying = new SystemRunner('prerender').add(renderer.gc);
    const tidy = () => {
      tidying.emit(this._frame);
      Ticker.system.update();
    };
    timer.loop(TIDYING, tidying, tidy);
    tidy();
    // No `GlView` changes what this would forget.
    renderer.runners.resetState.remove(renderer.renderTarget);
    Object.assign(renderer, { globalUniforms: new LayerUniforms(renderer) });
    findChangesByDepth(renderer);
    spareMemory(renderer);
    // All is drawn on one canvas: it is bound here and by `fit`, not in each frame.
    renderer.renderTarget.renderStart(this._frame);
    renderer.runners.renderStart.remove(renderer.renderTarget);
    this.pointer = new Pointer(this);
    this._edges = new ScreenEdges(() => this.fit());
    this.fit();
    window.addEventListener('resize', () => this.fit());
    window.addEventListener('keydown', (event) => this.key(event));
    window.addEventListener('keyup', (event) => this.key(event));
    return this;
  }

  /** Begins the frames. A hidden page gets none; its timers go on once a second, so that connections live. */
  start() {
    if (this._running) return;
    this._running = true;
    const frame = (now: number) => {
      if (!this._running) return;
      requestAnimationFrame(frame);
      this.frame(now);
    };
    requestAnimationFrame(frame);
    this._hiddenTicks = setInterval(() => this.tick(), TICK);
  }

  /**
   * Lets a hidden page's timers go on. After five minutes browsers slow its own interval down to once a minute, but not a
   * worker's: so both come here, and the one that is too early does nothing.
   */
  tick() {
    const now = performance.now();
    if (this._running && document.hidden && now - timer.currTimer > TICK / 2) timer.update(now);
  }

  stop() {
    this._running = false;
    clearInterval(this._hiddenTicks);
  }

  /** One frame: game logic and timers, then drawing. */
  frame(now: number) {
    timer.update(now);
    this.draw();
    this.pointer.drawn();
  }

  /** Somebody may see it: a hidden page draws no frames. */
  get isSeen(): boolean {
    return timer.currTimer < this._drawnAt + UNSEEN;
  }

  draw() {
    this._drawnAt = timer.currTimer;
    glyphs.update();
    this.view.updateLocalTransform();
    this.renderer.renderTarget.clear(undefined, CLEAR.ALL, this._frame.clearColor);
    this.renderer.render(this._frame);
  }

  /** Takes the page's size, unless only a keyboard has made it lower. */
  fit() {
    if (this.keyboard.takesRoom()) return;
    const pageWidth = Math.max(1, window.innerWidth);
    const pageHeight = Math.max(1, window.innerHeight);
    this.turned = pageHeight > pageWidth;
    const width = this.turned ? pageHeight : pageWidth;
    const height = this.turned ? pageWidth : pageHeight;
    const { width: designWidth, height: designHeight } = this._design;
    const { left, right, top, bottom } = this._edges.measure(this.turned);
    const scale = Math.max(designWidth / (width - left - right), designHeight / (height - top - bottom));
    const stageWidth = Math.round(width * scale);
    const stageHeight = Math.round(height * scale);

    const ratio = window.devicePixelRatio || 1;
    const canvasWidth = Math.round(width * ratio);
    const canvasHeight = Math.round(height * ratio);
    const { style } = this.canvas;
    style.position = 'absolute';
    style.left = '0';
    style.top = `${-this.keyboard.lift}px`;
    style.width = `${width}px`;
    style.height = `${height}px`;
    style.transformOrigin = '0 0';
    style.transform = this.turned ? `translateX(${pageWidth}px) rotate(90deg)` : '';
    this.renderer.resize(canvasWidth, canvasHeight);
    this.renderer.renderTarget.bind(this._frame);
    this.view.scale.set(canvasWidth / stageWidth, canvasHeight / stageHeight);
    loader.density = canvasWidth / stageWidth;
    glyphs.setDensity(loader.density);
    this._insets = { left: left * scale, right: right * scale, top: top * scale, bottom: bottom * scale };
    if (stageWidth !== this.width || stageHeight !== this.height) this.size(stageWidth, stageHeight);
    else this.sizeChanged();
  }

  /** What neither a notch nor the home bar covers. It is another object after each "resize". */
  get safeArea(): Area {
    return this._safeArea;
  }

  /** The place nearest to a point where a node of the stage's scale lies whole in the safe area. */
  placeFor({ width, height }: Node, nearX: number, nearY: number): Point {
    const { x, y, width: roomX, height: roomY } = this._safeArea;
    return {
      x: Math.max(x, Math.min(nearX, x + roomX - width)),
      y: Math.max(y, Math.min(nearY, y + roomY - height)),
    };
  }

  protected override sizeChanged() {
    const { left, right, top, bottom } = this._insets;
    const [x, y] = [Math.ceil(left), Math.ceil(top)];
    const [width, height] = [Math.floor(this.width - right) - x, Math.floor(this.height - bottom) - y];
    this._safeArea = { x, y, width, height };
    super.sizeChanged();
  }

  /** Stage pixels for one of the page. */
  get pageScale(): number {
    return this.width / parseFloat(this.canvas.style.width);
  }

  /** From page pixels to stage pixels. */
  fromPage(pageX: number, pageY: number): Point {
    const { pageScale: scale } = this;
    const fromTop = pageY + this.keyboard.lift;
    const x = this.turned ? fromTop : pageX;
    const y = this.turned ? window.innerWidth - pageX : fromTop;
    return { x: x * scale, y: y * scale };
  }

  /** The topmost node under a point that catches the pointer; the stage itself when there is none. */
  hitAt(x: number, y: number): Node {
    for (let i = this.children.length - 1; i >= 0; i--) {
      const hit = this.children[i].hit(x, y);
      if (hit) return hit;
    }
    return this;
  }

  private key(event: KeyboardEvent) {
    const { target } = event;
    const typing = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
    this.event(event.type, { key: event.key, ctrlKey: event.ctrlKey, typing } satisfies KeyInput);
  }
}

/** The page's one stage; there from `createStage` on. */
export let stage: Stage;

export async function createStage(options: StageOptions): Promise<Stage> {
  stage = new Stage(options);
  return stage.init();
}
