/*
 * Lays out the trade page: his offer on the left, mine in the middle, and the bag with the button
 * below it on the right. Both offers are built from the same constants, so a change to one of
 * these moves both columns. The names given here are the properties by which the mediator fills
 * and switches the parts.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { offerCell, TradeItem } from './TradeItem';
import { TradePropItem } from './TradePropItem';

const COLUMN = 300;
const bag = { x: 684, width: 367 } as const;
const title = { ...text.heading, stroke: 3, y: 104, width: COLUMN, align: 'center' } as const;
/**
 * Four rows of 96 with three gaps of 7 make 405, which just fits the height.
 */
const offer = { x: gap.edge, y: 158, width: offerCell.width, height: 406 } as const;
const slots = { cell: TradeItem, ...offer, repeatX: 1, repeatY: 4, spaceY: 7, selectEnable: false } as const;
/**
 * Covers the list exactly, but lets the mouse through so that locked items can still show their
 * tooltips.
 */
const mask = { skin: 'bigImage/Trade/Mask.png', ...offer, mouseEnabled: false } as const;
/**
 * A function, so that each column calls for a ground of its own.
 */
const ground = () => image({ skin: 'Common/panel.png', y: 142, width: COLUMN, height: 438 });

/**
 * The bag's four columns need 4 × 62 + 3 × 7 = 269 of the list's 284. The button sits in
 * `box_lock` because the mediator grays the box and switches the mouse on the button. Its
 * `singleClick` keeps a double click from locking and confirming in one go.
 */
export const TradeUI = view(
  'ui.modules.Trade.TradeUI',
  box(pageSize, [
    box({ width: COLUMN }, [
      image({ skin: 'Trade/headOther.png' }),
      label({ name: 'lb_player', ...title }),
      ground(),
      list({ name: 'list_other', ...slots }),
      image({ name: 'img_lock_other', ...mask }),
    ]),
    image({ name: 'img_left', skin: 'Trade/jiantou.png', x: 304, y: 322 }),
    box({ x: 368, width: COLUMN }, [
      image({ skin: 'Trade/headMine.png' }),
      label({ name: 'lb_my', ...title, text: '我的交易物品' }),
      ground(),
      list({ name: 'list_my', ...slots }),
      image({ name: 'img_lock_my', ...mask }),
    ]),
    box({ name: 'box_panel', ...bag, height: 506 }, [
      image({ skin: 'Common/panel.png', width: bag.width, height: 506 }),
      label({ ...text.heading, text: '可交易的物品', centerX: 0, y: 20 }),
      list({
        name: 'list_0',
        cell: TradePropItem,
        x: 26,
        y: 62,
        width: 284,
        height: 340,
        scale: 1.16,
        repeatX: 4,
        spaceX: 7,
        spaceY: 7,
        scrollBarSkin: 'Common/vscroll.png',
        selectEnable: false,
      }),
      emptyNote({ name: 'img_empty', text: '绑定的物品不能交易' }),
      label({ ...text.hint, text: '双击物品可放入或取回', centerX: 0, bottom: gap.edge }),
    ]),
    box({ name: 'box_lock', x: 772, y: 520, width: 190, height: 56 }, [
      mainButton({ name: 'btn_lock', singleClick: true, width: 190, height: 56 }),
    ]),
  ]),
);
