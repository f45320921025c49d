import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';

type FinishTest = (value: number, fromEvent: boolean) => boolean | undefined;

const { model } = Global;

const byItsEvent: FinishTest = (_, fromEvent) => fromEvent;

/** Whether the player has done what a guide asks of him. Of a feature that is not there, nothing is ever done. */
export const finishTests = new Map<number, FinishTest>([
  [GameEnum.GUIDE_FUN_TYPE_PET, (id) => model.pet.curPetVo.ID >= id],
  [GameEnum.GUIDE_FUN_TYPE_BOUNTY, (status) => model.bountyTask.curBountyTask?.status !== status],
  [GameEnum.GUIDE_FUN_TYPE_REDPACKET_BOSS_TYPE, (type) => model.redPacket.getNotCompleteBossType() !== type],
  [GameEnum.GUIDE_FUN_TYPE_REDPACKET_ALL_KILL, () => !model.redPacket.isComplete()],
  [GameEnum.GUIDE_FUN_TYPE_IS_TREASURE, () => model.treasureMap.isInActive(false)],
  [GameEnum.GUIDE_FUN_TYPE_IS_VIPBOSS, (id) => model.copy.getTrialCopyFirstId() >= id],
  [GameEnum.GUIDE_FUN_TYPE_RUNE_PUTON, byItsEvent],
  [GameEnum.GUIDE_FUN_TYPE_RUNE_LVUP, byItsEvent],
]);
