/*
 * Describes the weekly and monthly cards and the window, notice button and link through which they
 * are bought. The card list is exported on its own as well, since the lucky boom texts pick from
 * it the cards that add a boom.
 */
import { weekMonthCardTables } from '../../../../src/modules/weekMonthCard/tables';
import {
  LINK_ID_WEEK_CARD,
  NOTICE_CARD_ENDS,
  TIP_BUY_CARD,
  WEEK_MONTH_CARD,
} from '../../../../src/modules/weekMonthCard/terms';
import { WeekMonthCardModel } from '../../../../src/modules/weekMonthCard/WeekMonthCardModel';
import { LUCK_STONE, STONE } from '../../items';
import { noticeButtons } from '../noticeButtons';
import { rows, spendings } from '../rows';
import { links, system } from '../systems';

const { TYPE_WEEK, TYPE_MONTH } = WeekMonthCardModel;
const SYSTEM = 26_002;

/**
 * dayRewardMagic and dayReward are ';' lists matched by position: the weekly card gives 5000 money
 * and 3 of STONE a day. A non-zero addLuckyBoom puts the card's name into the lucky boom texts,
 * which is why the monthly card appears there and the weekly one does not.
 */
export const weekMonthCards = [
  {
    id: TYPE_WEEK,
    name: '七日周卡',
    costGold: 280,
    day: 7,
    expireRemind: 24,
    dayRewardMagic: 'e_AddMoney;e_AddItem',
    dayReward: `5000;${STONE},3`,
    petHurt: '0.1',
    bagExtend: 20,
    addLuckyBoom: 0,
  },
  {
    id: TYPE_MONTH,
    name: '至尊月卡',
    costGold: 980,
    day: 30,
    expireRemind: 72,
    dayRewardMagic: 'e_AddGold;e_AddItem',
    dayReward: `50;${LUCK_STONE},1`,
    addLuckyBoom: 1,
    offlineAdd: '0.2',
  },
];

/**
 * The notice button and the link share LINK_ID_WEEK_CARD, so the button needs this link to lead
 * anywhere.
 */
export default [
  rows(weekMonthCardTables.tbWeekMonthCardData, weekMonthCards),
  spendings({ [TIP_BUY_CARD]: '开通' }),
  noticeButtons({
    [NOTICE_CARD_ENDS]: { icon: 'privilege', mark: 'dot', clickHide: 1, linkID: LINK_ID_WEEK_CARD },
  }),
  ...system({
    id: SYSTEM,
    name: '周卡月卡',
    level: 38,
    icon: 'weekCard',
    window: WEEK_MONTH_CARD,
    menu: { place: 'top', lines: 2, sort: 945 },
  }),
  links({
    [LINK_ID_WEEK_CARD]: { name: '七日周卡', icon: 'weekCard', system: SYSTEM, opens: [WEEK_MONTH_CARD] },
  }),
];
