import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';
import { UIBase } from '../UIBase';
import { UIManager } from '../UIManager';
import type { WindowName } from '../windows';

const TIP_LEAVE = 38;
/** Milliseconds to see the last monster fall and to pick up what it drops. */
const RESULT_DELAY = 3000;
/** Milliseconds between two looks for loot that is still to be fetched. */
const LOOK = 500;

/** What a feature's door exports as `copyKinds`: classes by `MAP_COPY_TYPE_…` of `GameEnum`. */
export type CopyKinds = Record<number, new () => CopyBase>;

/** What a kind of dungeon does while the player is in it. It has no view, and is made anew for each stay. */
export class CopyBase extends UIBase {
  /** What opens when the player dies here. */
  readonly reviveWindow?: WindowName;
  /** The question before he leaves. */
  protected readonly leaveTip: number = TIP_LEAVE;
  /** Milliseconds that its result waits at most for what still lies there: the server closes the map soon after. */
  protected readonly lootTime: number = 0;
  /** Of his own kind of result, which only tells. It loads while he fetches that: he is led out only when it has been shown. */
  protected readonly resultWindow?: WindowName;
  private _lootUntil = 0;

  /** The player stands on its map, and no other is loading. */
  get isCurrent(): boolean {
    const { curCopy, isHideMainByUI } = Global.model.scene;
    return curCopy === this && !isHideMainByUI;
  }

  onEnter() {
    this.registerN();
  }

  /** A wave is told, `copy.curMonIndex` is still the one before. */
  onWave(_wave: number) {}

  /** The automatic fight finds nobody in sight, again every few seconds. In most dungeons the next wave comes to him. */
  seekFoes() {}

  /** The common result shows also when the player has left in the meantime: it claims his reward. */
  showResult() {
    const { autoPlay, user } = Global.model;
    if (this.resultWindow) void UIManager.prepare(this.resultWindow);
    // Who has been told to stop stands there, and is sent for nothing.
    if (this.lootTime && !user.death && !autoPlay.isOnHisOwn) autoPlay.defend();
    else autoPlay.stopAutoFight();
    this._lootUntil = timer.currTimer + RESULT_DELAY + this.lootTime;
    timer.once(RESULT_DELAY, this, this.lookForLoot);
  }

  private lookForLoot() {
    if (timer.currTimer < this._lootUntil && Global.model.drops.isDrop)
      timer.once(LOOK, this, this.lookForLoot);
    else this.onShowResult();
  }

  protected onShowResult() {
    if (this.resultWindow) UIManager.show(this.resultWindow);
    else MessageManager.event(EventEnum.COPY_SETTLED);
  }

  /** The player wants to leave, and is asked first. */
  onCloseHandler() {
    Global.model.tips.showTip(this.leaveTip, (yes) => yes && this.leave());
  }

  /** Only from its own map: a late request would throw the player out of the next dungeon. */
  leave() {
    if (this.isCurrent) contributions.copies?.sendOutCopyMap();
  }

  onExit() {
    // There is nothing left to leave.
    MessageManager.event(EventEnum.HIDE_ALERT, { tipId: this.leaveTip });
    this.unSubscribeAll();
    if (this.resultWindow) timer.clearAll(this);
  }

  /** Asked once after each stay, also when nothing may open then. */
  leadsBack(): boolean {
    return true;
  }

  /** The player has left a dungeon of this kind: opens the window that led into it. Asked of a new object. */
  reopenEntrance(_copyType: number, _mapId: string) {}
}

declare module '../../core/contributions' {
  interface Contributions {
    copyKinds: CopyKinds;
    /** The way into dungeons and out of them. */
    copies: {
      sendInCopyMap(mapId: string): void;
      sendOutCopyMap(): void;
      /** Who is dead revives instead. */
      reviveOrLeave(): void;
      /** The server has told of the one that was asked for last. */
      isInformed(): boolean;
      endTime(): number;
    };
  }
}

export function getCopyBaseByType(type: number): CopyBase {
  return new (contributions.copyKinds?.[type] ?? CopyBase)();
}
