/*
 * Lays out the friends page: tabs, online count and list on the left, the private chat on the
 * right. The `name` of a part is the property by which `FriendsMediator` reaches it. `img_idle`
 * and `box_ui` share one rectangle, and the mediator hides the image while a chat stands there.
 */
import { box, image, label, list, tab, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton, sideButton } from '../../ui/widgets/controls';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { PeopleItem } from './PeopleItem';

const people = { y: 48, width: 555, height: 468 } as const;
/**
 * Starts 16 to the right of the people panel: 555 + 16 = 571.
 */
const talk = { x: 571, width: 480, height: pageSize.height } as const;

/**
 * The order of the tab labels matters: the mediator stores index + 1 as `curType`, so the second
 * tab, index 1, gives 2.
 */
export const FriendUI = view(
  'ui.modules.Friend.FriendUI',
  box(pageSize, [
    image({ skin: 'Common/panel.png', ...people }),
    tab({
      name: 'tab_friend',
      skin: 'Common/tab.png',
      labels: '最近,好友,黑名单',
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: gap.item,
      y: gap.item,
      space: gap.tight,
    }),
    label({ name: 'lb_count', ...text.caption, x: 390, y: 18, width: 156, align: 'right' }),
    list({
      name: 'list_people',
      cell: PeopleItem,
      rowKey: 'id',
      x: 10,
      y: people.y + 10,
      width: people.width - 20,
      height: people.height - 20,
      spaceY: gap.tight,
      elastic: 80,
    }),
    emptyNote({ name: 'note', text: '', ...people }),
    sideButton({ name: 'btn_application', label: '好友申请', x: 100, bottom: 2 }),
    mainButton({ name: 'btn_add', x: 299, bottom: 2 }),
    image({ name: 'img_idle', skin: 'Friend/idle.png', ...talk }),
    box({ name: 'box_ui', ...talk }),
  ]),
);
