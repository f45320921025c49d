import type { ItemInfo } from '#proto/item';
import { TIP_LEVEL_TO_USE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import type { ItemVo } from '../../core/tables/ItemVo';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const { CHANG_ROLENAME, CHANG_FAMILYNAME, TREASURE_MAP, REWARDCARD } = PropTypeEnum;

const TIP_NO_FAMILY = 452;
const TIP_LEADER_ONLY = 556;
const TIP_ENERGY_WASTED = 568;
const TIP_ELF_TRIAL_RUNS = 755;
const TIP_COSTS_GOLD = 896;

/** Whose name the rename dialog changes. */
const ROLE_NAME = 1;
const FAMILY_NAME = 2;
const LEADER = 1;
const ELF_TRIAL = 'I27010001';

/** Uses an item as its kind asks for: by a question first, through a window, or at once. */
export function commonUseItem(record: ItemInfo) {
  const { props, propsProxy, tips, user, pet } = Global.model;
  const template = props.getItemVoById(record.id);
  if (!template) return;
  const { id, lv, subType, useMagicProId } = template;
  const useIf = (yes: boolean) => yes && propsProxy.useProp(record);

  if (lv > user.lv) tips.showTip(TIP_LEVEL_TO_USE, null, lv);
  else if (subType === CHANG_ROLENAME) UIManager.show(UIEnum.CHANGE_NAME, [record, ROLE_NAME]);
  else if (subType === CHANG_FAMILYNAME || useMagicProId === 'M_FamilyMoney') useForFamily(record, template);
  else if (subType === TREASURE_MAP) readTreasureMap(template);
  else if (template.openLink[0]) followLink(record, template, 1);
  else if (useMagicProId === 'M_AddLuckyBoomEnergy' && wastesEnergy(record, template))
    tips.showTip(TIP_ENERGY_WASTED, useIf);
  else if (useMagicProId === 'M_AddLuckyBoomEnergy') propsProxy.useProp(record);
  else if (subType === REWARDCARD) showRewardCard(template, 1);
  else if (id === ELF_TRIAL && pet.ElvesTrialTime > 0) tips.showTip(TIP_ELF_TRIAL_RUNS);
  else if (id !== ELF_TRIAL && template.consumePropertyId === 'consumGold')
    tips.showTip(TIP_COSTS_GOLD, useIf, template.consumePropertyPar[0]);
  else propsProxy.useProp(record);
}

/** Opens the item's own window, which learns from the player's state which stack is meant, and how many of it. */
export function followLink(record: ItemInfo, { id, openLink }: ItemVo, count: number) {
  const { user, assist } = Global.model;
  user.curLinkUsePropID = record.realId;
  user.userAllCount = count;
  assist.toLink(Number(openLink[0]), true, [id]);
}

export function showRewardCard({ id }: ItemVo, count: number) {
  Global.model.rewardCard.itemid = id;
  UIManager.show(UIEnum.REWARDCARD, count);
}

function useForFamily(record: ItemInfo, { subType }: ItemVo) {
  const { user, tips, propsProxy } = Global.model;
  const { familyId, familyOffice } = user.data.commonData;
  if (!familyId) tips.showTip(TIP_NO_FAMILY);
  else if (subType !== CHANG_FAMILYNAME) propsProxy.useProp(record);
  else if (familyOffice === LEADER) UIManager.show(UIEnum.CHANGE_NAME, [record, FAMILY_NAME]);
  else tips.showTip(TIP_LEADER_ONLY);
}

function readTreasureMap({ id, openLink }: ItemVo) {
  const { treasureMap, props, assist } = Global.model;
  if (!treasureMap.checkNotInSpecial(true)) return;
  if (id !== props.SUPPER_TREASURE_MAP && !treasureMap.checkDayCount(true)) return;
  assist.toLink(Number(openLink[0]), true, [id]);
}

/** Whether the stack would fill more rings than the day has left. */
function wastesEnergy({ count }: ItemInfo, { useMagicPropar }: ItemVo): boolean {
  const { energy, iconcount, limit, ringProgress } = Global.model.luckyBoom;
  const gain = Number(useMagicPropar) * count;
  return energy + gain > ringProgress && iconcount + Math.floor(gain / ringProgress) >= limit;
}
