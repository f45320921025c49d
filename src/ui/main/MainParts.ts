import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Trace } from '../../core/Trace';
import { AppModule } from '../AppModule';
import { tellLoadFailed } from '../loadAtlases';
import { UIBase, type WindowClass } from '../UIBase';
import { isToBeSeen, type MainPart } from './MainPart';
import { mainScreen } from './mainScreen';

const changes = [
  EventEnum.SHOW_OR_HIDE_MAIN,
  EventEnum.MAP_COMPLETED,
  EventEnum.YABIAO_START,
  EventEnum.YABIAO_END,
  EventEnum.SYS_OPEN_NO_PLAY,
  // A part that is shown again, as the chat window does with some, makes itself visible.
  UIBase.SHOW,
] as const;

/**
 * The parts of the main screen as one set. All of them are open from the entry on, and go on updating whatever the
 * map or a window hides: only here is it decided which are seen.
 */
export class MainParts {
  private readonly _types = new Map<MainPart, WindowClass>();
  private _isShown = false;
  private _isCovered = false;

  /** Fetches the code of those that have none yet. What comes after `show` shows when it is there. */
  async load() {
    for (const event of changes) MessageManager.on(event, this, this.updateViewVisible);
    const missing = mainScreen.mainParts.filter((part) => !this._types.has(part));
    await Promise.all(missing.map((part) => this.fetch(part)));
  }

  show() {
    this._isShown = true;
    for (const part of mainScreen.mainParts) this.open(part);
    void this.load();
  }

  hide() {
    this._isShown = false;
    for (const type of this._types.values()) AppModule.getInstance().hideView(type);
  }

  /** A full window lies over the screen. */
  get isCovered() {
    return this._isCovered;
  }
  set isCovered(value: boolean) {
    this._isCovered = value;
    this.updateViewVisible();
  }

  private async fetch(part: MainPart) {
    try {
      const type = await part.load();
      if (this._types.has(part)) return;
      this._types.set(part, type);
    } catch (error) {
      Trace.error('The code of a part of the main screen did not arrive', error);
      tellLoadFailed();
    }
    if (this._isShown) this.open(part);
  }

  /** A part that fails does not keep the others from showing. */
  private open(part: MainPart) {
    const type = this._types.get(part);
    try {
      if (type) AppModule.getInstance().showView(type);
    } catch (error) {
      Trace.error(`${type?.name} failed to show`, error);
    }
  }

  private updateViewVisible() {
    const isOff = this._isCovered || Global.hideUI;
    for (const [part, type] of this._types) {
      AppModule.getInstance().setViewVisible(type, !isOff && isToBeSeen(part));
    }
  }
}
