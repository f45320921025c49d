import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { BaseEvent } from '../../../kv3d/base/EventDispatcher';
import type { SkinMesh } from '../../../kv3d/char/SkinMesh';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { CellType } from '../../map/MapConfigFile';
import { MapModel } from '../../map/MapModel';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EnumMotion, isFallen } from '../EnumMotion';
import type { StageSceneChar } from '../figure/StageSceneChar';
import { terrainMotions } from './terrainMotions';

/** A motion, what happens at its end (`CompleteState`), and its speed. */
export type MotionItem = readonly [motion: string, state: number, speed?: number];

export const NO_MOTIONS: readonly MotionItem[] = [];

const SNEAK_SPEED = 0.3;

/** What the entity does: one motion, or several after one another. */
export class MotionComponent extends Component {
  private _currMotion = '';
  private _state: number = CompleteState.LOOP;
  private _actionQueues = NO_MOTIONS;
  private _animationCallBack: (() => void) | undefined;
  /** What the figure shows for the current motion, and the role that this was found out for. */
  private _shown = '';
  private _mesh: SkinMesh | null = null;

  get sceneChar(): StageSceneChar | undefined {
    return this.entity.getComponent(ComponentConst.RENDER)?.char;
  }

  hasAnimation(motion: string): boolean {
    return this.sceneChar?.hasAnimation(motion) ?? false;
  }

  /** Those of the motions that the figure has. */
  available(motions: readonly MotionItem[]): readonly MotionItem[] {
    return motions.some(this.hasItem, this) ? motions.filter(this.hasItem, this) : NO_MOTIONS;
  }

  private hasItem(item: MotionItem): boolean {
    return this.hasAnimation(item[0]);
  }

  /** Milliseconds. */
  getAnimationTotalDuration(motion: string): number {
    return this.sceneChar?.getAnimationTotalDuration(motion) ?? 0;
  }

  /** The motion last asked for; the figure may lack it and show a simpler one. */
  get currMotion(): string {
    return this._currMotion;
  }

  playAnimation(motion: string, state: number = CompleteState.LOOP) {
    // Asked for in every frame of a walk.
    if (motion === this._currMotion && state === CompleteState.LOOP && this.isShowing()) return;
    if (motion === EnumMotion.INJURED && !this.canFlinch()) return;
    this._actionQueues = NO_MOTIONS;
    this.start(motion, state);
  }

  private isShowing(): boolean {
    const char = this.sceneChar;
    return (
      !!char &&
      !!this._shown &&
      this._state === CompleteState.LOOP &&
      this._mesh === char.skinMesh &&
      this._shown === char.getCurrentAction()
    );
  }

  /** Only who stands shows that he was hit. For a rider, his mount would have to go. */
  private canFlinch(): boolean {
    if (this.sceneChar?.isMount) return false;
    const isStanding = this._currMotion === EnumMotion.STAND || this._currMotion === EnumMotion.IDLE_0;
    return isStanding && this.hasAnimation(EnumMotion.INJURED);
  }

  /** The current motion goes round, or stays on its last frame. */
  get isEndless(): boolean {
    return this._state !== CompleteState.BACK && !this._actionQueues.length;
  }

  /** Stands; who is dead lies, or goes on falling. */
  playIdleAnimation() {
    if (!this.entity.dataInfo?.death) this.playAnimation(this.getTerrainMotion(EnumMotion.STAND));
    else if (this._currMotion !== EnumMotion.DIE) this.playAnimation(EnumMotion.DEATH);
  }

  /** Plays a motion at once and the others after it, each when the one before has ended. */
  playQueue(motion: string, state: number, others: readonly MotionItem[]) {
    this._actionQueues = others;
    this.start(motion, state);
  }

  /** The same for a whole list. */
  set actionQueues(queue: readonly MotionItem[]) {
    this._actionQueues = queue;
    if (queue.length) this.playQueues();
  }
  get actionQueues(): readonly MotionItem[] {
    return this._actionQueues;
  }

  /** Runs once when the motion, or the last of several, has ended. */
  set animationCallBack(callBack: (() => void) | undefined) {
    this._animationCallBack = callBack;
    this.listen();
  }

  private playQueues() {
    const queue = this._actionQueues;
    this.playQueue(queue[0][0], queue[0][1], queue.length > 1 ? queue.slice(1) : NO_MOTIONS);
  }

  private start(motion: string, state: number) {
    this._currMotion = motion;
    this._state = state;
    this.tryPlayAnimation();
  }

  /** Shows the current motion, or the nearest that the figure has. */
  private tryPlayAnimation() {
    const char = this.sceneChar;
    if (!char) return;
    const shown = nearestOf(char, this._currMotion);
    this.listen();
    if (shown) this.show(char, shown);
    else {
      this._shown = '';
      char.play(EnumMotion.STAND);
    }
  }

  private show(char: StageSceneChar, motion: string) {
    // A mount knows no walk.
    this._shown = char.isMount && motion === EnumMotion.WALK ? EnumMotion.RUN : motion;
    this._mesh = char.skinMesh;
    if (this._state === CompleteState.LOOP && char.getCurrentAction() === this._shown) return;
    // A figure that is asked for what it shows goes on with it: a second blow must begin anew.
    if (char.getCurrentAction() === this._shown) char.play(EnumMotion.STAND);
    char.play(motion, this._state);
    flap(char, motion, this._state);
    if (motion === EnumMotion.STAND && this.entity.isMain) MessageManager.event(EventEnum.CLEAR_MOVE_PATH);
  }

  /** From now on it hears of each end, also of motions that go round: to come and go with each blow would take memory. */
  private listen() {
    this.sceneChar?.addEventListener(BaseEvent.COMPLETE, this.actionPlayComCallBack, this);
  }

  private actionPlayComCallBack() {
    // The same event tells that a role has come, as after a change of clothes: no motion has ended then.
    if (!this.sceneChar?.isLoaded) {
      // Nobody asks again for what lasts: who was dead before his role came would stand.
      if (!this._shown && this._currMotion && this.isEndless) this.tryPlayAnimation();
      return;
    }
    if (this._actionQueues.length) {
      this.playQueues();
      return;
    }
    const callBack = this._animationCallBack;
    this._animationCallBack = undefined;
    // Also before the next of several blows: the figure stands by itself, and who stands can flinch.
    if (this._state === CompleteState.BACK) this.playAnimation(EnumMotion.STAND);
    callBack?.();
  }

  // The ground

  private get ground(): number {
    const { tile_x, tile_y } = this.entity.positionComponent;
    return MapModel.instance.getCellType(tile_x, tile_y);
  }

  /** The same motion as one does it on the ground that the entity stands on. */
  getTerrainMotion(motion: string): string {
    return terrainMotions[this.ground]?.[motion] ?? motion;
  }

  /** What becomes of the speed there. */
  getTerrainSpeed(): number {
    return this.ground === CellType.SNEAK_CANGO ? SNEAK_SPEED : 1;
  }

  override destroy() {
    this.sceneChar?.removeEventListener(BaseEvent.COMPLETE, this.actionPlayComCallBack, this);
  }
}

/** Wings know few motions. What stands in for the others goes on, or they would start with each blow. */
function flap({ wing }: StageSceneChar, motion: string, state: number) {
  if (!wing) return;
  const isLacking = !wing.hasAnimation(motion);
  wing.pauseAnim = isLacking && isFallen(motion);
  if (isLacking && wing.isLoaded) wing.play(EnumMotion.STAND);
  else wing.play(motion, state);
}

function nearestOf(char: StageSceneChar, motion: string): string | undefined {
  if (char.hasAnimation(motion)) return motion;
  if (char.hasAnimation(primitiveOf(motion))) return primitiveOf(motion);
  return char.hasAnimation(EnumMotion.STAND) ? EnumMotion.STAND : undefined;
}

function primitiveOf(motion: string): string {
  const end = motion.indexOf('_');
  return end < 0 ? motion : motion.slice(0, end);
}
