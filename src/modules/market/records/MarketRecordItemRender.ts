/*
 * Shows one trade record as rich text, in which a click on a link opens the item's tip. Setting
 * dataSource writes the text and also settles the row's height, which MarketRecordMediator reads
 * to place the next row.
 */
import type { AuctionRecord } from '#proto/auction';
import { Global } from '../../../core/Global';
import { box, image, richText, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';
import { recordLine } from './recordLine';

const WIDTH = 780;
const heights = { oneLine: 36, twoLines: 66 } as const;

const RecordItemUI = view(
  'ui.modules.Market.RecordItemUI',
  box({ width: WIDTH, height: heights.oneLine }, [
    richText({ name: 'htm_text', ...text.body, y: 6, width: WIDTH, leading: 6 }),
    image({ name: 'img_line', skin: 'Common/line.png', width: WIDTH, bottom: -6, alpha: 0.5 }),
  ]),
);

export class MarketRecordItemRender extends RecordItemUI {
  constructor() {
    super();
    this.htm_text.on('link', this, (itemId: string) => Global.model.tips.propsTip(itemId));
  }

  set dataSource(record: AuctionRecord) {
    this.htm_text.html = recordLine(record);
    // The height is not measured from the text: a record that names another player gets 66, one
    // without a name 36.
    this.height = record.buyPlayerName ? heights.twoLines : heights.oneLine;
  }
}
