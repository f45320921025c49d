/*
 * Shows a large number over a picture on the HUD layer. It runs no timer: the number is the
 * argument it is opened with, and EmpyrealTrackTopMediator decides when it is shown and hidden.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';

const WIDTH = 420;

/**
 * With the mouse disabled the box takes no taps itself. The text '3' only holds the place until
 * `opened` writes the real number.
 */
const EmpyrealGoNextCoundownUI = view(
  'ui.modules.EmpyrealTrack.EmpyrealGoNextCoundownUI',
  box({ width: WIDTH, height: 150, mouseEnabled: false }, [
    label({ name: 'fc_countdown', ...text.title, fontSize: 64, text: '3', width: WIDTH, align: 'center' }),
    image({ skin: 'bigImage/CrossHall/next.png', centerX: 0, y: 60 }),
  ]),
);

/** The seconds before the player is taken up a layer. The fight goes on below it. */
export class EmpyrealGoNextCountdown extends UIBase<InstanceType<typeof EmpyrealGoNextCoundownUI>, number> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'EmpyrealGoNextCountdown';
  }

  protected override initMdr() {
    this._view = new EmpyrealGoNextCoundownUI();
  }

  protected override opened(seconds: number) {
    LayoutManager.add(this._view, 1, 1, 0, -170);
    this._view.fc_countdown.text = String(seconds);
  }
}
