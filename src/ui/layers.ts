import { Node } from '../kit/display/Node';
import { stage } from '../kit/stage/Stage';

function layer(name: string, look: Partial<Node> = {}) {
  return Object.assign(new Node(), { name }, look);
}

/**
 * The stage's layers from bottom to top. A window names its own in its constructor. They are there from the
 * start and come onto the stage with `addLayers`, once the player's data has arrived.
 */
export const layers = {
  lowContainer: layer('lowContainer', { mouseEnabled: false, mouseThrough: true }),
  /** Converts points of the scene to points of the stage, for what flies between them. */
  sceneContainer: layer('sceneContainer'),
  /** The main screen and its trackers. */
  layHudContainer: layer('layHudContainer'),
  /** Windows that are allowed on normal maps only. */
  layUiLimitContainer: layer('layUiLimitContainer'),
  /** Ordinary windows. */
  layUiContainer: layer('layUiContainer'),
  /** Above the windows: pop-ups, flying icons, notices. */
  layTopContainer: layer('layTopContainer'),
  /** Tooltips. Nothing on the stage lies above them. */
  layTipContainer: layer('layTipContainer', { zOrder: Number.MAX_SAFE_INTEGER }),
} as const;

/**
 * Puts the layers onto the stage, above what it holds already. They keep its size, and what docks in them stays clear of
 * notch and home bar.
 */
export function addLayers() {
  const fit = () => {
    for (const one of Object.values(layers)) {
      one.dockArea = stage.safeArea;
      one.size(stage.width, stage.height);
    }
  };
  fit();
  stage.on('resize', layers, fit);
  for (const one of Object.values(layers)) stage.addChild(one);
}
