import { box, dialog, image, label, richText } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton, stepper } from '../../../ui/widgets/controls';
import { price } from '../../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
const WIDTH = 480;
const centred = { width: WIDTH, align: 'center' } as const;
const caption = { ...text.caption, x: 102, valign: 'middle' } as const;

export const BuyCountUI = dialog(
  'ui.tips.BuyCountUI',
  box({ width: WIDTH, height: 344 }, [
    dialogFrame('Tipscommon/buyCountTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 196 }),
    richText({ name: 'lb_title', ...text.body, ...centred, fontSize: fontSize.heading, y: 74 }),
    label({ name: 'lb_count', ...text.caption, ...centred, y: 110 }),
    label({ ...caption, text: '数量：', y: 152, height: gap.thumb }),
    stepper({ name: 'numBar', x: 162, y: 152 }),
    label({ ...caption, text: '价格：', y: 204, height: gap.line }),
    price({ name: 'price', x: 168, y: 204 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 64, bottom }),
    mainButton({ name: 'btn_buy', label: '购 买', right: 64, bottom }),
  ]),
);
