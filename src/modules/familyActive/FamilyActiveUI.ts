/*
 * Lays out the frame of the activities: a row of tabs and, below it, the empty `box_ui` that hosts
 * the page of the chosen tab.
 */
import { box, button, tab, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap } from '../../ui/theme';

/** Below the tabs. */
export const activityPage = { width: pageSize.width, height: 534 } as const;

const tabLook = {
  skin: 'Common/tab.png',
  width: 120,
  labelSize: fontSize.body,
  labelColors: color.bright,
} as const;

/**
 * The second tab is built but hidden. `box_ui` is pushed down by the difference of the two
 * heights, so it ends flush with the page.
 */
export const FamilyActiveUI = view(
  'ui.modules.Family.FamilyActiveUI',
  box(pageSize, [
    tab({ name: 'tab_fmInfo', y: gap.tight }, [
      button({ name: 'item0', ...tabLook, label: '宗门首领' }),
      button({ name: 'item1', ...tabLook, x: tabLook.width + gap.tight, label: '宗门封魔', visible: false }),
    ]),
    box({ name: 'box_ui', ...activityPage, y: pageSize.height - activityPage.height }),
  ]),
);
