import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, label, view } from '../../../kit/display/layout';
import { AppModule } from '../../../ui/AppModule';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { UIEnum } from '../../../ui/UIEnum';
import { UIHelper } from '../../../ui/UIHelper';
import { UIManager } from '../../../ui/UIManager';
import { sideButton } from '../../../ui/widgets/controls';
import { BUTTON } from '../../../ui/widgets/setInviting';
import { ActivityStatus } from '../HuodongTempVo';
import type { HuoyueduTaskViewVo } from '../HuoyueduTaskViewVo';
import { HuoyueduOpt, type HuoyueduTaskVo } from '../tables';
import { DailyActivitityTip } from './DailyActivitityTip';
import { taskLook } from './taskLook';

const TEXT_POINTS = 3720;
const GLOW = 'CommBtnEffect02';
const LABELLED = 1;
/** Tasks whose go button leaves the window open. */
const KEEP_WINDOW = [9, 10];

const size = { width: 341, height: 104 } as const;
const key = { width: 100, height: gap.thumb } as const;
/** Where its points stand; lower while it says above them when it opens. */
const POINTS_Y = 62;
const LOWER = 8;
const small = { ...text.caption, fontSize: fontSize.small } as const;

const DailyTaskItemUI = view(
  'ui.modules.Daily.DailyTaskItemUI',
  box(size, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...size }),
    image({ name: 'img_icon', x: 10, y: 12, width: 80, height: 80 }),
    image({ name: 'img_labelicon', skin: 'Daily/LabelIcon01.png', visible: false }),
    label({ name: 'lb_name', ...text.heading, x: 98, y: 18 }),
    label({ name: 'lb_value', ...text.body, color: color.enough, x: 98, y: POINTS_Y }),
    label({ name: 'lb_opens', ...small, x: 98, y: 45 }),
    label({ name: 'lb_text1', ...small, x: 98, y: 50, width: 126, wordWrap: true, visible: false }),
    label({ name: 'lb_pro', ...small, right: 14, y: 22, width: 140, align: 'right' }),
    image({ name: 'img_unopen', skin: 'bigImage/Daily/GrayMask.png', ...size, visible: false }),
    image({ name: 'img_finish', skin: 'Daily/finished.png', right: 16, y: 2 }),
    box({ name: 'box_status', right: 12, y: 50, ...key }, [
      sideButton({ name: 'btn_status', singleClick: true, ...key }),
    ]),
  ]),
);

/** A daily task in the list. */
export class DailyActivitityRender extends DailyTaskItemUI {
  private _task: HuoyueduTaskViewVo | undefined;

  constructor() {
    super();
    this.btn_status.on('click', this, this.act);
    this.img_bg.on('click', this, () => {
      if (this._task) AppModule.getInstance().showView(DailyActivitityTip, this._task.id);
    });
  }

  get dataSource(): HuoyueduTaskViewVo | undefined {
    return this._task;
  }
  set dataSource(task: HuoyueduTaskViewVo | undefined) {
    this._task = task;
    this.visible = !!task;
    if (!task) return;
    const row = task.baseData;
    const { progress, showsPoints, hasButton, isOver, action } = taskLook(task);
    this.lb_name.text = row.name;
    this.img_icon.skin = row.iconUrl;
    this.img_labelicon.visible = row.showType === LABELLED;
    this.lb_text1.visible = !row.isTasktype;
    this.lb_text1.text = row.describe;
    this.lb_value.visible = showsPoints;
    this.lb_value.text = Lang.get(TEXT_POINTS, row.add);
    this.lb_pro.text = progress;
    this.img_unopen.visible = this.img_finish.visible = isOver;
    const opens = isOver || !hasButton || action === 'claim' ? '' : opening(row);
    this.lb_opens.text = opens;
    this.lb_value.y = opens ? POINTS_Y + LOWER : POINTS_Y;
    this.box_status.gray = isOver || !!opens;
    this.box_status.visible = hasButton;
    this.showClaim(action === 'claim');
  }

  private showClaim(isClaimable: boolean) {
    this.btn_status.skin = `Common/${isClaimable ? 'btn_red' : 'btn_blue'}.png`;
    this.btn_status.label = isClaimable ? '领 取' : '前 往';
    UIHelper.showBtnEffect(this.btn_status, isClaimable, GLOW, {
      scaleX: key.width / BUTTON.width,
      dotX: key.width - 18,
      dotY: -7,
    });
  }

  private act() {
    const { assist, dailyProxy } = Global.model;
    const task = this._task;
    if (!task) return;
    const { action } = taskLook(task);
    if (action === 'claim') dailyProxy.huoyueduOptRqst(HuoyueduOpt.TASK, task.id);
    else if (action === 'nobility') assist.toLink(GameEnum.LINK_ID_NOBLE);
    else if (action === 'go') goTo(task.baseData);
  }
}

/** When its activity opens next; nothing while it can be done, or for a task of all day. */
function opening({ condition_params: activityId }: HuoyueduTaskVo): string {
  const activity = Global.model.daily.huodongVos[activityId];
  return !activity || activity.status === ActivityStatus.OPEN ? '' : activity.nextStart;
}

function goTo({ id, isTasktype, task_trace, task_trace_param: link }: HuoyueduTaskVo) {
  const { assist, user } = Global.model;
  // Who is refused reads why, and chooses another task.
  if (link && !assist.toLink(link)) return;
  const leadsHere = user.linkVos[Number(link.split(',')[0])]?.magicPars[0] === UIEnum.DAILY;
  const stays = task_trace === GameEnum.OPEN || !isTasktype || KEEP_WINDOW.includes(id) || leadsHere;
  if (!stays) UIManager.hide(UIEnum.DAILY);
}
