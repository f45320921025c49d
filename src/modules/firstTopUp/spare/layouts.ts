/*
 * Lays out the popup that holds the price tiers and the cell for a single tier.
 * `FirstChargeModule` fills the popup's box with a page, and `FirstChargeBtnRender` extends the
 * cell and fills its named parts.
 */
import { box, dialog, image, label, richText, view } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { fontSize, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
// The popup with its page of price tiers.
export const chargePage = { width: 860, height: 440 } as const;

/**
 * The insets are added around the 860 by 440 page, so `box_ui` has exactly the page's size and a
 * change to `chargePage` resizes both.
 */
export const ChargeCommonUI = dialog(
  'ui.modules.OpenActivity.ChargeCommonUI',
  box({ width: chargePage.width + 2 * side, height: top + chargePage.height + bottom }, [
    dialogFrame('bigImage/FirstCharge/title.png'),
    box({ name: 'box_ui', x: side, y: top, ...chargePage }, []),
  ]),
);

/**
 * `img_text` is a box around the badge's picture and its words, so that switching its `visible`
 * hides both together.
 */
export const FirstRechargeBtnUI = view(
  'ui.modules.OpenActivity.FirstRechargeBtnUI',
  box({ width: 180, height: 104 }, [
    mainButton({ name: 'btn_recharge', x: 12, y: 20 }),
    box({ name: 'img_text', x: 4, y: 2 }, [
      image({ skin: 'Common/DiscountBg.png', width: 50, height: 26 }),
      label({ ...text.overlay, text: '超值', x: 3, height: 26, valign: 'middle' }),
    ]),
    richText({
      name: 'htm_text',
      ...text.body,
      fontSize: fontSize.small,
      y: 78,
      width: 180,
      align: 'center',
    }),
  ]),
);
