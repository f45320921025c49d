/*
 * Draws the ladder of levels and, beside it, the rewards of one great level picked by what is in
 * sight. `refresh` runs at each opening and on `ORDER_WAR_INFO`, and reads everything from the
 * model. Scrolling reaches `showSide` alone, which picks the great level anew when the first
 * visible column changes. Claims and the purchase go out through the proxy, and the page changes
 * only when the event comes back.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { UIBase } from '../../ui/UIBase';
import { currencyOf } from '../../ui/widgets/currency';
import { levelText } from './OrderWarRender';
import { OrderWarUI, VISIBLE_LEVELS } from './OrderWarUI';
import { LevelState } from './terms';

const TEXT_SEASON = 3739;
const TEXT_END_FORMAT = 3740;

/** The ladder of rewards. */
export class OrderWarMediator extends UIBase<InstanceType<typeof OrderWarUI>> {
  /**
   * The start index for which the side was last drawn. -1 matches no index and so forces a redraw.
   */
  private _shownFrom = -1;
  /** The player may have scrolled on since: only another place to look at moves the list. */
  private _ledTo: number | undefined;

  override get mdrName() {
    return 'OrderWarMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new OrderWarUI());
    ui.lvList.scrollBar.on('change', this, this.showSide);
    // Claims everything at once, so no level is named.
    ui.allGetBtn.on('click', this, () => Global.model.orderWarProxy.sendGetReward(true));
    ui.lockBtn.on('click', this, this.offerHighPass);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ORDER_WAR_INFO, this.refresh);
  }

  protected override opened() {
    // Forgetting the place makes each opening scroll to the current one.
    this._ledTo = undefined;
    this.refresh();
  }

  private refresh() {
    const ui = this._view;
    const { orderWar } = Global.model;
    ui.seasonTxt.text = Lang.get(TEXT_SEASON, orderWar.season);
    ui.seasonTimeTxt.text = DateUtils.dateFormat(Lang.get(TEXT_END_FORMAT), orderWar.seasonEndTime);
    ui.hightMark.visible = !orderWar.highWarBuyState;
    ui.allGetBtn.disabled = !orderWar.canClaim;
    // A new season has other rewards at the same place.
    this._shownFrom = -1;
    ui.lvList.array = orderWar.orderWarDatas;
    // `curPos` is -1 at level 0, hence the lower bound. The array is set first, so that the list
    // scrolls over the new rows.
    if (this._ledTo !== orderWar.curPos) ui.lvList.scrollTo(Math.max(orderWar.curPos, 0));
    this._ledTo = orderWar.curPos;
    // Called directly, since an update that does not move the list may bring no scroll event.
    this.showSide();
  }

  /** The last great level in sight, else the next one ahead but for the season's last. */
  private showSide() {
    const ui = this._view;
    const from = ui.lvList.startIndex;
    if (from === this._shownFrom) return;
    this._shownFrom = from;
    const { highStatus, maxLv, orderWarDatas, status } = Global.model.orderWar;
    // Positions count from 0 and levels from 1: with `from` at 10 the first column is level 11,
    // and the last one in sight is level 10 + `VISIBLE_LEVELS`.
    const last = from + VISIBLE_LEVELS;
    const great = orderWarDatas.filter((row) => row.CommonShowPar);
    const row =
      great.findLast(({ lv }) => from <= lv && lv <= last) ?? great.find(({ lv }) => last < lv && lv < maxLv);
    // With no great level in sight or ahead, the side keeps what it showed.
    if (!row) return;
    ui.showLv.text = levelText(row.lv);
    ui.itemList.showItems(row.awardArr);
    ui.itemHighList.showItems(row.heightAwardArr);
    ui.isHas.visible = status[row.lv - 1] === LevelState.CLAIMED;
    ui.isHighHas.visible = highStatus[row.lv - 1] === LevelState.CLAIMED;
  }

  private offerHighPass() {
    const { orderWar, orderWarProxy, tips } = Global.model;
    const price = orderWar.datasExpBuy[orderWar.season]?.highPrice;
    // A season without a row in the price table makes no offer.
    if (price === undefined) return;
    // The steps run from left to right and stop at the first that fails: the gold is checked only
    // after a yes, and the request goes out only if the check passes.
    const buy = (yes: boolean) => yes && currencyOf('consumGold').check(price) && orderWarProxy.sendBuyWar();
    tips.showAlert(`是否花费${price}元宝，解锁本赛季的高级侠义录？`, buy);
  }
}
