import { UIModule } from '../../ui/frame/UIModule';

export class SwordResolveModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./SwordResolveMediator')).SwordResolveMediator,
  ];
}
