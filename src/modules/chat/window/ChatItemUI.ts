/*
 * Lays out the two kinds of line, a plain one and one with head, name and bubble; the cell classes
 * built on them fill in the texts and set the final height.
 */
import { box, image, richText, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';

/**
 * Equal to the width of box_panel, 480 less 24.
 */
const WIDTH = 456;
const channel = { name: 'img_channel', width: 44, height: 22 } as const;
/**
 * No x or width here: the plain line fixes them below, while ChatMainItemB works them out from the
 * text.
 */
const content = { name: 'lb_content', ...text.body, wordWrap: true, leading: gap.tight } as const;

export const ChatMainItemAUI = view(
  'ui.modules.Chat.ChatMainItemAUI',
  box({ width: WIDTH }, [
    image({ ...channel, y: 1 }),
    richText({ ...content, color: color.bright, x: 52, width: WIDTH - 52 }),
  ]),
);

/** As another player's line stands; the player's own is its mirror image. */
export const ChatMainItemBUI = view(
  'ui.modules.Chat.ChatMainItemBUI',
  box({ width: WIDTH }, [
    box({ name: 'box_head', width: 64, height: 64, mouseEnabled: true }, [
      image({ name: 'img_head', x: 4, y: 4, width: 56, height: 56 }),
      image({ skin: 'Common/headRing.png' }),
    ]),
    image(channel),
    richText({ name: 'lb_name', ...text.body, fontSize: fontSize.small, y: 1 }),
    image({ name: 'img_bubble', skin: 'Chat/bubble.png', y: 26 }),
    richText({ ...content, y: 36 }),
  ]),
);
