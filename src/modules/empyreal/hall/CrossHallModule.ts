import { UIModule } from '../../../ui/frame/UIModule';

/** The tower is its only activity. */
export class CrossHallModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./EmpyrealActivityMediator')).EmpyrealActivityMediator,
  ];
}
