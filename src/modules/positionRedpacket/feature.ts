import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { PositionRedpacketModel } from './PositionRedpacketModel';
import { PositionRedpacketProxy } from './PositionRedpacketProxy';

export const models = {
  positionRedpacket: PositionRedpacketModel,
  positionRedpacketProxy: PositionRedpacketProxy,
};

export const windows = {
  [UIEnum.MAIN_POSITION_REDPACKET]: async () =>
    (await import('./MainPositionRedpacketModule')).MainPositionRedpacketModule,
  [UIEnum.OFFICIAL_RECORD]: async () =>
    (await import('./PositionRedpacketRecordModule')).PositionRedpacketRecordModule,
};

export const start = () => Global.model.positionRedpacketProxy.init();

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
