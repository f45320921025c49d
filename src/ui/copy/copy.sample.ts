/*
 * Fills a failure window and a tracker layout with fixed data, for the gallery to show.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import type { CopyTrackUI } from '../spare/CopyTrackUI';
import { BossFailBaseMediator } from './BossFailBaseMediator';
import { readFailLinks } from './failLinks';

class SampleFailure extends BossFailBaseMediator {
  protected override upData() {
    this._view.btn_seek.visible = false;
  }

  protected override getArray() {
    // The three columns are joined by position, so "a" gets the icon "forging" and the link "0".
    return readFailLinks(['a', 'b', 'c'], ['forging', 'wing', 'shop'], ['0', '0', '0']);
  }
}

export const windowSamples: WindowSamples = {
  CopyFailure: { type: SampleFailure },
};

export const samples = {
  'ui.modules.Copy.CopyTrackUI'(ui: InstanceType<typeof CopyTrackUI>) {
    ui.lb_title.text = '个人首领';
    ui.lb_goal.html = '击败镇洞石王 0/1';
    ui.list_award.showItems('I0200001,5;I0200002,8');
    // Rewards are given as one string, with ";" between the items and "," before each amount.
    ui.lb_time.start(180);
  },
};
