/*
 * Lays out the opened red packet: the amount at the top, the extra reward with its hint below, and
 * a button to collect it.
 */
import { box, dialog, image, label } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { goldButton } from '../../../ui/widgets/controls';

/**
 * The title and hint pictures are only starting values, as FamilyHongbaoDetailMediator sets both
 * at each opening.
 */
export const FamilyHongbaoDetailUI = dialog(
  'ui.modules.Family.FamilyHongbaoDetailUI',
  box({ width: 303, height: 371 }, [
    image({ skin: 'Family/redPacketOpen.png' }),
    image({ name: 'img_title', skin: 'Family/redPacketTitle05.png', centerX: 0, y: 22 }),
    label({ name: 'lb_money', ...text.title, fontSize: fontSize.huge, color: color.gold, centerX: 0, y: 66 }),
    label({ text: '额外红包', ...text.overlay, centerX: 0, y: 204 }),
    label({ name: 'lb_exMoney', ...text.title, centerX: 0, y: 226 }),
    image({ name: 'img_tip', skin: 'Family/redPacketTitle06.png', centerX: 0, y: 264 }),
    goldButton({ name: 'btn_exReward', label: '领 取', centerX: 0, bottom: gap.edge }),
  ]),
);
