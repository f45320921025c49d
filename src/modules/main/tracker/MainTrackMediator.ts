/*
 * Chooses the tracker that fits the current map and shows it in the box under the tabs. Opening
 * and the subscribed events lead to `updateTackMediator`, which drops the tracker or selects a
 * tab; a press on a tab and `select` both end in `pick`. That either hands a tracker to `hold` or
 * bounces to the other tab two frames later. `hold` loads code, so `_wanted` is set before the
 * wait and tells afterwards whether the arrival still counts.
 */
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { layers } from '../../../ui/layers';
import { loadCode } from '../../../ui/loadAtlases';
import type { Tracker } from '../../../ui/main/MainPart';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { MainTrackUI } from './MainTrackUI';

const TIP_NO_SECOND_TAB = 115;
/** A tab that is refused shows as chosen for so many frames. */
const BOUNCE = 2;

/**
 * The first contribution that matches map type, tab and its own condition wins, so their order
 * matters. One without a `tab` belongs to tab 0.
 */
function trackerOf(tab: number): Tracker | undefined {
  const { currentMap, isShowMapTrack } = Global.model.scene;
  if (!isShowMapTrack) return undefined;
  return contributions.trackers?.find(
    (one) => one.copyType === currentMap?.copyType && (one.tab ?? 0) === tab && (!one.when || one.when()),
  );
}

/** Holds the tracker of the dungeon, event or escort that the player is in. Features bring theirs as `trackers`. */
export class MainTrackMediator extends UIBase<InstanceType<typeof MainTrackUI>> {
  /**
   * What was asked for last, set before its code has loaded; `_shown` follows once the view is up,
   * so the two differ during a load.
   */
  private _wanted: Tracker | undefined;
  private _shown: UIBase | undefined;
  /** The tab that he has chosen on this map. */
  private _tab = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainTrackMediator';
  }

  protected override initMdr() {
    this._view = new MainTrackUI();
    this._view.tab.selectHandler = (tab) => this.pick(tab);
    MessageManager.on(EventEnum.MAP_LEFT, this, () => (this._tab = 0));
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, this.updateTackMediator);
    this.subscribe(EventEnum.YABIAO_START, this.updateTackMediator);
    this.subscribe(EventEnum.YABIAO_END, this.updateTackMediator);
    // Asks about tab 0 whichever tab is open: once that tracker is over, he is taken to the
    // second.
    this.subscribe(EventEnum.QMTL_ZHANWEI_INFO, () => trackerOf(0)?.isOver?.() && this.select(1));
  }

  protected override opened() {
    this.updateTackMediator();
  }

  override hide() {
    // A bounce may still be due, and would bring a tracker back into the hidden view.
    timer.clear(this, this.select);
    void this.hold(undefined);
    super.hide();
  }

  /** While a map loads nothing is tracked, so each arrival shows its tracker anew. */
  private updateTackMediator() {
    timer.clear(this, this.select);
    if (Global.model.scene.isHideMainByUI) void this.hold(undefined);
    else this.select(trackerOf(this._tab) ? this._tab : 0);
  }

  private select(tab: number) {
    // `pick` is called outright as well, so the tab is applied even where the index stays as it
    // was.
    this._view.tab.selectedIndex = tab;
    this.pick(tab);
  }

  private pick(tab: number) {
    const { scene, tips } = Global.model;
    const hasTabs = !!trackerOf(1);
    this._tab = tab;
    this._view.tab.visible = hasTabs;
    this._view.boxUI.y = hasTabs ? gap.thumb : 0;
    const isCopy = (scene.currentMap?.copyType ?? 0) > GameEnum.MAP_COPY_TYPE_NORMAL;
    // During the bounce `hold` is not called, so the former tracker stays up until `select` runs.
    if (tab === 0 && hasTabs && trackerOf(0)?.isOver?.()) timer.frameOnce(BOUNCE, this, this.select, [1]);
    else if (tab === 1 && !hasTabs && isCopy) {
      tips.showTip(TIP_NO_SECOND_TAB);
      timer.frameOnce(BOUNCE, this, this.select, [0]);
    } else void this.hold(trackerOf(tab));
  }

  private async hold(tracker: Tracker | undefined) {
    // The same tracker again is left alone, so repeated events neither reload nor restart it.
    if (tracker === this._wanted) return;
    this._wanted = tracker;
    this._shown?.hide();
    this._shown = undefined;
    const type = tracker && (await loadCode(tracker.load, 'a tracker'));
    // Another choice came during the load: if A is still loading when B is picked, A ends here and
    // B stays.
    if (tracker !== this._wanted) return;
    if (type) this._shown = AppModule.getInstance().showView(type, [this._view.boxUI]);
    // What did not arrive is asked for again with the next pick.
    else this._wanted = undefined;
  }
}
