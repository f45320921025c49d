import { timer } from '../../../kit/time/Timer';
import { ActionKind, SkillDisplayActionVO } from '../skills/SkillDisplayActionVO';
import * as short from './actions/shortActions';
import type {
  ActionListener,
  DisplayContext,
  SkillDisplayActionBase,
} from './actions/SkillDisplayActionBase';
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

/**
 * In place of an entry's time: it begins in this frame; it waits for another; it has begun, or never will. Small whole
 * numbers, as the times are: others take memory whenever they are read.
 */
const [NOW, WAITING, GONE] = [-1, 2 ** 30 - 2, 2 ** 30 - 1];

type Timeline = readonly (SkillDisplayActionVO | null | undefined)[];

const NO_TIMELINE: Timeline = [];
const NO_TIMES: number[] = [];

const isEntry = (entry: Timeline[number]) => !!entry;
const dueOf = (entry: Timeline[number]) =>
  !entry ? GONE : entry.enterType === ENTER_TYPE_TIME ? numberOf(entry.enterPar) : WAITING;

/** Plays one timeline of a skill, for one cast. It has finished when nothing runs and nothing can begin any more. */
export class SkillDisplayControl implements ActionListener {
  static readonly TYPE_ATTACK_CONTROL = 0;
  static readonly TYPE_CHANT_CONTROL = 1;

  // Set after `reset`.

  onFinish: (() => void) | undefined;
  onBreak: (() => void) | undefined;
  /** The receiver of both, for methods that are not bound. */
  owner: unknown;

  private _cast: DisplayContext | undefined;
  private _timeline = NO_TIMELINE;
  /** For each entry, the display's millisecond from which it may begin. */
  private _due = NO_TIMES;
  /** The first of those that run. They are a chain, not a list, which would grow anew for each cast. */
  private _running: SkillDisplayActionBase | undefined;
  private _hasTimeline = false;
  private _isPlaying = false;
  private _beginTime = 0;

  constructor(private readonly _kind: number) {}

  reset(cast: DisplayContext) {
    this.clear();
    const { chantCommand, actionCommand } = cast.skill;
    const timeline = this._kind === SkillDisplayControl.TYPE_CHANT_CONTROL ? chantCommand : actionCommand;
    this._cast = cast;
    this._timeline = timeline ?? NO_TIMELINE;
    this._due = this._timeline.map(dueOf);
    this._hasTimeline = this._timeline.some(isEntry);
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
    for (let action = this._running; action; action = action.next) action.run();
    // Whole, as the times are: a fraction handed on takes memory.
    this.beginDue(Math.trunc(timer.currTimer - this._beginTime));
    this.checkEnd();
  }

  private beginDue(elapsed: number) {
    const due = this._due;
    // Marked first: what these set free begins with the next frame.
    for (let i = 0; i < due.length; i++) if (due[i] <= elapsed) due[i] = NOW;
    // One of them may end the display.
    for (let i = 0; i < due.length && due === this._due; i++) {
      if (due[i] !== NOW) continue;
      due[i] = GONE;
      this.doAction(this._timeline[i]!);
    }
  }

  private get hasTimed(): boolean {
    for (let i = 0; i < this._due.length; i++) if (this._due[i] < WAITING) return true;
    return false;
  }

  private doAction(entry: SkillDisplayActionVO) {
    const Action = actions[entry.type];
    if (!Action) {
      this.drive(entry, ENTER_TYPE_END_CODE);
      return;
    }
    const action = new Action(entry, this._cast!);
    action.listener = this;
    this.append(action);
    action.begin();
  }

  private append(action: SkillDisplayActionBase) {
    let last = this._running;
    while (last?.next) last = last.next;
    if (last) last.next = action;
    else this._running = action;
  }

  /** It keeps its own successor, so that a walk along the chain can go on. */
  private remove(action: SkillDisplayActionBase) {
    let before = this._running;
    if (before === action) {
      this._running = action.next;
      return;
    }
    while (before && before.next !== action) before = before.next;
    if (before) before.next = action.next;
  }

  /** Lets the entries that wait for this one begin; those that wait for another variant of it are dropped. */
  private drive({ code }: SkillDisplayActionVO, enterType: string, variant = ANY_VARIANT) {
    if (code <= 0) return;
    const due = this._due;
    for (let i = 0; i < due.length; i++) {
      const entry = this._timeline[i];
      if (entry?.enterType !== enterType || entry.doCode !== code || due[i] === GONE) continue;
      const { enterParArr } = entry;
      if (variant !== ANY_VARIANT && variant !== numberOf(enterParArr[0])) due[i] = GONE;
      else if (due[i] !== NOW) due[i] = enterParArr.length === 2 ? numberOf(enterParArr[1]) : 0;
    }
  }

  onActionStart(action: SkillDisplayActionBase, variant: number) {
    this.drive(action.model, ENTER_TYPE_START_CODE, variant);
  }

  onActionFinish(action: SkillDisplayActionBase) {
    this.drive(action.model, ENTER_TYPE_END_CODE);
    this.remove(action);
    action.doDestory();
    this.checkEnd();
  }

  private checkEnd() {
    if (this._isPlaying && !this._running && !this.hasTimed) this.doFinish();
  }

  // It is cleared first, so that whoever is told may begin another cast at once.

  private doFinish() {
    const { onFinish, owner } = this;
    this.clear();
    onFinish?.call(owner);
  }

  breakDisplay() {
    const { onBreak, owner } = this;
    this.clear();
    onBreak?.call(owner);
  }

  /** Stops everything, and tells nobody. What an entry was still to take away is taken away now. */
  clear() {
    const { _running: first, _timeline: timeline, _due: due, _cast: cast } = this;
    this._isPlaying = false;
    this._cast = this.onFinish = this.onBreak = this.owner = undefined;
    timer.clearAll(this);
    if (!cast) return;
    this._running = undefined;
    this._timeline = NO_TIMELINE;
    this._due = NO_TIMES;
    for (let action = first; action; action = action.next) {
      action.breakDisplay();
      action.doDestory();
    }
    for (let i = 0; i < due.length; i++) {
      const Action = due[i] !== GONE && actions[timeline[i]!.type];
      if (Action) new Action(timeline[i]!, cast).finallyClear();
    }
  }
}
