import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { HostedView } from '../../ui/HostedView';
import type { CountDown } from '../../ui/widgets/CountDown';

type TrackerView = Node & { readonly lb_time: CountDown; readonly btn_exit: Node };

/** The tracker of a timed activity: it counts down to the close, and has a way out. */
export abstract class ActivityTracker<V extends TrackerView> extends HostedView<V> {
  protected abstract readonly activityId: string;
  protected abstract makeView(): V;

  protected override initMdr() {
    this._view = this.makeView();
    this._view.btn_exit.on('click', this, () => Global.model.scene.curCopy?.onCloseHandler());
  }

  protected override opened() {
    this._view.lb_time.until(Global.model.daily.running(this.activityId)?.closeTime ?? 0);
    this.redraw();
  }

  protected redraw() {}
}
