import { Global } from '../../../core/Global';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import { getDistance, type Place } from '../../../core/helpers/tiles';
import { SetType } from '../../../core/SetType';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityState } from '../../entity/EntityState';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { tileOf } from '../../entity/tileOf';

/** Who picks up (`pickItem` of the player); 2 is both. */
export const PickMode = { PLAYER_ONLY: 0, ELF_ONLY: 1 } as const;

/** Tiles: a little more than somebody's width. */
export const BODY = 2;

/** The player's character, while he lives. */
export function livingPlayer(): GameEntity | undefined {
  const player = Global.model.entityMgr.getMainChar();
  return player?.dataInfo?.death ? undefined : player;
}

/** Who is selected, while he is there and lives. */
export function selected(): GameEntity | undefined {
  const entity = Global.model.selection.selectEntity;
  return entity?.isDestroy() || entity?.dataInfo?.death ? undefined : entity;
}

export function isMoving(entity: GameEntity): boolean {
  // A walk that was ended by taking its path away leaves the state behind.
  const { movePathArr } = entity.getComponent(ComponentConst.MOVE) ?? {};
  return (
    !!movePathArr?.length && entity.getComponent(ComponentConst.FSM)?.fsm.currStateName === EntityState.MOVE
  );
}

export function isFighter({ entityType }: GameEntity): boolean {
  return entityType === EntityType.MONSTER || entityType === EntityType.PLAYER;
}

/**
 * Where another player stands, or will. Of two on their way to one place each sees the other: one of them has it. Nothing
 * for anybody else.
 */
export function placeTakenBy(other: GameEntity): Place | undefined {
  if (other.entityType !== EntityType.PLAYER || other.isMain) return undefined;
  const end = other.getComponent(ComponentConst.MOVE)?.movePathArr.at(-1);
  return end && other.key > Global.model.entityMgr.mainCharKey ? undefined : (end ?? tileOf(other));
}

/** Another player inside whom one would stand there. */
export function occupantOf({ x, y }: Place): GameEntity | undefined {
  return Global.model.entityMgr.list.find((other) => {
    const place = placeTakenBy(other);
    return !!place && getDistance(place.x, place.y, x, y) < BODY;
  });
}

/** Map pixels from a player's middle to a companion's, clear of his horse. */
const ASIDE = 110;

/** A companion hides the player at rest, or he hides it. */
export function standsInHim(companion: GameEntity, player: GameEntity): boolean {
  return !isMoving(player) && Math.abs(companion.positionComponent.x - player.positionComponent.x) < ASIDE;
}

/** Map pixels, as they are on the 3D ground. */
export function groundDistance(a: GameEntity, b: GameEntity): number {
  return GameMathUtils.get3dDistanceFromTowPixelPoint(a.positionComponent, b.positionComponent);
}

/** The player has not switched it off. */
export function mayPickUp(): boolean {
  return Global.model.settings.getData(SetType.keys.AUTO_PICK_UP) !== SetType.state.off;
}

/** His loot comes to him, whoever fetches it. */
export const isLootFetched = () => Global.model.autoPlay.plan.isForLoot || mayPickUp();

/** The player's character fetches loot: he has been told to, or may, and doesn't leave it to his elf. */
export function picksUpHimself(): boolean {
  const { autoPlay, entityMgr, user } = Global.model;
  if (autoPlay.plan.isForLoot) return true;
  return mayPickUp() && (user.data.pickItem !== PickMode.ELF_ONLY || !entityMgr.getMainElvesChar());
}

/** Straight from tile to tile, whatever lies between; the server is told. */
export function walkStraight(entity: GameEntity, tiles: Place[]) {
  entity.moveComponent.getPathCutter();
  entity.moveComponent.setMovePath(tiles, false);
}
