import { Global } from '../../../../core/Global';
import { timer } from '../../../../kit/time/Timer';
import { CompleteState } from '../../../../kv3d/display/Display3dMovie';
import { ComponentConst } from '../../../entity/ComponentConst';
import type { MotionItem } from '../../../entity/components/MotionComponent';
import { EntityType } from '../../../entity/EntityType';
import type { GameEntity } from '../../../entity/GameEntity';
import { SkillManager } from '../../skills/SkillManager';
import { SkillUtils } from '../../targets/SkillUtils';
import { playClips } from '../bodyMoves';
import { type AnimationDisplayInfo, flagOf, getAniInfo, numberOf, textOf } from '../displayInfo';
import { SkillDisplayUtils } from '../SkillDisplayUtils';
import { SkillDisplayActionBase } from './SkillDisplayActionBase';

/** Milliseconds after a blow in which the next one continues it, also for a figure that stands again by then. */
const FLOW_TIME = 1000;

/** The last clip with which each player struck, and until when it counts. */
const lastBlows = new WeakMap<GameEntity, { clip: string; until: number }>();

const isBlow = (clip: string) => clip.includes('skill') || clip.includes('attack');
const isJump = (clip: string) => clip.includes('jump');
const tailOf = (clip: string): MotionItem[] => [
  [`${clip}_ptr`, CompleteState.HOLD],
  [`${clip}_end`, CompleteState.BACK],
];

/**
 * Plays a clip. Parameters: 0–2 whom; 3 variants ("attack_01,2,1~attack_02,2,1"); 4 a player goes through the
 * variants; 6 its time, 0 for that of the clip; 8 they face the caster, not the target point; 9 and then turn round.
 */
export class SkillDisplayAnimationAction extends SkillDisplayActionBase {
  private readonly _totalTime = numberOf(this.model.pars[6]);
  private readonly _facesCaster = flagOf(this.model.pars[8]);
  private _entities: GameEntity[] = [];
  private _clip: AnimationDisplayInfo | undefined;

  begin() {
    const { caster } = this.cast;
    const variants = textOf(this.model.pars[3]).split('~');
    const index = this.chooseVariant(variants);
    this.onStart?.(this, index);
    const clip = (this._clip = getAniInfo(variants[index].split(',')));
    // The dead stay as they fell.
    this._entities = this.choose().filter((entity) => entity === caster || !entity.dataInfo?.death);
    for (const entity of this._entities) this.play(entity, clip);

    const player = this._entities.includes(caster) ? caster : this._entities[0];
    const length =
      player?.getComponent(ComponentConst.MOTION, true).getAnimationTotalDuration(clip.aniName) ?? 0;
    const time = this._totalTime > 0 ? this._totalTime : length;
    if (player === caster && isBlow(clip.aniName)) {
      lastBlows.set(caster, { clip: clip.aniName, until: timer.currTimer + time + FLOW_TIME });
    }
    timer.once(time, this, this.followUp);
    if (this._totalTime > 0 && this._facesCaster && caster.isMain) caster.startTurn();
  }

  private chooseVariant(variants: readonly string[]): number {
    const { caster } = this.cast;
    if (caster.entityType !== EntityType.PLAYER || !flagOf(this.model.pars[4])) return 0;
    let clip = caster.getComponent(ComponentConst.MOTION, true).currMotion;
    if (!isBlow(clip) && !isJump(clip)) {
      const last = lastBlows.get(caster);
      if (!last || last.until < timer.currTimer) return 0;
      clip = last.clip;
    }
    const base = clip.replace('_ptr', '').replace('_end', '').replace('_start', '');
    const found = variants.findIndex((variant) => variant.includes(base));
    return (Math.max(found, 0) + 1) % variants.length;
  }

  private play(entity: GameEntity, { aniName, state }: AnimationDisplayInfo) {
    const { caster, tp } = this.cast;
    SkillDisplayUtils.trunToDirection(entity, this._facesCaster ? caster.positionComponent : tp);
    if (flagOf(this.model.pars[9])) entity.positionComponent.angle -= 180;

    const motion = entity.getComponent(ComponentConst.MOTION, true);
    const has = ([clip]: MotionItem) => motion.hasAnimation(clip);
    const takeOff: MotionItem[] =
      isJump(aniName) && !isJump(motion.currMotion) ? [[`${aniName}_start`, state]] : [];
    const tail = isBlow(aniName) ? tailOf(aniName).filter(has) : [];
    // Without clips that lead back to standing, a blow that is held would be held for ever.
    const end =
      isBlow(aniName) && !tail.length && state === CompleteState.HOLD && !this._totalTime
        ? CompleteState.BACK
        : state;
    motion.actionQueues = [...takeOff.filter(has), [aniName, end], ...tail];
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
    if (!this._clip) return;
    const { aniName } = this._clip;
    this.cast.caster.stopTurn();
    // A blow that was held or went round, as in a chant, ends with its entry.
    for (const entity of isBlow(aniName) ? this._entities : []) {
      const motion = entity.getComponent(ComponentConst.MOTION);
      if (motion?.currMotion === aniName && motion.isEndless && !entity.dataInfo?.death)
        motion.playIdleAnimation();
    }
    this._entities = [];
  }
}
