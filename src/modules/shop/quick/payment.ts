import { TIP_MONEY_SHORT } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { moneyTypes } from '../../../core/helpers/goods';
import { currencyOf, type Hidable } from '../../../ui/widgets/currency';

export const isGold = (moneyType: number) => moneyTypes[moneyType] === 'gold';

/**
 * Whether the player can pay in a popup; if not, he is told. No further popup offers the money, for that would be
 * this very one. The question about gold closes it, whatever the answer.
 */
export function checkPayment(moneyType: number, total: number, popup: Hidable): boolean {
  const { user, tips } = Global.model;
  if (total <= currencyOf(moneyType).held) return true;
  if (isGold(moneyType)) user.diamondNotEnoughTip(() => popup.hide());
  else tips.showTip(TIP_MONEY_SHORT);
  return false;
}
