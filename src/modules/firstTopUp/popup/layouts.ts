/*
 * Lays out a popup around an empty page area, and the cell that sells one price tier. The popup is
 * sized from the page, so the two cannot drift apart.
 */
import { box, dialog, label, richText, view } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;
/**
 * Exported so that a page can take the very size that the popup leaves free.
 */
export const chargePage = { width: 860, height: 440 } as const;

/**
 * Grows outward from the page: 860 plus the inset on both sides, 440 plus the top and bottom
 * insets. `box_ui` starts empty and receives the page as its child.
 */
export const ChargeCommonUI = dialog(
  'ui.modules.OpenActivity.ChargeCommonUI',
  box({ width: chargePage.width + 2 * side, height: top + chargePage.height + bottom }, [
    dialogFrame('bigImage/FirstCharge/title.png'),
    box({ name: 'box_ui', x: side, y: top, ...chargePage }, []),
  ]),
);

export const FirstRechargeBtnUI = view(
  'ui.modules.OpenActivity.FirstRechargeBtnUI',
  box({ width: 180, height: 104 }, [
    mainButton({ name: 'btn_recharge', x: 12, y: 20 }),
    label({ name: 'img_text', ...text.overlay, color: color.gold, right: gap.item, y: 6, text: '超值' }),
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
