import { BaseStage3dSprite } from '../../core/BaseStage3dSprite';
import { MessageManager } from '../../core/MessageManager';
import { UIBase } from '../UIBase';
import { UiModel as Used } from '../UiModel';

/** `UiModel` with 3D views for whole windows. Those of today show each figure in a `figureBox`, which has its own. */
export class UiModel extends Used {
  private static readonly _scenes = new Map<string, BaseStage3dSprite>();

  /** The one 3D view of a window, made when it is first asked for. */
  static getSceneByName(name: string): BaseStage3dSprite {
    let scene = this._scenes.get(name);
    if (!scene) {
      scene = new BaseStage3dSprite();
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

const nameOf = ({ name, mdrName }: UIBase) => name || mdrName;
const hidden = (window: UIBase) => UiModel.deleteSceneByName(nameOf(window));

/** The window's own 3D view; it goes when the window hides. */
export function uiScene2dChar(window: UIBase): BaseStage3dSprite {
  MessageManager.on(UIBase.HIDE, UiModel, hidden);
  return UiModel.getSceneByName(nameOf(window));
}
