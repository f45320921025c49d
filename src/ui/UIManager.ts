import { contributions } from '../core/contributions';
import { EventEnum } from '../core/EventEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { dialogs } from '../kit/display/DialogManager';
import { warnMissing } from '../kit/host/warnMissing';
import { loader } from '../kit/load/Loader';
import { stage } from '../kit/stage/Stage';
import { layers } from './layers';
import { loadAtlases, loadCode, restOf } from './loadAtlases';
import { MainParts } from './main/MainParts';
import { UIBase } from './UIBase';
import { UIEnum } from './UIEnum';
import { UiModel } from './UiModel';
import './waitSpinner';
import { type AnyWindow, type ParamsByName, type WindowName, anyWindow, windows } from './windows';

const shared = ['Common', 'GameMain', 'ButtonTitle'].map((name) => `${UiModel.UI_PATH}${name}.atlas`);

/**
 * What windows share, and the main screen does without, comes with the first of them. It waits only for the frames; a
 * window of the time before the game for nothing.
 */
async function loadShared() {
  const [frames, ...others] = shared.flatMap(restOf);
  if (!frames || loader.has(frames) || !layers.layUiContainer.onStage) return;
  await loader.load(frames);
  void loader.load(others);
}

interface Request {
  readonly event: string;
  readonly data: unknown[];
}

/**
 * Opens and closes windows by their registered names. The first request loads the window's atlas and code; what
 * is asked of it meanwhile waits and reaches it in order.
 */
export class UIManager {
  /** Asked before a window opens, with its name and page; false refuses. */
  static checkFunction: ((name: string, page?: number) => boolean) | undefined;

  /** The windows that were made, by their names. */
  static readonly allModuleInstance: Record<string, UIBase | undefined> = {};

  static readonly mainParts = new MainParts();

  private static readonly _waiting = new Map<string, Request[]>();

  static show<N extends AnyWindow>(name: N, ...params: ParamsByName<N>) {
    if (this.mayOpen(name)) this.dispatch(name, name + UIBase.SHOW, ...params);
  }

  /** Opens a window at a page, counted from 1. An open window stays as it is. */
  static jumpPage<N extends AnyWindow>(name: N, page: number, ...params: ParamsByName<N>) {
    if (this.mayOpen(name, page)) this.dispatch(name, name + UIBase.JUMP, page, ...params);
  }

  /** Opens a closed window and closes an open one. */
  static swap<N extends AnyWindow>(name: N, ...params: ParamsByName<N>) {
    if (this.mayOpen(name)) this.dispatch(name, name + UIBase.SWAP, ...params);
  }

  /** Also takes back what was asked of it, when it is still on the way. */
  static hide(name: AnyWindow) {
    const window = this.allModuleInstance[name];
    this._waiting.get(name)?.splice(0);
    if (window?.isShow || window?.isLoading) MessageManager.dispatcher.event(name + UIBase.HIDE);
  }

  /** Loads a window that is to open later. Nothing when there is nothing to wait for. */
  static prepare(name: AnyWindow): Promise<unknown> | undefined {
    const window = this.allModuleInstance[name];
    if (window) return window.prepare();
    if (this.isOff(name) || this._waiting.has(name)) return undefined;
    return this.make(name).then(() => this.allModuleInstance[name]?.prepare());
  }

  /** Also for pages, by their own names. */
  static isShow(name: AnyWindow): boolean {
    return !!(this.allModuleInstance[name]?.isShow || UiModel.allMdr[name]?.isShow);
  }

  /** It was asked for, or without a name any was, and its code or its pictures are still on the way. */
  static isLoading(name?: AnyWindow): boolean {
    if (name) return !!(this._waiting.get(name)?.length || this.allModuleInstance[name]?.isLoading);
    for (const requests of this._waiting.values()) if (requests.length) return true;
    for (const made in this.allModuleInstance) if (this.allModuleInstance[made]?.isLoading) return true;
    return false;
  }

  static hideAllUI() {
    for (const name of new Set([...this._waiting.keys(), ...Object.keys(this.allModuleInstance)]))
      this.hide(anyWindow(name));
  }

  /** Fires an event that a window listens to, and makes the window first when there is none. */
  static dispatch(name: AnyWindow, event: string, ...data: unknown[]) {
    if (this.isOff(name)) return;
    const waiting = this._waiting.get(name);
    if (waiting) waiting.push({ event, data });
    else if (this.allModuleInstance[name]) MessageManager.dispatcher.event(event, data);
    else void this.make(name, { event, data });
  }

  /**
   * The player reads a window, writes in the chat or answers a question: nothing may lead him away meanwhile. Behind a locked
   * screen the game runs on.
   */
  static get isOccupied(): boolean {
    const hasWindow = layers.layUiContainer.children.some(({ visible }) => visible);
    return hasWindow || this.mainParts.isCovered || dialogs.all.some(({ isPinned }) => !isPinned);
  }

  // ---------------------------------------------------------------- the main screen

  static showMainUI() {
    if (!Global.hideUI) this.mainParts.show();
  }

  static hideMainUI() {
    this.mainParts.hide();
  }

  /** Only what is seen: the parts stay open and go on updating. */
  static changeMainUIVisible(visible: boolean) {
    this.mainParts.isCovered = !visible;
  }

  /** Switches the whole interface off, or on again. */
  static swapMainUI() {
    Global.hideUI = !Global.hideUI;
    if (Global.hideUI) this.hideMainUI();
    else this.showMainUI();
  }

  // ---------------------------------------------------------------- inside

  private static isOff(name: string) {
    return Global.hideUI && name !== UIEnum.LOADING;
  }

  private static mayOpen(name: string, page?: number) {
    return !this.isOff(name) && (!this.checkFunction || this.checkFunction(name, page));
  }

  private static async make(name: string, ...requests: Request[]) {
    const load = windows.get(name);
    if (!load) {
      warnMissing('window', name);
      return;
    }
    this._waiting.set(name, requests);
    const atlas = contributions.ignoreLoad?.includes(name as WindowName)
      ? []
      : [`${UiModel.UI_PATH}${name.split('_')[0]}.atlas`];
    const code = loadCode(load, `the window ${name}`);
    const [type, hasAtlas = true] = await Promise.all([code, loadAtlases(atlas)]);
    const window = type && hasAtlas ? new type() : undefined;
    if (window && !window.isEarly) await loadShared();
    this._waiting.delete(name);
    if (!window) return;
    this.allModuleInstance[name] = window;
    window.name = name;
    for (const { event, data } of requests)
      if (!this.isOff(name)) MessageManager.dispatcher.event(event, data);
  }
}

// The page is about to load again: until it does, nothing of the old one is there to be pressed.
MessageManager.on(EventEnum.HIDE_ALL_WINDOWS, UIManager, () => {
  UIManager.hideAllUI();
  stage.canvas.style.visibility = 'hidden';
});
