import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

/** The page of the nobility window that takes payments. */
const TOP_UP_PAGE = '2';

export const linkedWindows: Contributions['linkedWindows'] = {
  /** While the first top-up brings gifts, their window takes the place of the plain one. */
  [UIEnum.NOBLE]: (params) =>
    params[1] === TOP_UP_PAGE && Global.model.systemPrem.checkIsShowBtn(GameEnum.ID_FIRST_CHARGE)
      ? [UIEnum.FIRST_CHARGE]
      : params,
};
