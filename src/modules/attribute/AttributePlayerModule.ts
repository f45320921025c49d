import { Global } from '../../core/Global';
import { AttributeBasicMediator } from './AttributeBasicMediator';
import { AttributePanel } from './AttributePanel';
import { viewedSheet } from './sheets';

class AttributePlayerBasicMediator extends AttributeBasicMediator {
  override get mdrName() {
    return 'AttributePlayerBasicMediator';
  }
}

/** Of the player who is looked at: his power and level; the rest he keeps to himself. */
export class AttributePlayerModule extends AttributePanel {
  protected readonly pages = [new AttributePlayerBasicMediator(viewedSheet)];

  override get mdrName() {
    return 'AttributePlayerModule';
  }

  protected get power() {
    return Global.model.viewPlayer.sourceData?.zhandouli ?? 0;
  }
}
