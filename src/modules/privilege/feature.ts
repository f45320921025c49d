import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum } from '../../ui/UIEnum';
import { PrivilegeModel } from './PrivilegeModel';
import { RewardCardModel } from './RewardCardModel';

const TEXT_NEEDS_PRIVILEGE = 3741;
const BOSS_PRIVILEGE = 16;

export const models = { privilege: PrivilegeModel, rewardCard: RewardCardModel };

export const windows = {
  [UIEnum.PRIVILEGE]: async () => (await import('./PrivilegeMediator')).PrivilegeMediator,
  [UIEnum.PREVILEGEEXPIRE]: async () => (await import('./PrevilegeExpireModule')).PrevilegeExpireModule,
  [UIEnum.REWARDCARD]: async () => (await import('./RewardCardModule')).RewardCardModule,
};

export const entryConditions: Contributions['entryConditions'] = {
  checkPrivilegesBoss: {
    isMet: () => Global.model.rewardCard.isPrevilegeValid(BOSS_PRIVILEGE),
    view: () => Lang.get(TEXT_NEEDS_PRIVILEGE),
  },
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
