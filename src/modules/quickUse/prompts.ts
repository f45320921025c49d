// What each kind of prompt does, and when it has nothing more to offer.

import { TaskStatusEnum } from '#proto/task';
import { IfBetter } from '../../core/choosingEquipment';
import { TIP_LEVEL_TO_USE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { PromptKind } from '../../core/quickUse';
import { EquipVo } from '../../core/tables/EquipVo';
import type { AutoUseVo } from './AutoUseVo';
import { USES_ITSELF } from './terms';

const { ITEM, BETTER, LEVEL_PILL } = PromptKind;

const appearances: readonly string[] = [GameEnum.FASHION_WUQI, GameEnum.FASHION_YIFU, GameEnum.FASHION_TITLE];

export const isHeld = ({ item }: AutoUseVo) => Global.model.props.getIsHasInBagByItemInfo(item);

/** Seconds until it acts by itself; nothing when it waits for the player. */
export function secondsOf({ propVo, autoUseTip }: AutoUseVo): number | undefined {
  const isPiece = propVo instanceof EquipVo;
  if (autoUseTip !== USES_ITSELF && (!isPiece || appearances.includes(propVo.subType))) return undefined;
  return gameSetNumber(isPiece ? 'AutoUseEquip' : 'AutoUseItem', 0);
}

/** What it does takes the player to a window, where he can read: never in a fight, and never without his having seen it. */
export const opensWindow = ({ type }: AutoUseVo) => ![ITEM, BETTER, LEVEL_PILL].includes(type as typeof ITEM);

/** A reward of the last talk of the main line: one that acts by itself does so without a prompt. */
export function isTaskGift({ item: { id } }: AutoUseVo): boolean {
  const { props, user } = Global.model;
  const { curTaskVo: current, mainTaskStatus } = user;
  // It comes before the news of the next task, but the window may have been long in loading.
  const rows = Object.values(user.taskVos).filter(({ next }) => next === current?.id);
  if (current && mainTaskStatus !== TaskStatusEnum.ACCEPTED) rows.push(current);
  return rows.some(({ rewardIF, rewardPars }) =>
    props.formatReward(rewardIF, rewardPars).some((reward) => reward.id === id),
  );
}

/** Does what it offers. True when a piece is being put on. */
export function act({ type, item, propVo, soruce }: AutoUseVo): boolean {
  const { autoUse, props, propsProxy, user, tips, assist } = Global.model;
  if (propVo.lv > user.lv) tips.showTip(TIP_LEVEL_TO_USE, null, propVo.lv);
  else if (type === BETTER)
    return !autoUse.isDeclined(item) && props.isBetter(item, IfBetter.WEAR, -1, soruce);
  else if (type === ITEM || type === LEVEL_PILL) propsProxy.commonUseItem(item);
  else if (propVo instanceof EquipVo) assist.toLink(Number(propVo.opentype), true, [propVo.id]);
  else if (user.linkVos[propVo.openLink[0]]) assist.toLink(Number(propVo.openLink[0]));
  return false;
}

/** An item that is used whatever the player does with its prompt. */
const usesItself = ({ type, propVo, autoUseTip }: AutoUseVo) =>
  type === ITEM && autoUseTip === USES_ITSELF && propVo.lv <= Global.model.user.lv;

/** The player has closed it: an item that uses itself does so all the same. */
export function decline(prompt: AutoUseVo) {
  if (usesItself(prompt)) Global.model.propsProxy.commonUseItem(prompt.item);
}

/** Brings its stack up to date, and answers whether it is gone or of no more use. */
export function isSpent(prompt: AutoUseVo): boolean {
  const { props } = Global.model;
  const { id, realId } = prompt.item;
  if (!isHeld(prompt)) return true;
  prompt.item = props.getItem(realId) ?? prompt.item;
  const own = contributions.ownPrompts?.[prompt.type];
  if (own) return !!own.isSpent?.(id);
  return id === props.LV_SUIPIAN && !props.ExpFragment(true);
}

/** A piece that is no longer better than the worn one, or that he would rather give away. */
export function isOutdone({ type, item, soruce }: AutoUseVo): boolean {
  const { autoUse, props } = Global.model;
  return type === BETTER && (autoUse.isDeclined(item) || !props.isBetter(item, IfBetter.NOTHING, -1, soruce));
}

/** Raises a new prompt for a piece that is still better. */
export function offerAgain({ item, soruce }: AutoUseVo): boolean {
  return Global.model.props.isBetter(item, IfBetter.OFFER, -1, soruce);
}
