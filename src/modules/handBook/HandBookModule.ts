import { UIModule } from '../../ui/frame/UIModule';

/** The handbook. A card's link opens it with that card's item. */
export class HandBookModule extends UIModule {
  protected override readonly pages = [async () => (await import('./HandBookMediator')).HandBookMediator];
}
