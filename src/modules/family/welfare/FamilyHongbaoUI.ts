/*
 * Lays out the red packet window: the packets in a scrolling grid of four columns on the left, the
 * record on the right, and the day's amount and the extra button below.
 */
import { box, dialog, image, label, list } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { heading, whole } from '../look';
import { FamilyHongbaoItem } from './FamilyHongbaoItem';

const { top, side, bottom } = dialogInset;
/**
 * Shared by both panels, so that they end level.
 */
const HEIGHT = 350;

/**
 * The record sheet ends at 56 + 282 = 338, 12 above the panel's end, and its height limits how
 * many records are shown. The amount label has no x here: the mediator places it after the
 * caption.
 */
export const FamilyHongbaoUI = dialog(
  'ui.modules.Family.FamilyHongbaoUI',
  box({ width: 940, height: 500 }, [
    dialogFrame('Family/packetsTitle.png'),
    box({ x: side, y: top, width: 572, height: HEIGHT }, [
      image({ skin: 'Family/festival.png', ...whole }),
      list({
        name: 'list_hongbao',
        cell: FamilyHongbaoItem,
        x: gap.edge,
        y: 14,
        width: 546,
        height: 322,
        repeatX: 4,
        spaceX: gap.item,
        spaceY: gap.item,
        selectEnable: false,
        scrollBarSkin: 'Common/vscroll.png',
      }),
      emptyNote({ name: 'img_empty', text: '还没有人发红包' }),
    ]),
    box({ right: side, y: top, width: 300, height: HEIGHT }, [
      image({ skin: 'Common/panel.png', ...whole }),
      heading('红包记录', 12),
      box({ name: 'box_record', x: 12, y: 56, width: 276, height: 282 }),
    ]),
    label({ name: 'lb_tip1', ...text.caption, x: side + gap.edge, y: 420 }),
    label({ name: 'lb_money', ...text.value, y: 420 }),
    mainButton({ name: 'btn_exReward', label: '额外红包', right: side + 72, bottom }),
  ]),
);
