import { Scene_data } from '../base/Scene_data';
import { StageView } from '../scene/StageView';
import { clock } from './clock';
import { EFFECT_FOLDER, Exhibit, type Showing } from './Exhibit';
import { Ground } from './Ground';

/** Where in its cell an effect stands, from the top. */
const FOOT = 0.66;

/** A canvas with effects in a grid. */
export class Showcase {
  readonly gl: WebGL2RenderingContext;
  readonly view: StageView;
  readonly ground: Ground;
  exhibits: Exhibit[] = [];

  constructor(readonly canvas: HTMLCanvasElement) {
    Scene_data.fileRoot = '/web/assets/';
    this.gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
    // Otherwise the browser never gives it back.
    canvas.addEventListener('webglcontextlost', (event) => event.preventDefault());
    this.ground = new Ground(this.gl);
    this.view = new StageView({
      gl: this.gl,
      get stageWidth() {
        return canvas.width;
      },
      get stageHeight() {
        return canvas.height;
      },
    });
  }

  /** The built effects whose names contain one of some texts, which commas part. */
  async names(parts = '') {
    const all: string[] = await (await fetch(`${Scene_data.fileRoot}${EFFECT_FOLDER}index.json`)).json();
    return all.filter((name) => parts.split(',').some((part) => name.includes(part.trim())));
  }

  show(names: readonly string[], showing: Showing, { columns, cell }: { columns: number; cell: number }) {
    for (const exhibit of this.exhibits) exhibit.destory();
    this.canvas.width = columns * cell;
    this.canvas.height = Math.max(Math.ceil(names.length / columns), 1) * cell;
    this.exhibits = names.map((name, i) => {
      const place = { x: ((i % columns) + 0.5) * cell, y: (Math.floor(i / columns) + FOOT) * cell };
      return new Exhibit(name, this.view.tscene, place, showing);
    });
  }

  /** Moves the time on by some milliseconds, and draws. Trails move on only when drawn, also if `unseen`. */
  frame(elapsed: number, unseen = false) {
    clock.now += elapsed;
    for (const exhibit of this.exhibits) exhibit.move();
    this.gl.viewport(0, 0, unseen ? 0 : this.canvas.width, this.canvas.height);
    if (!unseen) this.ground.draw();
    this.view.renderSubmit();
  }
}
