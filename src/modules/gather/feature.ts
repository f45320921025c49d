/*
 * Ties gathering to the rest of the game: it offers the model and the window, tells when the
 * player is busy with a gather, and links events to `CollectProxy`. Reaching a plant sends the
 * request, walking off or dying breaks the gather, and a change of map abandons it without a
 * message to the server.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { getDisByPos } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { tileOf } from '../../world/entity/tileOf';
import { CollectProxy } from './CollectProxy';
import { CAIJI_LOAD } from './terms';

export const models = { collect: CollectProxy };

export const windows = {
  [CAIJI_LOAD]: async () => (await import('./CaijiLoadMediator')).CaijiLoadMediator,
};

export const labours: Contributions['labours'] = [() => UIManager.isShow(CAIJI_LOAD) || isAboutToGather()];

/** Map pixels to the plants. Nothing may pop up on the last part of his way: it would cover the gathering that follows. */
const NEAR = 1000;

function isAboutToGather(): boolean {
  const { autoPlay, entityMgr, scene } = Global.model;
  const { lastTarget: goal } = autoPlay;
  const player = entityMgr.getMainChar();
  // Without a goal the first comparison fails already, so the goal's map and place are read only
  // when there is one.
  if (!player || goal?.targetType !== GameEnum.AUTO_MOVE_CAIJI || goal.targetMap !== scene.currentMapID)
    return false;
  const { x, y } = tileOf(player);
  // Exactly 1000 is no longer near.
  return getDisByPos(x, y, goal.x, goal.y) < NEAR;
}

export function start() {
  const collect = CollectProxy.instance;
  collect.init();
  MessageManager.on(EventEnum.COLLECT_REACHED, collect, collect.sendCollectRequest);
  // Also after an outage.
  MessageManager.on(EventEnum.SWITCH_MAP, collect, collect.abandon);
  // Without the check on `inCollection`, every one of these events would send a break to the
  // server, even with no gather under way.
  for (const event of [EventEnum.MAIN_CHAR_LEG, EventEnum.MAIN_CHAR_DIED])
    MessageManager.on(event, collect, () => collect.inCollection && collect.send653());
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
