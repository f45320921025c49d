/*
 * Lays out the brief chat: a frame that fills its host, and one line with its channel icon.
 */
import { box, image, richText, view } from '../../kit/display/layout';
import { fontSize, gap, text } from '../../ui/theme';

const fill = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * The outer box takes the tap, while the box of lines ignores the mouse and clips what sticks out.
 */
export const ChatBriefUI = view(
  'ui.modules.Chat.ChatBriefUI',
  box({ ...fill, mouseEnabled: true }, [
    image({ name: 'img_bg', skin: 'Common/panel.png', ...fill }),
    box({ name: 'box_lines', ...fill, left: gap.item, right: gap.item, clip: true, mouseEnabled: false }),
  ]),
);

/**
 * Has no text width of its own; the mediator sets it from the frame.
 */
export const ChatBriefItemUI = view(
  'ui.modules.Chat.ChatBriefItemUI',
  box({}, [
    image({ name: 'img_channel', width: 44, height: 22 }),
    richText({
      name: 'lb_content',
      ...text.overlay,
      fontSize: fontSize.body,
      x: 44 + gap.tight,
      wordWrap: true,
      leading: 2,
    }),
  ]),
);
