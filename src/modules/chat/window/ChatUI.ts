/*
 * Lays out the window's frame: tabs on the left, the box for the pages beside them, the marquee
 * above and the handle that closes it on the right edge. ChatModule fills the tabs and puts the
 * pages into box_ui. The marquee ends at 48, within the 56 that a page leaves free at its head.
 */
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';

/**
 * Pages and picker take their size from here too, so a change moves them all.
 */
export const chatPageSize = { width: 480, height: 720 } as const;

const TABS = 100;
const WIDTH = TABS + chatPageSize.width + gap.item;
const tabSize = { width: 88, height: 60 } as const;

/**
 * Wider than its ground by gap.thumb, to hold the handle, which begins 2 inside the ground's edge.
 * The 8 rows are only a start: ChatModule sets as many as there are channels.
 */
export const ChatUI = view(
  'ui.modules.Chat.ChatUI',
  box({ width: WIDTH + gap.thumb, height: chatPageSize.height, mouseEnabled: true }, [
    image({ skin: 'Chat/ground.png', width: WIDTH, height: chatPageSize.height }),
    image({ skin: 'Chat/crest.png', x: 12, y: 10 }),
    list({
      name: 'list_type',
      x: gap.item,
      y: 100,
      repeatX: 1,
      repeatY: 8,
      spaceY: gap.item,
      cell: box({ ...tabSize, mouseEnabled: true }, [
        button({ name: 'btn_tab', skin: 'Chat/tab.png', ...tabSize, mouseEnabled: false }),
        label({ name: 'cName', ...text.heading, ...tabSize, align: 'center', valign: 'middle' }),
      ]),
    }),
    box({ name: 'box_ui', x: TABS, ...chatPageSize }),
    box({ x: TABS, y: 12, width: chatPageSize.width, height: 36 }, [
      image({ name: 'clipBg', skin: 'Chat/marquee.png' }),
      box({ name: 'box_say', width: chatPageSize.width, height: 36 }, [
        label({
          name: 'sayTxt',
          color: color.gold,
          fontSize: fontSize.body,
          x: 110,
          height: 36,
          valign: 'middle',
        }),
      ]),
    ]),
    box({ name: 'box_close', x: WIDTH - 2, centerY: 0, width: gap.thumb, height: 120, mouseEnabled: true }, [
      image({ skin: 'Chat/fold.png' }),
    ]),
  ]),
);
