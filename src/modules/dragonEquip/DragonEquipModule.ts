import { UIModule } from '../../ui/frame/UIModule';

export class DragonEquipModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ExchangDragonEquipMediator')).ExchangDragonEquipMediator,
    async () => (await import('./DragonEquipMediator')).DragonEquipMediator,
    async () => (await import('./DragonResolveMediator')).DragonResolveMediator,
  ];

  /** Also while it is open. */
  override jump(page: number, params?: unknown) {
    if (this.isShow) this.listIndex = page - 1;
    else super.jump(page, params);
  }
}
