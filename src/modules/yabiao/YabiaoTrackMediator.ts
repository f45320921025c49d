/*
 * Shows what the running escort still pays and how long it has, and switches the automatic escort
 * on and off. `opened` fills the view, on opening and again with each `YABIAO_INFO`, so a loss to
 * robbers lowers the amounts shown. Whether the automatic escort runs is held by `autoPlay`, not
 * here; its start and stop events only switch the glow on `btn_auto`.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { TRACKER_WIDTH, trackerLine } from '../../ui/copy/trackerFrame';
import { HostedView } from '../../ui/HostedView';
import { fontSize, gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { UiModel } from '../../ui/UiModel';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';

const TIP_GIVE_UP = 201;
/**
 * Serves twice in `invite`: its `name` is passed on its own, and the whole object again for the
 * scale.
 */
const GLOW = { name: 'CommBtnEffect01', scaleX: 0.85, scaleY: 0.85 };

const size = { width: TRACKER_WIDTH, height: 204 } as const;
const key = { bottom: gap.item, height: gap.thumb, labelSize: fontSize.body } as const;

const TaskYabiaoUI = view(
  'ui.modules.ActivityTrack.TaskYabiaoUI',
  box({ ...size, mouseThrough: true }, [
    image({ skin: 'ActivityTrack/bg.png', ...size }),
    image({ skin: 'ActivityTrack/head.png', left: 4, right: 4, y: 6, height: 36 }),
    label({ name: 'lb_name', ...text.heading, y: 12, width: size.width, align: 'center' }),
    trackerLine('铜钱奖励', 'lb_yuanbao', 54),
    trackerLine('威望奖励', 'lb_shenwei', 84),
    label({ ...text.caption, text: '剩余时间', x: gap.edge, y: 114 }),
    countDown({
      name: 'lb_leftTime',
      format: 'minutes',
      right: gap.edge,
      y: 114,
      width: 100,
      align: 'right',
    }),
    sideButton({ name: 'btn_giveup', label: '放弃', x: gap.item, width: 72, ...key }),
    sideButton({ name: 'btn_transfer', label: '传送', x: 82, width: 72, ...key }),
    mainButton({ name: 'btn_auto', label: '自动护送', right: gap.item, width: 109, ...key }),
  ]),
);

/** While an escort is under way: what it earns, the time left, and the ways to go on or to end it. */
export class YabiaoTrackMediator extends HostedView<InstanceType<typeof TaskYabiaoUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}ActivityTrack.atlas`];

  override get mdrName() {
    return 'YabiaoTrackMediator';
  }

  override hide() {
    // Hiding a view that isn't shown must leave the automatic escort alone.
    if (this.isShow) Global.model.autoPlay.stopAutoYabiao();
    super.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new TaskYabiaoUI());
    ui.btn_auto.on('click', this, this.escort);
    ui.btn_giveup.on('click', this, this.giveUp);
    ui.btn_transfer.on('click', this, this.transfer);
  }

  protected override registerN() {
    this.subscribe(EventEnum.YABIAO_INFO, this.opened);
    this.subscribe(EventEnum.START_AUTO_YABIAO, () => this.invite(false));
    this.subscribe(EventEnum.STOP_AUTO_YABIAO, () => this.invite(true));
  }

  protected override opened() {
    const ui = this._view;
    const { cart, pay, startTime } = Global.model.yabiao;
    // Without a cart, as before the server has told a quality that the table knows, the view stays
    // as it was.
    if (!cart) return;
    ui.lb_name.text = cart.name;
    [ui.lb_yuanbao.text, ui.lb_shenwei.text] = pay;
    // Both are milliseconds: with a limit of 20 minutes the end is `startTime` + 1,200,000.
    ui.lb_leftTime.until(startTime + cart.lasts);
    this.invite(!isEscorting());
  }

  private invite(isIdle: boolean) {
    UIHelper.showBtnEffectWithoutRedDot(this._view.btn_auto, isIdle, GLOW.name, GLOW);
  }

  private escort() {
    const { autoPlay, entityMgr, yabiaoProxy, tips } = Global.model;
    if (isEscorting()) return tips.showCommonTip('自动护送中');
    // With no cart of his in the scene, the server is asked for its place. The answer comes later,
    // and auto play starts without waiting for it.
    if (!entityMgr.getMainBiaoche()) yabiaoProxy.getBiaocheInfoRqst();
    autoPlay.startAutoYabiao();
  }

  private giveUp() {
    const { tips, yabiaoProxy } = Global.model;
    tips.showTip(TIP_GIVE_UP, (yes) => {
      if (yes) yabiaoProxy.giveUpYabiaoRqst();
    });
  }

  private transfer() {
    const { autoPlay, entityMgr, systems, yabiaoProxy } = Global.model;
    // The automatic escort and the walk are stopped before the request goes out, so that neither
    // goes on moving the player meanwhile.
    autoPlay.stopAutoYabiao();
    systems.findPathSystem.stopEntityMove(entityMgr.getMainChar());
    yabiaoProxy.flyToYabiaoRqst();
  }
}

/**
 * Not the same as an escort being under way: the status may be `ACCEPTED` while the player does
 * something else.
 */
const isEscorting = () => Global.model.autoPlay.myState === GameEnum.AUTO_YABIAO;
