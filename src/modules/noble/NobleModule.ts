import { UIModule } from '../../ui/frame/UIModule';

/** Nobility, and the top-up that raises it. */
export class NobleModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./NobleMediator')).NobleMediator,
    async () => (await import('./TopUpMediator')).TopUpMediator,
  ];
}
