import { Global } from '../Global';
import { ConditionUtils } from '../helpers/ConditionUtils';
import { checkIsEnough } from '../helpers/requirements';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** An exchange with an NPC: a normal and a double one, each with cost and reward. */
export class NpcExchangeVo extends record({
  id: i32,
  costType: str,
  costValue: str,
  rewardType: str,
  rewardValue: str,
  doubleCostType: str,
  doubleCostValue: str,
  doubleRewardType: str,
  doubleRewardValue: str,
  /** Exchanges per day. */
  dayLimit: i32,
}) {
  /** Whether the player can pay for it: kind 1 is the normal exchange, 2 the double one. */
  checkExchange(kind: number, showTip?: boolean): boolean {
    const isDouble = kind === 2;
    const codes = (isDouble ? this.doubleCostType : this.costType).split(';');
    const params = (isDouble ? this.doubleCostValue : this.costValue).split(';');
    if (checkIsEnough(codes, params)) return true;
    if (showTip) tellMissing(codes, params);
    return false;
  }
}

function tellMissing(codes: readonly string[], params: readonly string[]) {
  const index = codes.findIndex((code, i) => !checkIsEnough([code], [params[i]]));
  if (codes[index] === 'consumItem') Global.model.tips.showFastBuy(params[index].split(',')[0]);
  else ConditionUtils.checkCondition(codes[index], Number(params[index]));
}
