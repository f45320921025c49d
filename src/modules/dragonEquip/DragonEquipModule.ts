/*
 * Holds the three pages of the dragon window and passes the window to hideOnNewMap. A page's code
 * is imported only when its loader is called.
 */
import { UIModule } from '../../ui/frame/UIModule';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';

export class DragonEquipModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ExchangDragonEquipMediator')).ExchangDragonEquipMediator,
    async () => (await import('./DragonEquipMediator')).DragonEquipMediator,
    async () => (await import('./DragonResolveMediator')).DragonResolveMediator,
  ];

  protected override registerN() {
    hideOnNewMap(this);
  }
}
