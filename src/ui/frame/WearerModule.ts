import { wearerOf } from '../Wearer';
import { UIModule } from './UIModule';

/** Shown with ";1", its page has the viewed player's things; a jump always leads to the player's own. */
export abstract class WearerModule extends UIModule {
  /** It may be open already, for somebody else. */
  protected override readonly turnsOnShow = true;

  /** His own fill the screen; somebody else's stand above that player's page. */
  override get canBack() {
    return !wearerOf(this._params).isOther;
  }

  override jump() {
    this.show();
  }

  protected override reopen() {
    this.show(this._params);
  }

  protected override pageParams() {
    return wearerOf(this._params);
  }
}
