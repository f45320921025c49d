import type { Instances } from '../../core/ModelFacade';
import { PrivilegeModel } from './PrivilegeModel';
import { RewardCardModel } from './RewardCardModel';

export const models = { privilege: PrivilegeModel, rewardCard: RewardCardModel };

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
