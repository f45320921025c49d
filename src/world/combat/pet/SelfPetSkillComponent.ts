/*
 * Drives the fights and walks of the pet that belongs to the main character. A candidate that
 * passes the checks is stored as the target; tick drops it once it is dead, or picks a ready skill
 * for it, and useSkill wraps that skill in a control. From then on step runs the control until it
 * breaks or finishes and is dropped, and no second one starts while it is held. Following is the
 * other course: it lets go of the target and walks to a tile near the owner.
 */
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { Trace } from '../../../core/Trace';
import { Component } from '../../entity/Component';
import { ComponentConst } from '../../entity/ComponentConst';
import { SceneNpcData } from '../../entity/data/SceneNpcData';
import { PetAttackMode, ScenePetData } from '../../entity/data/ScenePetData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { headingOf } from '../../entity/headingOf';
import { tileOf } from '../../entity/tileOf';
import { PointUtils } from '../../nav/PointUtils';
import { BuffUtils } from '../buff/BuffUtils';
import { FightProxy } from '../cast/FightProxy';
import { PKRelationManager } from '../targets/PKRelationManager';
import { SelfPetSkillControl } from './SelfPetSkillControl';

/** The player's own pet: whom it attacks, with what, and where it follows. Its tree says when. */
export class SelfPetSkillComponent extends Component {
  private _attackTarget: GameEntity | undefined;
  private _control: SelfPetSkillControl | undefined;

  private get data(): ScenePetData | undefined {
    const { dataInfo } = this.entity;
    return dataInfo instanceof ScenePetData ? dataInfo : undefined;
  }

  /** Its special skill first, where it has one. */
  private get skillIds(): string[] {
    // An unset skill is left out. The order matters, as the automatic choice is handed this list.
    const { data } = this;
    return data ? [data.petSpecilSkill, data.petNorSkill].filter(Boolean) : [];
  }

  // Its target

  get attackTarget(): GameEntity | undefined {
    return this._attackTarget;
  }
  set attackTarget(target: GameEntity | undefined) {
    this._attackTarget = target;
    // This stops only a walk; the cast itself goes on. Clearing the target stops nothing.
    if (target && this._control?.canBreak) this.breakCurAction();
  }

  /** Takes a candidate that it may attack, and else keeps its target. Without a candidate it has none. */
  dealConfirmTargetPK(candidate: GameEntity | undefined) {
    if (!isOwnerAlive()) return;
    // Only players are tested for enmity here; a monster has just checkTarget to pass.
    const isSpared =
      candidate?.entityType === EntityType.PLAYER &&
      PKRelationManager.getPKRealtionCharacter(candidate) !== PKRelationManager.ENEMY;
    if (!candidate || (!isSpared && this.checkTarget(candidate))) this.attackTarget = candidate;
  }

  /** It is there, and its buffs let one of the pet's skills through. */
  checkTarget(target: GameEntity | undefined): boolean {
    // With no skills `some` is false, so a pet without its data can attack nobody.
    return (
      !!target && !target.isDestroy() && this.skillIds.some((id) => BuffUtils.checkUseSkill(target, [id]))
    );
  }

  // Casting

  tick() {
    // While the owner is dead or a buff forbids casting, the target is kept, not cleared.
    if (!BuffUtils.checkBuffCanUseSkill(this.entity) || !isOwnerAlive()) return;
    const target = this._attackTarget;
    if (!target?.dataInfo || target.dataInfo instanceof SceneNpcData || target.dataInfo.death) {
      this.attackTarget = undefined;
      return;
    }
    const id = this.getAutoPlayNextSkillId();
    // Asked again for this one skill, because checkTarget is content if either of them gets
    // through.
    if (id && BuffUtils.checkUseSkill(target, [id])) this.useSkill(id);
  }

  /** Empty while all cool down. */
  getAutoPlayNextSkillId(): string {
    return Global.model.skill.getAutoSkillByList(this.skillIds);
  }

  useSkill(skillId: string) {
    // The walk is tested first, so a pet on its way refuses without breaking its current cast.
    if (this.entity.getComponent(ComponentConst.MOVE)?.movePathArr.length || !this.checkCurAction()) return;
    this.breakCurAction();
    const { data } = this;
    // In other modes no skill is looked up and nothing is cast.
    const isFighting = data?.attackModel === PetAttackMode.HELPS || data?.attackModel === PetAttackMode.HUNTS;
    const skill = isFighting && data.getPetSkillVo(skillId);
    if (!skill) return;
    const control = (this._control = new SelfPetSkillControl(this.entity, skill));
    // The callbacks are set before begin, so that none is missed if it already calls them.
    control.onUseSkill = (cast) => FightProxy.instance.send351({ ...cast, isPet: true });
    control.onBreak = control.onFinish = () => this.dropControl();
    // A control that refuses to begin must go at once, or it would block the next cast.
    if (!control.begin()) this.dropControl();
  }

  /** Whether it is free for something else; what can be broken for that is broken. */
  checkCurAction(checkSkill = true): boolean {
    if (checkSkill && this._control?.canBreak) this._control.breakControl();
    // Read after the break, since onBreak clears the field through dropControl. A cast that cannot
    // be broken leaves it set, and the answer is false.
    return !checkSkill || !this._control;
  }

  private dropControl() {
    this._control?.destroy();
    this._control = undefined;
  }

  override step() {
    this._control?.run();
  }

  override destroy() {
    this.dropControl();
  }

  // Following

  /** Without a place to go to, it stays. */
  follow() {
    this.attackTarget = undefined;
    // During an unbreakable cast this is false, and the pet stays, though its target is already
    // gone.
    const tile = this.checkCurAction() && this.getPerfectFollowPoint();
    if (!tile || PointUtils.equals(tile, tileOf(this.entity))) return;
    const { movePathArr, target } = this.entity.getComponent(ComponentConst.MOVE) ?? {};
    // If the walk under way already ends on that tile, no new path is sought.
    const isOnItsWay = movePathArr?.length && target && PointUtils.equals(target, tile);
    if (!isOnItsWay) Global.model.systems.findPathSystem.entityMove(this.entity, tile);
  }

  /** Beside its owner, or where his walk ends. */
  getPerfectFollowPoint(): Place | undefined {
    const owner = Global.model.entityMgr.getMainChar();
    const move = owner?.getComponent(ComponentConst.MOVE);
    if (!owner) return undefined;
    const { tile_x, tile_y } = owner.positionComponent;
    // An owner walking from (10, 10) to (20, 10) gives (20, 10), so the pet heads for the end of
    // the walk instead of trailing each step; one who stands gives his own tile.
    const { x, y } = (move?.movePathArr.length && move.target) || { x: tile_x, y: tile_y };
    const tile = PointUtils.getPetPoint(Math.round(x), Math.round(y), headingOf(owner));
    if (!tile) Trace.log('tPos不存在');
    return tile ?? undefined;
  }

  /** Stands still. */
  breakCurAction() {
    const { entity } = this;
    if (entity.getComponent(ComponentConst.MOVE)?.movePathArr.length) {
      Global.model.systems.findPathSystem.stopEntityMove(entity);
    }
  }
}

function isOwnerAlive(): boolean {
  const owner = Global.model.entityMgr.getMainChar();
  // No owner counts as dead, but an owner without data counts as alive.
  return !!owner && !owner.dataInfo?.death;
}
