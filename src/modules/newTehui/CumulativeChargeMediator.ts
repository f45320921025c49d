/*
 * Shows the rewards for the sum recharged during an event, on the page shared with consumption. It
 * adds only its own sum, row type, picture and heading.
 */
import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { Lang } from '../../core/Lang';
import { dateSpan } from '../../ui/activity/activityTexts';
import { CumulativePage } from './CumulativePage';
import { CumulativeChargeRender } from './rows';

const TEXT_LASTING = 3345;
/** The events that show their dates. */
const dated = ['hfhd007', 'xqth03', 'khqd014'];

export class CumulativeChargeMediator extends CumulativePage {
  override get mdrName() {
    return 'CumulativeChargeMediator';
  }

  /**
   * The recharged gold is shown as money; a sum not yet known counts as 0.
   */
  protected get total() {
    return NumberUtils.getRmbByGold(this._panelVo.totalRecharge ?? 0);
  }

  protected override initMdr() {
    // The base method creates the view, so it must run before anything is set on it.
    super.initMdr();
    const ui = this._view;
    ui.img_bg.skin = 'bigImage/NewTehui/charge.png';
    ui.list_item.itemRender = CumulativeChargeRender;
    ui.lb_text1.text = '活动期间已充值：';
    ui.btn_charge.on('click', this, () => Global.model.user.showChargeWindow());
  }

  protected override showHeading() {
    super.showHeading();
    const row = this._panelVo.mainData;
    // An event outside the list, or one whose row is absent, gets the standing text instead of
    // dates.
    this._view.lb_time.text = row && dated.includes(row.id) ? dateSpan(row) : Lang.get(TEXT_LASTING);
  }
}
