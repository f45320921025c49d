/*
 * Lays out the ranking window, with the titles on the left and an empty box on the right where the
 * module puts the selected page.
 */
import { box, button, dialog, list, view } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, fontSize, gap } from '../../ui/theme';

/**
 * Sizes the content box, the contest page and the height of the title list, so a change here moves
 * all three.
 */
export const atRankPage = { width: 820, height: 580 } as const;

const title = { width: 180, height: 56 } as const;

const NewAtRankItemUI = view(
  'ui.modules.NewAtRank.NewAtRankItemUI',
  box(title, [
    button({
      name: 'btn_title',
      skin: 'Common/tab.png',
      ...title,
      labelSize: fontSize.heading,
      labelColors: color.bright,
    }),
  ]),
);

/**
 * The list's own selection is off because the module handles the clicks and marks the selected
 * title itself. The content box runs from 222 to 1042, which leaves 30 at the right.
 */
export const NewAtRankUI = dialog(
  'ui.modules.NewAtRank.NewAtRankUI',
  box({ width: 1072, height: 664 }, [
    dialogFrame('NewAtRank/title.png'),
    list({
      name: 'list_title',
      cell: NewAtRankItemUI,
      x: dialogInset.side,
      y: dialogInset.top,
      width: title.width,
      height: atRankPage.height,
      repeatX: 1,
      spaceY: gap.item,
      selectEnable: false,
    }),
    box({ name: 'box_ui', x: 222, y: dialogInset.top, ...atRankPage }),
  ]),
);
