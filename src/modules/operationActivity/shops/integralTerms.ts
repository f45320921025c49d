import { Global } from '../../../core/Global';
import type { SubState } from '../../../ui/activity/claims';

/** What a good of the points shop costs, and its second limit; 0 for none. */
export function integralTerms({ subData }: SubState) {
  const [points, secondLimit] = subData.otherparam.split(',');
  const held = Global.model.openActivity.getActivityPanelInfoByMainId(subData.mainId).count;
  const [token] = subData.consumeItems;
  return {
    points: { price: Number(points), held },
    currency: token?.id,
    amount: token?.count ?? 0,
    secondLimit: parseInt(secondLimit, 10) || 0,
  };
}
