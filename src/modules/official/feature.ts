import { Global } from '../../core/Global';
import { RedPacketModel } from './RedPacketModel';
import { RedPacketProxy } from './RedPacketProxy';

export const models = { redPacket: RedPacketModel, redPacketProxy: RedPacketProxy };

export const pages = { OfficialMediator: async () => (await import('./OfficialMediator')).OfficialMediator };

export const start = () => Global.model.redPacketProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
