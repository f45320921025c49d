import { WearerModule } from '../../ui/frame/WearerModule';
import { wearerOf } from '../../ui/Wearer';

export class SwordItemModule extends WearerModule {
  protected override readonly pages = [async () => (await import('./SwordItemMediator')).SwordItemMediator];

  /** His own fill the screen; somebody else's stand above that player's page. */
  override get canBack() {
    return !wearerOf(this._params).isOther;
  }
}
