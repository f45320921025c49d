import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Trace } from '../../core/Trace';
import { ComponentConst } from './ComponentConst';
import { isBossKind } from './data/SceneMonsterData';
import { EntityType } from './EntityType';
import { GameEntity } from './GameEntity';

/** Everybody and everything on the map, by key. */
export class EntityMgr {
  // The player's own. They stay when what they name has gone.
  mainCharKey = '';
  mainPetKey = '';
  mainElvesKey = '';
  mainBiaoCheKey = '';

  private readonly _entities = new Map<string, GameEntity>();
  private _list: readonly GameEntity[] | undefined;

  constructor() {
    MessageManager.on(EventEnum.SPRITE_CHANGE_BLOCK, this, this.checkSettings);
    MessageManager.on(EventEnum.FAMILY_Change, this, this.checkSettings);
    // Nobody whom he has hidden strikes him unseen.
    MessageManager.on(EventEnum.CHANGE_HURT_ME_ID, this, this.checkShown);
    MessageManager.on(EventEnum.TARGET_TAKEN, this, this.checkShown);
    MessageManager.on(EventEnum.TARGET_LEFT, this, this.checkShown);
    MessageManager.on(EventEnum.CHANGE_PK_MODE, this, this.checkShown);
  }

  createEntity(key: string, isMainChar = false): GameEntity {
    if (isMainChar) this.mainCharKey = key;
    const known = this._entities.get(key);
    if (known) {
      Trace.error(`The entity is existing! key=${key}`);
      this.drop(known);
    }
    const entity = new GameEntity(key, this);
    this._entities.set(key, entity);
    this._list = undefined;
    return entity;
  }

  getEntity(key: string, allowCreate?: false): GameEntity | undefined;
  getEntity(key: string, allowCreate: true): GameEntity;
  getEntity(key: string, allowCreate = false): GameEntity | undefined {
    return this._entities.get(key) ?? (allowCreate ? this.createEntity(key) : undefined);
  }

  hasEntity(key: string): boolean {
    return this._entities.has(key);
  }

  /** The same as a list, which is replaced and never changed when somebody comes or goes. */
  get list(): readonly GameEntity[] {
    return (this._list ??= [...this._entities.values()]);
  }

  // Some of them

  getMainChar(): GameEntity | undefined {
    return this._entities.get(this.mainCharKey);
  }
  getMainPet(): GameEntity | undefined {
    return this._entities.get(this.mainPetKey);
  }
  getMainElvesChar(): GameEntity | undefined {
    return this._entities.get(this.mainElvesKey);
  }
  getMainBiaoche(): GameEntity | undefined {
    return this._entities.get(this.mainBiaoCheKey);
  }

  isMainChar(entity: GameEntity): boolean {
    return entity.isMain;
  }

  /** The player's character, or one of his companions. */
  isMy(key: string): boolean {
    return (
      key === this.mainCharKey ||
      key === this.mainPetKey ||
      key === this.mainElvesKey ||
      key === this.mainBiaoCheKey
    );
  }

  getEntityByType(type: number): GameEntity[] {
    return this.list.filter(({ entityType }) => entityType === type);
  }

  /** Those that live. */
  get bosses(): GameEntity[] {
    return this.list.filter(
      ({ entityType, dataInfo }) =>
        entityType === EntityType.MONSTER && !dataInfo?.death && isBossKind(dataInfo?.templateId),
    );
  }

  /** The first monster of a kind that is shown. */
  getEntityByID(templateId: string): GameEntity | undefined {
    return this.list.find(
      ({ entityType, dataInfo }) =>
        (entityType === EntityType.MONSTER || entityType === EntityType.PLAYER) &&
        dataInfo?.templateId === templateId,
    );
  }

  getCameraEntity(): GameEntity | undefined {
    return this.list.find(({ isCameraObj }) => isCameraObj);
  }

  setEntityHeadVisible(entity: GameEntity, visible: boolean) {
    const head = entity.getComponent(ComponentConst.HEAD);
    if (!head) return;
    if (!visible) head.isShowBlood = false;
    head.isShowName = visible;
  }

  // Their end

  /** Takes an entity off the map, with its figure. */
  removeEntity(key: string): GameEntity | undefined {
    const entity = this._entities.get(key);
    if (!entity) {
      Trace.error(`There is no entity! key=${key}`);
      return undefined;
    }
    if (entity.isMain) Trace.error('怎么移除了主角');
    this.drop(entity);
    return entity;
  }

  /** The same for one that may be gone already. */
  safeRemoveEntity(key: string): GameEntity | undefined {
    return this._entities.has(key) ? this.removeEntity(key) : undefined;
  }

  private drop(entity: GameEntity) {
    Global.model.scene.delSelObj(entity.key);
    this._entities.delete(entity.key);
    this._list = undefined;
    entity.destroy();
  }

  /** The player has changed whom he wants to see, or his team or guild has changed. */
  private checkSettings() {
    this.checkShown();
    for (const entity of this.list) {
      entity.getComponent(ComponentConst.RENDER)?.char.shieldWing();
      entity.getComponent(ComponentConst.HEAD)?.shieldTitle();
    }
  }

  private checkShown() {
    for (const entity of this.list) if (entity.shieldBoo !== entity.shieldValue) entity.setShowHide();
  }
}
