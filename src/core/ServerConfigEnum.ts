import { names } from './names';

/** Keys of game settings (`getGameSetVo`). */
export const ServerConfigEnum = names([
  // Bosses: the seconds of a result; from which level, and how many seconds ahead, a followed one is announced
  'personalBoss',
  'BossFollowListTipsOpenLv',
  'BossFollowListTipsTime',
  // The lucky boom: the texts that describe it, and the ways to more, as label and link
  'luckyequip',
  'access',
  // The suggestion to sell
  'salePhase',
  'recommendLimiting',
  'saleCD',
  'toSaleCloseCD',
  // So much money is had for so much gold, when a purchase on the market needs it
  'TreasureRatio',
  'DiamondRatio',
  // The least quality of a piece that may bear stars of its own
  'equipRisingStaColor',
  // The least level for a team, its most members, and the milliseconds between two calls for more
  'teamlv',
  'teamPM',
  'teamRecruitCD',
  // What worshipping the first of a ranking gives: kind, item and count
  'MoBai',
  // Days after which a mail with nothing in it goes
  'MailDeleteTime',
]);
