/*
 * Draws one of the player's own listings: the common columns, and below the name either the time
 * left or the word that it is off sale. A listing set as dataSource is kept, so that the button
 * can open the sale dialog for it.
 */
import type { AuctionData } from '#proto/auction';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { box, label, view } from '../../../kit/display/layout';
import { color, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { listingColumns, rowButton, rowSize, showListing } from '../listingRow';
import { OFF_SALE } from '../terms';

const Text = { OFF_SALE: 3147, TIME_LEFT: 3150 } as const;
/** The name moves up, for the status below it. */
const NAME_Y = -14;

const SaleItem1UI = view(
  'ui.modules.Market.SaleItem1UI',
  box(rowSize, [
    listingColumns(),
    label({ name: 'lb_obtain', ...text.hint, x: 100, y: 48 }),
    sideButton({ name: 'btn_buy', label: '管 理', ...rowButton }),
  ]),
);

/** One of the player's own listings. */
export class MarketSaleItemRender extends SaleItem1UI {
  private _listing: AuctionData | undefined;

  constructor() {
    super();
    // The label is as high as the row, with its text in the middle at 42. Moved by -14, the text
    // is centred at 28 and leaves room for the status at 48.
    this.lb_title.y = NAME_Y;
    this.btn_buy.on('click', this, () => this._listing && Global.model.market.showSale(this._listing));
  }

  get dataSource(): AuctionData | undefined {
    return this._listing;
  }
  set dataSource(listing: AuctionData | undefined) {
    this._listing = listing;
    this.visible = !!listing;
    // An empty row is already hidden, so its old texts can stay.
    if (!listing) return;
    showListing(this, listing);
    const isOff = listing.state === OFF_SALE;
    this.lb_obtain.text = isOff ? Lang.get(Text.OFF_SALE) : timeLeftOf(listing);
    this.lb_obtain.color = isOff ? color.urgent : color.caption;
  }
}

/**
 * Worked out when the listing is set. Nothing here counts it down, so the text stays the same
 * until dataSource is set again.
 */
function timeLeftOf({ auctiontime }: AuctionData): string {
  return Lang.get(Text.TIME_LEFT) + DateUtils.twoUnits(Global.model.market.getRemainingTime(auctiontime));
}
