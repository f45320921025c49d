/*
 * Gives the shared panel its three pages and its power from the player's own data.
 */
import { Global } from '../../core/Global';
import { AttributeBasicMediator } from './AttributeBasicMediator';
import { AttributeFashionMediator } from './AttributeFashionMediator';
import { AttributeOtherMediator } from './AttributeOtherMediator';
import { AttributePanel } from './AttributePanel';
import { ownSheet } from './sheets';

/** The player's own attributes. */
export class AttributeModule extends AttributePanel {
  /**
   * In the order of the tab pictures. The sheet is handed over uncalled, since it reads the models
   * at each call.
   */
  protected readonly pages = [
    new AttributeBasicMediator(ownSheet),
    new AttributeOtherMediator(),
    new AttributeFashionMediator(),
  ];

  override get mdrName() {
    return 'AttributeModule';
  }

  protected get power() {
    // Read whenever a tab opens, so the user data must be there by then.
    return Global.model.user.userData!.power;
  }
}
