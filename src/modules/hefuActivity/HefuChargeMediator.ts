/*
 * Shows rewards for topping up on several days, with a tab for each tier of money. A tab stands
 * for a main activity of its own: choosing one turns the panel to that activity and redraws the
 * page from its sub-activities. The sub-activity whose number equals their count is the grand
 * reward, shown apart from the list.
 */
import { TEXT_CURRENCY } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { box, label, list, tab, view } from '../../kit/display/layout';
import { activityHead } from '../../ui/activity/activityLayout';
import { type ActivityChoice, ActivityPage } from '../../ui/activity/ActivityPage';
import { claimOf, type SubState } from '../../ui/activity/claims';
import {
  besideGrandReward,
  grandReward,
  RechargeDayRow,
  toDaysTopUp,
} from '../../ui/activity/RechargeAwardPage';
import type { SubText } from '../../ui/activity/SubRow';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';

const TABS_HEIGHT = 46;
/**
 * In the order of the tabs. The same position picks the activity in _activityDatas, so both have
 * to keep one order.
 */
const TIERS = [20, 100, 300];

/**
 * The first entry of consumePars holds the gold for a day and then the number of days; the gold is
 * turned into money here.
 */
const moneyOf = ({ subData }: SubState) => NumberUtils.getRmbByGold(Number(subData.consumePars[0][0]));

const { x, y, height } = besideGrandReward;
const rowsHeight = height - TABS_HEIGHT;

export class HefuChargeRender extends RechargeDayRow {
  constructor() {
    super();
    // All four days of a tier are seen at once.
    this.height = (rowsHeight - 3 * gap.tight) / 4;
  }

  /**
   * The count stops at the days asked for: after 5 days, a row that asks for 3 reads 3/3.
   */
  protected override describe(sub: SubState): SubText {
    const [, days] = sub.subData.consumePars[0];
    return {
      title: `累计充值 ${days} 天`,
      note: `每日充值满 ${moneyOf(sub)}（${Math.min(sub.rewardCount, Number(days))}/${days} 天）`,
      ...toDaysTopUp(sub),
    };
  }
}

const ChargeUI = view(
  'ui.modules.HefuActivity.ChargeUI',
  box(pageSize, [
    ...activityHead('bigImage/HefuActivity/charge.jpg'),
    grandReward(),
    tab({
      name: 'tab_money',
      skin: 'Common/tab.png',
      x,
      y,
      space: gap.tight,
    }),
    label({ name: 'lb_total', ...text.value, right: gap.edge, y: y + 10 }),
    list({
      name: 'list_charge',
      cell: HefuChargeRender,
      ...besideGrandReward,
      y: y + TABS_HEIGHT,
      height: rowsHeight,
    }),
  ]),
);

/** Three tiers of daily top-ups, each an event of its own. */
export class HefuChargeMediator extends ActivityPage<InstanceType<typeof ChargeUI>> {
  protected override readonly hearsOnlyOwn = true;

  override get mdrName() {
    return 'HefuChargeMediator';
  }

  protected override initMdr() {
    const { tab_money: tiers } = (this._view = new ChargeUI());
    tiers.labels = TIERS.map((money) => `${money}${Lang.get(TEXT_CURRENCY)}`).join();
    tiers.selectHandler = (tier) => this.showTier(tier);
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.ACTIVITY_HONGDIAN, this.showDots);
  }

  protected override opened(choice: ActivityChoice) {
    super.opened(choice);
    this._view.tab_money.selectedIndex = 0;
    this.showDots();
  }

  private showTier(tier: number) {
    const row: TbMainActivity | undefined = this._activityDatas[tier];
    // A tier without an activity is ignored, and so is the one that the panel already shows.
    if (!row || row.id === this._panelVo.mainId) return;
    // The panel has to turn first, because onUpDateInfo() reads the activity's id from it.
    this.turnTo(row.id);
    this._view.lb_text.text = row.activityDesc;
    this.onUpDateInfo();
  }

  protected onUpDateInfo() {
    const { _view: ui, _panelVo: panel, subs } = this;
    panel.sortSubActivity();
    // With main id 12 and 5 sub-activities this looks for "12_5", which relies on their being
    // numbered from 1 without gaps. If it is not found, the list keeps all rows.
    const headline = panel.getSubActivity(`${panel.mainId}_${subs.length}`);
    const prize = headline?.subData.awardItems[0];
    const { totalRecharge } = panel;
    ui.list_charge.array = subs.filter((sub) => sub !== headline);
    // An undefined total leaves the label blank, while a total of 0 is still written out.
    ui.lb_total.text =
      totalRecharge === undefined ? '' : `已充值：${NumberUtils.getRmbByGold(totalRecharge)}`;
    ui.box_icon.show(prize?.id ?? '', prize?.count);
    ui.lb_num.text = headline ? `累计充值 ${moneyOf(headline)}` : '';
    ui.btn_get.show(claimOf(headline, toDaysTopUp(headline)));
  }

  private showDots() {
    // Without the set of claimable ids, or without an activity for a tier, its tab shows no dot.
    const waiting = Global.model.openActivity.canRewardMainids;
    this._view.tab_money.items.forEach((item, tier) =>
      UIHelper.showBtnRedPoint(item, !!waiting?.has(this._activityDatas[tier]?.id)),
    );
  }
}
