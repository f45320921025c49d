/*
 * Offers the pages of mounts and of skins, each loaded on demand, and opens on the one that
 * redPointIndex names.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class HorseModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./HorseMediator')).HorseMediator,
    async () => (await import('./HorseSkinMediator')).HorseSkinMediator,
  ];

  protected override readonly paramsForOnePage = true;

  override get mdrName() {
    return 'Horse';
  }

  protected override get firstPage() {
    return this.redPointIndex;
  }
}
