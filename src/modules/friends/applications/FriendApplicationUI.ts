/*
 * Lays out the window of applications: a scroll of rows, a note for when there are none, and two
 * buttons that answer everybody.
 */
import { box, dialog, image, list } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { FriendApplicationItem } from './FriendApplicationItem';

const { top, side, bottom } = dialogInset;
/**
 * Panel and note cover the same area. The list lies 10 inside it on each side, hence 620 by 356
 * out of 640 by 376.
 */
const rows = { x: side, y: top, width: 640, height: 376 } as const;

export const FriendApplicationUI = dialog(
  'ui.modules.Friend.FriendApplicationUI',
  box({ width: 700, height: 526 }, [
    dialogFrame('Friend/applicationsTitle.png'),
    image({ name: 'bg', skin: 'Common/panel.png', ...rows }),
    list({
      name: 'list_block',
      cell: FriendApplicationItem,
      rowKey: 'id',
      x: side + 10,
      y: top + 10,
      width: 620,
      height: 356,
      spaceY: gap.tight,
    }),
    emptyNote({ name: 'noApply', text: '暂时没有人申请成为你的好友', ...rows }),
    sideButton({ name: 'btn_allrefuse', label: '全部拒绝', x: 160, bottom }),
    mainButton({ name: 'btn_allagree', label: '全部同意', right: 160, bottom }),
  ]),
);
