import { UIModule } from '../../ui/frame/UIModule';

export class FamilyHelpModule extends UIModule {
  protected override readonly pages = [async () => (await import('./FamilyHelpMediator')).FamilyHelpMediator];

  override get mdrName() {
    return 'FamilyHelpModule';
  }
}
