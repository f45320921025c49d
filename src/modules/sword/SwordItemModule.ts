import { UIModule } from '../../ui/frame/UIModule';
import { wearerOf } from '../../ui/Wearer';

/** Shown with ";1", it has the viewed player's swords; a jump always leads to the player's own. */
export class SwordItemModule extends UIModule {
  protected override readonly pages = [async () => (await import('./SwordItemMediator')).SwordItemMediator];

  override jump() {
    this.show();
  }

  /** It may be open already, for somebody else. */
  protected override opened() {
    if (this.listIndex >= 0) this.listIndex = 0;
  }

  protected override pageParams() {
    return wearerOf(this._params);
  }
}
