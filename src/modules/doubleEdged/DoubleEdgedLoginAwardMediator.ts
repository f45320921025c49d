/*
 * Shows the festival page that rewards days of logging in: a row for each of the page's subs, and
 * above them the number of days so far. The page passes its subs to the list, and the row class
 * names the day each belongs to.
 */
import { Lang } from '../../core/Lang';
import { box, label, list, view } from '../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { nthDay } from '../../ui/activity/activityTexts';
import type { SubState } from '../../ui/activity/claims';
import { SubRow, type SubText } from '../../ui/activity/SubRow';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';

const TEXT_DAYS_LOGGED_IN = 3350;

export class DoubleEdgedLoginAwardItemRender extends SubRow {
  /**
   * otherparam is the day as text; "3" is made the number 3 before nthDay words it. No note is
   * given.
   */
  protected describe({ subData }: SubState): SubText {
    return { title: nthDay(Number(subData.otherparam)) };
  }
}

const DoubleLoginAwardUI = view(
  'ui.modules.DoubleEdgedActivity.DoubleLoginAwardUI',
  box(pageSize, [
    ...activityHead('bigImage/DoubleEdgedActivity/login.jpg'),
    label({ name: 'lb_day', ...text.overlay, x: gap.wide, y: 116 }),
    list({ name: 'list_item', cell: DoubleEdgedLoginAwardItemRender, ...activityBody, ...rowList }),
  ]),
);

export class DoubleEdgedLoginAwardMediator extends ActivityPage<InstanceType<typeof DoubleLoginAwardUI>> {
  override get mdrName() {
    return 'DoubleEdgedLoginAwardMediator';
  }

  protected override initMdr() {
    this._view = new DoubleLoginAwardUI();
  }

  protected onUpDateInfo() {
    this._view.list_item.array = this.subs;
    // On this page the panel's count is the days logged in, put into the text by Lang.get.
    this._view.lb_day.text = Lang.get(TEXT_DAYS_LOGGED_IN, this._panelVo.count);
  }
}
