/*
 * Lays out the buy-count popup: the question and the remaining count over a priced stepper, with
 * the cancel and buy buttons below. The texts left out here are filled in by `BuyCountMediator`.
 */
import { box, dialog, image, label, richText } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { fontSize, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { pricedCount } from '../../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
const WIDTH = 480;
/**
 * Spans the whole dialog, so that a line stays in the middle however long its text turns out.
 */
const centred = { width: WIDTH, align: 'center' } as const;

export const BuyCountUI = dialog(
  'ui.tips.BuyCountUI',
  box({ width: WIDTH, height: 344 }, [
    dialogFrame('Tipscommon/buyCountTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 196 }),
    richText({ name: 'lb_title', ...text.body, ...centred, fontSize: fontSize.heading, y: 74 }),
    label({ name: 'lb_count', ...text.caption, ...centred, y: 110 }),
    pricedCount({ x: 102, y: 152 }, 'price'),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 64, bottom }),
    mainButton({ name: 'btn_buy', label: '购 买', right: 64, bottom }),
  ]),
);
