/*
 * Fills the three offers of the day and the button that buys them all. Bag checks are set once in
 * initMdr, while opened paints the page and is also the handler of DAILY_PRE_BUY_INFO, so it must
 * bear being run again on an open page.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { UIBase } from '../../ui/UIBase';
import { DailyPreferential1UI } from './layouts';

const TEXT_BOUGHT = 3171;
/** Rows of the settings: the top-up row of all three offers, and its discount. */
const [ALL_ROW, DISCOUNT] = [1, 3];
const columns = [1, 2, 3] as const;

export class DailyPreferentialBuyMediator extends UIBase<InstanceType<typeof DailyPreferential1UI>> {
  override get mdrName() {
    return 'DailyPreferentialBuyMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new DailyPreferential1UI());
    // The goods are read from the lists when the check runs, after opened has filled them. For all
    // three offers the goods are checked as one batch, since room for each alone may not be room
    // for all.
    const hasRoom = (bought: readonly (1 | 2 | 3)[]) =>
      Global.model.props.checkBagCellNum(bought.flatMap((n) => ui[`list${n}`].items));
    for (const n of columns) ui[`btn${n}`].isAllowed = () => hasRoom([n]);
    ui.btnBuy.isAllowed = () => hasRoom(columns);
  }

  protected override registerN() {
    this.subscribe(EventEnum.DAILY_PRE_BUY_INFO, this.opened);
  }

  protected override opened() {
    const ui = this._view;
    const { tbDailyPreBuyData, tbDailyPreSetData } = Global.model.tabBase;
    // Until the server has answered, offers 1, 2 and 3 are shown as not bought.
    const offers = Global.model.dailyPreferential.curData ?? columns.map((key) => ({ key, value: 0 }));
    ui.lb_discount.text = `${tbDailyPreSetData[DISCOUNT]?.value}折`;
    ui.btnBuy.show(Number(tbDailyPreSetData[ALL_ROW]?.value), '全部购买');
    for (const n of columns) {
      const offer = offers.at(n - 1);
      const row = offer && tbDailyPreBuyData[offer.key];
      if (!row) continue;
      ui[`list${n}`].showItems(row.awardPar);
      ui[`btn${n}`].show(row.rechargeId);
      if (!offer.value) continue;
      ui[`btn${n}`].close(Lang.get(TEXT_BOUGHT));
      // One bought offer is enough to rule out buying all three.
      ui.btnBuy.button.disabled = true;
    }
  }
}
