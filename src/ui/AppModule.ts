import { Global } from '../core/Global';
import { Single, single } from '../core/single';
import type { ParamsOf, UIBase, WindowClass } from './UIBase';

/** Shows windows and pages by their classes. Each class has one instance, made on first use and kept. */
export class AppModule extends Single {
  private readonly _views = new Map<WindowClass, UIBase>();

  static getInstance(): AppModule {
    return single(AppModule);
  }

  /** A window that is open already gets the call again. Nothing while the interface is switched off. */
  showView<W extends UIBase>(type: WindowClass<W>, ...params: ParamsOf<W>): W | undefined {
    if (Global.hideUI) return undefined;
    let view = this.fetchView(type);
    if (!view) {
      view = new type();
      this._views.set(type, view);
    }
    view.show(...params);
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
    if (view?.isShow) view.flushData(...params);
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
}
