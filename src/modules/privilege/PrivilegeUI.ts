import { box, embed, label, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { PassCard, passCardFoot, passCardSize } from '../../ui/widgets/PassCard';
import { payButton } from '../../ui/widgets/PayButton';
import { price } from '../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
const { width, height } = passCardSize;

const column = (place: number) => side + place * (width + gap.item);
const card = (place: number) => ({ x: column(place), y: top });
const foot = (place: number) => ({
  ...passCardFoot,
  x: column(place) + passCardFoot.x,
  y: top + passCardFoot.y,
});
const footLine = top + height + gap.item;

export const PrivilegeUI = view(
  'ui.modules.Privilege.PrivilegeUI',
  box({ width: column(3) - gap.item + side, height: footLine + 48 + bottom }, [
    dialogFrame('Privilege/title.png'),
    embed(PassCard, { name: 'card1', ...card(0) }),
    embed(PassCard, { name: 'card2', ...card(1) }),
    embed(PassCard, { name: 'card3', ...card(2) }),
    payButton({ name: 'pay1', ...foot(0) }),
    payButton({ name: 'pay2', ...foot(1) }),
    payButton({ name: 'pay3', ...foot(2) }),
    price({ name: 'vouchers', caption: '充值券：', x: side + gap.wide, y: footLine + 9 }),
    label({ name: 'lb_saving', ...text.value, right: 304, y: footLine, height: 48, valign: 'middle' }),
    payButton({ name: 'payAll', right: side + gap.wide, y: footLine, width: 240, height: 48 }),
  ]),
);

export const PrevilegeExpireUI = view(
  'ui.modules.Privilege.PrevilegeExpireUI',
  box({ width: width + 2 * side + 60, height: top + height + bottom }, [
    dialogFrame('Privilege/expiredTitle.png'),
    embed(PassCard, { name: 'card', x: side + 30, y: top }),
    payButton({ name: 'pay', ...foot(0), x: side + 30 + passCardFoot.x }),
  ]),
);
