import { Global } from '../../../core/Global';
import type { SubState } from '../../../ui/activity/claims';
import { pointsTerms } from '../terms';

/** What a good of the points shop costs, and its second limit; 0 for none. */
export function integralTerms({ subData }: SubState) {
  const { price, inADay } = pointsTerms(subData.otherparam);
  const held = Global.model.openActivity.getActivityPanelInfoByMainId(subData.mainId).count;
  const [token] = subData.consumeItems;
  return {
    points: { price, held },
    currency: token?.id,
    amount: token?.count ?? 0,
    secondLimit: inADay,
  };
}
