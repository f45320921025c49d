/*
 * Joins the ladder of ranks to the game: its models, its page, and what conditions, entities,
 * grades and guides may ask about a rank. The lookups go through Global.model when called, so they
 * follow the current tables and kills. start() registers the message handlers first and then
 * arranges when the info is requested.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { RedPacketModel } from './RedPacketModel';
import { RedPacketProxy } from './RedPacketProxy';
import { ID_HONGBAO } from './terms';

export const models = { redPacket: RedPacketModel, redPacketProxy: RedPacketProxy };

export const pages = { OfficialMediator: async () => (await import('./OfficialMediator')).OfficialMediator };

export const entryConditions: Contributions['entryConditions'] = {
  checkGuanZhi: {
    tipArgs(rank) {
      const name = Global.model.redPacket.redPacketVo[rank]?.name ?? '';
      // Keeps what follows the dot: "九品·亭长" becomes "亭长". Without a dot indexOf gives -1, and
      // slice(0) keeps the whole name.
      return [name.slice(name.indexOf('·') + 1)];
    },
  },
};

export const entityFacts: Contributions['entityFacts'] = {
  officeName: (rank) => Global.model.redPacket.redPacketVo[rank]?.name,
};

export function start() {
  const { redPacketProxy, systemPrem } = Global.model;
  redPacketProxy.init();
  // Waits for the first completed map, and asks only if the system is open by then.
  MessageManager.once(EventEnum.MAP_COMPLETED, redPacketProxy, () => {
    if (systemPrem.checkSysOpen(GameEnum.ID_VIP_OFFICE)) redPacketProxy.getRedPacketInfo();
  });
  // Covers a player for whom the system opens later, during play.
  MessageManager.on(EventEnum.SYS_OPENED, redPacketProxy, (id: number) => {
    if (id !== ID_HONGBAO) return;
    redPacketProxy.getRedPacketInfo();
    MessageManager.event(EventEnum.NOTICE_OPERATE);
  });
}

export const grades: Contributions['grades'] = {
  official: (id) => Global.model.redPacket.redPacketVo[id]?.level,
};

export const guideGoals: Contributions['guideGoals'] = {
  // Reached once the first type still missing is a different one, or 0 when none is missing.
  rankKills: (type) => Global.model.redPacket.getNotCompleteBossType() !== type,
  // True while kills are missing; false at the top rank too, which counts as complete.
  rankOpen: () => !Global.model.redPacket.isComplete(),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
