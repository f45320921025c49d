import { SpriteTypeEnum } from '#proto/base';
import { BaseEvent } from '../../../kv3d/base/EventDispatcher';
import * as UnitFunction from '../../../kv3d/res/UnitFunction';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EntityType, isShadowEntity } from '../EntityType';
import { afterHero, forget } from '../figure/heroFirst';
import { StageSceneChar } from '../figure/StageSceneChar';
import type { GameEntity } from '../GameEntity';

/** How the entity looks. */
export class RenderComponent extends Component {
  /** The figure in the 3D scene. */
  readonly char: StageSceneChar;
  /** Taps can select it. */
  mouseEnabled = false;
  private _modelID = '';

  constructor(entity: GameEntity) {
    super(entity);
    this.char = new StageSceneChar(entity);
    this.char.addEventListener(BaseEvent.COMPLETE, this.updateShadow, this);
    // Its slot is empty until the constructor is done: the position can't reach the figure yet.
    const position = entity.getComponent(ComponentConst.POSITION);
    if (position) this.char.set2dPos(position.pixel_x, position.pixel_y);
  }

  /** Shows a model, which is on its way for a while. One that could not be had is asked for again. */
  initModelD(modelId: string) {
    if (!modelId || (this._modelID === modelId && this.char.isInRole)) return;
    this._modelID = modelId;
    afterHero(this.entity, 'body', () => this.char.changeRole(UnitFunction.getRoleUrl(modelId)));
  }

  get modelID(): string {
    return this._modelID;
  }

  /** Gives the entity the shadow of its kind. The player's own character casts a real one. */
  updateShadow() {
    const { entity } = this;
    if (entity.entityType === EntityType.MONSTER && entity.dataInfo?.death) return;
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
    this.char.removeEventListener(BaseEvent.COMPLETE, this.updateShadow, this);
    this.char._scene?.removeMovieDisplay(this.char);
    this.char.destory();
    this.entity.removeComponent(ComponentConst.SHADOW);
  }
}
