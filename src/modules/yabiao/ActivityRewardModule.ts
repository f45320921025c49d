import { TaskStatusEnum } from '#proto/task';
import { ActivityIds } from '../../core/ActivityIds';
import { TEXT_BOUND_MONEY, TEXT_TEN_THOUSAND } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, dialog, image, label } from '../../kit/display/layout';
import { dialogGround, dialogInset } from '../../ui/frame/dialogFrame';
import { color, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { leavingNote } from '../../ui/widgets/leavingNote';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { awardItemIds } from './tables';
import { LimitActivityEnum } from './terms';

const TEXT_PRESTIGE = 3091;
const Tip = { ARRIVED: 202, ONCE_MORE: 477, NONE_LEFT: 478 };
const WAN = 10_000;
/** Seconds for which it waits for his press. */
const STAY = 30;
const { top, side, bottom } = dialogInset;
const amount = { ...text.heading, color: color.enough, x: 350 } as const;

const ActivityRewardUI = dialog(
  'ui.modules.LimitActivity.ActivityRewardUI',
  box({ width: 500, height: 400 }, [
    dialogGround('Yabiao/endTitle.png'),
    image({ skin: 'bigImage/Yabiao/EndBg.png', x: side, y: top, width: 440, height: 150 }),
    rewardRow({ name: 'list_award', x: 76, y: 230, width: 140 }),
    label({ name: 'lb_content1', ...text.caption, x: 256, y: 222 }),
    label({ name: 'lb_contentnum1', ...amount, y: 220 }),
    label({ name: 'lb_content2', ...text.caption, x: 256, y: 254 }),
    label({ name: 'lb_contentnum2', ...amount, y: 252 }),
    label({ name: 'lb_lost', ...text.caption, color: color.short, x: 256, y: 286 }),
    mainButton({ name: 'btn_reward', label: '领取奖励', centerX: 0, bottom, width: 170, height: 54 }),
    leavingNote({ pattern: '{time}后自动领取', right: side, bottom: bottom + 18, width: 130 }),
  ]),
);

const shortForm = (count: string) =>
  Number(count) >= WAN ? Number(count) / WAN + Lang.get(TEXT_TEN_THOUSAND) : count;

/** The cart has arrived: claims its reward, and offers another escort or the way home. */
export class ActivityRewardModule extends UIBase<InstanceType<typeof ActivityRewardUI>, number | undefined> {
  override get mdrName() {
    return 'ActivityRewardModule';
  }

  /** `type` is one of `LimitActivityEnum`. */
  override show(type?: number) {
    if (this.isShow) return;
    if (type === undefined) this.hide();
    else if (Global.model.entityMgr.getMainBiaoche()) super.show(Number(type));
  }

  protected override initMdr() {
    const ui = (this._view = new ActivityRewardUI());
    this.mobileScaleShow(ui);
    ui.btn_reward.on('click', this, this.claim);
    // The scene opens it only once for an arrival: a click beside it must not lose the reward.
    ui.closeHandler = (how) => how === 'side' && this.claim();
  }

  protected override registerN() {
    this.subscribe(EventEnum.YABIAO_END, this.ended);
  }

  /** A cart that can be handed in is no longer under way, and its reward still waits. */
  private ended() {
    if (Global.model.yabiao.status !== TaskStatusEnum.COMPLETED) this.hide();
  }

  protected override opened(type: number | undefined) {
    const ui = this._view;
    const { autoPlay, tips, yabiao, yabiaoProxy } = Global.model;
    if (type !== LimitActivityEnum.YABIAO) return;
    autoPlay.stopAutoYabiao();
    tips.showTip(Tip.ARRIVED);
    // Who leaves it to that is asked nothing, and goes on by himself.
    ui.lb_leaving.start(STAY, () => {
      yabiaoProxy.finishYabiaoRqst();
      this.hide();
    });
    if (!yabiao.cart) return;
    ui.lb_content1.text = Lang.get(TEXT_BOUND_MONEY);
    ui.lb_content2.text = Lang.get(TEXT_PRESTIGE);
    [ui.lb_contentnum1.text, ui.lb_contentnum2.text] = yabiao.pay.map(shortForm);
    // The page has promised him all of it.
    ui.lb_lost.text = yabiao.lost ? `途中被劫走${yabiao.lost}%` : '';
    ui.list_award.showItems(awardItemIds.map((id) => [id]));
  }

  private claim() {
    const { assist, daily, tips, user, yabiao, yabiaoProxy } = Global.model;
    if (this._params !== LimitActivityEnum.YABIAO) return;
    const { oneMoreAgain, backMainTower } = yabiao.yabiaoConfig;
    const hasMore = yabiao.leftCount > 0 && daily.checkIsOpen(ActivityIds.ESCORT);
    const question = hasMore ? Tip.ONCE_MORE : Tip.NONE_LEFT;
    yabiaoProxy.finishYabiaoRqst();
    this.hide();
    // The question would lie over his revival, which leads him away from here anyway.
    if (user.death) return;
    tips.showTip(question, (yes) => {
      if (hasMore && yes) assist.toLink(oneMoreAgain);
      // Each question says which answer leads to town. For the realm the escort is over, though its answer may be on the way.
      else if (hasMore || yes) SceneProxy.instance.realSendSwitchMap(backMainTower);
    });
  }
}
