import { Scene_data } from '../base/Scene_data';
import { StageView } from '../scene/StageView';
import { StageOverride2dSkillManager } from '../spare/skill/StageOverride2dSkillManager';
import { clock } from './clock';
import { EFFECT_FOLDER, Exhibit, type Showing } from './Exhibit';
import { Ground } from './Ground';
import { SKILL_CELL, SkillShow } from './SkillShow';

/** Where in its cell an effect stands, from the top. */
const FOOT = 0.66;

/** A canvas with effects, or the engine's skills, in a grid. */
export class Showcase {
  readonly gl: WebGL2RenderingContext;
  readonly view: StageView;
  readonly ground: Ground;
  exhibits: Exhibit[] = [];
  skillShows: SkillShow[] = [];
  private _skills: StageOverride2dSkillManager;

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
    this._skills = new StageOverride2dSkillManager(this.view.tscene);
  }

  /** The built effects whose names contain one of some texts, which commas part. */
  async names(parts = '') {
    const all: string[] = await (await fetch(`${Scene_data.fileRoot}${EFFECT_FOLDER}index.json`)).json();
    return all.filter((name) => parts.split(',').some((part) => name.includes(part.trim())));
  }

  show(names: readonly string[], showing: Showing, { columns, cell }: { columns: number; cell: number }) {
    this.clear(names.length, columns, { width: cell, height: cell });
    this.exhibits = names.map((name, i) => {
      const place = { x: ((i % columns) + 0.5) * cell, y: (Math.floor(i / columns) + FOOT) * cell };
      return new Exhibit(name, this.view.tscene, place, showing);
    });
  }

  showSkills(scenes: readonly SkillShow['scene'][], columns: number) {
    const { width, height } = SKILL_CELL;
    this.clear(scenes.length, columns, SKILL_CELL);
    this.skillShows = scenes.map(
      (scene, i) =>
        new SkillShow(scene, this._skills, { x: (i % columns) * width, y: Math.floor(i / columns) * height }),
    );
  }

  private clear(count: number, columns: number, cell: { width: number; height: number }) {
    for (const shown of [...this.exhibits.splice(0), ...this.skillShows.splice(0)]) shown.destory();
    this.canvas.width = columns * cell.width;
    this.canvas.height = Math.max(Math.ceil(count / columns), 1) * cell.height;
  }

  /** Moves the time on by some milliseconds, and draws. Trails move on only when drawn, also if `unseen`. */
  frame(elapsed: number, unseen = false) {
    clock.now += elapsed;
    for (const exhibit of this.exhibits) exhibit.move();
    for (const show of this.skillShows) show.move();
    this.gl.viewport(0, 0, unseen ? 0 : this.canvas.width, this.canvas.height);
    if (!unseen) this.ground.draw();
    this.view.renderSubmit();
  }
}
