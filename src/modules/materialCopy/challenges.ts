// What the cards, the sweep window and the result window of the material dungeons have in common.
import { TIP_ESCORTING } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { EntryOffer } from '../../ui/copy/EntryOffer';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import type { TbMaterialCopy } from './tables';
import { ALL_COPIES, COPY_SETTLE_SWEEP, type Reward, rewardsOf, SWEEPING } from './terms';

const TIP_NO_PRIVILEGE = 761;
const TEXT_OPENS = 3850;
const NONE_LEFT = '挑战次数不足';

export const nameSkin = (id: string) => `assets/ui/module/MaterialCopy/CopyName${id}.png`;

/** Of all dungeons, in their order as it is now. */
export function currentLevels(): TbMaterialCopy[] {
  const { materialCopy } = Global.model;
  return materialCopy.getMaterialCopyInfos(materialCopy.getMaterialCopyList(true).map(({ id }) => id));
}

export const leftOf = (id: string) => Global.model.materialCopy.getCopyUIDataByID(id).leftChallengeCount ?? 0;

/** "40级开启" while the player is too young for it, else empty. */
export function gateOf(id: string): string {
  const { materialCopy, user } = Global.model;
  if (materialCopy.isOpen(id)) return '';
  // That text begins with the unit.
  return user.getRoleLvStrByLv(materialCopy.getCopyUIDataByID(id).limitLevel, false) + Lang.get(TEXT_OPENS);
}

export function offerOf({ id, buyArr: [itemId, count] }: TbMaterialCopy): EntryOffer {
  const { materialCopy, materialCopyProxy } = Global.model;
  const allowance = materialCopy.getCopyUIDataByID(id).copyWithNoble[id];
  return { itemId, count: Number(count), allowance, buy: () => materialCopyProxy.materialBuyCount(id) };
}

export function challenge({ id, childId }: TbMaterialCopy) {
  const { copyProxy, scene, tips } = Global.model;
  if (leftOf(id) <= 0) return tips.showCommonTip(NONE_LEFT);
  if (scene.isInYaBiao) return tips.showTip(TIP_ESCORTING);
  copyProxy.sendInCopyMap(childId);
}

export const hasSweeping = () => Global.model.rewardCard.isPrevilegeValid(SWEEPING);

/** Tells why not. */
export function maySweep(): boolean {
  const { scene, tips } = Global.model;
  if (scene.isInYaBiao) tips.showTip(TIP_ESCORTING);
  else if (hasSweeping()) return true;
  else tips.showTip(TIP_NO_PRIVILEGE, (yes) => yes && UIManager.show(UIEnum.PRIVILEGE));
  return false;
}

/**
 * What `settleMapID` pays. A sweep pays for every challenge left; one victory pays once, also when it has taken the
 * day's last challenge.
 */
export function settleRewards(isSweep: boolean): Reward[] {
  const { materialCopy, tabBase } = Global.model;
  const isAll = materialCopy.settleMapID === ALL_COPIES;
  const ids = isAll
    ? materialCopy.getMaterialCopyList().map(({ id }) => id)
    : [tabBase.tbMaterialCopyData[materialCopy.settleMapID]?.id ?? ''];
  return materialCopy.getMaterialCopyInfos(ids).flatMap((level) => {
    const times = !isSweep && !isAll ? 1 : gateOf(level.id) ? 0 : leftOf(level.id);
    return times > 0 ? rewardsOf(level, times) : [];
  });
}

/** One dungeon, or all. The rewards are worked out now: by the time their window stands, the counts are gone. */
export function sweep(id: string) {
  const { materialCopy, materialCopyProxy } = Global.model;
  materialCopyProxy.sendSweepCopy(id);
  materialCopy.settleMapID = id;
  UIManager.show(COPY_SETTLE_SWEEP, { swept: settleRewards(true) });
}
