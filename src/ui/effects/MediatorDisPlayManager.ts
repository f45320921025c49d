import { Trace } from '../../core/Trace';
import { dialogs } from '../../kit/display/DialogManager';
import type { Node } from '../../kit/display/Node';
import { Shape } from '../../kit/display/Shape';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { AppModule } from '../AppModule';
import type { UIBase, WindowClass } from '../UIBase';
import { UIManager } from '../UIManager';
import { anyWindow } from '../windows';

/** A pop-up that hangs from a control and closes with a click outside both. */
interface Suspension {
  readonly display: Node;
  readonly mdr: UIBase & { readonly showTime?: number };
}

/** Where a sliding view belongs, how far it is off, and how much of it shows. */
interface Slide {
  readonly x: number;
  readonly alpha: number;
  off: number;
  shown: number;
}

/** Milliseconds after its showing in which a click is taken for the one that opened a pop-up. */
const OPENING_CLICK = 10;

function isUnderPointer(node: Node): boolean {
  if (!node.onStage) return false;
  const { x, y } = node.globalToLocal(stage.mouseX, stage.mouseY);
  return node.hitTest(x, y);
}

/** Effects, slides and the mask of windows, and the pop-ups that a click beside them closes. */
export class MediatorDisPlayManager {
  static readonly DIR_LETF = 1;
  static readonly DIR_RIGHT = 2;

  /** Pop-ups by their names. The main screen looks through them with every click on the stage. */
  static readonly suspensionObj: Record<string, Suspension | undefined> = {};

  /** The pop-up with further systems; the main screen's own code sets it. */
  static moreSysType: WindowClass | undefined;

  /** Frame time of the last click in a dialog, or on the shade below it. */
  private static _dialogClickedAt = -1;
  private static readonly _slides = new WeakMap<Node, Slide>();
  private static _mask: Shape | undefined;

  // ---------------------------------------------------------------- pop-ups

  /** The click that opened a pop-up does not close it: `showTime` (`timer.now()`) tells when that was. */
  static addsuspensionMdr(display: Node, mdr: UIBase) {
    if (!mdr.getView()) Trace.error(`${mdr.mdrName || mdr.name} has no view to hang up`);
    else this.suspensionObj[mdr.mdrName || mdr.name] = { display, mdr };
  }

  /** Closes what hangs from that control. */
  static closeFrom(control: Node) {
    for (const entry of Object.values(this.suspensionObj)) if (entry?.display === control) entry.mdr.hide();
  }

  static removeSuspension(name: string) {
    delete this.suspensionObj[name];
  }

  /** Closes those that the pointer is beside. A click that closes a dialog above one is not meant for that one. */
  static checkHideSuspensions() {
    const isForDialog = this._dialogClickedAt === timer.currTimer;
    for (const [name, entry] of Object.entries(this.suspensionObj)) {
      if (entry?.mdr.isShow) {
        const { display, mdr } = entry;
        const isFresh = mdr.showTime !== undefined && timer.now() - mdr.showTime <= OPENING_CLICK;
        if (isForDialog && !dialogs.contains(mdr.getView())) continue;
        if (isFresh || isUnderPointer(display) || isUnderPointer(mdr.getView())) continue;
        mdr.hide();
      }
      this.removeSuspension(name);
    }
  }

  /** What a click beside it would close: a menu, or whatever else hangs from a control. */
  private static get hanging(): UIBase[] {
    const more = this.moreSysType && AppModule.getInstance().fetchView(this.moreSysType);
    const hung = Object.values(this.suspensionObj).map((entry) => entry?.mdr);
    return [...hung, more].filter((one) => !!one?.isShow) as UIBase[];
  }

  static isHanging(view: Node): boolean {
    return this.hanging.some((one) => one.getView() === view);
  }

  /** The newest of them; false when there is none. */
  static closeHanging(): boolean {
    const newest = this.hanging.at(-1);
    newest?.hide();
    return !!newest;
  }

  static showMoreSysMediator(...params: unknown[]) {
    if (this.moreSysType) AppModule.getInstance().showView(this.moreSysType, params);
  }

  /** Closes that pop-up when the pointer is outside it. */
  static checkHideMoreSysMediator() {
    const popup = this.moreSysType && AppModule.getInstance().fetchView(this.moreSysType);
    if (popup?.isShow && !isUnderPointer(popup.getView())) popup.hide();
  }

  /** Hides the windows, known by name, that stand in these layers. */
  static removeModuleByParent(parents: readonly Node[]) {
    for (const [name, window] of Object.entries(UIManager.allModuleInstance)) {
      if (window?.parent && parents.includes(window.parent)) UIManager.hide(anyWindow(name));
    }
  }

  // ---------------------------------------------------------------- mask and slides

  /** One dark sheet over the whole stage, which takes all clicks. */
  static showMaskLayer(parent: Node, alpha = 0.8) {
    const mask = (this._mask ??= new Shape());
    Object.assign(mask, { name: 'mask', mouseEnabled: true, zOrder: 1500 });
    const fit = () => {
      const corner = parent.globalToLocal(0, 0);
      const far = parent.globalToLocal(stage.width, stage.height);
      mask.pos(corner.x, corner.y).size(far.x - corner.x, far.y - corner.y);
      mask.clear().rect(0, 0, mask.width, mask.height, 0, alpha);
    };
    parent.addChild(mask);
    fit();
    stage.pointer.spare(mask, parent);
    stage.on('resize', mask, fit);
  }

  static removeMaskLayer() {
    if (!this._mask) return;
    if (this._mask.parent) stage.pointer.spare(this._mask, this._mask.parent);
    stage.offAllCaller(this._mask);
    this._mask.clear().removeSelf();
  }

  /**
   * Slides a view in to where it stands, out of nothing, or away from there into nothing. A view that slides
   * away is invisible afterwards and back in its place.
   */
  static playView(view: Node, direction: number, showing: boolean, distance: number, duration = 300) {
    const way = direction === this.DIR_RIGHT ? distance : -distance;
    const { x, alpha } = view;
    const slide =
      this._slides.get(view) ??
      (showing ? { x, alpha, off: -way, shown: 0 } : { x, alpha, off: 0, shown: 1 });
    this._slides.set(view, slide);
    const place = () => {
      view.x = slide.x + slide.off;
      view.alpha = slide.alpha * slide.shown;
    };
    const end = () => {
      Tween.stopAll(slide);
      view.offAllCaller(slide);
      this._slides.delete(view);
      Object.assign(view, { x: slide.x, alpha: slide.alpha, visible: showing });
    };
    view.visible = true;
    place();
    view.offAllCaller(slide);
    view.on('undisplay', slide, end);
    const to = showing ? { off: 0, shown: 1 } : { off: way, shown: 0 };
    Tween.to(slide, to, duration, { replace: true, onUpdate: place, onComplete: end });
  }

  static {
    dialogs.on('click', this, () => (this._dialogClickedAt = timer.currTimer));
  }
}
