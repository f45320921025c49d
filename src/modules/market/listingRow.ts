// What the rows of the buyer's and of the seller's list have in common.
import type { AuctionData } from '#proto/auction';
import { Global } from '../../core/Global';
import type { Label } from '../../kit/display/Label';
import { box, embed, image, label } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, gap, text } from '../../ui/theme';
import { marketPage } from './MarketMainUI';

/**
 * BuyUI's list height is reckoned from these 84, so the two have to change together.
 */
export const rowSize = { width: marketPage.width, height: 84 } as const;
export const rowButton = { right: gap.edge, centerY: 0, width: 130, height: 46 } as const;
export const SWIPE_HINT = '按住左右拖动翻页';

/**
 * Rows and heads both take the price columns from here, which keeps each head above its numbers.
 * The 100 for the name is written out again in BuyUI's heading and in the seller's status label,
 * so moving that column means changing it there too.
 */
const columns = { name: 100, unitPrice: 350, total: 520 } as const;
export const COIN = 28;
/**
 * A label as high as the row with its text in the middle needs no y of its own. The seller's row
 * relies on this when it shifts the whole label upwards.
 */
const line = { height: rowSize.height, valign: 'middle' } as const;
export const coin = (place: { x: number; y?: number; centerY?: number }) =>
  image({ skin: 'Common/Main_Money04.png', width: COIN, height: COIN, ...place });

export const listingColumns = () =>
  box(rowSize, [
    image({ skin: 'Common/row.png', ...rowSize }),
    embed(PropsView, { name: 'box_item', x: gap.edge, y: 11 }),
    label({ name: 'lb_title', ...text.value, bold: true, ...line, x: columns.name }),
    coin({ x: columns.unitPrice, centerY: 0 }),
    label({ name: 'lb_num1', ...text.body, ...line, x: columns.unitPrice + COIN + gap.tight }),
    coin({ x: columns.total, centerY: 0 }),
    label({ name: 'lb_num2', ...text.value, ...line, x: columns.total + COIN + gap.tight }),
  ]);

export const heading = { ...text.caption, height: 32, valign: 'middle' } as const;

export const listingHeads = (y: number) =>
  box({ y, width: rowSize.width, height: heading.height }, [
    image({ skin: 'Common/band.png', width: rowSize.width, height: heading.height }),
    label({ ...heading, text: '单价', x: columns.unitPrice + COIN }),
    label({ ...heading, text: '总价', x: columns.total + COIN }),
  ]);

/**
 * The parts that showListing fills, named as in listingColumns. Any row built with those columns
 * fits, so the buyer's and the seller's rows need no common base class.
 */
interface ListingColumns {
  box_item: PropsView;
  lb_title: Label;
  lb_num1: Label;
  lb_num2: Label;
}

/**
 * An item without a template leaves the title empty and in the default colour, but count and
 * prices are still shown. For 3 pieces at 900 the columns read 900 and 2700.
 */
export function showListing(row: ListingColumns, { itemid, count, singleprice }: AuctionData) {
  const template = Global.model.props.getPropVoByID(itemid);
  row.box_item.hasName = false;
  row.box_item.dataSource = template;
  row.box_item.num = count;
  row.lb_title.text = template?.name ?? '';
  row.lb_title.color = template?.color ?? color.text;
  row.lb_num1.text = singleprice;
  row.lb_num2.text = singleprice * count;
}
