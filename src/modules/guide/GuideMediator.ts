import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Trace } from '../../core/Trace';
import { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { anyWindow } from '../../ui/windows';
import { CloseConditions } from './CloseConditions';
import { GuideView } from './GuideView';
import { anchorOf, hostOf, shownWindow, windowNamed } from './hosts';
import type { TbGuide } from './TbGuide';

const TICK = 500;
/** By so many milliseconds a press puts off that a step closes a window. */
const READING = 40_000;

interface Displayed {
  readonly row: TbGuide;
  readonly arrow: GuideView;
  readonly host: UIBase;
}

/** Puts arrows into windows, ends each by its conditions, and goes on with its chain. It shows while any arrow does. */
export class GuideMediator extends UIBase<Node, number> {
  private readonly _displayed = new Map<number, Displayed>();
  private readonly _conditions = new CloseConditions();

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'GuideMediator';
  }

  protected override initMdr() {
    this._view = new Node();
    this._view.mouseEnabled = false;
  }

  protected override registerN() {
    const { guide } = Global.model;
    const conditions = this._conditions;
    for (const event of [EventEnum.ENTER_GAME, EventEnum.CHANGE_TASK, EventEnum.COURSE_INFO]) {
      this.subscribe(event, () => this.finish(conditions.taskIs(guide.curTaskInfo)));
    }
    for (const event of guide.relevanceNtfyNames) this.subscribe(event, () => this.checkFunctions(true));
    this.subscribe(EventEnum.SHOW_MDR, (name) => this.finish(conditions.windowShown(name)));
    this.subscribe(UIBase.SHOW, ({ name }) => this.finish(conditions.windowShown(name)));
    this.subscribe(EventEnum.CLICK_TARGET, (name) => {
      this.finish(conditions.click(name));
      this.bideTime();
    });
    this.subscribe(EventEnum.GUIDE_HIDE, this.cleanGuide);
  }

  protected override opened(id: number) {
    this.onShowGuideHandler(id);
    this.hideWhenIdle();
  }

  /** Its arrows go with it. */
  override hide() {
    for (const id of this._displayed.keys()) this.remove(id);
    timer.clearAll(this);
    super.hide();
  }

  cleanGuide(id: number, showNext = false) {
    if (!this._displayed.has(id)) return;
    this.remove(id);
    if (showNext) this.tryShowNextGuide(id, true);
    this.hideWhenIdle();
  }

  /** Displays it where its window shows; else it waits for that. */
  tryShowNextGuide(id: number, quiet = false) {
    const { guide, tabBase } = Global.model;
    const next = tabBase.tbGuideData[tabBase.tbGuideData[id]?.getNextId()];
    if (!next) return;
    if (this._displayed.has(next.id) || shownWindow(next.mdrNameStr)) this.onShowGuideHandler(next.id, quiet);
    else guide.actGuide(next.id);
  }

  /** What has waited for the window ends with it, and so does what comes back with it. Any other chain goes on. */
  onMdrHidden(name: string) {
    const { guide } = Global.model;
    const armed = [...(guide.getIsActByMdr(name) ?? []), ...(guide.getIsShowByMdr(name) ?? [])];
    // A chain that goes on adds to the map.
    const before = [...this._displayed.values()];
    for (const { row, host } of before) {
      // Many windows have no name: a guide of such a one goes by its host.
      if (row.mdrNameStr ? row.mdrNameStr !== name : host.isShow) continue;
      if (armed.includes(row.id)) this.cleanGuide(row.id);
      else this.leave(row);
    }
  }

  private onShowGuideHandler(id: number, quiet = false) {
    const { guide, tabBase } = Global.model;
    const row = tabBase.tbGuideData[id];
    if (!row) return void (quiet || Trace.error(`无法找到引导模板数据 id:${id}`));
    const known = this._displayed.get(id);
    if (known) return known.arrow.show();
    const host = hostOf(row);
    const anchor = host && anchorOf(row, host);
    if (!anchor) return Trace.warn(`无指定界面,或者界面未打开 mdrName:==> ${row.mdrNameStr} ID:${id}`);

    this._displayed.set(id, { row, host, arrow: GuideView.create().init(row, anchor) });
    this.remove(id - 1);
    this.remove(id + 1);
    this.startClock(row);
    const [system, modName, param] = row.coverSysModName.split(';');
    if (modName) guide.coverModName[system] = { modName, param };

    const { windows, hasFunction } = this._conditions.add(row);
    if (hasFunction) this.checkFunctions(false);
    for (const name of windows)
      if (windowNamed(name)?.isShow) this.finish(this._conditions.windowShown(name));
  }

  private remove(id: number) {
    const { guide } = Global.model;
    const one = this._displayed.get(id);
    if (!one) return;
    this._displayed.delete(id);
    this._conditions.remove(id);
    one.arrow.recovery();
    guide.clearActByMdr(one.row.mdrNameStr, id);
    delete guide.coverModName[one.row.coverSysModName.split(';')[0]];
  }

  private hideWhenIdle() {
    if (!this._displayed.size) this.hide();
  }

  private finish(ids: readonly number[]) {
    for (const id of ids) this.cleanGuide(id, true);
  }

  /** The player has not followed it. */
  private leave(row: TbGuide) {
    if (!this._displayed.has(row.id)) return;
    this.cleanGuide(row.id, true);
    if (row.isContinue) Global.model.taskProxy.continueTask();
  }

  private checkFunctions(fromEvent: boolean) {
    const { guide } = Global.model;
    this.finish(this._conditions.functionsDone((kind, value) => guide.isFunFinish(kind, value, fromEvent)));
  }

  /** Who presses buttons in a window also reads it, and is not soon shown out of it. */
  private bideTime() {
    const now = Global.serverTime;
    for (const { row } of this._displayed.values()) if (row.hideView) row.openTime = now + READING;
  }

  private startClock(row: TbGuide) {
    row.openTime = row.autoGoStartTime = Global.serverTime;
    timer.loop(TICK, this, this.tick);
  }

  private tick() {
    const all = [...this._displayed.values()];
    if (!all.length) timer.clear(this, this.tick);
    for (const { row, arrow, host } of all.sort((a, b) => a.row.id - b.row.id)) {
      if (!this._displayed.has(row.id)) continue;
      // The menus move their buttons, and lists their rows.
      const anchor = row.followTarget ? anchorOf(row, host) : undefined;
      if (anchor) arrow.pos(anchor.x, anchor.y);
      const now = Global.serverTime;
      if (row.autoClose > 0 && now - row.openTime >= row.autoClose) this.timeOut(row);
      if (row.autoGoTime > 0 && row.autoGoStartTime > 0 && now - row.autoGoStartTime >= row.autoGoTime) {
        row.autoGoStartTime = 0;
        const [, kind, value] = row.autoGo.split(';');
        Global.model.guide.autoGoFun(Number(kind), value);
      }
    }
  }

  private timeOut(row: TbGuide) {
    const { hideView } = row;
    if (!hideView) this.leave(row);
    else if (hideView.includes('Mediator')) UiModel.allMdr[hideView]?.hide();
    else UIManager.hide(anyWindow(hideView));
  }
}
