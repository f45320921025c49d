import { UIModule } from '../../ui/frame/UIModule';

/** The treasure hunt, and the store into which its prizes go. */
export class TreasureModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./TreasureMediator')).TreasureMediator,
    async () => (await import('./TreasureWarehouseMediator')).TreasureWarehouseMediator,
  ];

  override get mdrName() {
    return 'TreasureModule';
  }
}
