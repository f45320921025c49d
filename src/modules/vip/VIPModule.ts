import { UIModule } from '../../ui/frame/UIModule';
import { lentPage } from '../../ui/windows';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

/** The VIP level with its trials, and the official rank. */
export class VIPModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./VIPMediator')).VIPMediator,
    lentPage('OfficialMediator'),
  ];

  protected override registerN() {
    hideOnNewMap(this);
  }
}
