import type { Place } from '../../../core/helpers/tiles';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { GameMapUtils } from '../../map/GameMapUtils';
import { MapModel } from '../../map/MapModel';
import { breakObject } from '../cast/breakObject';
import { ObserversHandler } from '../display/ObserversHandler';
import { SkillDisplayUtils } from '../display/SkillDisplayUtils';
import type { SkillEffect } from '../display/SkillEffect';
import type { ParLists } from '../skills/SkillClientPar';
import { SkillManager } from '../skills/SkillManager';
import { canHitType } from '../targets/getRangeTarget';
import { bulletTargets } from './bulletTargets';
import type { BulletVO } from './BulletVO';
import { Footprints } from './Footprints';
import { Stretch } from './Stretch';
import { NEVER_STRIKES, TO_THE_TARGET } from './TbBullet';

const FRAMES_PER_SECOND = 60;

/** Of the bullet whose frame it is. */
const stretch = new Stretch();

/** How one bullet sets out. Places are map pixels. */
export interface BulletLaunch {
  readonly key: string;
  /** It becomes the bullet's own. */
  readonly model: BulletVO;
  readonly caster: GameEntity;
  start: Place;
  target: Place;
  /** 0 is to the right, then downwards. */
  readonly radian: number;
  /** The share of its distance that it flies in that direction. */
  readonly fix: number;
  readonly halfBody: number;
  /** False for one that is only seen, and strikes nobody. */
  readonly isReal: boolean;
  /** Nothing while effects are switched off. */
  readonly effect: SkillEffect | undefined;
  /** Launches the bullets that come of this one. */
  shoot(pars: ParLists, sp: Place, tp: Place, caster: GameEntity, halfBody: number): void;
}

/**
 * A bullet that flies straight. All that it does is for the eye: the server has judged the cast, and is told of no
 * strike and no end. So the areas of its row select nobody here.
 */
export class BulletBaseDisplay {
  readonly key: string;
  readonly model: BulletVO;
  // Fractions from the start, and read where they stand: handed on, each takes memory in every frame.
  /** Map pixels. */
  x = NaN;
  y = NaN;
  radian = NaN;
  fix = NaN;
  startPoint: Place;
  /** When it set out; not a number until its first frame. */
  beginTime = NaN;
  hitCount = 0;
  isMoving = true;

  protected readonly _launch: BulletLaunch;
  private readonly _canStrike: boolean;
  /** Milliseconds. */
  protected _totalTime = NaN;
  /** The share of that time which has passed. */
  protected _ratio = NaN;
  protected _mayBlink = true;
  private _blinksSince = NaN;
  private readonly _struck: GameEntity[] = [];
  private readonly _footprints: Footprints | undefined;
  private _onFinish: ObserversHandler | undefined;

  constructor(launch: BulletLaunch) {
    const { model, start, target, radian } = (this._launch = launch);
    this.key = launch.key;
    this.model = model;
    this._canStrike = launch.isReal && model.hitMaxCount !== NEVER_STRIKES;
    this.startPoint = { x: start.x, y: start.y };
    this.radian = radian;
    this.fix = launch.fix;
    if (model.distance === TO_THE_TARGET || model.isOnlyToTp) {
      model.distance = Math.hypot(target.x - start.x, target.y - start.y);
      this.fix = 1;
    }
    this._totalTime = model.speed > 0 ? ((model.distance * this.fix) / model.speed) * 1000 : 0;
    this._footprints = model.footEffect ? new Footprints(model.footEffect, start) : undefined;
    this.x = start.x;
    this.y = start.y;
    launch.effect?.follow(this, model.midllePointY);
    launch.effect?.turn(0, SkillDisplayUtils.facingAlong(Math.cos(radian), Math.sin(radian)), 0);
  }

  /** Made when somebody listens: few bullets are waited for. */
  get onFinish(): ObserversHandler {
    return (this._onFinish ??= new ObserversHandler());
  }

  get ownerId(): string {
    return this._launch.caster.key;
  }

  /** The point that lies one frame ahead. */
  get tp(): Place {
    const step = this.model.speed / FRAMES_PER_SECOND;
    return { x: this.x + Math.cos(this.radian) * step, y: this.y + Math.sin(this.radian) * step };
  }

  getMiddlePoint(): Place {
    return { x: this.x, y: this.y };
  }

  // Its flight

  /** One frame; `time` in milliseconds. */
  run(time: number) {
    if (!this.isMoving) return;
    if (!this.beginTime) this.beginTime = time;
    const { beginTime } = this;
    const elapsed = time - beginTime;
    if (this._canStrike) {
      stretch.fromX = this.x;
      stretch.fromY = this.y;
    }
    // Never beyond its end, however late the frame: it would strike all on the way.
    this._ratio = elapsed < this._totalTime ? elapsed / this._totalTime : 1;
    this.runBullet();
    this._launch.effect?.follow(this, this.model.midllePointY);
    this._footprints?.follow(this);

    if (this._canStrike) {
      stretch.toX = this.x;
      stretch.toY = this.y;
      // A strike may end it, or turn it round.
      for (let struck = this.testHit(); struck; struck = this.testHit()) {
        this.doHit(struck);
        if (!this.isMoving || this.beginTime !== beginTime) return;
      }
    }
    if (elapsed >= this._totalTime) this.doFinish();
    else this.onFlash(time);
  }

  /** Goes to where it is by now. */
  protected runBullet() {
    const flown = this.model.distance * this.fix * this._ratio;
    this.x = this.startPoint.x + Math.cos(this.radian) * flown;
    this.y = this.startPoint.y + Math.sin(this.radian) * flown;
  }

  private onFlash(time: number) {
    const { startFlashTime, flashInterval } = this.model;
    const { effect } = this._launch;
    if (!effect || !(startFlashTime > 0 && flashInterval > 0)) return;
    if (this._mayBlink && time - this.beginTime > startFlashTime) this._blinksSince ||= time;
    effect.effect.sceneVisible = Math.floor((time - this._blinksSince) / flashInterval) % 2 !== 1;
  }

  // Its strikes

  protected get isHitOver(): boolean {
    return this.hitCount > 0 && this.hitCount >= this.model.hitMaxCount;
  }

  /** The first on this frame's stretch whom it has not struck yet. Things that break do so on the way. */
  private testHit(): GameEntity | undefined {
    if (this.isHitOver) return undefined;
    const map = MapModel.instance.editorCfg;
    if (!map || this.x < 0 || this.y < 0 || this.x > map.width || this.y > map.height) return undefined;
    const targets = bulletTargets();
    let first: GameEntity | undefined;
    let earliest = Infinity;
    for (let i = 0; i < targets.length; i++) {
      const entity = targets[i];
      const position = entity.getComponent(ComponentConst.POSITION);
      if (!position || !stretch.touches(position) || stretch.share >= earliest || !this.isEnemy(entity))
        continue;
      if (entity.entityType === EntityType.STATIC_ATTACK) breakObject(entity);
      else if (canHitType(this.model.hitCritterTypes, entity) && !this._struck.includes(entity)) {
        first = entity;
        earliest = stretch.share;
      }
    }
    if (first) this._struck.push(first);
    return first;
  }

  private isEnemy(entity: GameEntity): boolean {
    const { pkRelation, data } = entity.infoComponent;
    return pkRelation === SkillDataConst.PK_RELATION_ENEMY && !data?.death && entity !== this._launch.caster;
  }

  /** Also for a strike that the server tells of. */
  doHit(entity: GameEntity | undefined) {
    if (!entity || !this.isMoving) return;
    const { hitEffect, hitEffectTop, hitMagicId, hitMagicPar, hitMaxCount, hitMaxFinish } = this.model;
    if (!entity.isDestroy()) {
      if (hitEffect) SkillDisplayUtils.addEffectToEntityById(entity, hitEffect);
      if (hitEffectTop) SkillDisplayUtils.addEffectToEntityById(entity, hitEffectTop);
      if (hitMagicId === SkillDataConst.MAIN_MAGIC_BULLET) this.shootOn(hitMagicPar, entity);
    }
    if (++this.hitCount >= hitMaxCount && hitMaxFinish) this.doFinish();
  }

  private shootOn(pars: ParLists | null, caster: GameEntity) {
    const halfBody = Math.abs(this.model.midllePointY - this.model.bottomPointY);
    if (pars) this._launch.shoot(pars, this.getMiddlePoint(), this.tp, caster, halfBody);
  }

  // Its end

  doFinish(isForce = false) {
    if (!this.isMoving) return;
    const { isReal, caster, halfBody } = this._launch;
    const { doOnFinish, finishMagicId, finishMagicPar, effectOffset } = this.model;
    let showTop = doOnFinish || isForce;
    if (showTop && isReal && caster.isMain) {
      if (finishMagicId === SkillDataConst.MAIN_MAGIC_BULLET) this.shootOn(finishMagicPar, caster);
      if (finishMagicId === SkillDataConst.MAIN_BulletHuanwei) {
        // Where the caster gets to, who takes its place.
        const { x, y } = caster.positionComponent;
        this.showEnd(GameMapUtils.getRayWalkablePixel(x, y, this.x, this.y), true);
        showTop = false;
      }
    }
    const lift = isReal ? 0 : Math.abs(Math.cos(this.radian)) * halfBody * effectOffset;
    this.showEnd({ x: this.x, y: this.y - lift }, showTop);
    this._onFinish?.dispatch();
    this.dispose();
  }

  private showEnd(place: Place, showTop: boolean) {
    const { finishEffect, finishEffectTop } = this.model;
    if (finishEffect) SkillDisplayUtils.addSceneEffectById(finishEffect, place);
    if (finishEffectTop && showTop) SkillDisplayUtils.addSceneEffectById(finishEffectTop, place);
  }

  /** Takes it away, without an end. */
  dispose() {
    if (!this.isMoving) return;
    this.isMoving = false;
    this._launch.effect?.remove();
    this._onFinish?.dispose();
    if (!this._launch.caster.isMain) return;
    for (const skillId of this.model.doSkillId ?? []) SkillManager.delDoSkillBullet(skillId);
  }
}
