import type { MonsterData, PlayerData } from '#proto/common';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { removeFrom } from '../../core/helpers/lists';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { isAtTeleport, type TbTeleport } from '../../core/tables/TbTeleport';
import { timer } from '../../kit/time/Timer';
import type { CopyBase } from '../../ui/copy/CopyBase';
import type { Target } from '../contributions';
import { spares } from '../entity/spares';
import type { MapCfgClientVo } from './MapCfgClientVo';
import { isDungeon, siegeMaps } from './mapKinds';
import { SEL_TYPE_CLICK } from './selTypes';
import { sceneTables } from './tables';

/** Milliseconds that somebody who hit the player stays in the list, and between two looks at it. */
const HURT_TIME = 5000;
const HURT_CHECK = 1000;

const TIP_OUT_OF_VIEW = 310;

const BOSS_MAPS: readonly number[] = [
  GameEnum.MAP_COPY_TYPE_FIELD_BOSS,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS1,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS2,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS3,
  GameEnum.MAP_COPY_TYPE_RARE_BOSS4,
];

/** Which map the player is on, what kind of map it is, and what is selected there. */
export class SceneModel extends readLater(sceneTables) {
  static get instace(): SceneModel {
    return single(SceneModel);
  }

  /** Changes as soon as a map switch begins. */
  currentMapID = '';
  prevMapID = '';
  /** The map that was built last: while another one loads it is still the one before. */
  currentMap?: MapCfgClientVo;
  /** What the dungeon of the current map does. */
  curCopy?: CopyBase;
  /** Set once the first map is there. */
  isEnterGame = false;

  /** Who hit the player lately. */
  hurtMeID = '';
  readonly hurtMeIDs: string[] = [];
  private readonly _hurtUntil = new Map<string, number>();

  // Shared by several features; the model only holds them.

  /** The drops that the player's character and his elf go for; empty for none. */
  readonly selectDropIDS = ['', ''];
  /** Where the last press on the map was, in stage pixels. */
  readonly mouseDownPos: Place = { x: 0, y: 0 };
  /** The player steers by the joystick. */
  isRockerMoving = false;
  /** The map on which the stick was taken hold of, or turned round. */
  heldFrom = '';
  /** The player is between two maps: the main screen is hidden, and nobody walks. */
  isHideMainByUI = false;
  killerName = '';
  freeReliveTime = 0;

  private _monsterMap?: Record<string, MonsterSpawn[] | undefined>;
  private _npcMap?: Record<string, Npc[] | undefined>;
  private _teleportMap?: Record<string, TbTeleport[] | undefined>;
  private _sceneEffect?: Record<string, SceneEffect[] | undefined>;
  private _mainMapId?: string;

  // The tables by map.

  get monsterMap() {
    return (this._monsterMap ??= groupBy(this.mosterresPawn, 'mapid'));
  }

  get npcMap() {
    return (this._npcMap ??= groupBy(this.npcVos, 'map'));
  }

  get teleportVos() {
    return Global.model.tabBase.tbTeleportData;
  }

  get teleportMap() {
    return (this._teleportMap ??= groupBy(this.teleportVos, 'mapId'));
  }

  get sceneEffect() {
    return (this._sceneEffect ??= groupBy(this.sceneEffects, 'mapid'));
  }

  /** What the whole game asks of the current map. */
  get curMapPublic() {
    return Global.model.tabBase.tbMapPublicData[this.currentMapID];
  }

  /** The main city. */
  get mainMapId(): string {
    return (this._mainMapId ??= Global.model.user.getGameSetVo('mainMap')?.value.split(';')[0] ?? '');
  }

  // What kind of map it is.

  private isType(type: number): boolean {
    return this.currentMap?.copyType === type;
  }

  get isInYaBiao(): boolean {
    return !!contributions.escort?.isUnderWay();
  }

  /** The map has something to track on the main screen. */
  get isShowMapTrack(): boolean {
    if (!this.currentMap) return false;
    const { MAP_COPY_TYPE_NORMAL, MAP_COPY_TYPE_PRIVATE, MAP_COPY_TYPE_ARENA } = GameEnum;
    const plain = [MAP_COPY_TYPE_NORMAL, MAP_COPY_TYPE_PRIVATE, MAP_COPY_TYPE_ARENA] as number[];
    if (this.isInYaBiao) return true;
    return !plain.includes(this.currentMap.copyType) && !this.isFiledOrRareCopy;
  }

  /** Where only the map's own way leads out. */
  get isInDungeon(): boolean {
    return isDungeon(this.currentMap);
  }

  get isFiledOrRareCopy(): boolean {
    return !!this.currentMap && BOSS_MAPS.includes(this.currentMap.copyType);
  }

  get isInWorldFirst(): boolean {
    return this.isType(GameEnum.MAP_COPY_TYPE_WORLD_FIRST);
  }

  get isInShobak(): boolean {
    return siegeMaps.includes(this.currentMapID);
  }

  get isInJJC(): boolean {
    return this.isType(GameEnum.MAP_COPY_TYPE_ARENA);
  }

  get isInRuneTower(): boolean {
    return this.isType(GameEnum.MAP_COPY_TYPE_RUNE_TOWER);
  }

  /** Whether tasks, prompts and the like belong here: neither in a dungeon nor to an escort; always on the excepted kinds. */
  checkShow(except: readonly number[] = []): boolean {
    const { currentMap } = this;
    if (currentMap && except.includes(currentMap.copyType)) return true;
    return !this.isInYaBiao && !this.isInDungeon;
  }

  // The selected entity.

  /** Whoever has selected it: a tap, a list, or the fight itself. */
  get selectId(): string {
    return Global.model.selection.selectEntity?.key ?? '';
  }

  setSelObj(type = 0, id = '') {
    if (id !== this.selectId) this.delSelObj();
    else if (type !== SEL_TYPE_CLICK) return;
    const entity = Global.model.entityMgr.getEntity(id);
    if (!entity) return;
    Global.model.selection.selectEntity = entity;
    MessageManager.event(EventEnum.CHANGE_SELECT);
  }

  /** Of that entity only, if one is named. */
  delSelObj(id = '') {
    const { selectId } = this;
    if (!selectId || (id && id !== selectId)) return;
    Global.model.selection.selectEntity = undefined;
    MessageManager.event(EventEnum.CHANGE_SELECT);
  }

  /** Fights somebody, unless he has left the view, or the player's PK mode forbids it. */
  selectPlayToFight(playerId: string) {
    if (!playerId) return;
    const { entityMgr, pkRelation, autoPlay, tips } = Global.model;
    const entity = entityMgr.getEntity(playerId);
    if (!entity) return void tips.showTip(TIP_OUT_OF_VIEW);
    this.setSelObj(0, playerId);
    if (pkRelation.mayStrike(entity)) autoPlay.duel();
  }

  // Who attacks the player, and whom the player may attack.

  setHurtMeID(id: string) {
    this.hurtMeID = Global.model.autoPlay.company = id;
    const isNew = !this._hurtUntil.has(id);
    this._hurtUntil.set(id, Global.serverTime + HURT_TIME);
    if (!isNew) return;
    this.hurtMeIDs.push(id);
    timer.loop(HURT_CHECK, this, this.delHurtMeID);
    MessageManager.event(EventEnum.CHANGE_HURT_ME_ID);
  }

  private delHurtMeID() {
    this.hurtMeID = '';
    const now = Global.serverTime;
    for (const [id, until] of this._hurtUntil) {
      if (until >= now) continue;
      this._hurtUntil.delete(id);
      removeFrom(this.hurtMeIDs, id);
    }
    MessageManager.event(EventEnum.CHANGE_HURT_ME_ID);
    if (!this.hurtMeIDs.length) timer.clear(this, this.delHurtMeID);
  }

  /** Whether no feature keeps the player from it. */
  checkCanAttack(entity: Target, tip = true): boolean {
    return !contributions.truces?.some((holds) => holds(entity, tip));
  }

  /** Whether automatic fighting aims at a player or monster; `selOnly` leaves the player's PK mode aside. */
  isMyEnemy(value: PlayerData | MonsterData | undefined, selOnly = false): boolean {
    const common = value?.commonData;
    if (!common || common.death) return false;
    if (value.$typeName === 'msg.common.MonsterData') return !common.group || common.group === '0';
    return selOnly || !spares(Global.model.user.data, value);
  }

  // Teleports.

  /** The teleport that takes whoever stands on a tile. */
  isTeleport(curx: number, cury: number): TbTeleport | undefined {
    const tile = { x: curx, y: cury };
    return this.teleportMap[this.currentMapID]?.find((one) => isAtTeleport(one, tile));
  }
}

type MonsterSpawn = SceneModel['mosterresPawn'][string];
type Npc = SceneModel['npcVos'][string];
type SceneEffect = SceneModel['sceneEffects'][number];

function groupBy<T>(rows: Record<string, T> | readonly T[], field: keyof T): Record<string, T[] | undefined> {
  const groups: Record<string, T[] | undefined> = {};
  for (const row of Object.values(rows)) (groups[String(row[field])] ??= []).push(row);
  return groups;
}
