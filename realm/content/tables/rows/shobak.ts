/*
 * Describes the siege to the game: its shop, rewards, ways of travel, menu entry, links and
 * messages. The entry and the rewards are exported so that other code works with the same values
 * that the tables show. The rest is one list of rows, in which the system number also serves as
 * the base for the tabs and links.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { shobakTables } from '../../../../src/modules/shobak/tables';
import {
  refusalOf,
  SHOBAK_SYSTEM,
  ShobakTip,
  SIEGE_LINE,
  SiegeReward,
  TRANSFER_ID_SHOBAK,
  TRANSFER_ID_SHOBAK_TREASURE,
} from '../../../../src/modules/shobak/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { sceneTables } from '../../../../src/world/scene/tables';
import { LUCK_STONE, STAR_STONE } from '../../items';
import { copySpots } from '../../maps/copyMaps';
import { TREASURER, TREASURY } from '../../maps/places/shobak';
import { drops, hoard } from '../drops';
import {
  coins,
  gold,
  healing,
  heavenlyCoins,
  iron,
  luckStones,
  petFood,
  starStones,
  stones,
} from '../eventGifts';
import { chatLines, questions, rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { tile } from './maps';

/**
 * The link and the system share one number. The tabs count on from it, so the third tab, the
 * rewards, is the system plus 3, which is what the next constant holds.
 */
const LINK = SHOBAK_SYSTEM;
/** Its third page has the same number. */
const REWARDS_LINK = SHOBAK_SYSTEM + 3;

/** What the rows of the timed activities take. */
export const siegeEntry = {
  link: LINK,
  mapID: GameEnum.MAP_ID_SHOBAK,
  preview: 3,
  fbInfoPanelItems: [standIns.gold, STAR_STONE, LUCK_STONE],
};

/** What the realm pays, and all pages promise. */
export const siegeRewards = {
  lord: [gold(200), starStones(5), luckStones(5)],
  holders: [heavenlyCoins(200), starStones(2), stones(20)],
  fighters: [coins(50_000), stones(10)],
};

/**
 * Each offer is name, gift, price and full price, paid in siege score. A full price of 0 means
 * there is no former price, and the column is left empty. The row id comes from the position, so
 * put a new offer last: one in the middle would move the ids of all that follow.
 */
const offers = [
  ['强化石礼包', stones(10), 40, 50],
  ['幸运石', luckStones(1), 80, 100],
  ['星辰石', starStones(1), 120, 0],
  ['锻造精料', iron(10), 50, 0],
  ['疗伤圣药', healing(20), 20, 0],
  ['军饷', coins(50_000), 60, 0],
  ['灵宠口粮', petFood(5), 30, 0],
  ['天币', heavenlyCoins(100), 80, 0],
  ['御赐元宝', gold(50), 300, 0],
] as const;

/**
 * The reward row takes its three lists in the order lord, holders, fighters. Joining with
 * semicolons also turns each gift inside into text with commas, so a list reads as gift;gift with
 * commas within a gift. Both transfers arrive on the entrance tile of their maps. The question
 * after the siege leads to the rewards link, so its number has to stay that of the third tab. Each
 * kind of reward has its own refusal tip, keyed through refusalOf.
 */
export default [
  drops(TREASURER.id, hoard(TREASURER.level)),
  rows(
    shobakTables.tbSandCityExchangeData,
    offers.map(([name, gift, price, fullPrice], i) => ({
      id: i + 1,
      sortid: i + 1,
      name,
      consumeMagic: String(fullPrice || ''),
      consumeMagicAtt: String(price),
      getMagicid: 'e_AddItem',
      getMagicAtt: gift.join(),
    })),
  ),
  rows(shobakTables.tbSandCityRewardData, [
    {
      id: 1,
      rewardPar1: siegeRewards.lord.join(';'),
      rewardPar2: siegeRewards.holders.join(';'),
      rewardPar3: siegeRewards.fighters.join(';'),
    },
  ]),
  rows(
    sceneTables.transferData,
    [
      [TRANSFER_ID_SHOBAK, GameEnum.MAP_ID_SHOBAK],
      [TRANSFER_ID_SHOBAK_TREASURE, TREASURY],
    ].map(([id, mapID]) => ({ id, mapID, places: tile(copySpots.entrance).join() })),
  ),
  ...system({
    id: SHOBAK_SYSTEM,
    name: '攻城战',
    level: 80,
    icon: 'siege',
    window: UIEnum.SHOBAK_SHOW,
    menu: { place: 'top' },
    popup: 'none',
    tabs: ['王城争霸', '攻城商店', '攻城奖励'].map((name, i) => ({ id: SHOBAK_SYSTEM + 1 + i, name })),
  }),
  links({ [LINK]: { name: '攻城战', icon: 'siege', system: SHOBAK_SYSTEM, opens: [UIEnum.SHOBAK_SHOW, 1] } }),
  links({
    [REWARDS_LINK]: { name: '攻城奖励', icon: 'siege', system: REWARDS_LINK, opens: [UIEnum.SHOBAK_SHOW, 3] },
  }),
  questions(
    { [ShobakTip.OVER]: '攻城战结束，{outcome}。你的奖励已备好，是否前往领取？' },
    { link: REWARDS_LINK },
  ),
  chatLines({ [SIEGE_LINE]: '攻城战结束，{outcome}！' }),
  texts({ 3860: '攻城时间：' }),
  tips({
    [ShobakTip.SHORT_OF_SCORE]: '需要{score}攻城积分',
    [ShobakTip.RULES]: [
      '1. 你一入城，战事便开始。穿过传送门进入皇宫，皇宫内只剩本宗门的人时即可占领。',
      '2. 刚被占领的皇宫受到1分钟保护，敌人会一波强过一波地来夺。',
      '3. 你离开皇宫后由同门代守：你先前守了多久，他们就能守多久。',
      '4. 坚守战场可得积分；击败敌人可得积分与元宝，再次击败同一人，最多只得少许积分。',
      '5. 活动结束时的占领者入主王城，成员可进入王城宝库；宗主论功授职，攻城积分高者优先。',
      '6. 参战者可在战后领取一次奖励，下一场结束时仍未领取的改由邮件发放。',
    ].join('\\n'),
    [ShobakTip.NOT_A_HOLDER]: '只有占领王城的宗门才能进入宝库',
    [ShobakTip.CLOSED]: '攻城战尚未开启',
    [ShobakTip.TAKEN]: '{guild}占领了皇宫',
    [ShobakTip.HONOURED]: '宗主论功行赏，你升任宗门要职，位列王城！',
    [ShobakTip.STORMED]: '{guild}杀来夺宫，第{wave}波！',
    [ShobakTip.IN_NEED]: '皇宫告急！{guild}就要攻破宫门，快回去坐镇！',
    [refusalOf(SiegeReward.LORD)]: '获胜宗门的宗主参战后可领取一次',
    [refusalOf(SiegeReward.HOLDERS)]: '获胜宗门的成员参战后可领取一次',
    [refusalOf(SiegeReward.FIGHTERS)]: '其他宗门的成员参战后可领取一次',
  }),
];
