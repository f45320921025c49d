/*
 * Lays out the reward window that follows a victory or a sweep. CopySettleSweepModule fills the
 * list and handles the button.
 */
import { box, dialog, image, list } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { resultFrame, resultHeading, resultInset, resultSize } from '../../ui/copy/resultFrame';
import { gap } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

/**
 * The list has no width here: the module sets it from the number of rewards, and centerX then
 * keeps a short row in the middle.
 */
export const CopySettleSweepUI = dialog(
  'ui.modules.CopySettleAccounts.CopySettleSweepUI',
  box(resultSize, [
    resultFrame('won'),
    resultHeading('获得奖励'),
    image({ skin: 'Common/panel.png', centerX: 0, y: 224, width: 660, height: 126 }),
    list({
      name: 'list1',
      cell: PropsView,
      centerX: 0,
      y: 248,
      height: 82,
      sideways: true,
      repeatY: 1,
      spaceX: gap.edge,
      selectEnable: false,
    }),
    mainButton({ name: 'btn_free', label: '领取奖励', centerX: 0, bottom: resultInset.buttons }),
  ]),
);
