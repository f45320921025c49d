import { UIModule } from '../../ui/frame/UIModule';

export class SwordResolveModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./SwordResolveMediator')).SwordResolveMediator,
  ];

  /** It is no pop-up, though it has the name of one. */
  override get canBack() {
    return true;
  }
}
