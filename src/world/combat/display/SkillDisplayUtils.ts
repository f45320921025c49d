import { Global } from '../../../core/Global';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import { rememberText } from '../../../core/helpers/rememberText';
import type { Place } from '../../../core/helpers/tiles';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { ActionKind, type ActionPars, ShadowStart, TargetKind } from '../skills/SkillDisplayActionVO';
import { SkillManager } from '../skills/SkillManager';
import * as moves from './bodyMoves';
import { numberOf, textOf } from './displayInfo';
import { SkillEffect, type SkillEffectOptions } from './SkillEffect';

/** Before the names that timelines give their effects. */
export const EFFECT_FOLDER = 'ef/';
const SHADOW_ALPHA = 0.6;

/** The whole name of an effect below `EFFECT_FOLDER`. */
export const effectNamed = rememberText((name) => EFFECT_FOLDER + name);

/** What makes a skill seen. Places are map pixels. */
export class SkillDisplayUtils {
  static isSceneEffect(kind: unknown): boolean {
    return numberOf(kind) === TargetKind.SCENE_ADD;
  }

  // Entities and points

  /** Whom an entry acts on, by its first parameters. Who has left the map is not among them. */
  static getActionEntityList(pars: ActionPars, actor: GameEntity, targets: readonly GameEntity[] = []) {
    switch (numberOf(pars[0])) {
      case TargetKind.SELF_ADD:
        return present(actor.alone);
      case TargetKind.TARGET_RANDOM_ADD:
        return present([anyOf(present(targets))]);
      case TargetKind.TARGET_ALL_ADD:
        return present(targets);
      case TargetKind.GHOST_ADD:
        return present([Global.model.entityMgr.getEntity(actor.key + textOf(pars[1]))]);
      default:
        return [];
    }
  }

  static getShadowStartPosition(
    entity: GameEntity,
    kind: number,
    { targets, tp, sp }: { targets: readonly GameEntity[]; tp: Place; sp: Place },
  ): Place {
    if (kind === ShadowStart.SHADOW_STARTPOINT_TP) return tp;
    if (kind === ShadowStart.SHADOW_STARTPOINT_SP) return sp;
    if (kind !== ShadowStart.SHADOW_STARTPOINT_RANDOM_TP) return entity.getCurrent2DPoint();
    return this.getPixelPosition(anyOf(targets)) ?? tp;
  }

  static getPixelPosition(entity: GameEntity | undefined): Place | undefined {
    return entity?.hasComponent(ComponentConst.POSITION) ? entity.getCurrent2DPoint() : undefined;
  }

  // Effects

  /** The effects that the attacks of those skills name, below `EFFECT_FOLDER`. */
  static getAllEffect(skillIds: readonly (string | number)[]): string[] {
    return skillIds
      .map((id) => SkillManager.getSkill(id)?.clientPar)
      .flatMap((shows) => [...(shows?.chantCommand ?? []), ...(shows?.actionCommand ?? [])])
      .map((entry) => (entry?.type === ActionKind.EFFECT ? textOf(entry.pars[3]) : ''))
      .filter(Boolean);
  }

  /** By its whole name. */
  static createDisplayEffect(name: string, autoDispose = false, onPlayed?: () => void): SkillEffect {
    return new SkillEffect(name, { autoDispose, onPlayed });
  }

  /** By its name below `EFFECT_FOLDER`; `SkillEffect.find` knows it by its owner's key and its id. */
  static createDisplayEffectNoChangeID(name: string, options: SkillEffectOptions): SkillEffect {
    return new SkillEffect(effectNamed(name), options);
  }

  static addSceneEffect(effect: SkillEffect, point?: Place, scale = 1): SkillEffect {
    if (point) effect.follow(point, 0);
    effect.scale = scale;
    return effect;
  }

  /** Plays once. */
  static addSceneEffectById(name: string, point: Place, onPlayed?: () => void): SkillEffect {
    return this.addSceneEffect(this.createDisplayEffect(name, true, onPlayed), point);
  }

  static addEffectToEntityById(owner: GameEntity, name: string, autoDispose = true): SkillEffect {
    return this.createDisplayEffect(name, autoDispose).bindTo(owner);
  }

  // Turning and moving

  /** The facing of a figure that looks from one point to another. */
  static getFacing(from: Place, to: Place): number {
    return this.facingAlong(to.x - from.x, to.y - from.y);
  }

  static facingAlong(x: number, y: number): number {
    return 450 - GameMathUtils.getTowPointsAngle2(0, 0, x, GameMathUtils.get3dZFromMapY(y));
  }

  static trunToDirection(entity: GameEntity, point: Place) {
    const position = entity.getComponent(ComponentConst.POSITION);
    if (!position || !entity.hasComponent(ComponentConst.RENDER)) return;
    // Within a pixel it is the point that it stands on.
    const x = point.x - position.x;
    const y = point.y - position.y;
    if (x * x + y * y >= 1) position.angle = this.facingAlong(x, y);
  }

  static readonly critterRepel = moves.critterRepel;
  static readonly critterHitFly = moves.critterHitFly;
  static readonly critterDoLine = moves.critterDoLine;
  static readonly critterDoLineFly = moves.critterDoLineFly;

  // Motions

  static playAnimation(entity: GameEntity, name: string, endState = 0) {
    if (name) Global.model.entityUtils.playAnimation(entity, name, endState);
  }

  /** A pale double of an entity, where that stands. */
  static cloneMonster(key: string, source: GameEntity): GameEntity {
    const { entityMgr, world } = Global.model;
    entityMgr.safeRemoveEntity(key);
    const clone = entityMgr.createEntity(key);
    clone.entityType = EntityType.SHADOW;
    clone.infoComponent.data = source.dataInfo;
    const { renderComponent: render, positionComponent: position } = clone;
    const { x, y, angle, scale } = source.positionComponent;
    render.initModelD(source.renderComponent.modelID);
    render.char.alpha = SHADOW_ALPHA;
    position.moveTo(x, y);
    position.angle = angle;
    position.scale = scale;
    clone.getComponent(ComponentConst.MOTION, true).playAnimation(EnumMotion.STAND);
    world.addMovieDisplay(render.char);
    return clone;
  }
}

const isPresent = (entity: GameEntity | undefined): entity is GameEntity => !!entity && !entity.isDestroy();

function present(entities: readonly (GameEntity | undefined)[]): readonly GameEntity[] {
  return entities.every(isPresent) ? entities : entities.filter(isPresent);
}

function anyOf<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(Math.random() * list.length)];
}
