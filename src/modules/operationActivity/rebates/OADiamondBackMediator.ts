/*
 * Sets a list of return rates on the left beside a panel with two figures on the right, the gold
 * spent and the gold coming back. The rates come from the sub-activities, while both figures come
 * from the panel's own data. Once the event no longer runs, a notice takes the place of the
 * figures and the list stays.
 */
import { Lang } from '../../../core/Lang';
import { box, image, label, list, view } from '../../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import type { SubState } from '../../../ui/activity/claims';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';

/**
 * The rows, the list and the right column are all measured from this width, so a change moves them
 * together.
 */
const TIERS_WIDTH = 660;

const DiamondBackDecUI = view(
  'ui.modules.OperationActivity.DiamondBackDecUI',
  box({ width: TIERS_WIDTH, height: 74 }, [
    image({ skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_dec', ...text.value, x: gap.wide, centerY: 0 }),
    label({ ...text.caption, text: '返还', right: 110, centerY: 0 }),
    label({ name: 'lb_num', ...text.title, color: color.gold, right: gap.wide, centerY: 0 }),
  ]),
);

export class OADiamondBackDecRender extends DiamondBackDecUI {
  /**
   * A cell that is given no entry keeps what it last showed.
   */
  set dataSource(sub: SubState | undefined) {
    if (!sub) return;
    // A blank field is passed on as it is, so no text is looked up for it and no lone percent sign
    // appears. An `otherparam` of 0.125 becomes "12.50" and then 12.5, as the outer `Number` drops
    // the trailing zero.
    const { clientParam, otherparam } = sub.subData;
    this.lb_dec.text = clientParam && Lang.get(clientParam);
    // 0.07 times 100 is not quite 7.
    this.lb_num.text = otherparam && `${Number((parseFloat(otherparam) * 100).toFixed(2))}%`;
  }
}

/**
 * The right column starts one gap after the list and takes the width that is left. The spread has
 * to come first, or `activityBody` could override `x` and `width`.
 */
const side = {
  ...activityBody,
  x: TIERS_WIDTH + gap.item,
  width: pageSize.width - TIERS_WIDTH - gap.item,
} as const;
const figure = { ...text.title, fontSize: fontSize.huge, centerX: 0 } as const;

const DiamondBackUI = view(
  'ui.modules.OperationActivity.DiamondBackUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/back.jpg'),
    list({ name: 'list_dec', cell: OADiamondBackDecRender, ...activityBody, ...rowList, width: TIERS_WIDTH }),
    image({ skin: 'Common/panel.png', ...side }),
    box({ name: 'box_condition', ...side }, [
      label({ ...text.caption, text: '已消费元宝', centerX: 0, y: 56 }),
      label({ name: 'lb_consume', ...figure, y: 92 }),
      image({ skin: 'Common/line.png', centerX: 0, y: 180 }),
      label({ ...text.caption, text: '可返还元宝', centerX: 0, y: 226 }),
      label({ name: 'lb_back', ...figure, color: color.enough, y: 262 }),
    ]),
    label({
      name: 'lb_expire',
      ...text.heading,
      ...side,
      text: '活动已结束',
      align: 'center',
      valign: 'middle',
    }),
  ]),
);

/** What has been spent, and the part of it that comes back. */
export class OADiamondBackMediator extends ActivityPage<InstanceType<typeof DiamondBackUI>> {
  override get mdrName() {
    return 'OADiamondBackMediator';
  }

  protected override initMdr() {
    this._view = new DiamondBackUI();
  }

  protected onUpDateInfo() {
    const { _view: ui, _panelVo: panel } = this;
    ui.list_dec.array = this.subs;
    // Here the spending is read from `count`, not from `totalRecharge`.
    ui.lb_consume.text = String(panel.count);
    ui.lb_back.text = String(panel.param);
    // Both nodes fill the same rectangle, so just one of them may be visible at a time.
    ui.box_condition.visible = this.isRunning;
    ui.lb_expire.visible = !this.isRunning;
  }
}
