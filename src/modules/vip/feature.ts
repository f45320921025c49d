import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { VIPModel } from './VIPModel';
import { VIPProxy } from './VIPProxy';

export const models = { vip: VIPModel, vipProxy: VIPProxy };

export const start = () => Global.model.vipProxy.init();

export function enter() {
  const { vip, vipProxy, systemPrem } = Global.model;
  vipProxy.getVIPInfo();
  vipProxy.sendGetGoldBlessingBagInfo();
  vip.checkYuanbaofudaiOpen();
  if (systemPrem.checkSysOpen(GameEnum.ID_PRIVILEGE)) vipProxy.getPrivilegeInfo();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
