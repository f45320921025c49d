import { ColorUtils } from '../../core/ColorUtils';
import { button, image } from '../../kit/display/layout';

/** The measures that the windows of rules share. */
export const RULES = {
  width: 416,
  height: 262,
  textX: 16,
  textY: 57,
  textWidth: 381,
  groundY: 49,
  ground: 184,
} as const;

export const ruleText = {
  fontSize: ColorUtils.FontSize14,
  color: ColorUtils.WHITE_TEXT,
  wordWrap: true,
} as const;

/** The frame's gilded rim lies outside the window's width, which is all the text's. */
const RIM = 24;

/** Frame, title, the ground of the text, and the close button. */
export const ruleFrame = (title: string) =>
  [
    image({
      name: 'img_bg',
      skin: 'Common/window.png',
      x: -RIM,
      width: RULES.width + 2 * RIM,
      height: RULES.height,
      mouseEnabled: true,
    }),
    image({ skin: 'Common/title.png', centerX: 0, y: -18 }),
    image({ skin: title, centerX: 0, y: -4 }),
    image({
      name: 'img_decbg',
      skin: 'Common/readingGround.png',
      x: 7,
      y: RULES.groundY,
      width: 402,
      height: RULES.ground,
    }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -RIM - 8, top: -8 }),
  ] as const;
