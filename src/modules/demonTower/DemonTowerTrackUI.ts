/*
 * Lays out the tracker panel that DemonTowerTrackMediator fills. The mediator reaches the nodes by
 * the names given here, so a name changed here must be changed there too.
 */
import { box, label, view } from '../../kit/display/layout';
import {
  TRACKER_WIDTH,
  trackerFrame,
  trackerHeading,
  trackerHelp,
  trackerInset,
} from '../../ui/copy/trackerFrame';
import { color, fontSize, gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side } = trackerInset;

/**
 * Rows are measured down from the frame's inset. The box with the tokens starts hidden and appears
 * once a storey with an npcId is shown. lb_pass has no x of its own, because showTokens places it
 * behind lb_token.
 */
export const DemonTowerTrackUI = view(
  'ui.modules.ActivityTrack.DemonTowerTrackUI',
  box({ width: TRACKER_WIDTH, height: 296 }, [
    trackerFrame('九层妖塔'),
    trackerHelp(),
    label({
      name: 'lb_kill',
      ...text.body,
      color: color.link,
      underline: true,
      x: side,
      y: top + 2,
      mouseEnabled: true,
    }),
    label({ name: 'lb_kill2', ...text.body, x: side, y: top + 2 }),
    trackerHeading('本层奖励', top + 34),
    rewardRow({ name: 'list_award', x: side, y: top + 60, width: TRACKER_WIDTH - 2 * side, align: 'left' }),
    box({ name: 'box_pass', y: top + 132, width: TRACKER_WIDTH, height: gap.thumb, visible: false }, [
      label({ name: 'lb_token', ...text.caption, x: side, centerY: 0 }),
      label({ name: 'lb_pass', ...text.value, centerY: 0 }),
      mainButton({
        name: 'btn_go',
        label: '前往',
        width: 92,
        height: gap.thumb,
        labelSize: fontSize.body,
        right: gap.item,
      }),
    ]),
  ]),
);
