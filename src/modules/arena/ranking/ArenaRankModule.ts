/*
 * Gives the ranking a window whose single page is imported on demand.
 */
import { UIModule } from '../../../ui/frame/UIModule';

export class ArenaRankModule extends UIModule {
  protected override readonly pages = [async () => (await import('./ArenaRankPage')).ArenaRankPage];
}
