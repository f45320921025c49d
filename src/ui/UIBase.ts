import { DebugTools } from '../core/debug/DebugTools';
import { EventEnum, type EventName } from '../core/EventEnum';
import { type EventListener, MessageManager } from '../core/MessageManager';
import { Dialog } from '../kit/display/Dialog';
import type { Node } from '../kit/display/Node';
import type { Listener } from '../kit/events/Handler';
import { stage } from '../kit/stage/Stage';
import { firstAnswers } from '../net/firstAnswers';
import {
  type CommonEffectOptions,
  playCommonEffect,
  removeCommonEffect,
  removeCommonEffectByKey,
} from './effects/commonEffects';
import { Choice } from './frame/Choice';
import { choicesIn, fillAnew, isFilledAnew } from './frame/fillAnew';
import { HongdianManager } from './hongdian/HongdianManager';
import { layers } from './layers';
import { loadAtlases, whileAsking } from './loadAtlases';
import { UIEnum } from './UIEnum';
import { UiModel } from './UiModel';

/** A window's class. It is made once, without arguments. */
export type WindowClass<W extends UIBase = UIBase> = new () => W;

/** What a window is shown with: optional where its `P` allows `undefined`. */
export type ParamsOf<W extends { readonly takes: unknown }> = undefined extends W['takes']
  ? [params?: W['takes']]
  : [params: W['takes']];

interface Subscription {
  readonly caller: unknown;
  readonly listener: Listener;
}

/**
 * Base of every window, page, pop-up and part of the main screen. A subclass makes its view in `initMdr`,
 * subscribes to events in `registerN`, which runs whenever the view comes onto the stage, and fills it in `opened`:
 *
 *     export class GiftModule extends UIBase<InstanceType<typeof GiftUI>, number> {
 *       constructor() { super(layers.layUiContainer); }
 *       protected override initMdr() { this._view = new GiftUI(); … }
 *       protected override registerN() { this.subscribe(EventEnum.BAG_CHANGE, this.refresh); }
 *       protected override opened(giftId: number) { … }
 *     }
 *
 * A view that is a dialog pops up when the window has no parent. However such a dialog closes, the window hides.
 */
export class UIBase<V extends Node = Node, P = unknown> {
  // Fired with the window as they stand, and behind a window's name as requests to it.
  static readonly SHOW = 'SHOW';
  static readonly HIDE = 'HIDE';
  static readonly SWAP = 'SWAP';
  /** Carries a page and parameters. */
  static readonly JUMP = 'JUMP';
  static readonly FLUSH_DATA = 'FLUSH_DATA';

  /** With these, all that the server has told may be old: the frame shows its page anew, and `inquire` asks again. */
  static readonly beginnings = [EventEnum.RESUMED, EventEnum.NEW_DAY] as const;

  /** Only a type: what it is shown with. */
  declare readonly takes: P;

  /** What the view is added to. Pages may get it late, but before they show. */
  parent: Node | undefined;

  protected _view!: V;
  protected _params: P | undefined;
  /** Addresses of atlases that must be there before it shows. */
  protected _loadAssets: readonly string[] = [];
  /** It comes by itself in the first minutes, and shows nothing of the rest of the shared atlases. */
  readonly isEarly: boolean = false;
  protected _needHideMain = false;
  /** The page shown last, counted from 1 as in `jump`; -1 until there is one. */
  protected _curPage = -1;
  /** The page to open with, from `jump`; -1 for none. */
  protected _jumpPage = -1;

  /** What he had chosen in it when it made way. */
  protected _left: (() => void)[] | undefined;
  /** Gives it the choices of its last look in the same visit; from `keepChoices`, for its next look alone. */
  resume: (() => void) | undefined;
  private _name = '';
  private _ready = false;
  private _open = false;
  private _removing = false;
  private _popped = false;
  /** That of the stage in which its view stands. */
  private _stageLayer: Node | undefined;
  /** Counts requests to show, so that one which was taken back opens nothing when its pictures arrive. */
  private _loading = 0;
  private _lastLoad = 0;
  private _inquiry: (() => void) | undefined;
  private readonly _effects = new Set<string>();
  private readonly _keptChoices: Pick<Choice<unknown>, 'forget' | 'keep'>[] = [];
  private readonly _subscriptions: Record<string, Subscription[]> = {};

  constructor(parent?: Node) {
    this.parent = parent;
    if (this.mdrName) UiModel.allMdr[this.mdrName] = this;
  }

  /** The page's own name: red dots, the guide and show events know it by that. */
  get mdrName(): string {
    return '';
  }

  /** The name it is registered under; empty for what is shown by class. */
  get name(): string {
    return this._name;
  }
  set name(value: string) {
    if (this._name) this.answer('off');
    this._name = value;
    if (value) this.answer('on');
  }

  private answer(how: 'on' | 'off') {
    MessageManager.dispatcher[how](this._name + UIBase.SHOW, this, this.show);
    MessageManager.dispatcher[how](this._name + UIBase.HIDE, this, this.hide);
    MessageManager.dispatcher[how](this._name + UIBase.SWAP, this, this.swap);
    MessageManager.dispatcher[how](this._name + UIBase.JUMP, this, this.jump);
    MessageManager.dispatcher[how](this._name + UIBase.FLUSH_DATA, this, this.flushData);
  }

  /** The red dot of the button that leads to it: when he leaves, he knows what is lit. */
  protected get dotKey(): string {
    return this._name;
  }

  /** Whether the back button can return to it. Showing such a window closes the one before. */
  get canBack(): boolean {
    return !!this._name && !this._name.includes('_');
  }

  /** Whether the main screen hides while it shows. */
  get needHideMain(): boolean {
    return this._needHideMain;
  }

  get curPage(): number {
    return this._curPage;
  }

  get isShow(): boolean {
    return !!this._view?.parent;
  }

  /** It was asked to show, and its pictures are still on the way. */
  get isLoading(): boolean {
    return !!this._loading;
  }

  getView(): V {
    return this._view;
  }

  // ---------------------------------------------------------------- show and hide

  /** The view may stand only later, when its pictures have come: fill it in `opened`, not behind this call. */
  show(params?: P): void {
    this._params = params;
    if (this.isShow) return this.opened(params as P);
    if (this._loading) return;
    const load = loadAtlases(this._loadAssets);
    if (!load) return this.showView();
    const mine = (this._loading = ++this._lastLoad);
    void load.then((complete) => {
      if (this._loading !== mine) return;
      this._loading = 0;
      if (complete) this.showView();
    });
  }

  /** Loads the pictures that it must not show without. Nothing when they are there. */
  prepare(): Promise<unknown> | undefined {
    return loadAtlases(this._loadAssets);
  }

  protected showView() {
    if (!this._ready) {
      this.initMdr();
      this._ready = true;
      this._view.on('display', this, this.entered);
      this._view.on('undisplay', this, this.left);
      if (this._view instanceof Dialog) this._view.on('close', this, this.closed);
    }
    // Twin pages share a name, which stands for the one that shows.
    if (this.mdrName) UiModel.allMdr[this.mdrName] = this;
    this._view.visible = true;
    this._open = true;
    if (this.resume) this.resume();
    // Only the connection is new then, or he comes back to it.
    else if (!isFilledAnew()) for (const choice of this._keptChoices) choice.forget();
    this.resume = undefined;
    this.addToParent();
    this._popped = this._view instanceof Dialog && this._view.isPopup;
    // It may have closed itself at once.
    if (this.isShow) this.openTold();
    if (!this.isShow) return;
    this.initHongdianBind();
    MessageManager.event(UIBase.SHOW, this);
    if (this.needHideMain) MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  }

  /**
   * As it waits for its pictures, it is not seen before the server has told how things stand: it would show everybody a newcomer's
   * levels, and offer what he has done. The main screen's parts stand at once.
   */
  private openTold() {
    const answers = firstAnswers(() => this.opened(this._params as P));
    if (!answers || !this.isShow || layers.layHudContainer.contains(this._view)) return;
    this._view.visible = false;
    void whileAsking(answers).then(() => {
      this._view.visible = true;
      if (this._stageLayer) stage.pointer.spare(this._view, this._stageLayer);
    });
  }

  /** Makes the view, once, before it shows for the first time. */
  protected initMdr() {}

  /**
   * What the page is about, of several. It proposes one whenever its window opens, and only the player picks another. For a
   * field:
   *
   *     private readonly _slot = this.choice(() => model.firstRed ?? FIRST_SLOT);
   *
   * The button acts on `_slot.value`, and a click on a slot is a `_slot.pick(slot)`.
   */
  protected choice<T>(propose: () => T | undefined, isThere: (value: T) => boolean = () => true): Choice<T> {
    const choice = new Choice(propose, isThere);
    this._keptChoices.push(choice);
    return choice;
  }

  /** Answers how the page gets its choices as they are now. */
  keepChoices(): () => void {
    const all = this._keptChoices.map((choice) => choice.keep());
    return () => {
      for (const restore of all) restore();
    };
  }

  /** Runs whenever the view comes onto the stage; the place to `subscribe`. */
  protected registerN() {}

  /** The place to fill the view: runs when it stands, and again when an open window is shown once more. */
  protected opened(_params: P) {}

  protected addToParent() {
    const { _view: view, parent } = this;
    if (view instanceof Dialog && !parent) view.popup();
    else (parent ?? layers.layUiContainer).addChild(view);
  }

  protected removeSelf() {
    const { _view: view } = this;
    if (view instanceof Dialog && view.isPopup) view.close();
    else view.removeSelf();
  }

  hide(): void {
    this._jumpPage = -1;
    this._loading = 0;
    if (this.isShow) {
      this._removing = true;
      this.removeSelf();
      this._removing = false;
      if (this.isShow) return;
    }
    this.clearHongdianBind();
    this.unSubscribeAll();
    if (!this._open) return;
    this._open = false;
    if (this._name) HongdianManager.instance.look(this.dotKey);
    MessageManager.event(UIBase.HIDE, this);
    if (this.needHideMain) MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  }

  swap(params?: P): void {
    if (this.isShow) this.hide();
    else this.show(params);
  }

  /** Opens it at a page, counted from 1. An open window stays as it is. */
  jump(page: number, params?: P): void {
    if (this.isShow) return;
    this._jumpPage = Number(page);
    this.show(params);
  }

  /** Another window takes its place, from which he may come back. */
  setAside(): void {
    this._left = choicesIn(this._view);
    this.hide();
  }

  /** Opens it again as it was left: at its page, with what it was shown with, and what he has chosen since. */
  comeBack(): void {
    fillAnew(this._view, () => this.reopen(), this._left);
  }

  protected reopen() {
    if (this.curPage >= 0) this.jump(this.curPage, this._params);
    else this.show(this._params);
  }

  /** What a step of the guide follows here that says so, as a row that moves. */
  get guided(): Node | undefined {
    return undefined;
  }

  /** The player closes it: the window whose place it has taken comes back. */
  stepBack(): void {
    if (this.canBack) MessageManager.event(EventEnum.BACK, this);
    this.hide();
  }

  /** New data for an open window. */
  flushData(_params?: P): void {}

  /** The view went without the window's doing: the player closed the dialog, for example. */
  private closed(how?: string) {
    if (this._removing) return;
    if (how === 'side') this.stepBack();
    else this.hide();
  }

  private entered() {
    const { parent } = this._view;
    // A page comes with a press on its tab, and covers nothing else.
    this._stageLayer = parent?.parent === stage ? parent : undefined;
    if (this._stageLayer) stage.pointer.spare(this._view, this._stageLayer);
    MessageManager.event(EventEnum.SHOW_MDR, this.mdrName);
    this.registerN();
  }

  private left() {
    if (this._stageLayer) stage.pointer.spare(this._view, this._stageLayer);
    this.unSubscribeAll();
    this.cleanAllEffect();
    MessageManager.event(EventEnum.HIDE_MDR, this.mdrName);
    // Somebody took the view out, as a frame does with its pages. A dialog tells by itself.
    if (!this._view.parent && !this._popped) this.closed();
  }

  // ---------------------------------------------------------------- events

  /** Listens to an app-wide event until the view leaves the stage. */
  subscribe<K extends EventName, const A extends unknown[] = []>(
    type: K,
    listener: NoInfer<EventListener<K, A>>,
    caller: unknown = this,
    args?: A,
  ) {
    MessageManager.on<K, A>(type, caller, listener, args);
    (this._subscriptions[type] ??= []).push({ caller, listener: listener as Listener });
    (DebugTools.messageObj ??= {})[this.name || this.mdrName] = this._subscriptions;
  }

  /**
   * Asks the server for what the window shows: now, and while it is open again with each new connection and each new
   * day, or until the next call. A page in the frame needs it not, as the frame shows it anew then.
   */
  protected inquire(request: () => void) {
    for (const moment of UIBase.beginnings) {
      if (this._inquiry) this.unSubscribe(moment, this._inquiry);
      this.subscribe(moment, request);
    }
    this._inquiry = request;
    request();
  }

  unSubscribe(type: EventName, listener: Listener, caller: unknown = this) {
    MessageManager.off(type, caller, listener);
    const left = this._subscriptions[type]?.filter(
      (one) => one.listener !== listener || one.caller !== caller,
    );
    if (left?.length) this._subscriptions[type] = left;
    else delete this._subscriptions[type];
  }

  unSubscribeAll() {
    for (const [type, list] of Object.entries(this._subscriptions)) {
      for (const { caller, listener } of list) MessageManager.dispatcher.off(type, caller, listener);
      delete this._subscriptions[type];
    }
  }

  // ---------------------------------------------------------------- red dots and effects

  /** Shows the red dots that the notice table gives this page on the nodes it names. */
  protected initHongdianBind() {
    const nodes = this._view as unknown as Record<string, Node | undefined>;
    const isOnMainScreen = this.parent === layers.layHudContainer;
    for (const { id, BtnInfo } of HongdianManager.instance.getNoticesByMdrname(this.mdrName)) {
      const node = nodes[BtnInfo] ?? this._view.getChildByName(BtnInfo);
      if (node) HongdianManager.instance.addHongdianBind(id, node, isOnMainScreen);
    }
  }

  protected clearHongdianBind() {
    for (const { id } of HongdianManager.instance.getNoticesByMdrname(this.mdrName)) {
      HongdianManager.instance.removeHongdianBind(id);
    }
  }

  /** Plays an effect with its middle at a point of a node, until it is removed or the view leaves the stage. */
  playEffect(parent: Node, name: string, x = 0, y = 0, options: CommonEffectOptions = {}): string {
    const key = playCommonEffect(parent, name, x, y, options);
    this._effects.add(key);
    return key;
  }

  /** Plays an effect on the middle of a node, in that node's parent. */
  playSpriteEffect(parent: Node, name: string, target: Node, options?: CommonEffectOptions): string {
    const [x, y] = [target.x + target.width / 2, target.y + target.height / 2];
    return this.playEffect(parent, name, x, y, options);
  }

  removeEffect(name: string, id = 0, parent: Node = this._view) {
    removeCommonEffect(parent, name, id);
  }

  cleanAllEffect() {
    for (const key of this._effects) removeCommonEffectByKey(key);
    this._effects.clear();
  }

  // ---------------------------------------------------------------- look

  /** Enlarges a view that was drawn for large screens, as far as the stage has room for it. */
  mobileScaleShow(view: Node, scale: number = UIEnum.uiScale) {
    const edge = 12;
    const room = Math.min((stage.width - edge) / view.width, (stage.height - edge) / view.height);
    const fitting = Math.min(scale, room);
    if (view instanceof Dialog) view.clientScale = fitting;
    else view.scale = fitting;
  }
}
