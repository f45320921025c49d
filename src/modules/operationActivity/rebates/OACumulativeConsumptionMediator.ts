/*
 * Lists tiers of spending under a header with the total spent so far. On each update the mediator
 * writes the total and hands `subs` to the list, whose cells are `SubRow`s that ask `describe` for
 * their words.
 */
import { box, label, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import type { SubState } from '../../../ui/activity/claims';
import { SubRow, type SubText } from '../../../ui/activity/SubRow';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, gap, text } from '../../../ui/theme';

export class OACumulativeConsumptionRender extends SubRow {
  /**
   * Only the title is given here. An `otherparam` of 500 makes it "累计消费 500 元宝".
   */
  protected describe({ subData }: SubState): SubText {
    return { title: `累计消费 ${subData.otherparam} 元宝` };
  }
}

const CumulativeConsumeUI = view(
  'ui.modules.OperationActivity.CumulativeConsumeUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/consume.jpg'),
    label({ ...text.overlay, text: '已消费元宝：', x: gap.wide, y: 116 }),
    label({ name: 'lb_num', ...text.overlay, color: color.gold, x: 126, y: 116 }),
    list({ name: 'list_award', cell: OACumulativeConsumptionRender, ...activityBody, ...rowList }),
  ]),
);

/** Tiers of spending. The server tells what has been spent in `totalRecharge`. */
export class OACumulativeConsumptionMediator extends ActivityPage<InstanceType<typeof CumulativeConsumeUI>> {
  override get mdrName() {
    return 'OACumulativeConsumptionMediator';
  }

  protected override initMdr() {
    this._view = new CumulativeConsumeUI();
  }

  protected onUpDateInfo() {
    // A total that is not there yet shows as 0, and the label needs it as text.
    this._view.lb_num.text = String(this._panelVo.totalRecharge ?? 0);
    this._view.list_award.array = this.subs;
  }
}
