import { BaseStage3dSprite } from '../../core/BaseStage3dSprite';
import { stage } from '../../kit/stage/Stage';
import { layers } from '../layers';

let layer: BaseStage3dSprite | undefined;

/**
 * The layer for 3D effects above all windows, such as that of a finished task; only tooltips lie above it. It comes
 * when it is first asked for, because even an empty 3D view takes its turn in every frame.
 */
export function topSceneEffecttainer(): BaseStage3dSprite {
  if (!layer) {
    layer = Object.assign(new BaseStage3dSprite(), { name: 'topSceneEffecttainer', mouseEnabled: false });
    stage.addChildAt(layer, stage.children.indexOf(layers.layTopContainer) + 1);
  }
  return layer;
}
