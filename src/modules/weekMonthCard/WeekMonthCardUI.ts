import { box, embed, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { PassCard, passCardFoot, passCardSize } from '../../ui/widgets/PassCard';
import { price } from '../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
const { width, height } = passCardSize;
const second = side + width + gap.edge;
const foot = (x: number) => ({ x: x + 160, y: top + passCardFoot.y, width: 136 });
const cost = (x: number) => ({ x: x + gap.wide + gap.edge, y: top + passCardFoot.y + 11 });

export const WeekMonthCardUI = view(
  'ui.modules.WeekMonthCard.WeekMonthCardUI',
  box({ width: second + width + side, height: top + height + bottom }, [
    dialogFrame('WeekMonthCard/title.png'),
    embed(PassCard, { name: 'week', x: side, y: top }),
    price({ name: 'weekPrice', ...cost(side) }),
    mainButton({ name: 'btn_week', singleClick: true, ...foot(side) }),
    embed(PassCard, { name: 'month', x: second, y: top }),
    price({ name: 'monthPrice', ...cost(second) }),
    mainButton({ name: 'btn_month', singleClick: true, ...foot(second) }),
  ]),
);
