/*
 * Lays out the three tabs in a column and works out the room that is left for a page. The tabs
 * stand 66 apart at a height of 62, which leaves 4 between them.
 */
import { box, button, image, tab, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';

/**
 * Changing this moves the pages too: they start at 200 + 14 = 214 and lose as much in width.
 */
const SIDE = 200;
const tabButton = { width: SIDE, height: 62 } as const;

/** What the tabs leave to a page. */
export const marketPage = {
  x: SIDE + 14,
  width: pageSize.width - SIDE - 14,
  height: pageSize.height,
} as const;

export const MarketMainUI = view(
  'ui.modules.Market.MarketMainUI',
  box(pageSize, [
    tab({ name: 'tab_title', width: SIDE, height: 198 }, [
      button({ name: 'item0', skin: 'Market/btn01.png', ...tabButton }),
      button({ name: 'item1', skin: 'Market/btn02.png', y: 66, ...tabButton }),
      button({ name: 'item2', skin: 'Market/btn03.png', y: 132, ...tabButton }),
    ]),
    image({ skin: 'Market/side.png', y: 204 }),
  ]),
);
