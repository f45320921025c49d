/*
 * Lays out the tracker: two tabs in place of a title, the compact ranking, and below it the bonus
 * beside the inspire button. The ranking comes from the same builder as on the boss page, so
 * `fillRanking` can serve both.
 */
import { box, button, label, tab, view } from '../../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame } from '../../../ui/copy/trackerFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { goldButton } from '../../../ui/widgets/controls';
import { damageRanking } from './damageRanking';

/**
 * The frame's width less a gap at each side; the tabs halve it and the ranking takes it whole.
 */
const INNER = TRACKER_WIDTH - 2 * gap.item;
/**
 * The ranking starts at 46 and is 152 high, so it ends at 198, just above this line. A taller
 * ranking has to move it.
 */
const INSPIRE_Y = 200;
const tabLook = {
  skin: 'Common/tab.png',
  width: INNER / 2,
  height: 36,
  labelSize: fontSize.body,
  labelColors: color.bright,
} as const;

/** The tabs stand in the place of the frame's title. */
export const FamilyBossTrackUI = view(
  'ui.modules.Family.FamilyBossTrackUI',
  box({ width: TRACKER_WIDTH, height: 300 }, [
    trackerFrame(),
    tab({ name: 'tab_type', x: gap.item, y: 6 }, [
      button({ name: 'item0', ...tabLook, label: '宗门排行' }),
      button({ name: 'item1', ...tabLook, x: tabLook.width, label: '个人排行' }),
    ]),
    damageRanking({ width: INNER, height: 152, rowHeight: 24, fontSize: fontSize.small }, gap.item, 46),
    label({
      name: 'lb_guwu',
      ...text.hint,
      color: color.gold,
      x: gap.edge,
      y: INSPIRE_Y,
      height: 40,
      valign: 'middle',
    }),
    goldButton({
      name: 'btn_guwu',
      label: '鼓舞',
      width: 92,
      height: 40,
      labelSize: fontSize.body,
      right: gap.item,
      y: INSPIRE_Y,
    }),
  ]),
);
