import type { Contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';

const TEXT_STAGE = 3829;

/** For the door, once a window shows requirements. */
export const requirementTexts: Contributions['requirementTexts'] = {
  checkVipTrialNum: {
    held: () => Global.model.vipCopy.getVipTotalLv(),
    asked: (count) => count + Lang.get(TEXT_STAGE),
  },
};
