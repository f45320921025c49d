import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { doPay } from '../../core/helpers/shortcuts';
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { currencyOf } from '../../ui/widgets/currency';
import { price } from '../../ui/widgets/Price';
import { setInviting } from '../../ui/widgets/setInviting';
import { InvestDailyItem } from './InvestDailyItem';
import { PAID_PLAN, PAID_PLAN_ROW } from './terms';

const TIP_PAY = 723;
const TIP_SPEND = 411;
const { width, height } = pageSize;

const InvestUI = view(
  'ui.modules.Invest.InvestUI',
  box(pageSize, [
    image({ name: 'img_bg', skin: 'bigImage/Invest/plan0.png', width, height: 150 }),
    list({
      name: 'list_daily_lv_award',
      cell: InvestDailyItem,
      y: 156,
      width,
      height: height - 220,
      spaceY: gap.tight,
    }),
    label({ ...text.hint, x: gap.wide, bottom: 18, text: '每日返还仅限当天领取' }),
    price({ name: 'price', right: 196, bottom: 11 }),
    label({ name: 'lb_diamond_num', ...text.heading, right: 196, bottom: 14 }),
    mainButton({ name: 'btn_invest', label: '立即投资', right: gap.edge, bottom: 0 }),
  ]),
);

/** A plan: what it returns, and the button that buys it. It is shown with the plan's type. */
export class InvestMediator extends UIBase<InstanceType<typeof InvestUI>, number> {
  private _type = 0;

  override get mdrName() {
    return 'InvestMediator';
  }

  private get goldPrice() {
    return Number(Global.model.user.getGameSetVo('investDiamondNum')?.value.split(',')[this._type] ?? 0);
  }

  protected override initMdr() {
    this._view = new InvestUI();
    this._view.btn_invest.on('click', this, this.buy);
  }

  protected override registerN() {
    this.subscribe(EventEnum.INVEST_INFO, this.update);
  }

  protected override opened(type: number) {
    this.flushData(type);
  }

  override flushData(type = 0) {
    const ui = this._view;
    const { investProxy, props, user } = Global.model;
    this._type = type;
    const isPaid = type === PAID_PLAN;
    ui.img_bg.skin = `bigImage/Invest/plan${Number(isPaid)}.png`;
    ui.price.visible = !isPaid;
    ui.price.show(MoneyType.GOLD, this.goldPrice);
    ui.lb_diamond_num.text = isPaid
      ? `${user.topUpVo[PAID_PLAN_ROW]?.id}${props.getPropVoByID(props.TOPUP_ITEM)?.name}`
      : '';
    ui.list_daily_lv_award.array = [];
    // Until the answer, the model may hold the other plan.
    ui.btn_invest.disabled = true;
    setInviting(ui.btn_invest, false);
    this.inquire(() => investProxy.getInvestInfo(type));
  }

  private update() {
    const { btn_invest, price, lb_diamond_num: money, list_daily_lv_award: lines } = this._view;
    const { invest } = Global.model;
    btn_invest.disabled = invest.isInvest;
    price.visible = !invest.isInvest && this._type !== PAID_PLAN;
    money.visible = !invest.isInvest;
    btn_invest.label = invest.isInvest ? '已投资' : '立即投资';
    setInviting(btn_invest, !invest.isInvest);
    const isFirstAnswer = !lines.length;
    const first = invest.getDayVipAwardIndex(this._type);
    lines.array = invest.getAward(this._type);
    // Later ones leave it where he has scrolled to.
    if (isFirstAnswer && first >= 0) lines.scrollTo(first);
  }

  private buy() {
    const { tips, invest, investProxy } = Global.model;
    const { _type: type, goldPrice } = this;
    if (type === PAID_PLAN) tips.showTip(TIP_PAY, (yes) => yes && doPay(PAID_PLAN_ROW));
    else if (currencyOf(MoneyType.GOLD).check(goldPrice))
      tips.showTip(TIP_SPEND, (yes) => yes && !invest.isInvest && investProxy.activeInvest(type), goldPrice);
  }
}
