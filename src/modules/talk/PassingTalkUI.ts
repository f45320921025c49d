/*
 * Lays out the strip that PassingTalk fills: a stretched background, the name at the left, the
 * hint at the right, the words below. The whole box takes the mouse, so a press needn't hit a
 * label.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, fontSize, gap, text } from '../../ui/theme';

const { talk: place } = mainPlaces;
/** Stage pixels above the words. */
export const HEAD = 34;

/**
 * PassingTalk writes it back for a talk whose reward holds no gear, or an earlier hint could stay.
 */
export const GO_ON = '点击继续';

export const PassingTalkUI = view(
  'ui.modules.Talk.PassingTalkUI',
  box({ ...place, mouseEnabled: true }, [
    image({ skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_name', ...text.heading, color: color.gold, x: gap.edge, y: gap.item }),
    label({ name: 'lb_hint', ...text.hint, color: color.text, text: GO_ON, right: gap.edge, y: gap.item }),
    label({
      name: 'lb_words',
      ...text.body,
      // Four lines hold the longest talk.
      fontSize: fontSize.small,
      x: gap.edge,
      y: HEAD,
      width: place.width - 2 * gap.edge,
      wordWrap: true,
      leading: gap.tight,
    }),
  ]),
);
