/*
 * Lays out the buying page: drop-downs and search field on top, the column heads, the list of
 * listings, then the purse and the swipe hint along the bottom. MarketBuyMediator reaches the
 * parts by their names and gives them their data.
 */
import { box, image, label, list, textInput, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { sideButton } from '../../../ui/widgets/controls';
import { dropDown } from '../../../ui/widgets/dropDown';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { price } from '../../../ui/widgets/Price';
import { heading, listingHeads, SWIPE_HINT } from '../listingRow';
import { marketPage } from '../MarketMainUI';
import { CHOICE_HEIGHT, choiceWidths } from './choiceRows';
import { MarketBuyItemRender } from './MarketBuyItemRender';

const bar = { height: gap.thumb, valign: 'middle' } as const;
/**
 * The list and the note for an empty result share this area, so the note stands where the rows
 * would be. The height follows from the list: 5 rows of 84 and 4 gaps of 6 make 444. Another row
 * height, gap or count needs another number here.
 */
const rows = { y: 92, width: marketPage.width, height: 444 } as const;

/** It shows so many rows. */
const choices = <const N extends string>(name: N, x: number, width: number, count: number) =>
  dropDown({ name, x, width, listHeight: count * CHOICE_HEIGHT, arrow: 'Market/down.png' });

/**
 * The drop-downs stand side by side without touching: 60 + 130 ends at 190, before 196; 196 + 130
 * at 326, before 332; 332 + 191 at 523, before the input at 534. Wider choices need new x values.
 */
export const BuyUI = view(
  'ui.modules.Market.BuyUI',
  box(marketPage, [
    image({ skin: 'Market/fenlei.png', y: 8 }),
    image({ skin: 'Common/input.png', x: 534, width: 196, height: gap.thumb }),
    textInput({ name: 'txt_search', ...text.value, ...bar, x: 548, width: 170, maxChars: 12 }),
    sideButton({ name: 'btn_search', label: '搜索', right: 0, width: 100, height: gap.thumb }),
    listingHeads(54),
    label({ ...heading, text: '物品', x: 100, y: 54 }),
    list({
      name: 'list_0',
      cell: MarketBuyItemRender,
      ...rows,
      repeatX: 1,
      repeatY: 5,
      spaceY: 6,
      selectEnable: false,
    }),
    emptyNote({ name: 'img_empty', ...rows, text: '没有找到在售的物品' }),
    price({ name: 'purse', caption: '可交易的铜钱：', x: gap.edge, bottom: 4 }),
    label({ name: 'lb_swipe', ...text.hint, text: SWIPE_HINT, right: gap.edge, bottom: 10 }),
    choices('comboBox1', 60, choiceWidths.type, 4),
    choices('comboBox2', 196, choiceWidths.type, 12),
    choices('comboBox3', 332, choiceWidths.sort, 4),
  ]),
);
