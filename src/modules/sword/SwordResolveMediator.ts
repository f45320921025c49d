/*
 * Gives the common resolve page the sword table that it is to use.
 */
import { Global } from '../../core/Global';
import { ResolvePage } from '../../ui/resolve/ResolvePage';

export class SwordResolveMediator extends ResolvePage {
  override get mdrName() {
    return 'SwordResolveMediator';
  }

  protected getfunctable() {
    return Global.model.sword.swordResolve;
  }
}
