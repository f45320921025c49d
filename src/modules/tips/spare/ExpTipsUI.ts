/*
 * Lays out a picture with a line of painted digits to its right, which takes no mouse.
 */
import { box, fontClip, image, view } from '../../../kit/display/layout';

export const ExpTipsUI = view(
  'ui.tips.ExpTipsUI',
  box({ width: 240, height: 40, mouseEnabled: false }, [
    image({ skin: 'Common/exp.png', centerY: 0 }),
    fontClip({ name: 'exp', skin: 'Common/jingyanshuzi.png', sheet: '0123456789+-', x: 68, centerY: 0 }),
  ]),
);
