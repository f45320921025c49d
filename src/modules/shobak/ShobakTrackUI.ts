import { box, view } from '../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerHelp, trackerLine } from '../../ui/copy/trackerFrame';

export const ShobakTrackUI = view(
  'ui.modules.ActivityTrack.ShobakTrackUI',
  box({ width: TRACKER_WIDTH, height: 236 }, [
    trackerFrame('攻城战'),
    trackerHelp(),
    trackerLine('占领者', 'lb_gang', 56),
    trackerLine('攻城积分', 'lb_exp', 86),
    trackerLine('获得元宝', 'lb_weiwang', 116),
    trackerLine('保护倒计时', 'lb_time1', 146),
  ]),
);
