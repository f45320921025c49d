import { UIModule } from '../../ui/frame/UIModule';

export class DragonEquipModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ExchangDragonEquipMediator')).ExchangDragonEquipMediator,
    async () => (await import('./DragonEquipMediator')).DragonEquipMediator,
    async () => (await import('./DragonResolveMediator')).DragonResolveMediator,
  ];
}
