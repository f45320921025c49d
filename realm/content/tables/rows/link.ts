import { GameEnum } from '../../../../src/core/GameEnum';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { links } from '../systems';

/** The links that belong to no feature. */
export default [
  links({ [GameEnum.LINK_ID_USE_ITEM_AWARD]: { name: '获得奖励', opens: [UIEnum.ITEM_USE_AWARD] } }),
];
