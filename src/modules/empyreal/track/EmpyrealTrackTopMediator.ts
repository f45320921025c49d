/*
 * Counts down to the next transfer on the HUD, once a second, from the time in the model. For a
 * player who is to ascend, the last three seconds are also handed to EmpyrealGoNextCountdown in
 * the middle of the screen. Hiding this window stops the timer and hides that one too.
 */
import { Global } from '../../../core/Global';
import { SECOND } from '../../../core/timeUnits';
import { box, image, label, view } from '../../../kit/display/layout';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { color, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { EmpyrealGoNextCountdown } from './EmpyrealGoNextCountdown';

/** The last seconds before an ascent are counted in the middle of the screen. */
const COUNTED_ALOUD = 3;

const EmpyrealTrackTimeUI = view(
  'ui.modules.EmpyrealTrack.EmpyrealTrackTimeUI',
  box({ width: 260, height: 56, mouseEnabled: false }, [
    image({ skin: 'Common/band.png', y: 8, width: 260, height: 48 }),
    label({ ...text.heading, text: '下次传送', x: 56, y: 21 }),
    label({ name: 'fc_num', ...text.title, color: color.urgent, x: 160, y: 17 }),
  ]),
);

/** The seconds until the tower takes up those who have earned it. */
export class EmpyrealTrackTopMediator extends UIBase<InstanceType<typeof EmpyrealTrackTimeUI>> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'EmpyrealTrackTopMediator';
  }

  override hide() {
    // The timer is cleared first, so that no later tick can bring the large countdown back.
    timer.clear(this, this.update);
    AppModule.getInstance().hideView(EmpyrealGoNextCountdown);
    super.hide();
  }

  protected override initMdr() {
    this._view = new EmpyrealTrackTimeUI();
  }

  protected override opened() {
    LayoutManager.add(this._view, 1, 0);
    timer.loop(SECOND, this, this.update);
    // Fills in the number at once, without waiting for the loop.
    this.update();
  }

  private update() {
    const { transferNextTime, ascends } = Global.model.empyreal;
    // A transfer time that has passed counts as 0, never as a negative number.
    const left = Math.max(transferNextTime - Global.currentTime, 0) / SECOND;
    this._view.fc_num.text = String(Math.floor(left));
    const windows = AppModule.getInstance();
    // The band rounds down and the large number up: with 2.5 seconds left they read 2 and 3. At
    // exactly 0 the large one is hidden, so it never shows a 0.
    if (ascends && left > 0 && left <= COUNTED_ALOUD)
      windows.showView(EmpyrealGoNextCountdown, Math.ceil(left));
    else windows.hideView(EmpyrealGoNextCountdown);
  }
}
