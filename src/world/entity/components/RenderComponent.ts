import { SpriteTypeEnum } from '#proto/base';
import * as UnitFunction from '../../../kv3d/res/UnitFunction';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EntityType, isShadowEntity } from '../EntityType';
import { afterHero, forget } from '../figure/heroFirst';
import { StageSceneChar } from '../figure/StageSceneChar';
import { whenRoleReady } from '../figure/whenRoleReady';
import type { GameEntity } from '../GameEntity';

/** How the entity looks. */
export class RenderComponent extends Component {
  /** The figure in the 3D scene. */
  readonly char: StageSceneChar;
  /** Taps can select it. */
  mouseEnabled = false;
  private _modelID = '';
  /** Its first body is on its way: until then nothing tells of it. */
  private _isAwaited = false;

  constructor(entity: GameEntity) {
    super(entity);
    this.char = new StageSceneChar(entity);
    // Its slot is empty until the constructor is done: the position can't reach the figure yet.
    const position = entity.getComponent(ComponentConst.POSITION);
    if (position) this.char.set2dPos(position.pixel_x, position.pixel_y);
  }

  /** Shows a model, which is on its way for a while. One that could not be had is asked for again. */
  initModelD(modelId: string) {
    if (!modelId || (this._modelID === modelId && this.char.isInRole)) return;
    if (!this._modelID) this.isAwaited = true;
    this._modelID = modelId;
    const url = UnitFunction.getRoleUrl(modelId);
    const arrive = () => (this.isAwaited = false);
    afterHero(this.entity, 'body', () => {
      this.char.changeRole(url);
      if (this._isAwaited) whenRoleReady(url, arrive, arrive);
    });
  }

  get isAwaited(): boolean {
    return this._isAwaited;
  }
  private set isAwaited(value: boolean) {
    if (value === this._isAwaited || this.entity.isDestroy()) return;
    this._isAwaited = value;
    this.entity.getComponent(ComponentConst.HEAD)?.updateSeen();
    if (!value) this.updateShadow();
  }

  get modelID(): string {
    return this._modelID;
  }

  /** Gives the entity the shadow of its kind. The player's own character casts a real one. */
  updateShadow() {
    const { entity } = this;
    if (this._isAwaited || (entity.entityType === EntityType.MONSTER && entity.dataInfo?.death)) return;
    const isCart = entity.entityType === SpriteTypeEnum.BIAOCHE;
    if (!isCart && (entity.isMain || !isShadowEntity(entity))) return;
    const shadow = entity.getComponent(ComponentConst.SHADOW, true);
    if (isCart) shadow.updateShadowUrl('fw', 0.625, 0.9);
    else shadow.updateShadowUrl();
  }

  get visible(): boolean {
    return this.char.visible;
  }
  set visible(visible: boolean) {
    this.char.visible = visible;
    const shadow = this.entity.getComponent(ComponentConst.SHADOW);
    if (shadow) shadow.isShowShadow = visible;
  }

  private get hitHeight(): number {
    return (this.char.skinMesh?.hitBox.y ?? 0) * this.char.pScale;
  }

  private get isRiding(): boolean {
    return this.char.isMount;
  }

  /** Where effects and missiles meet the entity. */
  get meshMiddleHeight(): number {
    return this.isRiding ? 0 : (this.hitHeight * 2) / 3;
  }

  override destroy() {
    forget(this.entity);
    this.char._scene?.removeMovieDisplay(this.char);
    this.char.destory();
    this.entity.removeComponent(ComponentConst.SHADOW);
  }
}
