/*
 * Draws one row of the buying list and opens the purchase dialog for it. A listing comes in
 * through dataSource, which keeps it and has showListing fill the columns; a click on the button
 * later hands on the kept listing.
 */
import type { AuctionData } from '#proto/auction';
import { box, view } from '../../../kit/display/layout';
import { UIManager } from '../../../ui/UIManager';
import { mainButton } from '../../../ui/widgets/controls';
import { listingColumns, rowButton, rowSize, showListing } from '../listingRow';
import { MARKET_BUY } from '../terms';

const BuyItem3UI = view(
  'ui.modules.Market.BuyItem3UI',
  box(rowSize, [listingColumns(), mainButton({ name: 'btn_buy', label: '购 买', ...rowButton })]),
);

/** A listing that can be bought. */
export class MarketBuyItemRender extends BuyItem3UI {
  private _listing: AuctionData | undefined;

  constructor() {
    super();
    // The handler reads _listing at the moment of the click, so one handler serves whatever
    // listing the row holds by then, and an empty row opens nothing.
    this.btn_buy.on('click', this, () => this._listing && UIManager.show(MARKET_BUY, this._listing));
  }

  get dataSource(): AuctionData | undefined {
    return this._listing;
  }
  set dataSource(listing: AuctionData | undefined) {
    this._listing = listing;
    this.visible = !!listing;
    if (listing) showListing(this, listing);
  }
}
