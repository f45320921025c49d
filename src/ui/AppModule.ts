import { GameEnum } from '../core/GameEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { Single, single } from '../core/single';
import { type ParamsOf, UIBase, type WindowClass } from './UIBase';

/** Shows windows and pages by their classes. Each class has one instance, made on first use and kept. */
export class AppModule extends Single {
  private readonly _views = new Map<WindowClass, UIBase>();
  /** Windows that wait to open by themselves, one after another. */
  private readonly _queue: { link: string; data?: readonly unknown[] }[] = [];
  private _opened = '';

  static getInstance(): AppModule {
    return single(AppModule);
  }

  /** A window that is open already gets the call again. Nothing while the interface is switched off. */
  showView<W extends UIBase>(type: WindowClass<W>, ...params: ParamsOf<W>): W | undefined {
    if (Global.hideUI) return undefined;
    const view = this.viewOf(type);
    view.show(params[0]);
    return view;
  }

  /** The one instance of a class, made when there is none yet. */
  viewOf<W extends UIBase>(type: WindowClass<W>): W {
    const view = this.fetchView(type) ?? new type();
    this._views.set(type, view);
    return view;
  }

  hideView(type: WindowClass) {
    this.fetchView(type)?.hide();
  }

  toggleView<W extends UIBase>(type: WindowClass<W>, ...params: ParamsOf<W>) {
    if (this.isShow(type)) this.hideView(type);
    else this.showView(type, ...params);
  }

  /** New data for an open window; a closed one opens with it. */
  showOrFreshView<W extends UIBase>(type: WindowClass<W>, ...params: ParamsOf<W>) {
    const view = this.fetchView(type);
    if (view?.isShow) view.flushData(params[0]);
    else this.showView(type, ...params);
  }

  fetchView<W extends UIBase>(type: WindowClass<W>): W | undefined {
    return this._views.get(type) as W | undefined;
  }

  isShow(type: WindowClass): boolean {
    return !!this.fetchView(type)?.isShow;
  }

  /** Only what is seen: the window stays open. */
  setViewVisible(type: WindowClass, visible: boolean) {
    const view = this.fetchView(type)?.getView();
    if (view) view.visible = visible;
  }

  hideAllView() {
    for (const view of this._views.values()) view.hide();
  }

  // ---------------------------------------------------------------- windows that open by themselves

  /**
   * Opens a window, given as its name, a comma and the page, once those before it are closed. `force` puts it
   * first and closes the one that is open.
   */
  addOpenView(link: string, force = false, data?: readonly unknown[]) {
    if (force) this._queue.unshift({ link, data });
    else this._queue.push({ link, data });
    if (!this._opened) this.openNext();
    else if (force) MessageManager.dispatcher.event(this._opened + UIBase.HIDE);
  }

  /** A window has closed; `over` forgets all that wait. */
  uiHideHandler(name: string, over = false) {
    if (over) this._queue.length = 0;
    if (name !== this._opened) return;
    this._opened = '';
    this.openNext();
  }

  private openNext() {
    for (let next; (next = this._queue.shift());) {
      const params = next.link.split(',');
      this._opened = params[0];
      if (Global.model.assist.exeLink(GameEnum.OPEN, params, true, next.data)) return;
      // Refused: nothing will close, so the next one has its turn.
      this._opened = '';
    }
  }
}
