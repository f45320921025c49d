/*
 * The trial's window: a frame with one page, imported on demand, that hands itself to hideOnNewMap
 * when it registers.
 */
import { UIModule } from '../../../ui/frame/UIModule';
import { hideOnNewMap } from '../../../world/scene/hideOnNewMap';

export class ExpTrailModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ExpSettlementMediator')).ExpSettlementMediator,
  ];

  protected override registerN() {
    super.registerN();
    hideOnNewMap(this);
  }
}
