import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { isBossKind } from '../../world/entity/data/SceneMonsterData';
import { CopyModel } from './CopyModel';
import { CopyProxy } from './CopyProxy';

export const models = { copy: CopyModel, copyProxy: CopyProxy };

export const copies: Contributions['copies'] = {
  sendInCopyMap: (mapId) => Global.model.copyProxy.sendInCopyMap(mapId),
  sendOutCopyMap: () => Global.model.copyProxy.sendOutCopyMap(),
  reviveOrLeave: () => Global.model.copyProxy.reviveOrLeave(),
  isInformed: () => Global.model.copy.copyInfoFlag,
  endTime: () => Global.model.copy.endTime,
};

export function start() {
  CopyProxy.instance.init();
  MessageManager.on(EventEnum.SWITCH_MAP, copies, expectBosses);
  // Message 180 follows each arrival. After a lost line it may tell another end: the dungeon has stood still meanwhile.
  MessageManager.on(EventEnum.SWITCH_MAP, copies, () =>
    Object.assign(Global.model.copy, { copyInfoFlag: false, endTime: 0 }),
  );
}

/** A boss is fought from the moment he comes, and is to have a body by then. */
function expectBosses() {
  const { figures, scene } = Global.model;
  const { currentMapID: mapId, mapCfgClient, mosterresPawn } = scene;
  if ((mapCfgClient[mapId]?.copyType ?? 0) <= GameEnum.MAP_COPY_TYPE_NORMAL) return;
  for (const { mapid, monstermodelid } of Object.values(mosterresPawn))
    if (mapid === mapId && isBossKind(monstermodelid)) figures.expectMonster(monstermodelid);
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
