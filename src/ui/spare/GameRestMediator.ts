import { stage } from '../../kit/stage/Stage';
import { UIBase } from '../UIBase';
import { GameRestUI } from './GameRestUI';

/** A cover over the whole stage for an idle game. It tells nobody, so the back stack never sees it. */
export class GameRestMediator extends UIBase<InstanceType<typeof GameRestUI>> {
  protected override _view = new GameRestUI();

  override show() {
    stage.addChild(this._view);
  }

  override hide() {
    this._view.removeSelf();
  }
}
