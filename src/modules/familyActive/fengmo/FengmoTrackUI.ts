/*
 * Lays out the fengmo tracker: the shared frame, two centred lines for the layer and its time
 * limit, and the rewards under their own heading. `FamilyFengmoTrackMediator` fills them by name;
 * the `lb_time` it also uses comes with the shared pieces.
 */
import { box, label, view } from '../../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerHeading, trackerInset } from '../../../ui/copy/trackerFrame';
import { color, text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const { top, side } = trackerInset;
const inner = { x: side, width: TRACKER_WIDTH - 2 * side } as const;

export const FengmoTrackUI = view(
  'ui.modules.Family.FengmoTrackUI',
  box({ width: TRACKER_WIDTH, height: 292 }, [
    trackerFrame('宗门封魔'),
    label({ name: 'lb_text1', ...text.heading, color: color.enough, ...inner, y: top + 4, align: 'center' }),
    label({ name: 'lb_text2', ...text.body, ...inner, y: top + 40, align: 'center' }),
    trackerHeading('[通关奖励]', top + 80),
    rewardRow({ name: 'list', ...inner, y: top + 108, align: 'left' }),
  ]),
);
