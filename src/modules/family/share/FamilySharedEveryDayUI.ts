/*
 * Lays out the page of daily rewards: a line with the day's share value in picture digits, and a
 * scrolling list of rewards below.
 */
import { box, fontClip, label, list, view } from '../../../kit/display/layout';
import { gap, text } from '../../../ui/theme';
import { FamilyShareDayRender } from './FamilyShareDayRender';
import { sharePage } from './FamilySharedUI';

/**
 * The list is 612 wide and its rows 594, which leaves 18 for the scroll bar.
 */
export const FamilySharedEveryDayUI = view(
  'ui.modules.Family.FamilySharedEveryDayUI',
  box(sharePage, [
    box({ x: 2 * gap.edge, y: 12, height: gap.thumb }, [
      label({ text: '今日共享值', ...text.heading, centerY: 0 }),
      fontClip({
        name: 'shareNumTxt',
        skin: 'Common/num_gold.png',
        sheet: '0123456789+-',
        x: 124,
        centerY: 0,
      }),
    ]),
    list({
      name: 'list',
      cell: FamilyShareDayRender,
      x: gap.edge,
      y: 62,
      width: 612,
      height: 360,
      repeatX: 1,
      spaceY: gap.tight,
      selectEnable: false,
      scrollBarSkin: 'Common/vscroll.png',
    }),
  ]),
);
