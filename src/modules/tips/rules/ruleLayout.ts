import { box, image } from '../../../kit/display/layout';
import { dialogFrame } from '../../../ui/frame/dialogFrame';
import { color, fontSize } from '../../../ui/theme';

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
  fontSize: fontSize.small,
  color: color.text,
  wordWrap: true,
} as const;

/** The frame's gilded rim lies outside the window's width, which is all the text's. */
const RIM = 24;

/** The frame, and the ground of the text. */
export const ruleFrame = (title: string) =>
  [
    box(
      { name: 'box_frame', x: -RIM, width: RULES.width + 2 * RIM, height: RULES.height, mouseEnabled: true },
      [dialogFrame(title)],
    ),
    image({
      name: 'img_decbg',
      skin: 'Common/readingGround.png',
      x: 7,
      y: RULES.groundY,
      width: 408,
      height: RULES.ground,
    }),
  ] as const;
