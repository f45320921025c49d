/*
 * Lays out the advice panel in the place that `mainPlaces.advice` gives it: a background, a
 * picture, a figure and a text on a half-transparent strip, with a button beside them. The content
 * box starts hidden, so until other code shows it only the button can be seen. The outer box lets
 * the mouse through, and the content box takes it.
 */
import { box, button, image, richText, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, gap, text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';

const { width, height } = mainPlaces.advice;
/**
 * Narrower than the panel by `gap.thumb`, the width of the button.
 */
const content = { width: width - gap.thumb, height } as const;

/**
 * `img` is anchored at its own centre and `img_box` stands at half the content width, so a picture
 * of any size stays centred.
 */
export const GameActionGuideUI = view(
  'ui.modules.PushActivityBtn.GameActionGuideUI',
  box({ ...mainPlaces.advice, mouseThrough: true }, [
    box({ name: 'box_syspush', ...content, mouseEnabled: true, visible: false }, [
      image({ skin: 'bigImage/GameAction/ground.webp', ...content }),
      box({ name: 'img_box', x: content.width / 2, y: 72 }, [
        image({ name: 'img', anchorX: 0.5, anchorY: 0.5 }),
      ]),
      figureBox({ name: 'figure', y: 4, width: content.width, height: 132, mouseEnabled: false }),
      image({ skin: 'Common/mask.png', x: 3, y: 134, width: content.width - 6, height: 58, alpha: 0.7 }),
      richText({
        name: 'html_lb',
        ...text.overlay,
        color: color.enough,
        x: gap.item,
        y: 140,
        width: content.width - 2 * gap.item,
        align: 'center',
        wordWrap: true,
        leading: gap.tight,
        mouseEnabled: false,
      }),
    ]),
    button({ name: 'btn', skin: 'Common/guideBtn.png', width: gap.thumb, height: gap.thumb, selected: true }),
  ]),
);
