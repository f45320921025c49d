import { UIModule } from '../../ui/frame/UIModule';

/** The VIP level with its trials, and the official rank. */
export class VIPModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./VIPMediator')).VIPMediator,
    async () => (await import('../official/OfficialMediator')).OfficialMediator,
  ];
}
