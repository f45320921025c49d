import { Container } from 'pixi.js';
import { stage } from '../stage/Stage';
import { dialogs } from './DialogManager';
import { View } from './View';

/**
 * A view that pops up above everything. Without a size of its own place it is centred. Removing it from the
 * stage in any way but `close` is an error.
 */
export class Dialog extends View {
  /** Shades what lies below and takes its clicks. */
  isModal = true;
  isPopupCenter = true;
  /** Stays when all dialogs, or all others, are closed. */
  isPinned = false;
  /** False: no opening effect for this one. */
  isShowEffect = true;
  /** Scale of windows on small screens. */
  clientScale = 1;
  /** Runs on every closing, with the close type: "side" for a click beside the dialog, else what `close` got. */
  closeHandler: ((type?: string) => void) | undefined;
  private _shell: Container | undefined;
  private _openScale = 1;

  get isPopup() {
    return dialogs.isOpen(this);
  }

  popup(closeOthers = false, showEffect = true) {
    dialogs.open(this, closeOthers, showEffect);
  }

  /** May be overridden to refuse. */
  close(type?: string) {
    dialogs.close(this, type);
  }

  /**
   * Only what is seen: shrinks the drawing towards the middle of the stage, while position, size and clicks are
   * those of the open dialog. So others can place things on it at once.
   */
  get openScale() {
    return this._openScale;
  }
  set openScale(value: number) {
    this._openScale = value;
    this.drawn.scale.set(value || 1e-6);
    this.drawn.position.set((stage.width / 2) * (1 - value), (stage.height / 2) * (1 - value));
  }

  override get drawn() {
    if (!this._shell) {
      this._shell = new Container();
      this._shell.addChild(this.view);
    }
    return this._shell;
  }
}
