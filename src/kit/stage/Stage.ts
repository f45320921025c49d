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
import { Node, type Point } from '../display/Node';
import { glyphs } from '../text/GlyphAtlas';
import { timer } from '../time/Timer';
import { LayerUniforms } from './LayerUniforms';
import { Pointer } from './Pointer';
// The loader brings it in with the first picture; a stage needs one at once.
import '../load/Pictures';

extensions.add(MeshPipe, GraphicsPipe, GraphicsContextSystem, NineSliceSpritePipe);

/** Milliseconds between two rounds in which PixiJS notes what is in use, and frees what has not been for a minute. */
const TIDYING = 1000;

export interface StageOptions {
  canvas: HTMLCanvasElement;
  /** The size that layouts are made for, in stage pixels. */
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
 * and extends the other, so that it always fills the page; on a portrait page the canvas lies a quarter turn.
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
  private _running = false;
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
    // All is drawn on one canvas: it is bound here and by `fit`, not in each frame.
    renderer.renderTarget.renderStart(this._frame);
    renderer.runners.renderStart.remove(renderer.renderTarget);
    this.pointer = new Pointer(this);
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
    this._hiddenTicks = setInterval(() => {
      if (document.hidden) timer.update(performance.now());
    }, 1000);
  }

  stop() {
    this._running = false;
    clearInterval(this._hiddenTicks);
  }

  /** One frame: game logic and timers, then drawing. */
  frame(now: number) {
    timer.update(now);
    this.draw();
  }

  draw() {
    glyphs.update();
    this.view.updateLocalTransform();
    this.renderer.renderTarget.clear(undefined, CLEAR.ALL, this._frame.clearColor);
    this.renderer.render(this._frame);
  }

  /** Takes the page's size. */
  fit() {
    const pageWidth = Math.max(1, window.innerWidth);
    const pageHeight = Math.max(1, window.innerHeight);
    this.turned = pageHeight > pageWidth;
    const width = this.turned ? pageHeight : pageWidth;
    const height = this.turned ? pageWidth : pageHeight;
    const { width: designWidth, height: designHeight } = this._design;
    const byHeight = width / height > designWidth / designHeight;
    const stageWidth = byHeight ? Math.round((designHeight * width) / height) : designWidth;
    const stageHeight = byHeight ? designHeight : Math.round((designWidth * height) / width);

    const ratio = window.devicePixelRatio || 1;
    const canvasWidth = Math.round(width * ratio);
    const canvasHeight = Math.round(height * ratio);
    const { style } = this.canvas;
    style.position = 'absolute';
    style.left = style.top = '0';
    style.width = `${width}px`;
    style.height = `${height}px`;
    style.transformOrigin = '0 0';
    style.transform = this.turned ? `translateX(${pageWidth}px) rotate(90deg)` : '';
    this.renderer.resize(canvasWidth, canvasHeight);
    this.renderer.renderTarget.bind(this._frame);
    this.view.scale.set(canvasWidth / stageWidth, canvasHeight / stageHeight);
    glyphs.setDensity(canvasWidth / stageWidth);
    this.size(stageWidth, stageHeight);
  }

  /** Stage pixels for one of the page. */
  get pageScale(): number {
    return this.width / parseFloat(this.canvas.style.width);
  }

  /** From page pixels to stage pixels. */
  fromPage(pageX: number, pageY: number): Point {
    const { pageScale: scale } = this;
    const x = this.turned ? pageY : pageX;
    const y = this.turned ? window.innerWidth - pageX : pageY;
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
