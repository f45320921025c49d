import { Global } from '../../core/Global';
import { GuideEnum } from './GuideEnum';

type FinishTest = (value: number, fromEvent: boolean) => boolean | undefined;

const { model } = Global;

const byItsEvent: FinishTest = (_, fromEvent) => fromEvent;

/** Whether the player has done what a guide asks of him. Of a feature that is not there, nothing is ever done. */
export const finishTests = new Map<number, FinishTest>([
  [GuideEnum.GUIDE_FUN_TYPE_PET, (id) => model.pet.curPetVo.ID >= id],
  [GuideEnum.GUIDE_FUN_TYPE_BOUNTY, (status) => model.bountyTask.curBountyTask?.status !== status],
  [GuideEnum.GUIDE_FUN_TYPE_REDPACKET_BOSS_TYPE, (type) => model.redPacket.getNotCompleteBossType() !== type],
  [GuideEnum.GUIDE_FUN_TYPE_REDPACKET_ALL_KILL, () => !model.redPacket.isComplete()],
  [GuideEnum.GUIDE_FUN_TYPE_IS_TREASURE, () => model.treasureMap.isInActive(false)],
  [GuideEnum.GUIDE_FUN_TYPE_IS_VIPBOSS, (id) => model.trialCopy.getTrialCopyFirstId() >= id],
  [GuideEnum.GUIDE_FUN_TYPE_RUNE_PUTON, byItsEvent],
  [GuideEnum.GUIDE_FUN_TYPE_RUNE_LVUP, byItsEvent],
]);
