import { UIModule } from '../../ui/frame/UIModule';
import { wearerOf } from '../../ui/Wearer';

/** A jump with ";1" shows the viewed player's blades; a plain show always the player's own. */
export class DualBladesModule extends UIModule {
  protected override readonly pages = [async () => (await import('./DualBladesMediator')).DualBladesMediator];

  protected override pageParams() {
    return wearerOf(this._jumpPage < 0 ? undefined : this._params);
  }
}
