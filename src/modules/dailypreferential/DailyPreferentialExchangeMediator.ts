/*
 * Shows the exchanges as a sideways row of cards, with the amount held of what they cost. Opening
 * asks the server and paints at once from what is known; the answer is written into the same table
 * rows, and its event calls refresh to paint again. Pressing a card opens the goods' tooltip,
 * which does the selling under DP_EXCHANGE.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { box, list, view } from '../../kit/display/layout';
import { UIBase } from '../../ui/UIBase';
import { NOT_NEEDED } from '../../ui/widgets/GoodsCell';
import { price } from '../../ui/widgets/Price';
import { DailyPreferentialItemUI, page } from './layouts';
import type { TbDailyPreExchange } from './tables';
import { DP_EXCHANGE } from './terms';

class DPExchangeItemRender extends DailyPreferentialItemUI {
  private _row: TbDailyPreExchange | undefined;

  get dataSource(): TbDailyPreExchange | undefined {
    return this._row;
  }
  set dataSource(row: TbDailyPreExchange | undefined) {
    this._row = row;
    this.visible = !!row;
    if (!row) return;
    this.mcItem.show(row.awardParInfo[0], Number(row.awardParInfo[1]));
    // With a limit of 5 and 2 bought this reads '3/5'. A limit of 0 means none, so no number is
    // shown.
    const left = row.receiveCount > 0 ? `${row.left}/${row.receiveCount}` : '';
    // Goods of no more use say so in place of the count, even if exchanges are left. Until the
    // server tells otherwise, useful is Infinity and counts as true.
    this.lb_left.text = row.useful ? left : NOT_NEEDED;
    this.lbCount.show(row.costParInfo[0], row.price);
  }
}

const DailyPreferential2UI = view(
  'ui.modules.DailyPreferential.DailyPreferential2UI',
  box(page, [
    list({
      name: 'list',
      cell: DPExchangeItemRender,
      width: page.width,
      height: 260,
      sideways: true,
      repeatY: 1,
      spaceX: 10,
    }),
    price({ name: 'lbCount', caption: '持有：', centerX: 0, y: 276 }),
  ]),
);

export class DailyPreferentialExchangeMediator extends UIBase<InstanceType<typeof DailyPreferential2UI>> {
  override get mdrName() {
    return 'DailyPreferentialExchangeMediator';
  }

  protected override initMdr() {
    this._view = new DailyPreferential2UI();
    this._view.list.clickHandler = ({ dataSource: row }) => {
      if (!row) return;
      // This is 1 or 0, not the number that can be had: 3 left but 0 useful makes maxBuyCount 0,
      // and so 0 here.
      const count = Number(row.maxBuyCount > 0);
      void Global.model.tips.propsTip(row.awardParInfo[0], String(row.id), DP_EXCHANGE, count);
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.DAILY_PRE_EXCHANGE_INFO, this.refresh);
  }

  protected override opened() {
    this.inquire(() => Global.model.dailyPreferentialProxy.sendDailyPreExchangeInfo());
    this.refresh();
  }

  private refresh() {
    const rows = Global.model.dailyPreferential.exchangeList;
    this._view.list.array = rows;
    // The amount held is that of the item the first exchange costs; with no exchanges there is no
    // item to ask for.
    if (rows.length) this._view.lbCount.showHeld(rows[0].costParInfo[0]);
  }
}
