/*
 * Lays out the window of the daily offers, the page with three offers, and one card of the
 * exchange shop. The pages are placed in box_ui and share its size through page, so a change there
 * moves the window and both pages together.
 */
import { box, dialog, embed, image, label, view } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { tabButton } from '../../ui/widgets/controls';
import { payButton } from '../../ui/widgets/PayButton';
import { price } from '../../ui/widgets/Price';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side } = dialogInset;
/**
 * Placed at 254, the page ends at 254 + 316 = 570, inside the window's 600.
 */
export const page = { width: 840, height: 316 } as const;

export const DailyPreferentialUI = dialog(
  'ui.modules.DailyPreferential.DailyPreferentialUI',
  box({ width: 900, height: 600 }, [
    dialogFrame('DailyPreferential/title.png'),
    image({
      name: 'mc_bg',
      skin: 'bigImage/DailyPreferential/head.png',
      x: side,
      y: top,
      width: page.width,
      height: 140,
    }),
    tabButton({ name: 'btnLeft', label: '特惠礼包', x: side, y: 202 }),
    tabButton({ name: 'btnRight', label: '兑换商店', x: side + 134, y: 202 }),
    label({ name: 'lb_text', ...text.hint, right: side, y: 216 }),
    box({ name: 'box_ui', x: side, y: 254, ...page }, []),
  ]),
);

/**
 * Columns start at 0, 284 and 568, and the last ends at 568 + 272 = 840, just the width of the
 * page. N stays a literal type, so the names are typed as list1 or btn2 and the mediator can reach
 * them by number.
 */
const column = <const N extends 1 | 2 | 3>(n: N, title: string) =>
  box({ x: (n - 1) * 284, width: 272, height: 244 }, [
    image({ skin: 'Common/panel.png', width: 272, height: 244 }),
    label({ ...text.heading, y: gap.wide, width: 272, align: 'center', text: title }),
    rewardRow({ name: `list${n}` as const, y: 72, width: 272, names: true }),
    payButton({ name: `btn${n}` as const, centerX: 0, y: 172 }),
  ]);

/**
 * The button for all three is centred from 310 to 530, so the discount at 544 stands just right of
 * it. It lies below the columns, which end at 244.
 */
export const DailyPreferential1UI = view(
  'ui.modules.DailyPreferential.DailyPreferential1UI',
  box(page, [
    column(1, '小试牛刀'),
    column(2, '物超所值'),
    column(3, '满载而归'),
    payButton({ name: 'btnBuy', centerX: 0, y: 256, width: 220, height: 56 }),
    label({ name: 'lb_discount', ...text.heading, color: color.urgent, x: 544, y: 272 }),
  ]),
);

/**
 * The goods take no mouse input themselves, so a press on them counts for the card and reaches the
 * list's click handler.
 */
export const DailyPreferentialItemUI = view(
  'ui.modules.DailyPreferential.DailyPreferentialItemUI',
  box({ width: 160, height: 260 }, [
    image({ skin: 'bigImage/Offer/card.png', width: 160, height: 260 }),
    embed(Showpiece, { name: 'mcItem', x: 5, y: 30, mouseEnabled: false }),
    label({ name: 'lb_left', ...text.caption, y: 180, width: 160, align: 'center' }),
    price({ name: 'lbCount', centerX: 0, y: 210 }),
  ]),
);
