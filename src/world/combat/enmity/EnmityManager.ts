import { PkModeEnum } from '#proto/base';
import type { MonsterData, PlayerData } from '#proto/common';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { timer } from '../../../kit/time/Timer';
import { isBossKind } from '../../entity/data/SceneMonsterData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { OUT_OF_REACH } from '../../entity/spares';
import { tilesBetween } from '../../entity/tileOf';
import type { MonsterResPawnVo } from '../../scene/MonsterTempVo';
import { PKRelationManager } from '../targets/PKRelationManager';
import { EnmityVo, ENMITY_TYPE_MON, ENMITY_TYPE_PLAYER } from './EnmityVo';

/** Tiles within which enemies are sought, and the points for each tile that one is nearer. */
const HORIZON = 50;
const PER_TILE = 10;
/** Points. */
const MONSTER_BASE = 500;
const APPOINTED = 500;
/** The place in "EnmityInfo" of the horizon within which a player seeks monsters. */
const PLAYER_HORIZON = 3;

const LIST_OF_PLAYERS = 1;

/** The players and monsters in view, and which of them automatic play attacks. `JOB_TYPE_ZHANSHI` stands for any player. */
export class EnmityManager extends Single {
  static getInstance(): EnmityManager {
    return single(EnmityManager);
  }

  protected readonly _entries = new Map<string, EnmityVo>();
  protected _job = 0;
  private _horizons: number[] | undefined;

  // Who is there

  /** Monsters of a camp are left out. */
  addSprite(record: PlayerData | MonsterData | undefined) {
    if (!record?.commonData) return;
    const { id, group } = record.commonData;
    const isMonster = record.$typeName === 'msg.common.MonsterData';
    if (isMonster && group && group !== '0') return;
    const type = isMonster ? ENMITY_TYPE_MON : ENMITY_TYPE_PLAYER;
    this._entries.set(id, new EnmityVo(id, record, type, isMonster ? MONSTER_BASE : 0));
    timer.callLater(this, this.tellChange);
  }

  removeSprite(id: string) {
    this._entries.delete(id);
    timer.callLater(this, this.tellChange);
  }

  /** Forgets everybody. */
  removeObj() {
    this._entries.clear();
  }

  /** Once a frame, however many have come and gone. */
  private tellChange() {
    MessageManager.event(EventEnum.CHANGE_SPRITE);
  }

  isHasMon(templateId: string): boolean {
    return [...this._entries.values()].some((entry) => templateOf(entry) === templateId);
  }

  // The automatic target

  /** Empty for nobody. */
  findTargetID(job = 0, isInReach?: (entity: GameEntity) => boolean): string {
    this._job = job;
    return this.getMaxenmityID(isInReach)?.id ?? '';
  }

  /** Scores everybody where he stands now. Of equals, who came first wins. */
  getMaxenmityID(isInReach = (_entity: GameEntity) => true): EnmityVo | undefined {
    const { entityMgr } = Global.model;
    const player = entityMgr.getMainChar();
    if (!player) return undefined;
    let best: EnmityVo | undefined;
    for (const entry of this._entries.values()) {
      const entity = entityMgr.getEntity(entry.id);
      if (!entity?.dataInfo || entity.dataInfo.death || !isInReach(entity)) continue;
      this.score(entry, entity, tilesBetween(player, entity));
      if (entry.allEnmity > (best?.allEnmity ?? 0)) best = entry;
    }
    return best;
  }

  private score(entry: EnmityVo, entity: GameEntity, distance: number) {
    const { user, scene } = Global.model;
    const isForPlayer = this._job === GameEnum.JOB_TYPE_ZHANSHI;
    if (entry.enmityType === ENMITY_TYPE_MON) {
      entry.appointDstV = user.appointMonBaseID === templateOf(entry) ? APPOINTED : 0;
      entry.findMaxPos = (isForPlayer && this.horizons[PLAYER_HORIZON]) || HORIZON;
      entry.ignore = isSpared(entity);
    } else {
      entry.ignore = !isForPlayer || !scene.curMapPublic?.autoAttackPlayer || !scene.isMyEnemy(entry.data);
      entry.findMaxPos = HORIZON;
    }
    entry.enmityDstV = PER_TILE * (entry.findMaxPos - distance);
    // A boss in view is never too far, but comes after whoever is near.
    if (entity.isBoss) entry.enmityDstV = Math.max(entry.enmityDstV, HORIZON - distance);
    entry.upDatecalcEnmity();
  }

  private get horizons(): readonly number[] {
    return (this._horizons ??=
      Global.model.user.getGameSetVo('EnmityInfo')?.value.split(',').map(Number) ?? []);
  }

  // Lists to choose from

  /** The players that may be attacked, the nearest first. */
  get allPlayerCanAtk(): GameEntity[] {
    return rankPlayers(() => 0);
  }

  /** 1: the players that may be attacked; else the living monsters. */
  getTargetList(type = 0): GameEntity[] {
    if (type === LIST_OF_PLAYERS) return this.allPlayerCanAtk;
    this._job = 0;
    return Global.model.entityMgr
      .getEntityByType(EntityType.MONSTER)
      .filter(({ dataInfo }) => !dataInfo?.death);
  }
}

const localsHere = () => Global.model.scene.monsterMap[Global.model.scene.currentMapID] ?? [];

/** He would be struck down by it again and again. */
const isOutOfReach = (templateId: string) =>
  Global.model.scene.monsterTemps[templateId]?.lv >= Global.model.user.lv + OUT_OF_REACH;

/**
 * Where the common monsters of his map live; plants are none. Whoever comes where only those far above him live has come
 * for them.
 */
export function preyHere(): MonsterResPawnVo[] {
  const { monsterTemps } = Global.model.scene;
  const common = localsHere().filter(({ monstermodelid: id }) => monsterTemps[id] && !isBossKind(id));
  const fitting = common.filter(({ monstermodelid }) => !isOutOfReach(monstermodelid));
  return fitting.length ? fitting : common;
}

/**
 * A boss of the open land, or who is far above him, leaves alone who has not come for it, and so does he. Where nobody else
 * lives, he has; and one that doesn't live there has come for him.
 */
function isNoneOfHis(templateId = ''): boolean {
  // Nearly all are his prey, and each pass of his tree and his pet's asks of everybody in view.
  if (!isBossKind(templateId) && !isOutOfReach(templateId)) return false;
  const { autoPlay, scene, user } = Global.model;
  const isWanted = autoPlay.plan.aim?.targetID === templateId || user.appointMonBaseID === templateId;
  if (scene.currentMap?.copyType || isWanted) return false;
  const lives = ({ monstermodelid }: MonsterResPawnVo) => monstermodelid === templateId;
  const prey = preyHere();
  return prey.length > 0 && !prey.some(lives) && localsHere().some(lives);
}

/** He hasn't come for that monster, nor it for him: only his own tap is meant for it. */
export const isSpared = (one: GameEntity) =>
  isNoneOfHis(one.dataInfo?.templateId) && !Global.model.fightClock.hasMet(one);

function templateOf({ data }: EnmityVo): string | undefined {
  return data.$typeName === 'msg.common.MonsterData' ? data.templateId : undefined;
}

/** The players that may be attacked, those with the most points first. Who is nearer has more. */
export function rankPlayers(bonusOf: (other: GameEntity) => number): GameEntity[] {
  const { entityMgr, user } = Global.model;
  const player = entityMgr.getMainChar();
  if (!player || user.data.attackMode === PkModeEnum.PEACE) return [];
  return entityMgr
    .getEntityByType(EntityType.PLAYER)
    .filter((other) => other !== player && other.dataInfo?.player && !other.dataInfo.death)
    .filter((other) => PKRelationManager.checkPKState(player, other))
    .map((other) => ({ other, dstV: bonusOf(other) + PER_TILE * (HORIZON - tilesBetween(player, other)) }))
    .sort((a, b) => b.dstV - a.dstV)
    .map(({ other }) => other);
}
