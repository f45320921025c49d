/*
 * Lays out the picker: a row of tabs above two lists that share one place, of which
 * ChatFaceMediator shows one at a time. The labels must keep the order of its shelves, with the
 * faces in front.
 */
import { box, embed, image, list, tab, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { color, fontSize, gap } from '../../../ui/theme';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { chatPageSize } from './ChatUI';

const cell = { width: 62, height: 62, mouseEnabled: true } as const;
/**
 * Seven cells of 62 with six gaps of 3 make 452, which leaves 14 on either side of the 480. Top
 * and bottom are both bound, as moveTo() changes the picker's height.
 */
const grid = { x: 14, top: 62, bottom: 10, repeatX: 7, spaceX: 3, spaceY: 3, selectEnable: false } as const;

export const ChatFaceUI = view(
  'ui.modules.Chat.ChatFaceUI',
  box({ width: chatPageSize.width, height: 476, mouseEnabled: true }, [
    image({ skin: 'Chat/picker.png', left: 0, right: 0, top: 0, bottom: 0 }),
    tab({
      name: 'tab_kind',
      skin: 'Chat/tabSmall.png',
      labels: '表情,背包,装备,道具,仓库',
      labelSize: fontSize.body,
      labelColors: color.bright,
      x: 14,
      y: 12,
      space: gap.tight,
    }),
    list({
      name: 'list_face',
      ...grid,
      cell: box(cell, [image({ name: 'img_face', x: 9, y: 9, width: gap.thumb, height: gap.thumb })]),
    }),
    list({
      name: 'list_item',
      ...grid,
      cell: box(cell, [embed(PropsView, { name: 'item', mouseEnabled: false })]),
    }),
    emptyNote({
      name: 'note',
      text: '没有可展示的物品',
      left: 0,
      right: 0,
      top: grid.top,
      bottom: grid.bottom,
    }),
  ]),
);
