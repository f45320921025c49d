/*
 * Lays out the mail page: on the left the list with its two buttons for all mails, on the right
 * the open letter. Several parts share one place and rely on the mediator to show the right one:
 * the idle picture and the letter, the button that deletes and the one that receives, the empty
 * note and the list.
 */
import { box, image, label, list, panel, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { rewardRow } from '../../ui/widgets/RewardRow';

const mails = { width: 420, height: 516 } as const;
/**
 * Inset by 10 on either side, a row of 400 just fills the 420 of the panel; the list's height of
 * 516 - 20 keeps the same margin above and below.
 */
const row = { width: 400, height: 78 } as const;
/**
 * Starts 16 right of the mails, and ends at 436 + 615 = 1051.
 */
const letter = { x: 436, width: 615, height: mails.height } as const;
const MARGIN = 44;
/**
 * 615 - 2 * 44 = 527, shared by subject, line, content and items, so that they align.
 */
const TEXT_WIDTH = letter.width - 2 * MARGIN;

/**
 * In `box_letter` the height after the spread wins, so it reaches the bottom of the page and its
 * buttons stand below the paper. From top to bottom the parts leave each other room: the content
 * ends at 94 + 250 = 344, the sender stands at 352, and the items run from 384 to 488 on a paper
 * of 516.
 */
export const EmailUI = view(
  'ui.modules.Email.EmailUI',
  box(pageSize, [
    image({ skin: 'Common/panel.png', ...mails }),
    list({
      name: 'list_mail',
      x: 10,
      y: 10,
      width: row.width,
      height: mails.height - 20,
      spaceY: gap.tight,
      elastic: 80,
      selectEnable: false,
      cell: box(row, [
        image({ name: 'img_row', skin: 'Common/row.png', ...row }),
        image({ name: 'img_state', x: 14, centerY: 0 }),
        label({ name: 'lb_title', ...text.value, x: 80, y: 14, width: 300 }),
        label({ name: 'lb_time', ...text.hint, x: 80, y: 45 }),
        image({ name: 'img_dot', skin: 'GameMain/RedPoint.png', x: 52, y: 8 }),
      ]),
    }),
    emptyNote({ name: 'note', text: '暂无邮件', ...mails }),
    sideButton({ name: 'btn_deleteAll', label: '删除已读', x: 40, bottom: 2 }),
    sideButton({ name: 'btn_receiveAll', label: '一键领取', x: 224, bottom: 2 }),
    image({ name: 'img_idle', skin: 'Email/idle.png', ...letter }),
    box({ name: 'box_letter', ...letter, height: pageSize.height }, [
      image({ skin: 'Common/paper.png', width: letter.width, height: letter.height }),
      label({
        name: 'lb_subject',
        ...text.heading,
        color: color.inkRed,
        x: MARGIN,
        y: 32,
        width: TEXT_WIDTH,
        align: 'center',
      }),
      image({ skin: 'Common/line.png', x: MARGIN, y: 68, width: TEXT_WIDTH }),
      panel({ name: 'panel_content', x: MARGIN, y: 94, width: TEXT_WIDTH, height: 250 }, [
        label({ name: 'lb_content', ...text.ink, width: TEXT_WIDTH, wordWrap: true, leading: 10 }),
      ]),
      label({
        name: 'lb_sender',
        ...text.ink,
        color: color.inkFaint,
        fontSize: fontSize.small,
        right: MARGIN,
        y: 352,
      }),
      box({ name: 'box_items', x: MARGIN, y: 384, width: TEXT_WIDTH, height: 104 }, [
        image({ skin: 'Common/row.png', width: TEXT_WIDTH, height: 104 }),
        rewardRow({ name: 'items', x: gap.edge, y: 20, width: TEXT_WIDTH - 2 * gap.edge }),
      ]),
      sideButton({ name: 'btn_delete', singleClick: true, label: '删 除', right: gap.edge, bottom: 2 }),
      mainButton({ name: 'btn_receive', singleClick: true, label: '领取附件', right: gap.edge, bottom: 2 }),
    ]),
  ]),
);
