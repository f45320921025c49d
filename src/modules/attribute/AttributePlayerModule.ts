import { Global } from '../../core/Global';
import { build, label } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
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

  protected override initMdr() {
    super.initMdr();
    // Where his own panel has more tabs. Without it, rows of question marks look like an answer that failed.
    const besideTab = { right: gap.edge, y: 10, height: gap.thumb, valign: 'middle' } as const;
    this._view.addChild(build(label({ ...text.hint, text: '详细属性仅本人可见', ...besideTab })));
  }

  protected get power() {
    return Global.model.viewPlayer.sourceData?.zhandouli ?? 0;
  }
}
