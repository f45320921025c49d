/*
 * Lays out the window in which a player puts goods on sale. Captions stand in one column and their
 * values in another: steppers for the amount and the unit price, then figures for the reference
 * price, the share of it, the total and the fee. It computes nothing itself, so whoever opens the
 * window fills the named children.
 */
import { box, button, dialog, embed, image, label } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap, text } from '../../../ui/theme';
import { mainButton, sideButton, stepper } from '../../../ui/widgets/controls';
import { COIN, coin } from '../listingRow';

const { top, side, bottom } = dialogInset;
const CAPTION_X = 212;
/**
 * Left edge of the steppers. The unit price has its coin left of this edge because the stepper
 * starts right on it, while a sum puts its coin at 314 and its figure after that.
 */
const VALUE_X = 312;

const caption = (words: string, y: number) => label({ ...text.caption, text: words, x: CAPTION_X, y });
/**
 * The const parameter keeps the name a literal type instead of a plain string. Without an x the
 * text starts at 312 + 6 = 318.
 */
const value = <const N extends string>(name: N, y: number, x = VALUE_X + 6) =>
  label({ name, ...text.value, x, y });
/** So much money. */
const sum = <const N extends string>(name: N, y: number) =>
  box({}, [coin({ x: VALUE_X + 2, y: y - 2 }), value(name, y, VALUE_X + COIN + 6)]);

export const NewSaleTipsUI = dialog(
  'ui.modules.Market.NewSaleTipsUI',
  box({ width: 590, height: 410 }, [
    dialogFrame('Market/saleTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 262 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: side + gap.item, y: top + gap.item }),
    embed(Showpiece, { name: 'box_item', x: 52, y: 112 }),
    caption('数量：', 82),
    stepper({ name: 'box_num', x: VALUE_X, y: 70 }),
    value('lb_count', 82),
    caption('单价：', 132),
    coin({ x: VALUE_X - COIN - gap.tight, y: 130 }),
    stepper({ name: 'box_single_price', x: VALUE_X, y: 120 }),
    caption('参考价：', 180),
    sum('lb_min_price', 180),
    caption('占参考价：', 212),
    value('lb_num', 212),
    caption('总价：', 244),
    sum('lb_all_price', 244),
    caption('手续费：', 276),
    sum('lb_service_charge', 276),
    sideButton({ name: 'btn_down', x: 100, bottom }),
    mainButton({ name: 'btn_up', centerX: 0, bottom }),
  ]),
);
