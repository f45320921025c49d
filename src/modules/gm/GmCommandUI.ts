/*
 * Lays out the commands window as two panels side by side, with the groups in list1 and the chosen
 * group's commands in list2. GmCommandModule fills both lists by these names.
 */
import { box, dialog, image, label, list } from '../../kit/display/layout';
import { dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { GmCommandInfoRender } from './GmCommandInfoRender';
import { GmCommandListRender } from './GmCommandListRender';

/**
 * The window's size; the panels' height is derived from it.
 */
const size = { width: 800, height: 660 } as const;
const { top, side, bottom } = dialogInset;
/**
 * What the frame leaves between its top and bottom edges.
 */
const height = size.height - top - bottom;
/**
 * Shared by both lists: they start one gap below the panel's top and end one gap above its bottom,
 * hence twice the gap off the height.
 */
const scrolling = { y: top + gap.item, height: height - 2 * gap.item, spaceY: gap.tight };

export const GmCommandUI = dialog(
  'ui.modules.GmCommand.GmCommandUI',
  box(size, [
    image({ skin: 'Common/window.png', ...size }),
    image({ skin: 'Common/title.png', centerX: 0, y: -16, width: 320, height: 64 }),
    label({ ...text.title, text: 'GM命令', centerX: 0, y: -1 }),
    image({ skin: 'Common/panel.png', x: side, y: top, width: 196, height }),
    list({ name: 'list1', cell: GmCommandListRender, ...scrolling, x: side + gap.item, width: 180 }),
    image({ skin: 'Common/panel.png', right: side, y: top, width: 536, height }),
    list({
      name: 'list2',
      cell: GmCommandInfoRender,
      ...scrolling,
      right: side + gap.item,
      width: 518,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
  ]),
);
