/*
 * Lays out the exchange popup: what is paid on the left, an arrow, and what is got on the right.
 * Below stand the remaining count and the two buttons, with the extra price belonging to the
 * double exchange. `FastExchangeMediator` fills in the pieces, the count and the price.
 */
import { box, dialog, embed, image, label } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { priced } from '../../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
/**
 * Shared by the caption and its number, which keeps them on one line. The number names its own
 * colour after the spread, and so overrides the caption's.
 */
const line = { ...text.caption, y: 234, height: gap.line, valign: 'middle' } as const;

export const FastExchangeUI = dialog(
  'ui.tips.FastExchangeUI',
  box({ width: 540, height: 346 }, [
    dialogFrame('Tipscommon/exchangeTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 168 }),
    embed(Showpiece, { name: 'paid', x: 75, y: top + gap.item }),
    image({ skin: 'Common/jiantou.png', centerX: 0, y: 106, width: 51, height: 45 }),
    embed(Showpiece, { name: 'got', right: 75, y: top + gap.item }),
    label({ ...line, text: '今日剩余：', x: 88 }),
    label({ name: 'lb_surplusnum', ...line, color: color.enough, x: 194 }),
    sideButton({ name: 'btn_exchange', singleClick: true, label: '兑 换', x: 72, bottom }),
    priced(
      { right: 72, bottom },
      { name: 'price', caption: '另付：' },
      mainButton({ name: 'btn_doubleexchange', singleClick: true, label: '双倍兑换' }),
    ),
  ]),
);
