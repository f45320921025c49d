// The player's character looks for somebody to fight.

import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { getDis, type Place } from '../../../core/helpers/tiles';
import { SECOND } from '../../../core/timeUnits';
import { preyHere } from '../../combat/enmity/EnmityManager';
import { tileOf } from '../../entity/tileOf';
import type { MoveToTarget } from '../AutoPlay';
import { type BehaviorNode, FAILURE } from '../BehaviorTree';
import { isOnGuard } from '../hindrances';
import { chosenFoe } from './fight';

/** Whoever is still on his way into view comes within that time; and between two looks at where they live. */
const PATIENCE = 3 * SECOND;
/** After a pause of so many milliseconds between two passes he had somebody to fight. */
const INTERRUPTION = SECOND;
/** Tiles from where monsters live: there he waits for their return. */
const NEAR = 20;

/** Where somebody for him lives nearest to that tile of his map: those of his main task, if they live here. */
export function nearestPrey({ x, y }: Place): MoveToTarget | undefined {
  const { scene, user } = Global.model;
  const homes = scene.monsterMap[scene.currentMapID] ?? [];
  const asked = homes.filter(({ monstermodelid: id }) => id === user.appointMonBaseID);
  const [nearest] = ([asked, preyHere()].find(({ length }) => length) ?? homes)
    .map(({ monstermodelid, pos }) => ({ targetID: monstermodelid, x: Number(pos[0]), y: Number(pos[1]) }))
    .sort((a, b) => getDis(x, y, a.x, a.y) - getDis(x, y, b.x, b.y));
  return (
    nearest && {
      ...nearest,
      targetType: GameEnum.AUTO_MOVE_KILL,
      targetMap: scene.currentMapID,
      transfer: false,
    }
  );
}

/**
 * With nobody in sight he goes to the nearest monsters, or he would stand there for ever: to those of his main task, if
 * they live here. Where none live, the fight ends.
 */
export function MainCharSeekPrey(): BehaviorNode {
  let [since, last] = [-Infinity, -Infinity];
  return ({ target, time }) => {
    if (time - last > INTERRUPTION) since = time;
    last = time;
    const { autoPlay, scene, tips } = Global.model;
    const isHunting = autoPlay.plan.aim?.targetMap === scene.currentMapID;
    const waits = isHunting || isOnGuard() || !!chosenFoe(target);
    if (waits || time - since < PATIENCE) return FAILURE;
    since = time;
    if (scene.currentMap?.copyType) {
      scene.curCopy?.seekFoes();
      return FAILURE;
    }

    if (!scene.monsterMap[scene.currentMapID]) {
      autoPlay.stopAutoFight();
      autoPlay.followStory();
      tips.showCommonTip('此地没有妖物，自动战斗已停止');
      return FAILURE;
    }
    const { x, y } = tileOf(target);
    const nearest = nearestPrey({ x, y });
    if (nearest && getDis(x, y, nearest.x, nearest.y) > NEAR) autoPlay.huntOn(nearest);
    return FAILURE;
  };
}
