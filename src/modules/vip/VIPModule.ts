import { borrowPage } from '../../ui/frame/sharedPages';
import { UIModule } from '../../ui/frame/UIModule';

/** The VIP level with its trials, and the official rank. */
export class VIPModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./VIPMediator')).VIPMediator,
    borrowPage('OfficialMediator'),
  ];
}
