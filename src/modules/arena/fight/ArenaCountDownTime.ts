/*
 * Shows the seconds before the fight as digits beside a picture, and tells the caller when it is
 * over. The caller passes the duration and a callback to show; the ticking is left to the base
 * class.
 */
import { box, fontClip, image, view } from '../../../kit/display/layout';
import { BaseCountDownTime } from '../../../ui/copy/BaseCountDownTime';
import { lineup } from '../../../ui/widgets/Lineup';
import { arenaAtlas } from '../look';

export const ArenaStartCoundownUI = view(
  'ui.modules.Daily.ArenaStartCoundownUI',
  box({ width: 340, height: 100, centerX: 0, top: 50 }, [
    lineup({ centerX: 0, centerY: 0 }, [
      fontClip({ name: 'fc_countdown', skin: 'Arena/seconds.png', sheet: '0123456789' }),
      image({ name: 'img_countdown', skin: 'Arena/StartFont.png' }),
    ]),
  ]),
);

interface Hold {
  seconds: number;
  onEnd?: () => void;
}

/** The seconds for which both fighters are held. */
export class ArenaCountDownTime extends BaseCountDownTime<InstanceType<typeof ArenaStartCoundownUI>, Hold> {
  protected override _loadAssets = arenaAtlas();

  protected get fc() {
    return this._view.fc_countdown;
  }

  protected override initMdr() {
    this._view = new ArenaStartCoundownUI();
  }

  override show(hold: Hold) {
    this.setTime(hold.seconds);
    super.show(hold);
  }

  /**
   * Any way of hiding runs onEnd, not just reaching zero. The parameters are dropped first, so a
   * second hide cannot call it again, and the callback comes last, when the view is already gone.
   */
  override hide() {
    const hold = this._params;
    this._params = undefined;
    super.hide();
    hold?.onEnd?.();
  }
}
