/*
 * Hands a link's parameters on for the bounty window only if `mayOpen` accepts the second.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const linkedWindows: Contributions['linkedWindows'] = {
  [UIEnum.BOUNTY_TASK]: (params) => Global.model.bountyTask.mayOpen(params[1]) && params,
};
