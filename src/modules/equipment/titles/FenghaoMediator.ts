/*
 * Shows the player's own title with the price of the next raise, and sends the request for that
 * raise. The level held by the equipment model picks a table row, and the cost, the needed level
 * and the checks are read from that row anew at each use. Bag, coin and level events refresh the
 * conditions alone, while title events redraw the whole page. A press runs through `actHandler`,
 * and the server's answer comes back through `onUpRspd`, which lets the repeating raise know.
 */
import { TIP_LEVEL } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { amountText } from '../../../core/helpers/amountText';
import { type Goods, idOf, readCost, standIns } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import { color } from '../../../ui/theme';
import { myself } from '../../../ui/Wearer';
import { currencyOf } from '../../../ui/widgets/currency';
import { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../../ui/widgets/setInviting';
import type { FenghaoLvVo } from '../tables';
import { toRareBosses } from '../toRareBosses';
import { FenghaoPage } from './FenghaoPage';
import type { FenghaoUI } from './FenghaoUI';

const TEXT_COST = 3056;

type CostCell = Parameters<NonNullable<InstanceType<typeof FenghaoUI>['list_item']['renderHandler']>>[0];

/** The player's title, which he raises here. */
export class FenghaoMediator extends FenghaoPage {
  protected readonly wearer = myself;
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'FenghaoMediator';
  }

  protected get fenghaoLv() {
    return Global.model.equipment.fenghaoLv;
  }

  /** The row that tells what the next raise takes; nothing at the top, or while the level is not known. */
  private get step(): FenghaoLvVo | undefined {
    // Without a row the cost is empty, no level is asked for and `checkCanAct` refuses, so the
    // code below needs no check of its own for the top level.
    return this.isMax ? undefined : Global.model.equipment.getFenghaoLv(this.fenghaoLv);
  }

  private get cost(): Goods[] {
    const { step } = this;
    return step ? readCost(step._consumes, step._consumePars) : [];
  }

  protected override initMdr() {
    super.initMdr();
    const { btn_act, list_item } = this._view;
    // The handler's result tells whether a request went out; `goesOn` marks a repeat as opposed to
    // the first press.
    this._raise = new RepeatingRaise(btn_act, (goesOn) => this.actHandler(goesOn));
    // The cost is read again for each cell. `updateCondition` fills the list from the same getter,
    // so the index fits.
    list_item.renderHandler = (cell, index) => showCost(cell, this.cost[index]);
    list_item.clickHandler = (_cell, index) => this.tellShort(this.cost[index]);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FENGHAO_INFO, this.updateView);
    this.subscribe(EventEnum.FENGHAO_UP, this.onUpRspd);
    // None of these changes the title itself, so the attribute lines needn't be built again.
    for (const event of [EventEnum.UPDATE_HEAVENLYCOIN, EventEnum.BAG_CHANGE, EventEnum.UPDATE_LV] as const)
      this.subscribe(event, this.updateCondition);
  }

  protected override opened() {
    // The request's answer redraws the page later; until then the next call draws what the model
    // already has.
    Global.model.equipmentProxy.fenghaoInfoRqst();
    this.updateView();
  }

  protected override updateView() {
    super.updateView();
    this.updateCondition();
  }

  private onUpRspd() {
    const { _view: ui, isMax } = this;
    // At the top the single middle column is the visible one, so the effect goes there. It is
    // centred on the column at the lower edge of the picture box: for `box_nowatt1` that is x
    // 198.5 + 130 = 328.5 and y 240 + 64 = 304.
    const title = isMax ? ui.box_nowatt1 : ui.box_nowatt;
    this.updateView();
    this.playEffect(ui, 'shengjie', title.x + title.width / 2, title.y + ui.box_title0.height, {
      loop: false,
    });
    this._raise.answered(isMax);
  }

  private updateCondition() {
    const { _view: ui, step } = this;
    const { user } = Global.model;
    const neededLv = step?.neededLv;
    ui.box_act.visible = !this.isMax;
    ui.box_limit.visible = neededLv !== undefined;
    if (neededLv !== undefined) {
      ui.lb_condition1.text = user.getRoleLvStrByLv(neededLv);
      ui.lb_condition1.color = user.lv < neededLv ? color.short : color.enough;
    }
    ui.list_item.array = this.cost;
    // `checkCanAct` passes over missing items, so the button invites only after the whole cost has
    // been checked as well.
    setInviting(ui.btn_act, this.checkCanAct(false) && this.cost.every(isHeld));
  }

  /** Items are left to the server. */
  private checkCanAct(showTip: boolean): boolean {
    const { user, tips } = Global.model;
    const { step } = this;
    if (!step) return false;
    // A row whose first condition is no level counts as 0 here. The level comes before the coins,
    // so a player short of both is told of the level alone.
    if (user.lv < (step.neededLv ?? 0)) {
      if (showTip) tips.showTip(TIP_LEVEL, null, step.neededLv);
      return false;
    }
    const hasCoins = this.cost.every((goods) => goods.of !== 'heavenlyCoin' || isHeld(goods));
    if (!hasCoins && showTip) showWayToCoins();
    return hasCoins;
  }

  /**
   * A first press that lacks only items is still sent, and the shortage is told afterwards. A
   * repeat stops at the first shortage without a tip. The shortage is looked up before the request
   * goes out.
   */
  private actHandler(goesOn: boolean): boolean {
    const short = this.cost.find((goods) => !isHeld(goods));
    if (!this.checkCanAct(!goesOn) || (goesOn && short)) return false;
    Global.model.equipmentProxy.fenghaoUpRqst();
    // The server only says what is missing; here it can be had.
    if (short) this.tellShort(short);
    return true;
  }

  private tellShort(goods: Goods) {
    currencyOf(idOf(goods)).tellShort(goods.count);
  }
}

/**
 * Holding exactly the amount is enough.
 */
const isHeld = (goods: Goods) => currencyOf(idOf(goods)).held >= goods.count;

/** Rare bosses leave heavenly coins. Who is too young for them can exchange some. */
function showWayToCoins() {
  // The tip goes with a jump that worked. Otherwise the coins' own shortage notice opens, with 0
  // because no certain amount is asked for here.
  if (toRareBosses(1, false)) Global.model.tips.showCommonTip('天币不足，击败稀有首领可得');
  else currencyOf(standIns.heavenlyCoin).tellShort(0);
}

/**
 * The texts must be set before the positions, since each label starts where the one before it
 * ends: a name 90 wide at x 36 puts the held amount at 126.
 */
function showCost({ img_icon, lb_name, lb_value, lb_total }: CostCell, goods: Goods) {
  const { icon, name, held } = currencyOf(idOf(goods));
  img_icon.skin = icon;
  lb_name.text = Lang.get(TEXT_COST, name);
  lb_value.text = amountText(held);
  lb_total.text = `/${amountText(goods.count)}`;
  lb_value.color = lb_total.color = isHeld(goods) ? color.enough : color.short;
  lb_value.x = lb_name.x + lb_name.width;
  lb_total.x = lb_value.x + lb_value.width;
}
