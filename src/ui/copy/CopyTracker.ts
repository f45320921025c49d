import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { HostedView } from '../HostedView';
import { UIBase } from '../UIBase';
import { UiModel } from '../UiModel';
import type { CountDown } from '../widgets/CountDown';
import { CopyResultWindow } from './CopyResultWindow';

/** A layout that begins with `trackerFrame`. */
export type TrackerView = Node & { readonly lb_time: CountDown; readonly btn_back: Node };

/** Base of a dungeon's tracker: it stands in the host's box, counts to the dungeon's end and offers the exit. */
export abstract class CopyTracker<V extends TrackerView> extends HostedView<V> {
  protected override _loadAssets = [`${UiModel.UI_PATH}ActivityTrack.atlas`];
  private _isInformed = false;

  protected abstract makeView(): V;

  /** With each `COPY_INFO_NOTICE`, but not before message 180: until then the model tells of the last dungeon. */
  protected refresh() {
    const end = contributions.copies?.endTime();
    if (end) this._view.lb_time.until(end);
  }

  /** The exit was pressed. */
  protected onBack() {
    Global.model.scene.curCopy?.onCloseHandler();
  }

  override get canBack() {
    return false;
  }

  protected override initMdr() {
    this._view = this.makeView();
    this._view.btn_back.on('click', this, this.onBack);
  }

  protected override registerN() {
    this._isInformed = false;
    this._view.lb_time.stop();
    this.subscribe(EventEnum.COPY_INFO_NOTICE, this.informed);
    // The time that is left counts no more.
    this.subscribe(
      UIBase.SHOW,
      (window) => window instanceof CopyResultWindow && window.endsDungeon && this._view.lb_time.freeze(),
    );
  }

  protected override opened() {
    this.informed();
  }

  private informed() {
    // A refused request for another dungeon takes the model's flag back, but not what is known of this one.
    this._isInformed ||= !!contributions.copies?.isInformed();
    if (this._isInformed) this.refresh();
  }
}
