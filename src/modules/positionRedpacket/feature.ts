import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { PositionRedpacketModel } from './PositionRedpacketModel';
import { PositionRedpacketProxy } from './PositionRedpacketProxy';
import { MAIN_POSITION_REDPACKET, OFFICIAL_RECORD } from './terms';

export const models = {
  positionRedpacket: PositionRedpacketModel,
  positionRedpacketProxy: PositionRedpacketProxy,
};

export const windows = {
  [MAIN_POSITION_REDPACKET]: async () =>
    (await import('./MainPositionRedpacketModule')).MainPositionRedpacketModule,
  [OFFICIAL_RECORD]: async () =>
    (await import('./PositionRedpacketRecordModule')).PositionRedpacketRecordModule,
};

/** The list of packets stands on every map, but on no other server. */
function followMap() {
  const { login, positionRedpacket } = Global.model;
  const list = MAIN_POSITION_REDPACKET;
  if (login.isInCrossServer) UIManager.hide(list);
  else if (positionRedpacket.allRedPacketkey.keys.length && !UIManager.isShow(list)) UIManager.show(list);
}

export function start() {
  Global.model.positionRedpacketProxy.init();
  MessageManager.on(EventEnum.SWITCH_MAP, null, followMap);
}

/** Also after a lost line, in which packets may have closed: the server tells anew of those that are open. */
export function load() {
  Global.model.positionRedpacket.allRedPacketkey.clear();
  UIManager.hide(MAIN_POSITION_REDPACKET);
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GET_OFFICIAL_RED_PACKET: [];
    OFFICIAL_RED_PACKET_STATE: [];
    OFFICIAL_REDPACKET_RECORD: [];
    CLOSE_RED_PACKET: [uid: string];
  }
}
