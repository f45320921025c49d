import type { Node } from '../kit/display/Node';
import type { UIBase } from './UIBase';

/** A node that draws a 3D scene of its own, for characters inside windows. */
export interface SceneView extends Node {
  readonly tscene: {
    addMovieDisplay(display: object): void;
    removeMovieDisplay(display: object): void;
  };
  /** Lets go of what the scene holds. */
  onExit(): void;
}

export class UiModel {
  static readonly UI_PATH = 'res/atlas/';

  /** Every window and page that was made, by its own name (`mdrName`). */
  static readonly allMdr: Record<string, UIBase | undefined> = {};

  /** A page of the chat window shows: parts of the main screen give way. */
  static isPageShown = false;

  /** Makes 3D views; the start-up sets it once the 3D engine is there. */
  static makeScene: (() => SceneView) | undefined;

  private static readonly _scenes = new Map<string, SceneView>();

  /** The one 3D view of a window, made when it is first asked for. */
  static getSceneByName(name: string): SceneView | undefined {
    let scene = this._scenes.get(name);
    if (!scene && this.makeScene) {
      scene = this.makeScene();
      scene.name = name;
      this._scenes.set(name, scene);
    }
    return scene;
  }

  static deleteSceneByName(name: string) {
    const scene = this._scenes.get(name);
    if (!scene) return;
    this._scenes.delete(name);
    scene.onExit();
    scene.removeSelf();
  }
}
