import { BaseStage3dSprite } from '../src/core/BaseStage3dSprite';
import { classes } from '../src/kit/display/classes';
import { build, label } from '../src/kit/display/layout';
import { Node } from '../src/kit/display/Node';
import { stage } from '../src/kit/stage/Stage';
import { Scene_data } from '../src/kv3d/base/Scene_data';
import { Display3dMovie } from '../src/kv3d/display/Display3dMovie';

/** The characters that the content builder has made; only their names are of interest here. */
const files = import.meta.glob('/build/content/assets/role/*_base.txt', { query: '?url' });
const actions = ['stand', 'walk', 'run', 'attack_01', 'skill_01', 'injured', 'die'];
const scale = 1.6;

/** One character in all its bearings, each turned a little further. */
class Figure extends Node {
  private readonly _scene = this.addChild(new BaseStage3dSprite());
  private readonly _figures: Display3dMovie[] = [];

  constructor(url: string) {
    super();
    this.size(stage.width, stage.height);
    actions.forEach((action, index) => {
      const x = ((index + 0.5) * stage.width) / actions.length;
      const y = stage.height * (index % 2 ? 0.85 : 0.55);
      const figure = new Display3dMovie();
      figure.setRoleUrl(url);
      figure.play(action);
      figure.scale = scale;
      figure.x = x;
      figure.z = -y * Scene_data.SCALE_Z;
      figure.rotationY = 150 + index * 50;
      figure.enableAnimPlaranShadow = true;
      this._scene.tscene.addMovieDisplay(figure);
      this._figures.push(figure);
      this.addChild(
        build(label({ text: action, x: x - 40, y: y + 12, width: 80, align: 'center', fontSize: 16 })),
      );
    });
  }

  override destroy() {
    for (const figure of this._figures) {
      this._scene.tscene.removeMovieDisplay(figure);
      figure.destory();
    }
    super.destroy();
  }
}

/** Lets the gallery show characters like views: "figure.zs_nan_0". */
export function registerFigures() {
  Scene_data.fileRoot = '/web/assets/';
  for (const path of Object.keys(files)) {
    const id = path.slice(path.lastIndexOf('/') + 1, -'_base.txt'.length);
    classes.register(
      `figure.${id}`,
      class extends Figure {
        constructor() {
          super(`role/${id}_base.txt`);
        }
      },
    );
  }
}
