/*
 * Lays out a channel's page: its lines, the note for an empty list, the tip about unseen lines,
 * and the foot. One builder serves two heights, and both views carry the same names, by which
 * ChatBaseMediator finds the parts it fills. The foot holds two boxes on the same spot, of which
 * ChatBaseMediator shows either the input or the reason why there is none.
 */
import { box, button, image, label, textInput, view } from '../../../kit/display/layout';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { chatPageSize } from './ChatUI';

const { width } = chatPageSize;

/** Lines and input, below a head of 56. */
function chatPage(height: number, inputX: number) {
  // A height of 720 gives lines from 56 to 646 and a foot from 656 to 708. The picker's FOOT of 74
  // counts on this: 64 for the foot and 10 above it.
  const lines = { y: 56, width, height: height - 130 };
  const foot = { y: height - 64, width, height: 52 };
  return box({ width, height }, [
    image({ skin: 'Common/panel.png', ...lines }),
    box({ name: 'box_panel', x: 12, y: lines.y + 10, width: width - 24, height: lines.height - 20 }),
    emptyNote({ name: 'note', text: '这里还没有消息', ...lines }),
    box(
      { name: 'box_new_tip', centerX: 0, y: foot.y - 60, width: 240, height: gap.thumb, mouseEnabled: true },
      [
        image({ skin: 'Chat/bubbleOwn.png', width: 240, height: gap.thumb }),
        label({ name: 'lb_new_tip', ...text.value, centerX: 0, centerY: 0 }),
      ],
    ),
    box({ name: 'box_limit', ...foot }, [
      image({ skin: 'Common/row.png', width, height: foot.height }),
      label({ name: 'lb_limit', ...text.caption, centerX: 0, centerY: 0 }),
    ]),
    box({ name: 'box_input', ...foot }, [
      image({ skin: 'Common/input.png', x: inputX, y: 2, width: 328 - inputX, height: 48 }),
      textInput({
        name: 'input_text',
        ...text.body,
        promptColor: color.faint,
        x: inputX + 10,
        y: 2,
        width: 308 - inputX,
        height: 48,
        valign: 'middle',
      }),
      button({ name: 'btn_expression', skin: 'Chat/btn_face.png', x: 332, y: 2 }),
      mainButton({
        name: 'btn_send',
        label: '发 送',
        labelSize: fontSize.body,
        x: 384,
        y: 2,
        width: 96,
        height: 48,
      }),
    ]),
    button({ name: 'btn_location', skin: 'Chat/btn_place.png', y: foot.y + 2 }),
  ]);
}

/**
 * With inputX at 52 the input's ground runs from 52 to 328, which leaves the left edge to
 * btn_location.
 */
export const ChatChannelUI = view('ui.modules.Chat.ChatChannelUI', chatPage(chatPageSize.height, 52));

/** Its foot is level with that of the friends page. */
const FRIEND_HEIGHT = 590;

/**
 * At 590 the lines end at 516 and the foot starts at 526; the input begins at the left edge.
 */
export const FriendChatUI = view(
  'ui.modules.Friend.FriendChatUI',
  box({ width, height: FRIEND_HEIGHT }, [
    chatPage(FRIEND_HEIGHT, 0),
    label({ name: 'lb_name', ...text.heading, x: gap.item, y: 18 }),
    label({ name: 'lb_chat', text: '· 私聊', ...text.caption, y: 21 }),
  ]),
);
