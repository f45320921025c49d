/*
 * Gives the shared resolve page the dragon set's own table to work from.
 */
import { Global } from '../../core/Global';
import { ResolvePage } from '../../ui/resolve/ResolvePage';

export class DragonResolveMediator extends ResolvePage {
  override get mdrName() {
    return 'DragonResolveMediator';
  }

  protected getfunctable() {
    return Global.model.dragonEquip.dragonresolve;
  }
}
