import { UIModule } from '../../../ui/frame/UIModule';
import { hideOnNewMap } from '../../../world/scene/hideOnNewMap';

/** The tower is its only activity. */
export class CrossHallModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./EmpyrealActivityMediator')).EmpyrealActivityMediator,
  ];

  protected override registerN() {
    hideOnNewMap(this);
  }
}
