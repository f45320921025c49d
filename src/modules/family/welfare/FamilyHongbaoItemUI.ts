/*
 * Lays out one red packet: the giver's name and a fixed caption at the top, the total and the
 * status near the foot.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { color, fontSize, text } from '../../../ui/theme';

/**
 * Centres each text line: 6 + 114 leaves 6 of the 126 free on the right.
 */
const line = { ...text.overlay, x: 6, width: 114, align: 'center' } as const;

export const FamilyHongbaoItemUI = view(
  'ui.modules.Family.FamilyHongbaoItemUI',
  box({ width: 126, height: 157 }, [
    image({ name: 'img_bg', skin: 'Family/redPacket01.png' }),
    label({ name: 'lb_name', ...line, color: color.bright, y: 10 }),
    label({ text: '的红包', ...line, fontSize: fontSize.small, y: 31 }),
    label({ name: 'lb_money', ...line, fontSize: fontSize.body, color: color.gold, y: 101 }),
    label({ name: 'lb_status', ...line, y: 127 }),
  ]),
);
