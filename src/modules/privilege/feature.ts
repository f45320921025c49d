import type { Instances } from '../../core/ModelFacade';
import { UIEnum } from '../../ui/UIEnum';
import { PrivilegeModel } from './PrivilegeModel';
import { RewardCardModel } from './RewardCardModel';

export const models = { privilege: PrivilegeModel, rewardCard: RewardCardModel };

export const windows = {
  [UIEnum.PRIVILEGE]: async () => (await import('./PrivilegeMediator')).PrivilegeMediator,
  [UIEnum.PREVILEGEEXPIRE]: async () => (await import('./PrevilegeExpireModule')).PrevilegeExpireModule,
  [UIEnum.REWARDCARD]: async () => (await import('./RewardCardModule')).RewardCardModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
