import { Global } from '../../../core/Global';
import { SECOND } from '../../../core/timeUnits';
import { box, image, label, view } from '../../../kit/display/layout';
import { timer } from '../../../kit/time/Timer';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { color, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';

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
    timer.clear(this, this.update);
    super.hide();
  }

  protected override initMdr() {
    this._view = new EmpyrealTrackTimeUI();
  }

  protected override opened() {
    LayoutManager.add(this._view, 1, 0);
    timer.loop(SECOND, this, this.update);
    this.update();
  }

  private update() {
    const left = Global.model.empyreal.transferNextTime - Global.currentTime;
    this._view.fc_num.text = String(Math.max(Math.floor(left / SECOND), 0));
  }
}
