/*
 * Lays out a reward's row: threshold on the left, goods in the middle, claim button or claimed
 * mark on the right.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { BUTTON } from '../../../ui/widgets/setInviting';
import { whole } from '../look';

/**
 * The button and the mark occupy the same end of the row, so the renderer must show only one of
 * them at a time.
 */
export const FamilySharedEveryDayRenderUI = view(
  'ui.modules.Family.FamilySharedEveryDayRenderUI',
  box({ width: 594, height: 82 }, [
    image({ skin: 'Common/row.png', ...whole }),
    label({ name: 'des', ...text.value, x: gap.wide, centerY: 0 }),
    rewardRow({ name: 'list_item', x: 210, y: 10, width: 220, align: 'left' }),
    mainButton({
      name: 'rewardBtn',
      singleClick: true,
      label: '领 取',
      ...BUTTON,
      right: gap.edge,
      centerY: 0,
    }),
    image({ name: 'hasImg', skin: 'Common/labelReceived.png', right: 40, centerY: 0 }),
  ]),
);
