/*
 * Draws one row of the list of timed activities and sends the player into the activity when its
 * button is pressed. The list hands over an activity through dataSource, whose setter refills the
 * named parts, and the click handler reads the same field later. The frame img_chosen starts
 * hidden and is left alone here, as the page's render handler turns it on for the chosen index.
 */
import { Global } from '../../../core/Global';
import { box, image, label, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { ActivityStatus, type HuodongTempVo } from '../HuodongTempVo';

const size = { width: 664, height: 120 } as const;
const line = { ...text.overlay, fontSize: fontSize.body } as const;

const LimitActivityItemUI = view(
  'ui.modules.Daily.LimitActivityItemUI',
  box(size, [
    image({ name: 'img_bg', ...size }),
    image({ skin: 'bigImage/Daily/GrayMask.png', ...size }),
    image({ name: 'img_icon', x: gap.edge, y: 12, width: 96, height: 96 }),
    label({ name: 'lb_name', ...text.title, x: 128, y: 16 }),
    label({ name: 'lb_time', ...line, x: 128, y: 56 }),
    label({ name: 'lb_daily', ...line, color: color.caption, text: '活跃度：', x: 128, y: 84 }),
    label({ name: 'lb_dailyValue', ...line, color: color.enough, x: 206, y: 84 }),
    image({ name: 'img_jinxingzhong', skin: 'Daily/running.png', x: 404, y: -4 }),
    mainButton({ name: 'btn_go', label: '前 往', right: gap.wide, centerY: 0, width: 130 }),
    image({ name: 'img_chosen', skin: 'Common/xuanzhong.png', ...size, visible: false }),
  ]),
);

/** A timed activity in the list. */
export class LimitActivityItem extends LimitActivityItemUI {
  private _activity: HuodongTempVo | undefined;

  constructor() {
    super();
    // Bound once, as the handler looks up the current activity when pressed. Binding it in the
    // setter would add a handler for each activity the row is given, and one press would then send
    // several requests.
    this.btn_go.on('click', this, () => {
      if (this._activity) Global.model.dailyProxy.sendEnterHuodong(this._activity.id);
    });
  }

  get dataSource(): HuodongTempVo | undefined {
    return this._activity;
  }
  set dataSource(activity: HuodongTempVo | undefined) {
    this._activity = activity;
    // This comes before the early return, so a row that loses its activity disappears instead of
    // keeping the old texts.
    this.visible = !!activity;
    if (!activity) return;
    const points = Global.model.daily.getLimitActivity(activity.id);
    this.img_bg.skin = activity.image;
    this.img_icon.skin = activity.iconUrl;
    this.lb_name.text = activity.huodongName;
    this.img_jinxingzhong.visible = activity.status === ActivityStatus.OPEN;
    // The first text is for the row; the second goes to the detail panel of the page.
    this.lb_time.text = activity.timeDescArr[0];
    // Pressed, it tells from when on, or from which level.
    this.btn_go.gray = !!activity.refusalToMe;
    // Caption and number go together: with 0 points both are hidden, so the text set below is not
    // seen.
    this.lb_daily.visible = this.lb_dailyValue.visible = points !== 0;
    this.lb_dailyValue.text = points;
  }
}
