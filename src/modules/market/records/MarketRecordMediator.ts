/*
 * Shows the player's trade records as a scrolling column. Opening draws what the model already
 * holds and then asks the server; each MARKET_RECORD event draws the column again from the model.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, image, panel, view } from '../../../kit/display/layout';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { marketPage } from '../MarketMainUI';
import { AuctionShowType } from '../terms';
import { MarketRecordItemRender } from './MarketRecordItemRender';

const { width, height } = marketPage;

const RecordUI = view(
  'ui.modules.Market.RecordUI',
  box(marketPage, [
    image({ skin: 'Common/panel.png', width, height }),
    panel({
      name: 'list',
      x: gap.wide,
      y: gap.edge,
      width: width - 2 * gap.wide,
      height: height - 2 * gap.edge,
      elastic: 80,
    }),
    emptyNote({ name: 'img_empty', text: '还没有买卖记录' }),
  ]),
);

/** What the player has bought and sold. */
export class MarketRecordMediator extends UIBase<InstanceType<typeof RecordUI>> {
  /**
   * Row n shows record n. Rows are kept for the next update, so this array grows to the longest
   * list shown so far and does not shrink.
   */
  private readonly _rows: MarketRecordItemRender[] = [];

  override get mdrName() {
    return 'MarketRecordMediator';
  }

  protected override initMdr() {
    this._view = new RecordUI();
  }

  protected override registerN() {
    this.subscribe(EventEnum.MARKET_RECORD, this.onUpDateInfo);
  }

  protected override opened() {
    this.onUpDateInfo();
    Global.model.marketProxy.sendAuctionShow(AuctionShowType.RECORDS);
  }

  private onUpDateInfo() {
    const { recordInfo } = Global.model.market;
    let y = 0;
    recordInfo.forEach((record, index) => {
      // A row is made when none exists yet at this index; adding it again also brings back one
      // that an earlier, shorter list had taken out.
      const row = this._view.list.addChild((this._rows[index] ??= new MarketRecordItemRender()));
      // Has to come before the height is read, because the setter chooses it. If the first record
      // has two lines, the second row starts at 66, otherwise at 36.
      row.dataSource = record;
      row.y = y;
      y += row.height;
    });
    // With 5 rows and 3 records, rows 3 and 4 leave the panel but stay in _rows.
    for (const spare of this._rows.slice(recordInfo.length)) spare.removeSelf();
    this._view.img_empty.showIf(!recordInfo.length);
  }
}
