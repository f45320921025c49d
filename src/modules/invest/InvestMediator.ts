/*
 * Shows one investment plan with its list of rewards and the means to buy it: a gold price with a
 * button, or a payment button for the paid plan. flushData sets the page for a plan, empties it
 * and asks the realm; the INVEST_INFO event then runs update, which fills the list and sets the
 * buttons from the invest model. Later events run the same update without moving the list.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { payButton } from '../../ui/widgets/PayButton';
import { priced } from '../../ui/widgets/Price';
import { setInviting } from '../../ui/widgets/setInviting';
import { InvestDailyItem } from './InvestDailyItem';
import { PAID_PLAN, PAID_PLAN_ROW } from './terms';

const TIP_PAY = 723;
const TIP_SPEND = 411;
const BOUGHT = '已投资';
const { width } = pageSize;
const LIST_Y = 156;
const FOOT_Y = 496;

const InvestUI = view(
  'ui.modules.Invest.InvestUI',
  box(pageSize, [
    image({ name: 'img_bg', skin: 'bigImage/Invest/plan0.png', width, height: 150 }),
    list({
      name: 'list_daily_lv_award',
      cell: InvestDailyItem,
      y: LIST_Y,
      width,
      height: FOOT_Y - LIST_Y,
      spaceY: gap.tight,
    }),
    label({ ...text.hint, x: gap.wide, bottom: 18, text: '每日返还仅限当天领取' }),
    priced(
      { name: 'box_invest', right: gap.edge, y: FOOT_Y },
      { name: 'price' },
      mainButton({ name: 'btn_invest', label: '立即投资' }),
    ),
    payButton({ name: 'pay', right: gap.edge, bottom: 0, width: 200, visible: false }),
  ]),
);

/** A plan: what it returns, and the button that buys it. It is shown with the plan's type. */
export class InvestMediator extends UIBase<InstanceType<typeof InvestUI>, number> {
  /**
   * The plan on show. flushData sets it before goldPrice is read, since the price depends on it.
   */
  private _type = 0;

  override get mdrName() {
    return 'InvestMediator';
  }

  /**
   * The setting holds one price per plan, separated by commas: "300,500" gives 300 for plan 0 and
   * 500 for plan 1. A missing setting or entry gives 0.
   */
  private get goldPrice() {
    return Number(Global.model.user.getGameSetVo('investDiamondNum')?.value.split(',')[this._type] ?? 0);
  }

  protected override initMdr() {
    this._view = new InvestUI();
    this._view.btn_invest.on('click', this, this.buy);
    this._view.pay.question = [TIP_PAY];
  }

  protected override registerN() {
    this.subscribe(EventEnum.INVEST_INFO, this.update);
  }

  protected override opened(type: number) {
    this.flushData(type);
  }

  override flushData(type = 0) {
    const ui = this._view;
    const { investProxy } = Global.model;
    this._type = type;
    // Number(isPaid) picks plan1.png for the paid plan and plan0.png for any other, and exactly
    // one of the two ways to buy is visible.
    const isPaid = type === PAID_PLAN;
    ui.img_bg.skin = `bigImage/Invest/plan${Number(isPaid)}.png`;
    ui.box_invest.visible = !isPaid;
    ui.pay.visible = isPaid;
    ui.price.show(MoneyType.GOLD, this.goldPrice);
    ui.pay.show(PAID_PLAN_ROW, '投资');
    // Emptying the list removes the other plan's lines and also marks the next answer as the
    // first, which update tells by the list's length.
    ui.list_daily_lv_award.array = [];
    // Until the answer, the model may hold the other plan.
    for (const button of [ui.btn_invest, ui.pay.button]) {
      button.disabled = true;
      setInviting(button, false);
    }
    // The answer does not come back here but through the INVEST_INFO subscription.
    this.inquire(() => investProxy.getInvestInfo(type));
  }

  private update() {
    const { btn_invest, pay, price, list_daily_lv_award: lines } = this._view;
    const { invest } = Global.model;
    // Both ways to buy are brought up to date whichever is visible; flushData has already chosen
    // between them.
    btn_invest.disabled = invest.isInvest;
    price.visible = !invest.isInvest;
    btn_invest.label = invest.isInvest ? BOUGHT : '立即投资';
    if (invest.isInvest) pay.close(BOUGHT);
    else pay.show(PAID_PLAN_ROW, '投资');
    for (const button of [btn_invest, pay.button]) setInviting(button, !invest.isInvest);
    // Has to be read before the list is filled below, or no answer would ever count as the first.
    const isFirstAnswer = !lines.length;
    // On the first answer the list jumps to the first line with something to claim. With -1 it
    // stays where it is.
    const first = invest.getDayVipAwardIndex(this._type);
    lines.array = invest.getAward(this._type);
    // Later ones leave it where he has scrolled to.
    if (isFirstAnswer && first >= 0) lines.scrollTo(first);
  }

  /**
   * Goes on only if the price check passes, then asks before spending. The plan is fixed at the
   * press, while isInvest is read again on confirmation because an answer may have arrived while
   * the question was open.
   */
  private buy() {
    const { tips, invest, investProxy } = Global.model;
    const { _type: type, goldPrice } = this;
    if (this._view.price.check())
      tips.showTip(TIP_SPEND, (yes) => yes && !invest.isInvest && investProxy.activeInvest(type), goldPrice);
  }
}
