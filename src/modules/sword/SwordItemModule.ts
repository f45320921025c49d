/*
 * Loads the sword page on demand as this module's one page.
 */
import { WearerModule } from '../../ui/frame/WearerModule';

export class SwordItemModule extends WearerModule {
  protected override readonly pages = [async () => (await import('./SwordItemMediator')).SwordItemMediator];
}
