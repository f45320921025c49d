import { LINK_ID_USE_ITEM_AWARD } from '../../../../src/modules/bag/terms';
import { ITEM_USE_AWARD } from '../../../../src/modules/itemBox/terms';
import { links } from '../systems';

/** The links that belong to no feature. */
export default [links({ [LINK_ID_USE_ITEM_AWARD]: { name: '获得奖励', opens: [ITEM_USE_AWARD] } })];
