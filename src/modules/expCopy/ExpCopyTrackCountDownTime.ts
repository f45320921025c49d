import { BaseCountDownTime } from '../../ui/copy/BaseCountDownTime';
import { goWithMainScreen } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { ExpCopyCountdownUI } from './ExpCopyCountdownUI';

/** Its words stand between the notice of a new level, which many waves bring, and the hero's name. */
const BELOW_TOP = 214;

type Params = readonly [seconds: number];

/** The seconds until the next wave. */
export class ExpCopyTrackCountDownTime extends BaseCountDownTime<
  InstanceType<typeof ExpCopyCountdownUI>,
  Params
> {
  constructor() {
    super(layers.layHudContainer);
  }

  protected override get fc() {
    return this._view.fc_countdown;
  }

  override show(params?: Params) {
    this.setTime(params?.[0] ?? 0);
    super.show(params);
  }

  protected override initMdr() {
    this._view = new ExpCopyCountdownUI();
  }

  protected override registerN() {
    LayoutManager.add(this._view, 1, 0, 0, BELOW_TOP);
    goWithMainScreen(this);
  }
}
