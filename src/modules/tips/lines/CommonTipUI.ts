/*
 * Lays out one message line, a rich text over a background; the style that dresses it adjusts
 * both.
 */
import { box, image, richText, view } from '../../../kit/display/layout';

export const CommonTipUI = view(
  'ui.tips.CommonTipUI',
  box({ width: 600, height: 37, mouseEnabled: false }, [
    image({ name: 'img_bg', skin: 'bigImage/Common/operationtip.png', height: 30, y: 3 }),
    richText({ name: 'html_info', width: 400 }),
  ]),
);
