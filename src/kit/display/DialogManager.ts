import { stage } from '../stage/Stage';
import { Ease } from '../time/Ease';
import { Tween } from '../time/Tween';
import type { Dialog } from './Dialog';
import { Node, type PointerInput } from './Node';
import { Shape } from './Shape';

/** Above the game's layers, below floating tips. */
const dialogZOrder = 1000;

/**
 * Holds the open dialogs. One shade lies below the topmost modal one. How a click beside a dialog, its place and
 * its opening look are decided by three functions that may be replaced.
 */
export class DialogManager extends Node {
  /** The shade's usual alpha; each dialog may change it while it is open. */
  popupBgAlpha = 0.6;
  maskColor = 0x000000;

  /** A click on the shade. */
  clickBeside = (topmost: Dialog) => topmost.close('side');

  /** Puts a dialog in the middle of what can be seen and pressed of the stage. */
  center = (dialog: Dialog) => {
    const scale = dialog.clientScale || 1;
    dialog.scale = scale;
    const place = (start: number, room: number, size: number, pivot: number) =>
      Math.round(start + Math.trunc(room / 2) - scale * (Math.trunc(size / 2) - pivot));
    const { x, y, width, height } = stage.safeArea;
    dialog.pos(place(x, width, dialog.width, dialog.pivotX), place(y, height, dialog.height, dialog.pivotY));
  };

  openEffect = (dialog: Dialog) => {
    dialog.openScale = 0;
    Tween.to(dialog, { openScale: 1 }, 300, { ease: Ease.backOut, replace: true });
  };

  private readonly _open: Dialog[] = [];
  private readonly _shade = new Shape();

  constructor() {
    super();
    this.name = 'dialogs';
    this.zOrder = dialogZOrder;
    this._shade.on('click', this, (input: PointerInput) => {
      const { topmost } = this;
      // Who clicks a button twice would close at once what it opens.
      if (topmost && !stage.pointer.isRepeated(input)) this.clickBeside(topmost);
    });
    this.on('display', this, this.resized);
  }

  get topmost(): Dialog | undefined {
    return this._open.at(-1);
  }

  /** The open dialogs, the topmost last. */
  get all(): readonly Dialog[] {
    return this._open;
  }

  isOpen(dialog: Dialog) {
    return this._open.includes(dialog);
  }

  get maskAlpha() {
    return this._shade.alpha;
  }
  set maskAlpha(value: number) {
    this._shade.alpha = value;
  }

  open(dialog: Dialog, closeOthers = false, showEffect = true) {
    if (!this.parent) {
      stage.addChild(this);
      stage.on('resize', this, this.resized);
    }
    if (closeOthers) {
      for (const other of this._open.slice()) if (other !== dialog && !other.isPinned) this.close(other);
    }
    const wasOpen = this.isOpen(dialog);
    if (wasOpen) this._open.splice(this._open.indexOf(dialog), 1);
    this._open.push(dialog);
    this.addChild(dialog);
    this.placeShade();
    if (dialog.isPopupCenter) this.center(dialog);
    if (wasOpen) return;
    if (showEffect && dialog.isShowEffect) this.openEffect(dialog);
    else dialog.openScale = 1;
    dialog.event('open');
  }

  /** Closes at once, whatever the dialog's own `close` would say. */
  close(dialog: Dialog, type?: string) {
    const index = this._open.indexOf(dialog);
    if (index < 0) return;
    this._open.splice(index, 1);
    // The shade stays for the one beneath: who presses twice would press that.
    if (this.topmost) stage.pointer.spare(dialog, this);
    Tween.stopAll(dialog);
    this.removeChild(dialog);
    this.maskAlpha = this.popupBgAlpha;
    this.placeShade();
    dialog.event('close', type);
    dialog.closeHandler?.(type);
  }

  closeAll() {
    for (const dialog of this._open.slice().reverse()) if (!dialog.isPinned) this.close(dialog);
  }

  private placeShade() {
    const modal = this._open.findLast((dialog) => dialog.isModal);
    if (!!modal !== !!this._shade.parent) stage.pointer.spare(this._shade, this);
    if (!modal) {
      this._shade.removeSelf();
      return;
    }
    if (!this._shade.parent) this.maskAlpha = this.popupBgAlpha;
    this._shade.removeSelf();
    this.addChildAt(this._shade, this.getChildIndex(modal));
    this._shade.size(stage.width, stage.height);
    this._shade.clear().rect(0, 0, stage.width, stage.height, this.maskColor);
  }

  private resized() {
    this.size(stage.width, stage.height);
    this.placeShade();
    for (const dialog of this._open) if (dialog.isPopupCenter) this.center(dialog);
  }

  override get catchesPointer() {
    return false;
  }
}

export const dialogs = new DialogManager();
