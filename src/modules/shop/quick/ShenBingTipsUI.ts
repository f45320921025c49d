/*
 * Lays out the quick-buy popup as parts that `BuyItemTipMediator` shows, hides and stacks. The
 * buying half lies over the panel `bg` and is taller than it, and the line about the nobility
 * reaches below that half, so the mediator adds its height separately. The ways and the refining
 * button start at the same `y`, which is only provisional. Other pairs share a place for good,
 * such as the buy button and the one that leads to the nobility, or the two lines that stand in
 * for the list; the mediator shows one of each at most.
 */
import { box, dialog, embed, image, label, list, richText } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { price, pricedCount } from '../../../ui/widgets/Price';

const { top, side } = dialogInset;
/**
 * Width of the parts between the side insets; the dialog adds both insets to it. Five ways take 5
 * × 92 = 460 of it, which leaves 20 for the four gaps between them.
 */
const INNER = 480;
/** Five stand side by side. */
const ROUTE = 92;
const caption = { ...text.caption, valign: 'middle' } as const;
/**
 * Gives a line the full inner width, so that it is centred within its part whatever it says.
 */
const centred = { width: INNER, align: 'center' } as const;

/** The icon of a way has its name on it; `lb_way` is for those without one. */
const route = box({ width: ROUTE, height: ROUTE }, [
  image({ name: 'img_icon', width: ROUTE, height: ROUTE }),
  label({
    name: 'lb_way',
    ...text.body,
    color: color.link,
    width: ROUTE,
    height: ROUTE,
    align: 'center',
    valign: 'middle',
  }),
  image({ name: 'img_recommend', skin: 'Tipscommon/recommend.png', x: 52 }),
]);

/** Quick buy. Its parts are stacked, and its height follows, as the item has a price and ways to earn it. */
export const ShenBingTipsUI = dialog(
  'ui.tips.ShenBingTipsUI',
  box({ width: INNER + side * 2, height: 500 }, [
    dialogFrame('Tipscommon/fastBuyTitle.png'),
    image({ name: 'bg', skin: 'Common/panel.png', x: side, y: top, width: INNER, height: 168 }),
    embed(Showpiece, { name: 'item', x: 44, y: top + gap.item }),
    box({ name: 'box_buy', x: side, y: top, width: INNER, height: 232 }, [
      pricedCount({ x: 186, y: 20 }, 'price'),
      label({ ...caption, text: '拥有：', x: 186, y: 104, height: gap.line }),
      price({ name: 'purse', x: 252, y: 104 }),
      label({ name: 'lb_money', ...text.hint, color: color.enough, x: 186, y: 138 }),
      mainButton({ name: 'btn_buy', label: '购 买', centerX: 0, y: 180 }),
      mainButton({ name: 'btn_go', label: '提升贵宾', centerX: 0, y: 180, visible: false }),
      richText({ name: 'guizuHtml', ...text.body, ...centred, fontSize: fontSize.small, y: 238, height: 24 }),
    ]),
    box({ name: 'box_route', x: side, y: 300, width: INNER, height: 134 }, [
      image({ skin: 'Common/band.png', width: INNER, height: gap.line }),
      label({ ...text.value, ...centred, text: '获取途径', height: gap.line, valign: 'middle' }),
      list({
        name: 'list_1',
        cell: route,
        y: 40,
        height: ROUTE,
        sideways: true,
        spaceX: gap.tight,
        selectEnable: false,
      }),
      label({
        name: 'lb_noWay',
        ...text.caption,
        ...centred,
        text: '商城暂无出售，请在江湖中寻觅',
        y: 76,
        visible: false,
      }),
      label({ name: 'song', ...text.body, ...centred, text: '参与限时活动即可获赠', y: 76, visible: false }),
    ]),
    box({ name: 'box_zhuansheng', x: side, y: 300, width: INNER, height: 56, visible: false }, [
      sideButton({ name: 'btn_lianzhi', label: '炼 制', centerX: 0 }),
    ]),
  ]),
);
