/*
 * Shows the two cards side by side and lets the player buy, renew or claim from them. What it
 * shows comes from the model and the player's data through `refresh`, which runs at opening and
 * again whenever card info arrives. Buying and claiming only send requests, so the view changes
 * when the next info event comes.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { MoneyType } from '../../core/helpers/goods';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { currencyOf } from '../../ui/widgets/currency';
import type { Pass } from '../../ui/widgets/PassCard';
import type { TbWeekMonthCard } from './tables';
import { TIP_BUY_CARD } from './terms';
import { WeekMonthCardUI } from './WeekMonthCardUI';

/**
 * At most one of the two counts is above zero, so this gives one line or none; a full bag gives
 * none.
 */
function cellsOf(row: TbWeekMonthCard): string[] {
  const { gained, buyable } = Global.model.weekMonthCard.cellsOf(row);
  if (gained) return [`背包增加 ${gained} 格`];
  return buyable ? [`背包可再购 ${buyable} 格`] : [];
}

/**
 * A card whose title item is not found simply has no such line.
 */
function titleOf({ chenghao }: TbWeekMonthCard): string[] {
  const title = Global.model.props.getPropVoByID(chenghao);
  return title ? [`称号「${title.name}」`] : [];
}

/** The card has room for so many lines. */
const MOST_LINES = 5;

/**
 * Grants that are empty or zero are left out, so the number of lines depends on the row.
 */
function grantsOf(row: TbWeekMonthCard): string[] {
  const own = [
    ...cellsOf(row),
    ...titleOf(row),
    ...(row.vipTrialTime ? [`侠名体验 ${DateUtils.twoUnits(row.vipTrialTime)}`] : []),
    ...(row.petHurtStr ? [`灵宠伤害 +${row.petHurtStr}`] : []),
    ...(row.addLuckyBoom ? [`每日幸运掉宝 +${row.addLuckyBoom} 次`] : []),
    ...(row.offlineAddStr ? [`离线收益 +${row.offlineAddStr}%`] : []),
  ];
  const all = ['每日可得专属礼包', ...own, '续费时长可以叠加'];
  // Two lines are common to both cards. Three grants make five lines and all fit; four would make
  // six, so the common lines are dropped and the grants stand alone. Should all six grants be
  // present, the last, offline revenue, is cut.
  return all.length > MOST_LINES ? own.slice(0, MOST_LINES) : all;
}

/** The week card and the month card, which are bought with gold. */
export class WeekMonthCardModule extends UIBase<InstanceType<typeof WeekMonthCardUI>> {
  constructor() {
    super(layers.layTopContainer);
  }

  /** It opens over the bag, whose last cells lead here. */
  override get canBack() {
    return false;
  }

  protected override initMdr() {
    const ui = (this._view = new WeekMonthCardUI());
    // The row is read at the click, not when the view is built.
    ui.btn_week.on('click', this, () => this.buy(Global.model.weekMonthCard.weekVo));
    ui.btn_month.on('click', this, () => this.buy(Global.model.weekMonthCard.monthVo));
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.WEEK_MONTH_CARD_INFO, this.refresh);
  }

  protected override opened() {
    // Shows what is already known at once; the answer to the request then refreshes it through the
    // event.
    this.refresh();
    this.inquire(() => Global.model.weekMonthCardProxy.getInfo());
  }

  private refresh() {
    const ui = this._view;
    const { weekVo, monthVo, hasWeekCard, hasMonthCard } = Global.model.weekMonthCard;
    // Without player data both ends count as zero, as for a card never bought.
    const { weekCardEndTime = 0, monthCardEndTime = 0 } = Global.model.user.userData ?? {};
    ui.week.show(this.passOf(weekVo, 'WeekMonthCard/week.png', weekCardEndTime));
    ui.weekPrice.show(MoneyType.GOLD, weekVo.costGold);
    // Follows the card's end, so a card that has run out is offered as new again.
    ui.btn_week.label = hasWeekCard ? '续 费' : '开 通';
    ui.month.show(this.passOf(monthVo, 'WeekMonthCard/month.png', monthCardEndTime));
    ui.monthPrice.show(MoneyType.GOLD, monthVo.costGold);
    ui.btn_month.label = hasMonthCard ? '续 费' : '开 通';
  }

  /**
   * Gathers what one card widget needs. `isClaimed` is read now, so a claim shows only after a new
   * pass is built by `refresh`.
   */
  private passOf(row: TbWeekMonthCard, banner: string, endTime: number): Pass {
    const { weekMonthCard, weekMonthCardProxy } = Global.model;
    return {
      banner,
      grants: grantsOf(row),
      days: row.day,
      endTime,
      daily: [row.dayRewardMagic, row.dayReward],
      isClaimed: weekMonthCard.receiveIds.includes(row.id),
      claim: () => weekMonthCardProxy.claim(row.id),
      // Asks for the info again once the card has ended; the answer brings a refresh.
      ended: () => weekMonthCardProxy.getInfo(),
    };
  }

  /**
   * The request is handed to `spend` as a callback, with the price and the question to ask, so
   * this method sends nothing by itself.
   */
  private buy({ id, costGold }: TbWeekMonthCard) {
    const buy = () => Global.model.weekMonthCardProxy.buy(id);
    currencyOf(MoneyType.GOLD).spend(costGold, TIP_BUY_CARD, buy, this);
  }
}
