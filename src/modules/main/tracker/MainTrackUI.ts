/*
 * Lays out two tabs and, below them, the empty box that receives the tracker's view. The mediator
 * moves that box to 0 when the tabs are hidden, so its `y` here is just the start.
 */
import { box, tab, view } from '../../../kit/display/layout';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { color, fontSize, gap } from '../../../ui/theme';

export const MainTrackUI = view(
  'ui.main.MainOnPhone.MainTrackUI',
  box({ ...mainPlaces.tracker, mouseThrough: true }, [
    tab({
      name: 'tab',
      skin: 'NewGameMain/trackTab.png',
      labels: '首领战况,伤害排行',
      labelSize: fontSize.body,
      labelColors: `${color.caption},${color.bright},${color.white}`,
      x: 2,
      space: 2,
      selectedIndex: 0,
    }),
    box({ name: 'boxUI', y: gap.thumb, width: mainPlaces.tracker.width }),
  ]),
);
