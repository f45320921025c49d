import { timer } from '../../../kit/time/Timer';
import { ActionKind, SkillDisplayActionVO } from '../skills/SkillDisplayActionVO';
import * as short from './actions/shortActions';
import type { DisplayContext, SkillDisplayActionBase } from './actions/SkillDisplayActionBase';
import { SkillDisplayAnimationAction } from './actions/SkillDisplayAnimationAction';
import { SkillDisplayEffectAction } from './actions/SkillDisplayEffectAction';
import { SkillDisplayPositionAction } from './actions/SkillDisplayPositionAction';
import { SkillDisplayScaleAction } from './actions/SkillDisplayScaleAction';
import { numberOf } from './displayInfo';

type ActionClass = new (entry: SkillDisplayActionVO, cast: DisplayContext) => SkillDisplayActionBase;

const actions: Record<number, ActionClass | undefined> = {
  [ActionKind.POSITION]: SkillDisplayPositionAction,
  [ActionKind.EFFECT]: SkillDisplayEffectAction,
  [ActionKind.REMOVE_EFFECT]: short.SkillDisplayRemoveEffectAction,
  [ActionKind.ADD_SHADOW]: short.SkillDisplayAddShadowAction,
  [ActionKind.REMOVE_SHADOW]: short.SkillDisplayRemoveShadowAction,
  [ActionKind.ANIMATION]: SkillDisplayAnimationAction,
  [ActionKind.PLAY_SOUND]: short.SkillDisplayPlaySoundAction,
  [ActionKind.STOP_SOUND]: short.SkillDisplayStopSoundAction,
  [ActionKind.HIDE_TARGET]: short.SkillDisplayHideTargetAction,
  [ActionKind.SHOW_TARGET]: short.SkillDisplayShowTargetAction,
  [ActionKind.RADIAL_BLUR]: short.SkillDisplayRadiaBlur,
  [ActionKind.SHAKE]: short.SkillDisplayShakeAction,
  [ActionKind.CHANGE_WEAPON]: short.SkillDisplayChageWeaponAction,
  [ActionKind.CHECK_RESULT]: short.SkillDisplayCheckResultAction,
  [ActionKind.SCALE]: SkillDisplayScaleAction,
  [ActionKind.REMOVE_BUFF]: short.SkillDisplayRemoveBufferAction,
};

const { ENTER_TYPE_TIME, ENTER_TYPE_START_CODE, ENTER_TYPE_END_CODE } = SkillDisplayActionVO;
/** Milliseconds of a display without a timeline. */
const DEFAULT_TIME = 500;
const ANY_VARIANT = -1;

/** An entry that has not begun, and the display's millisecond from which it may; never while it waits for another. */
interface Pending {
  readonly entry: SkillDisplayActionVO;
  due: number;
}

/** Plays one timeline of a skill, for one cast. It has finished when nothing runs and nothing can begin any more. */
export class SkillDisplayControl {
  static readonly TYPE_ATTACK_CONTROL = 0;
  static readonly TYPE_CHANT_CONTROL = 1;

  /** Set after `reset`. */
  onFinish: (() => void) | undefined;
  onBreak: (() => void) | undefined;

  private _cast: DisplayContext | undefined;
  private _pending: Pending[] = [];
  private _running: SkillDisplayActionBase[] = [];
  private _hasTimeline = false;
  private _isPlaying = false;
  private _beginTime = 0;

  constructor(private readonly _kind: number) {}

  reset(cast: DisplayContext) {
    this.clear();
    const { chantCommand, actionCommand } = cast.skill;
    const timeline = this._kind === SkillDisplayControl.TYPE_CHANT_CONTROL ? chantCommand : actionCommand;
    this._cast = cast;
    this._pending = (timeline ?? [])
      .filter((entry) => !!entry)
      .map((entry) => ({
        entry,
        due: entry.enterType === ENTER_TYPE_TIME ? numberOf(entry.enterPar) : Infinity,
      }));
    this._hasTimeline = this._pending.length > 0;
  }

  /** What has no delay begins at once; the end never comes inside this call. */
  play() {
    this._isPlaying = true;
    this._beginTime = timer.startTime;
    if (this._hasTimeline) this.beginDue(0);
    else timer.once(DEFAULT_TIME, this, this.doFinish);
  }

  /** Once a frame. */
  run() {
    if (!this._isPlaying || !this._hasTimeline) return;
    this.beginDue(timer.currTimer - this._beginTime);
    this.checkEnd();
  }

  private beginDue(elapsed: number) {
    if (!this.hasDue(elapsed)) return;
    for (const pending of this._pending.filter(({ due }) => due <= elapsed)) {
      // One of them may have ended the display.
      const index = this._pending.indexOf(pending);
      if (index >= 0) this.doAction(this._pending.splice(index, 1)[0].entry);
    }
  }

  private hasDue(elapsed: number): boolean {
    for (let i = 0; i < this._pending.length; i++) if (this._pending[i].due <= elapsed) return true;
    return false;
  }

  private doAction(entry: SkillDisplayActionVO) {
    const Action = actions[entry.type];
    if (!Action) {
      this.drive(entry, ENTER_TYPE_END_CODE);
      return;
    }
    const action = new Action(entry, this._cast!);
    action.onStart = (_, variant) => this.drive(entry, ENTER_TYPE_START_CODE, variant);
    action.onFinish = () => this.onActionFinish(action);
    this._running.push(action);
    action.begin();
  }

  /** Lets the entries that wait for this one begin; those that wait for another variant of it are dropped. */
  private drive({ code }: SkillDisplayActionVO, enterType: string, variant = ANY_VARIANT) {
    if (code <= 0) return;
    this._pending = this._pending.filter((pending) => {
      const { doCode, enterParArr } = pending.entry;
      if (pending.entry.enterType !== enterType || doCode !== code) return true;
      pending.due = enterParArr.length === 2 ? numberOf(enterParArr[1]) : 0;
      return variant === ANY_VARIANT || variant === numberOf(enterParArr[0]);
    });
  }

  private onActionFinish(action: SkillDisplayActionBase) {
    this.drive(action.model, ENTER_TYPE_END_CODE);
    this._running = this._running.filter((other) => other !== action);
    action.doDestory();
    this.checkEnd();
  }

  private checkEnd() {
    if (this._isPlaying && !this._running.length && !this.hasDue(Number.MAX_VALUE)) this.doFinish();
  }

  // It is cleared first, so that whoever is told may begin another cast at once.

  private doFinish() {
    const { onFinish } = this;
    this.clear();
    onFinish?.();
  }

  breakDisplay() {
    const { onBreak } = this;
    this.clear();
    onBreak?.();
  }

  /** Stops everything, and tells nobody. What an entry was still to take away is taken away now. */
  clear() {
    const { _running: running, _pending: pending, _cast: cast } = this;
    this._running = [];
    this._pending = [];
    this._isPlaying = false;
    this._cast = this.onFinish = this.onBreak = undefined;
    timer.clearAll(this);
    if (!cast) return;
    for (const action of running) {
      action.breakDisplay();
      action.doDestory();
    }
    for (const { entry } of pending) {
      const Action = actions[entry.type];
      if (Action) new Action(entry, cast).finallyClear();
    }
  }
}
