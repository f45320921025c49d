/*
 * A window with a single page, which is imported on demand.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class PushActivityModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./PushActivityMainMediator')).PushActivityMainMediator,
  ];
}
