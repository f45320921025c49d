/*
 * Describes the layout of the two popups, one for inviting players and one for answering
 * applications. Both have the same size and frame, and take the place of their panel and list from
 * the same two helpers, so only the height at which these begin differs.
 */
import { box, dialog, image, list, tab } from '../../../kit/display/layout';
import { playerLine } from '../../../ui/cells/PlayerLine';
import { RequestItemUI } from '../../../ui/cells/RequestItemUI';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';

const { top, side, bottom } = dialogInset;
const size = { width: 700, height: 526 } as const;
const row = { width: 620, height: 86 } as const;
/**
 * The panel is 20 wider than a row, 640 against 620, which leaves 10 on each side.
 */
const ground = (y: number) => ({ x: side, y, width: row.width + 20, height: 376 }) as const;
/**
 * Takes the same y as ground and insets the list by 10 all round: 376 less 20 gives the height of
 * 356.
 */
const rows = (y: number) =>
  ({
    x: side + 10,
    y: y + 10,
    width: row.width,
    height: 356,
    spaceY: gap.tight,
    selectEnable: false,
  }) as const;
/**
 * Leaves room for the tabs, which start 40 above this line, at top + 16.
 */
const BELOW_TABS = top + 56;

/**
 * The order of the labels must match the tabs array in TeamInviteMediator, which is indexed by the
 * chosen tab. The text of lb_tip is empty because refresh sets it for each tab.
 */
export const TeamInviteUI = dialog(
  'ui.modules.Team.TeamInviteUI',
  box(size, [
    dialogFrame('Team/inviteTitle.png'),
    image({ skin: 'Common/panel.png', ...ground(BELOW_TABS) }),
    tab({
      name: 'tab_type',
      skin: 'Common/tab.png',
      labels: '好友,附近同门,附近玩家',
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: side + gap.item,
      y: BELOW_TABS - 40,
      space: gap.tight,
    }),
    list({
      name: 'list_people',
      rowKey: 'id',
      ...rows(BELOW_TABS),
      cell: box(row, [
        image({ skin: 'Common/row.png', ...row }),
        playerLine({ name: 'player', x: 12, y: 11, width: 470 }),
        mainButton({
          name: 'btn_invite',
          label: '邀 请',
          labelSize: fontSize.body,
          right: 14,
          centerY: 0,
          width: 108,
          height: gap.thumb,
        }),
      ]),
    }),
    emptyNote({ name: 'lb_tip', text: '', ...ground(BELOW_TABS) }),
  ]),
);

/**
 * The note covers the same ground as the list and is shown when no application is left.
 */
export const TeamRequestUI = dialog(
  'ui.modules.Team.TeamRequestUI',
  box(size, [
    dialogFrame('Team/applyTitle.png'),
    image({ skin: 'Common/panel.png', ...ground(top) }),
    list({ name: 'list_people', cell: RequestItemUI, ...rows(top) }),
    emptyNote({ name: 'note', text: '申请都已处理完毕', ...ground(top) }),
    sideButton({ name: 'btn_allrefuse', label: '全部拒绝', x: 160, bottom }),
    mainButton({ name: 'btn_allagree', label: '全部同意', right: 160, bottom }),
  ]),
);
