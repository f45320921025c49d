// What the packet's window and the record's have in common.
import type { FontClip } from '../../kit/display/FontClip';
import { fontClip, list } from '../../kit/display/layout';
import { GRAB_WIDTH, PositionRender } from './PositionRender';

const HUGE = 10_000_000;

export const amountClip = (y: number) =>
  fontClip({ name: 'lb_money', skin: 'PositionRedpacket/amount.png', sheet: '0123456789', centerX: 0, y });

export const grabList = (y: number, height: number) =>
  list({
    name: 'list_record',
    cell: PositionRender,
    centerX: 0,
    y,
    width: GRAB_WIDTH,
    height,
    repeatX: 1,
    elastic: 80,
    selectEnable: false,
  });

/** From `large` on the digits are drawn smaller. */
export function showAmount(clip: FontClip, amount: number, large: number) {
  clip.scale = amount < large ? 1 : amount < HUGE ? 0.8 : 0.65;
  clip.value = amount;
}
