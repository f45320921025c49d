import { Global } from '../../../../core/Global';
import { rememberText } from '../../../../core/helpers/rememberText';
import { timer } from '../../../../kit/time/Timer';
import { CompleteState } from '../../../../kv3d/display/Display3dMovie';
import { ComponentConst } from '../../../entity/ComponentConst';
import { type MotionItem, NO_MOTIONS } from '../../../entity/components/MotionComponent';
import { EntityType } from '../../../entity/EntityType';
import type { GameEntity } from '../../../entity/GameEntity';
import { SkillManager } from '../../skills/SkillManager';
import { SkillUtils } from '../../targets/SkillUtils';
import { playClips } from '../bodyMoves';
import { type AnimationDisplayInfo, flagOf, getVariants, numberOf } from '../displayInfo';
import { SkillDisplayUtils } from '../SkillDisplayUtils';
import { SkillDisplayActionBase } from './SkillDisplayActionBase';

/** Milliseconds after a blow in which the next one continues it, also for a figure that stands again by then. */
const FLOW_TIME = 1000;

/** The last clip with which each player struck, and until when it counts. */
const lastBlows = new WeakMap<GameEntity, { clip: string; until: number }>();

const isBlow = (clip: string) => clip.includes('skill') || clip.includes('attack');
const isJump = (clip: string) => clip.includes('jump');
/** A clip's name without the part that it is of a jump or a blow. */
const baseOf = rememberText((clip) => clip.replace('_ptr', '').replace('_end', '').replace('_start', ''));
const tails = new Map<string, readonly MotionItem[]>();
const NOBODY: readonly GameEntity[] = [];

/** The clips that lead from a blow back to standing. */
function tailOf(clip: string): readonly MotionItem[] {
  if (!tails.has(clip)) {
    tails.set(clip, [
      [`${clip}_ptr`, CompleteState.HOLD],
      [`${clip}_end`, CompleteState.BACK],
    ]);
  }
  return tails.get(clip)!;
}

/**
 * Plays a clip. Parameters: 0–2 whom; 3 variants ("attack_01,2,1~attack_02,2,1"); 4 a player goes through the
 * variants; 6 its time, 0 for that of the clip; 8 they face the caster, not the target point; 9 and then turn round.
 */
export class SkillDisplayAnimationAction extends SkillDisplayActionBase {
  private readonly _totalTime = numberOf(this.model.pars[6]);
  private readonly _facesCaster = flagOf(this.model.pars[8]);
  private _entities = NOBODY;
  private _clip: AnimationDisplayInfo | undefined;
  /** When its time is up, in milliseconds of the timer. A timer of its own would take memory for each blow. */
  private _end = Infinity;

  begin() {
    const { caster } = this.cast;
    const variants = getVariants(this.model.pars);
    const index = this.chooseVariant(variants);
    this.listener?.onActionStart(this, index);
    const clip = (this._clip = variants[index]);
    const entities = this.choose();
    this._entities = entities.every(this.canMove, this) ? entities : entities.filter(this.canMove, this);
    for (let i = 0; i < this._entities.length; i++) this.play(this._entities[i], clip);

    const player = this._entities.includes(caster) ? caster : this._entities[0];
    const length =
      player?.getComponent(ComponentConst.MOTION, true).getAnimationTotalDuration(clip.aniName) ?? 0;
    const time = this._totalTime > 0 ? this._totalTime : length;
    if (player === caster && isBlow(clip.aniName)) {
      const last = lastBlows.get(caster) ?? { clip: '', until: 0 };
      last.clip = clip.aniName;
      last.until = timer.currTimer + time + FLOW_TIME;
      lastBlows.set(caster, last);
    }
    this._end = timer.startTime + time;
    if (this._totalTime > 0 && this._facesCaster && caster.isMain) caster.startTurn();
  }

  /** The dead stay as they fell. */
  private canMove(entity: GameEntity): boolean {
    return entity === this.cast.caster || !entity.dataInfo?.death;
  }

  private chooseVariant(variants: readonly { text: string }[]): number {
    const { caster } = this.cast;
    if (caster.entityType !== EntityType.PLAYER || !flagOf(this.model.pars[4])) return 0;
    let clip = caster.getComponent(ComponentConst.MOTION, true).currMotion;
    if (!isBlow(clip) && !isJump(clip)) {
      const last = lastBlows.get(caster);
      if (!last || last.until < timer.currTimer) return 0;
      clip = last.clip;
    }
    const base = baseOf(clip);
    const found = variants.findIndex(({ text }) => text.includes(base));
    return (Math.max(found, 0) + 1) % variants.length;
  }

  private play(entity: GameEntity, { aniName, state }: AnimationDisplayInfo) {
    const { caster, tp } = this.cast;
    SkillDisplayUtils.trunToDirection(entity, this._facesCaster ? caster.positionComponent : tp);
    if (flagOf(this.model.pars[9])) entity.positionComponent.angle -= 180;

    const motion = entity.getComponent(ComponentConst.MOTION, true);
    const tail = isBlow(aniName) ? motion.available(tailOf(aniName)) : NO_MOTIONS;
    // Without clips that lead back to standing, a blow that is held would be held for ever.
    const end =
      isBlow(aniName) && !tail.length && state === CompleteState.HOLD && !this._totalTime
        ? CompleteState.BACK
        : state;
    const takeOff = isJump(aniName) && !isJump(motion.currMotion) ? `${aniName}_start` : '';
    if (takeOff && motion.hasAnimation(takeOff)) motion.playQueue(takeOff, state, [[aniName, end], ...tail]);
    else motion.playQueue(aniName, end, tail);
  }

  override run() {
    if (timer.currTimer < this._end) return;
    this._end = Infinity;
    this.followUp();
  }

  private followUp() {
    const { caster } = this.cast;
    const clip = this._clip!.aniName;
    if (!this._totalTime && this._entities.includes(caster) && !this.isContinued()) {
      if (isBlow(clip)) playClips(caster, tailOf(clip));
      else if (isJump(clip)) playClips(caster, [[`${clip}_end`, CompleteState.BACK]]);
    }
    this.finish();
  }

  /** A buff grants the player another skill, or he asks for this one again. */
  private isContinued(): boolean {
    const { caster, skill } = this.cast;
    if (!caster.isMain) return false;
    if (caster.getComponent(ComponentConst.BUFF)?.getAddSkillID()) return true;
    const combo = Global.model.autoFight.comboSkill;
    return (
      combo === skill.id && SkillUtils.checkCanUseSkill(caster, SkillManager.findSkillTemplate(skill.id))
    );
  }

  protected override destory() {
    this._end = Infinity;
    if (!this._clip) return;
    const { aniName } = this._clip;
    this.cast.caster.stopTurn();
    // A blow that was held or went round, as in a chant, ends with its entry.
    for (let i = 0; isBlow(aniName) && i < this._entities.length; i++) {
      const entity = this._entities[i];
      const motion = entity.getComponent(ComponentConst.MOTION);
      if (motion?.currMotion === aniName && motion.isEndless && !entity.dataInfo?.death)
        motion.playIdleAnimation();
    }
    this._entities = NOBODY;
  }
}
