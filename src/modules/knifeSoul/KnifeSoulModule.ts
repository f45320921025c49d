/*
 * Gives the frame one page, imported when its function is called.
 */
import { WearerModule } from '../../ui/frame/WearerModule';

export class KnifeSoulModule extends WearerModule {
  protected override readonly pages = [async () => (await import('./KnifeSoulMediator')).KnifeSoulMediator];
}
