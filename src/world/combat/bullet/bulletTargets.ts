import { Global } from '../../../core/Global';
import { ComponentConst } from '../../entity/ComponentConst';
import { SceneNpcData } from '../../entity/data/SceneNpcData';
import type { GameEntity } from '../../entity/GameEntity';

let all: readonly GameEntity[] | undefined;
let targets: readonly GameEntity[] = [];

/** Whom a bullet has to look at. The list is made anew only when somebody has come or gone. */
export function bulletTargets(): readonly GameEntity[] {
  const { list } = Global.model.entityMgr;
  if (list !== all) {
    all = list;
    targets = list.filter(isTarget);
  }
  return targets;
}

function isTarget(entity: GameEntity): boolean {
  const { isMain, dataInfo } = entity;
  const isFighter = !!dataInfo && !(dataInfo instanceof SceneNpcData);
  return isFighter && !isMain && entity.hasComponent(ComponentConst.RENDER);
}
