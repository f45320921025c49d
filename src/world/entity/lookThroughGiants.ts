import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { Vector3D } from '../../kv3d/math/Vector3D';
import { EntityType } from './EntityType';
import { hitBoxCovers } from './figure/hitBox';
import type { StageSceneChar } from './figure/StageSceneChar';
import type { GameEntity } from './GameEntity';

/** Milliseconds between two looks. */
const LOOK = 200;

/** Map pixels by which the player has to be clear of a giant before it is whole again. */
const CLEAR = 25;

/** Of a character, in the measures of its model. */
const CHEST = new Vector3D(0, 70, 0);
const chest = new Vector3D();

/** Whoever is larger than the player's character and stands before him lets him be seen. */
export function lookThroughGiants() {
  timer.loop(LOOK, null, look);
}

function look() {
  const { entityMgr } = Global.model;
  const player = entityMgr.getMainChar();
  if (!player) return;
  const { list } = entityMgr;
  for (let i = 0; i < list.length; i++) {
    // A corpse lies low, and fades away by itself: it would stay for ever if that were replaced.
    const isStanding = list[i].entityType === EntityType.MONSTER && !list[i].dataInfo?.death;
    if (isStanding) list[i].isVeil = hides(list[i], player);
  }
}

function hides(giant: GameEntity, player: GameEntity): boolean {
  const { char } = giant.renderComponent;
  const { char: own } = player.renderComponent;
  const height = char.tittleHeight;
  if (height <= own.tittleHeight) return false;
  // Few are so near that their box needs a look.
  const { positionComponent: place } = giant;
  const { positionComponent: ownPlace } = player;
  const behind = place.y - ownPlace.y;
  const aside = Math.abs(place.x - ownPlace.x);
  if (giant.isVeil) return behind > -CLEAR && behind < height && aside < widestOf(char) + CLEAR;
  if (behind <= 0 || behind > height || aside > height) return false;
  const scene = char._scene;
  return !!scene?.cameraMatrix && hitBoxCovers(char, scene, own.posMatrix.transformVector(CHEST, chest));
}

/** Map pixels from its middle to a corner of its hit box: it turns in a fight, and would hide him and not in turns. */
function widestOf({ skinMesh, pScale }: StageSceneChar): number {
  return skinMesh ? Math.hypot(skinMesh.hitPosItem[0].x, skinMesh.hitPosItem[0].z) * pScale : 0;
}
