/*
 * Lays out one row of advice: picture, words, button and level hint. `box_words` has no `x` and
 * `html_desc` no width here, because the renderer sets both from `words`, depending on the
 * picture.
 */
import { box, image, label, richText, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

/**
 * The words end at 560, 20 short of the button, which spans 580 to 708 of the 727.
 */
const size = { width: 727, height: 112 } as const;

/** Where the words begin beside a picture, and without one; and where they end. */
export const words = { besidePicture: 129, alone: 30, end: 560 } as const;

export const StrategyInfoUI = view(
  'ui.modules.Strategy.StrategyInfoUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'img_icon', x: gap.edge, y: 6, width: 100, height: 100 }),
    box({ name: 'box_words' }, [
      richText({ name: 'html_title', ...text.heading, y: 14, width: 400 }),
      richText({ name: 'html_desc', ...text.body, y: 50, wordWrap: true, leading: gap.item }),
    ]),
    mainButton({ name: 'btn_enter', label: '前 往', x: 580, y: 30, width: 128 }),
    label({ name: 'lb_need', ...text.hint, color: color.short, x: 580, y: 84, width: 128, align: 'center' }),
  ]),
);
