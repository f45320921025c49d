/*
 * Turns one timeline entry into 3D effects, all within the single `act` call that `begin` makes.
 * The parsed parameters pick the route: one effect on the map, or one for each chosen entity, left
 * at its place or bound to its figure. Both routes get their effect from `create`, and unbound
 * ones are then rotated by `turn`.
 */
import { Global } from '../../../../core/Global';
import type { Place } from '../../../../core/helpers/tiles';
import { SetType } from '../../../../core/SetType';
import type { GameEntity } from '../../../entity/GameEntity';
import { SkillUtils } from '../../targets/SkillUtils';
import { getEffectInfo } from '../displayInfo';
import { SkillDisplayUtils } from '../SkillDisplayUtils';
import type { SkillEffect } from '../SkillEffect';
import { ShortAction } from './SkillDisplayActionBase';

/** Tags that name no socket: the effect goes with the figure as a whole. */
const BODY_TAGS = ['Foot', 'Spine', 'Head'];
/**
 * Read in place of degrees, so a turn of exactly -1 degree can't be asked for.
 */
const TOWARDS_TARGET = -1;

/** Places an effect on entities or on the map; the effect outlives it. Its parameters: `getEffectInfo`. */
export class SkillDisplayEffectAction extends ShortAction {
  private readonly _info = getEffectInfo(this.model.pars);

  protected act() {
    if (!this._info.effectResID || !SkillUtils.checkPlayEffect(this.cast.caster.key)) return;
    // The setting holds back only effects on entities; those on the map ignore it.
    if (SkillDisplayUtils.isSceneEffect(this._info.targetType)) this.placeOnMap();
    else if (!Global.model.settings.isOn(SetType.keys.BLOCK_SKILL_EFFECT)) {
      this.choose().forEach(this.placeOn, this);
    }
  }

  private placeOn(entity: GameEntity) {
    const { isBind, bindTag, scale } = this._info;
    const { skinMesh } = entity.renderComponent.char;
    if (!skinMesh) return;
    if (!isBind) {
      const position = entity.positionComponent;
      // The place is read once, so the effect stays behind when the entity walks on. Scales
      // multiply: 1.5 on a figure of scale 2 gives 3.
      const effect = SkillDisplayUtils.addSceneEffect(this.create(entity), position, scale * position.scale);
      this.turn(effect, position, position.angle);
    } else if (BODY_TAGS.includes(bindTag)) {
      this.create(entity).bindTo(entity);
    } else if (skinMesh.boneSocketDic.has(bindTag)) {
      // A tag without a socket creates nothing, so an earlier effect under the same id stays.
      this.create(entity).bindTo(entity, bindTag).scale = scale;
    }
  }

  private placeOnMap() {
    const { caster } = this.cast;
    const effect = SkillDisplayUtils.addSceneEffect(this.create(caster), this.point, this._info.scale);
    // With facing 0, the y rotation counts from the map, not from the caster's angle.
    this.turn(effect, caster.positionComponent, 0);
  }

  private get point(): Place {
    const { targetID, offsetPos } = this._info;
    const { caster, sp, tp } = this.cast;
    if (targetID === 'tp') return tp;
    if (targetID === 'sp') return sp;
    const { position3dX: x, position3dZ: z } = caster.positionComponent;
    // The offset is added in 3D space, before the projection to map pixels.
    return Global.model.world.projectToMap({ x: x + offsetPos.x, z: z + offsetPos.z });
  }

  private create(owner: GameEntity): SkillEffect {
    const { effectRealID: id, effectResID, autoDispose } = this._info;
    // The same owner and id replace the earlier effect.
    const options = { ownerKey: owner.key, id, autoDispose };
    const effect = SkillDisplayUtils.createDisplayEffectNoChangeID(effectResID, options);
    // Who has gone can't remove it any more.
    if (!autoDispose) effect.owner = owner;
    return effect;
  }

  /**
   * Towards the target, `facing` is ignored; half a pixel away gives no direction, so the caster's
   * angle serves.
   */
  private turn(effect: SkillEffect, from: Place, facing: number) {
    const { x, y, z } = this._info.offsetRotation;
    const { tp, caster } = this.cast;
    if (y !== TOWARDS_TARGET) effect.turn(x, facing + y, z);
    else if (Math.hypot(tp.x - from.x, tp.y - from.y) < 1) effect.turn(x, caster.positionComponent.angle, z);
    else effect.turn(x, SkillDisplayUtils.getFacing(from, tp), z);
  }
}
