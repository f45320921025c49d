/*
 * Lays out the share dialog: a picture with vertical tabs on the left, and on the right a panel
 * with an empty box into which the mediator puts the chosen page.
 */
import { box, dialog, image, tab } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap } from '../../../ui/theme';

const { top, side, bottom } = dialogInset;
/**
 * The pages use this as the size of their root box, and the dialog's height is derived from it.
 */
export const sharePage = { width: 640, height: 436 } as const;
/**
 * Panel and `uiBox` coincide, so a page exactly covers its background.
 */
const page = { right: side, y: top, ...sharePage } as const;

export const FamilySharedUI = dialog(
  'ui.modules.Family.FamilySharedUI',
  box({ width: 860, height: sharePage.height + top + bottom }, [
    dialogFrame('Family/shareTitle.png'),
    image({ skin: 'Family/shareSide.png', x: side, y: top }),
    tab({
      name: 'tab_share',
      skin: 'Family/sideTab.png',
      labels: '每日共享,共享排行,共享规则',
      vertical: true,
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: side + gap.item,
      y: top + gap.edge,
      space: gap.item,
    }),
    image({ skin: 'Common/panel.png', ...page }),
    box({ name: 'uiBox', ...page }),
  ]),
);
