/*
 * Runs the page where a cart is raised and sent off. Clicks only send requests or show tips; the
 * numbers come from `Global.model.yabiao`, which the server's answers fill, and `YABIAO_INFO` then
 * brings `redraw`. A change of the bag redraws the token counts alone.
 */
import { TaskStatusEnum } from '#proto/task';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Label } from '../../kit/display/Label';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { currencyOf } from '../../ui/widgets/currency';
import { TIP_NO_ESCORT_LEFT } from './tables';
import { YabiaoUI } from './YabiaoUI';

const TIP_DIGGING = 682;

/** The carts of all qualities: the player raises his own, and sets out with it. */
export class YabiaoMediator extends UIBase<InstanceType<typeof YabiaoUI>> {
  override get mdrName() {
    return 'YabiaoMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new YabiaoUI());
    // Only the server chooses the cart.
    ui.list_biaoche.mouseEnabled = false;
    ui.btn_refresh.on('click', this, () => this.refreshCart(false));
    ui.btn_onekeyRefresh.on('click', this, () => this.refreshCart(true));
    ui.btn_start.on('click', this, this.start);
  }

  protected override registerN() {
    this.subscribe(EventEnum.YABIAO_INFO, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.showTokens);
  }

  protected override opened() {
    const { yabiaoArrs } = Global.model.yabiao;
    const minutes = yabiaoArrs[0]?.limitTime;
    this._view.lb_rules.text = `玩法说明：刷新品质提升等级，品质越高奖励越丰富，每次护送时间为${minutes}分钟，超时则任务失败`;
    this._view.list_biaoche.array = yabiaoArrs;
    // The answer comes later and redraws through `YABIAO_INFO`; until then the page shows what the
    // model already holds.
    Global.model.yabiaoProxy.getYabiaoInfoRqst();
    this.redraw();
  }

  private redraw() {
    const ui = this._view;
    const { curQuality, status, leftCount, yabiaoConfig } = Global.model.yabiao;
    // Qualities count from 1 and the list from 0: quality 3 selects index 2. Before the server has
    // told, quality 0 gives -1, which is no cell's index.
    ui.list_biaoche.selectedIndex = curQuality - 1;
    ui.btn_start.disabled = status === TaskStatusEnum.ACCEPTED;
    // One escort left is enough, so the colour can't go by the default `count >= of`: 1 of 3 would
    // look short.
    showCount(ui.lb_leftTime, leftCount, yabiaoConfig.totalCount, leftCount > 0);
    this.showTokens();
  }

  private showTokens() {
    showCount(this._view.lb_consume, tokensHeld(), tokensFor(false));
    showCount(this._view.lb_onekeyConsume, tokensHeld(), tokensFor(true));
  }

  private refreshCart(isOnekey: boolean) {
    const { yabiao, yabiaoProxy, tips } = Global.model;
    if (yabiao.leftCount <= 0) tips.showTip(TIP_NO_ESCORT_LEFT);
    else if (yabiao.curQuality >= yabiao.yabiaoArrs.length) tips.showCommonTip('镖车已是最高品质');
    else if (currencyOf(yabiao.yabiaoConfig.consumeId).check(tokensFor(isOnekey)))
      yabiaoProxy.refreshYabiaoRqst(isOnekey);
  }

  private start() {
    const { yabiaoProxy, tips } = Global.model;
    // Where no `dig` is contributed, the test gives undefined and the escort is requested.
    if (contributions.dig?.isUnderWay()) tips.showTip(TIP_DIGGING);
    else yabiaoProxy.startYabiaoRqst();
  }
}

const tokensHeld = () => Global.model.props.getPropCount(Global.model.yabiao.yabiaoConfig.consumeId);

function tokensFor(isOnekey: boolean): number {
  // A single refresh has a fixed price, while going to the top at once is priced by the present
  // cart; with no cart yet it counts as 0.
  const { cart, yabiaoConfig } = Global.model.yabiao;
  return isOnekey ? (cart?.onekeyNeed ?? 0) : yabiaoConfig.consumeCount;
}

function showCount(label: Label, count: number, of: number, isEnough = count >= of) {
  label.text = `${count}/${of}`;
  label.color = isEnough ? color.enough : color.short;
}
