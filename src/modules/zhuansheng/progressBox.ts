/*
 * Builds a bar from background, fill and centred text; the fill keeps 3 from each edge, so a width
 * of 400 gives a fill of 394 by 18.
 */
import { box, image, label } from '../../kit/display/layout';
import { text } from '../../ui/theme';

const HEIGHT = 24;

/** The box of a `UIProgressBar`. */
export const progressBox = ({ x, y, width }: { x: number; y: number; width: number }) =>
  box({ name: 'box_progress', x, y, width, height: HEIGHT }, [
    image({ skin: 'Common/barBg.png', width, height: HEIGHT }),
    image({ name: 'progress', skin: 'Common/barGold.png', x: 3, y: 3, width: width - 6, height: HEIGHT - 6 }),
    label({ name: 'label', ...text.overlay, width, height: HEIGHT, align: 'center', valign: 'middle' }),
  ]);
