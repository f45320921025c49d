/*
 * Places two pass cards side by side in a dialog frame, each with its price and button at the
 * foot. All positions derive from the card size and the dialog insets, so a change there moves
 * everything along.
 */
import { box, embed, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { PassCard, passCardFoot, passCardSize } from '../../ui/widgets/PassCard';
import { PRICE_LINE, priced } from '../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
const { width } = passCardSize;
/**
 * The price line is added to the card's own height.
 */
const height = passCardSize.height + PRICE_LINE;
/**
 * The left edge of the month card.
 */
const second = side + width + gap.edge;
const foot = (x: number) => ({ x: x + passCardFoot.x, y: top + passCardFoot.y });
/**
 * Labels are missing because `WeekMonthCardModule` sets them by the state of each card.
 */
const button = { singleClick: true, width: passCardFoot.width } as const;

export const WeekMonthCardUI = view(
  'ui.modules.WeekMonthCard.WeekMonthCardUI',
  box({ width: second + width + side, height: top + height + bottom }, [
    dialogFrame('WeekMonthCard/title.png'),
    embed(PassCard, { name: 'week', x: side, y: top, height }),
    priced(foot(side), { name: 'weekPrice' }, mainButton({ name: 'btn_week', ...button })),
    embed(PassCard, { name: 'month', x: second, y: top, height }),
    priced(foot(second), { name: 'monthPrice' }, mainButton({ name: 'btn_month', ...button })),
  ]),
);
