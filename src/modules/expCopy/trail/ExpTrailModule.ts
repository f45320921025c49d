import { UIModule } from '../../../ui/frame/UIModule';

export class ExpTrailModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ExpSettlementMediator')).ExpSettlementMediator,
  ];
}
