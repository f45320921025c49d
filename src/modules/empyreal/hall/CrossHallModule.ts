/*
 * Offers a single page, loaded by a dynamic import, and hands itself to `hideOnNewMap` when it
 * registers.
 */
import { UIModule } from '../../../ui/frame/UIModule';
import { hideOnNewMap } from '../../../world/scene/hideOnNewMap';

export class CrossHallModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./CrossActivityMediator')).CrossActivityMediator,
  ];

  protected override registerN() {
    hideOnNewMap(this);
  }
}
