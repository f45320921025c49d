import { EventEnum } from '../core/EventEnum';
import { GameEnum } from '../core/GameEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { hideNotice, showNotice } from '../core/notices';
import { SECOND } from '../core/timeUnits';
import { Dialog } from '../kit/display/Dialog';
import type { Node, PointerInput } from '../kit/display/Node';
import { stage } from '../kit/stage/Stage';
import { timer } from '../kit/time/Timer';
import { layers } from './layers';
import { WAITING_NOTICE } from './main/noticeButtons';
import { UIBase } from './UIBase';
import { UIManager } from './UIManager';
import { UiModel } from './UiModel';
import type { CountDown } from './widgets/CountDown';
import { LEAVING_NOTE } from './widgets/leavingNote';

/** A pop-up, or whoever else can tell whether it is up, and take it away. What it still has to load comes before its turn. */
export type Popup = Pick<UIBase, 'isShow' | 'hide'> &
  Partial<Pick<UIBase, 'prepare'>> & { getView?(): Node | undefined };

/** For so many milliseconds one that came unasked is left to be read, before it gives way to what the player has led to. */
const READING = 5 * SECOND;
/** For so many milliseconds after he has closed a window the player is about to press what lay beneath it. */
const NEXT_PRESS = 1.5 * SECOND;
/** For so many milliseconds after any of them nothing comes unasked. */
const PEACE = 5 * SECOND;
/** And for so many more behind the last words of a chapter. */
const ECHO = 10 * SECOND;
/** For so long it is news what he has won or put on. */
const NEWS = 30 * SECOND;
/** So long one that came unasked stays, as a reward does, unless he touches it. */
const STAY = 10 * SECOND;

export interface Turn {
  readonly show: () => void;
  /** The player has led to it, as to a talk by walking up to somebody: only what he reads or writes himself keeps it waiting. */
  readonly isExpected: boolean;
  /** The main line waits for it: it comes first, also before who speaks next. */
  readonly isOfStory: boolean;
  /** When it is of no interest any more. */
  readonly until: number;
  /** Whether it still has something to tell. */
  readonly isDue: () => boolean;
}

/**
 * What comes up by itself takes turns: none comes over another of its kind, a window that is open, a talk of the main line, or
 * a fight. While one has to wait, a notice button tells so, and a tap on that brings it. In the class of such a pop-up:
 *
 *     override show(params: P) {
 *       Turns.take(this, () => super.show(params));
 *     }
 *
 * The game goes on around it. It leaves after some seconds, which a `leavingNote` in its layout counts, and sooner for a
 * fight or for a window that the player opens; but once he has touched it, it is a window of his own.
 */
export class Turns {
  /** The player has his hands full. The main screen tells. */
  static isFighting: () => boolean = () => false;
  /** He walks by his own hand, as after somebody who flees: the next tap would hit what has come up. The main screen tells. */
  static isSteering: () => boolean = () => false;
  /** Somebody of the main line waits to speak to him, and has the first word. The main line tells. */
  static isAwaited: () => boolean = () => false;

  /** Of each pop-up only the newest call waits. */
  private static readonly _waiting = new Map<Popup, Turn>();
  private static readonly _afterFight = new Map<Popup, () => void>();
  private static _current: Popup | undefined;
  private static _answer: Popup | undefined;
  private static readonly _answers = new Map<Popup, () => void>();
  /** Those that are up unasked, and that the player hasn't touched. */
  private static readonly _untouched = new Set<Popup>();
  /** When the current one gives way; never, if the player has led to it. */
  private static _givesWayAt = Infinity;
  /** When the last of them, or a window, has closed. */
  private static _closedAt = -Infinity;
  /** When he last closed a window of his own. */
  private static _leftAt = -Infinity;
  /** When the last window has opened, by whomever. */
  static openedAt = -Infinity;
  private static _isTold = false;

  /** One of them is up. */
  static get isTaken(): boolean {
    return !!this._current?.isShow;
  }

  /** It has come unasked, and he hasn't touched it: nothing waits for it. */
  static get isIgnored(): boolean {
    return this.isTaken && this._untouched.has(this._current!);
  }

  /**
   * The player reads something that he has opened himself, or has just closed it, and goes on from there. On a slow line it
   * may still be on its way.
   */
  static get hasOwnWindow(): boolean {
    if (this.isTaken || Global.isRest) return false;
    return UIManager.isOccupied || UIManager.isLoading() || timer.now() < this._leftAt + NEXT_PRESS;
  }

  /** What is told now comes of what goes on behind a window, and would only cross the lines that the player reads there. */
  static get isBehindWindow(): boolean {
    if (!UIManager.isOccupied) return false;
    const { myState, isAnswer } = Global.model.autoPlay;
    return myState !== GameEnum.HAND_CONTROL && !isAnswer;
  }

  static take(popup: Popup, show: () => void, terms: Partial<Omit<Turn, 'show'>> = {}) {
    if (popup.isShow) return show();
    const line = () => {
      this._waiting.set(popup, {
        show,
        isExpected: false,
        isOfStory: false,
        until: Infinity,
        isDue: () => true,
        ...terms,
      });
      this.next();
    };
    const load = popup.prepare?.();
    if (load) void load.then(line);
    else line();
  }

  /** For what tells of a thing that has just happened, and that he has or finds without it: minutes later it would only disturb. */
  static news(popup: Popup, show: () => void, lasts = NEWS) {
    this.take(popup, show, { until: timer.now() + lasts });
  }

  /**
   * For what also answers steps that the player takes in a full window: over that only its like keeps it waiting. What he
   * has not asked for there waits like all else.
   */
  static answer(popup: Popup, show: () => void, isAsked = !this.isBehindWindow) {
    if (!UIManager.mainParts.isCovered || !isAsked) return this.take(popup, show);
    if (this._answer?.isShow && this._answer !== popup) {
      this._answers.set(popup, show);
      return;
    }
    this._answer = popup;
    show();
    this.letGo(popup);
  }

  private static nextAnswer() {
    for (const [popup, show] of this._answers) {
      if (this._answer?.isShow) return;
      this._answers.delete(popup);
      this.answer(popup, show);
    }
  }

  /** For a notice at the side, which may stand long beside others: only a fight keeps it waiting. */
  static afterFight(notice: Popup, show: () => void) {
    this._afterFight.set(notice, show);
    this.endFight();
  }

  static forget(notice: Popup) {
    this._afterFight.delete(notice);
  }

  private static endFight() {
    if (this.isFighting()) return timer.once(SECOND, this, this.endFight);
    const shows = [...this._afterFight.values()];
    this._afterFight.clear();
    for (const show of shows) show();
  }

  /** It has nothing to say any more: a notice button that stood for it alone goes. */
  static withdraw(popup: Popup) {
    if (this._waiting.delete(popup) && !this._waiting.size) this.tell(false);
  }

  /** What the player is led to may come: the one that is up, if any, has been left to be read, and goes. */
  static giveWay(): boolean {
    if (this.isTaken && timer.now() >= this._givesWayAt) this._current!.hide();
    return !this.isTaken;
  }

  /** The player asks for what waits, whatever he is doing. What came unasked before makes way for it. */
  static showWaiting() {
    this.dropOld();
    const [popup] = this._waiting.keys();
    if (popup && this.isIgnored) this._current!.hide();
    if (!popup || this._current?.isShow) return;
    this.begin(popup);
    if (this._untouched.has(popup)) this.keep(popup);
  }

  private static dropOld() {
    for (const [popup, { until, isDue }] of this._waiting)
      if (timer.now() >= until || !isDue()) this.withdraw(popup);
  }

  private static next() {
    if (!this._waiting.size) return;
    if (!this._current?.isShow) return UIManager.mainParts.whenUncovered(this, () => this.choose());
    const isAwaited = [...this._waiting.values()].some(({ isExpected }) => isExpected);
    if (!isAwaited || this._givesWayAt === Infinity) return;
    if (!this.giveWay()) timer.once(SECOND / 2, this, this.next);
  }

  private static choose() {
    this.dropOld();
    const all = [...this._waiting];
    const isWriting = stage.keyboard.isOpen;
    const isBusy = isWriting || UIManager.isOccupied || this.isFighting();
    const isReading = (isWriting && !Global.isRest) || this.hasOwnWindow;
    const isTold = UiModel.isLevelTold || UiModel.isStoryTold;
    const isLeftAlone = this.isSteering() || isTold || timer.now() < this._closedAt + PEACE;
    const isFree = !isBusy && !isReading && !isLeftAlone;
    const awaited = isReading ? undefined : all.find(([, turn]) => turn.isExpected);
    const first = all.find(([, turn]) => turn.isOfStory) ?? (this.isAwaited() ? undefined : all[0]);
    const [popup] = awaited ?? (isFree ? first : undefined) ?? [];
    if (popup) return this.begin(popup);
    if (!all.length) return;
    if (isBusy) this.tell(true);
    timer.once(SECOND / 2, this, this.next);
  }

  private static begin(popup: Popup) {
    const { show, isExpected } = this._waiting.get(popup)!;
    this._waiting.delete(popup);
    if (!this._waiting.size) this.tell(false);
    this._current = popup;
    if (this._answer === popup) this._answer = undefined;
    this._givesWayAt = isExpected ? Infinity : timer.now() + READING;
    show();
    // It may have had nothing to show.
    if (!popup.isShow) this.next();
    else if (!isExpected) this.letGo(popup);
  }

  private static letGo(popup: Popup) {
    this._untouched.add(popup);
    noteOf(popup)?.start(STAY / SECOND);
    timer.once(STAY, popup, leave);
    stage.on('click', this, this.touch);
  }

  private static touch({ target }: PointerInput) {
    for (const popup of this._untouched) if (popup.getView?.()?.contains(target)) this.keep(popup);
  }

  /** From now on it is a window like those that the player opens. */
  private static keep(popup: Popup) {
    this.release(popup);
    if (popup !== this._current) return;
    this._current = undefined;
    this.next();
  }

  private static release(popup: Popup) {
    this._untouched.delete(popup);
    noteOf(popup)?.stop();
    timer.clear(popup, leave);
  }

  private static clearAway(popups: Iterable<Popup>) {
    for (const popup of popups) if (this._untouched.has(popup)) popup.hide();
  }

  /** Over a full window he doesn't see the fight: what answers his press there stays. */
  private static struck() {
    const isSeen = !UIManager.mainParts.isCovered;
    this.clearAway([...this._untouched].filter((popup) => isSeen || popup !== this._answer));
  }

  private static tell(hasWaiting: boolean) {
    if (hasWaiting === this._isTold) return;
    this._isTold = hasWaiting;
    (hasWaiting ? showNotice : hideNotice)(WAITING_NOTICE);
  }

  static {
    for (const blow of [EventEnum.MAIN_CHAR_FIGHTS, EventEnum.MAIN_CHAR_ATTACKED] as const)
      MessageManager.on(blow, this, this.struck);
    MessageManager.on(UIBase.SHOW, this, (opened) => {
      if (!isWindow(opened)) return;
      this.openedAt = timer.now();
      const others = [...this._untouched].filter((popup) => popup.getView?.() !== opened.getView());
      // The press that has opened it may have been one within them, which is told of later.
      if (others.length) timer.callLater(this, this.clearAway, [others]);
    });
    MessageManager.on(UIBase.HIDE, this, (closed) => {
      for (const popup of this._untouched) if (!popup.isShow) this.release(popup);
      if (this._answers.size) timer.callLater(this, this.nextAnswer);
      const { PassingTalk, TalkModule } = UiModel.allMdr;
      const isTalk = closed === PassingTalk || closed === TalkModule;
      const echo = isTalk && Global.model.user.hearsEnd ? ECHO : 0;
      if (isWindow(closed) && !this._current) this._leftAt = timer.now();
      // Behind a talk in passing he sets out: until the next fight or talk, that is their time.
      if (echo || closed === this._current || isWindow(closed)) this._closedAt = timer.now() + echo;
      if (!this._current || this._current.isShow) return;
      this._current = undefined;
      timer.callLater(this, this.next);
    });
  }
}

function leave(this: Popup) {
  this.hide();
}

const noteOf = (popup: Popup) => popup.getView?.()?.getChildByName(LEAVING_NOTE) as CountDown | undefined;

/** Not a line, a sign or a part of the main screen. */
export function isWindow(one: UIBase): boolean {
  return one.getView() instanceof Dialog || (one.parent ?? layers.layUiContainer) === layers.layUiContainer;
}
