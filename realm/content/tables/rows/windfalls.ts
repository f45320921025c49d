// What a fight may bring by sheer luck: lucky boxes and lucky booms.
import { GameEnum } from '../../../../src/core/GameEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { CARDS, luckBoxTables, LUCKY_COIN } from '../../../../src/modules/luckBox/tables';
import { luckyBoomTables } from '../../../../src/modules/luckyBoom/tables';
import { ID_BIGBOMM_ICON, LUCKYBOOM, LuckySetting } from '../../../../src/modules/luckyBoom/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { LINK_ID_WEEK_CARD } from '../../../../src/modules/weekMonthCard/terms';
import { questions, rows, texts, tips } from '../rows';
import { sell } from '../shelves';
import { system } from '../systems';
import { usableItem } from '../usableItem';
import { privilegeCards } from './privilege';
import { weekMonthCards } from './weekMonthCard';

/**
 * The item row and its sale below both use this id; one charm is worth 100 points of energy.
 */
const CHARM = 'I3000002';
/**
 * The keys become row ids of the BigBoom table, so renaming one changes the id under which its
 * value is stored. The texts below quote ringProgress and dayMaxCount from here: at 300 points,
 * three charms fill one ring.
 */
const boom = { dayMaxCount: 10, popUpCloseCd: 10, ringProgress: 300 };
/** The cards that add a boom each day. */
const [privileges, cards] = [privilegeCards, weekMonthCards].map((list) =>
  list.flatMap(({ addLuckyBoom, name }) => (addLuckyBoom ? [name] : [])).join('、'),
);
/**
 * Colours a word or number inside the texts.
 */
const gold = (words: string | number) => `<font color="#ffd36a">${words}</font>`;

/**
 * Cards cost one coin more each time: the first has no cost columns because `made` is 0, the
 * second costs 1 coin, the third 2, so four cards would take 6 in total. The access setting
 * separates entries with ';' and a name from its link with ','; card names are therefore joined
 * with '、', which collides with neither. The monthly card uses the weekly card's link because both
 * are sold in one window. The luckyequip ids must match the keys 30_120 to 30_123 of the texts.
 */
export default [
  rows(propsTables.itemVos, [
    usableItem({
      id: LUCKY_COIN,
      name: '幸运币',
      icon: 'luckyCoin',
      des: '用来翻开幸运礼盒的卡牌。',
      mainType: 4,
      quality: 3,
      use: 0,
      useMenus: [],
    }),
    usableItem({
      id: CHARM,
      name: '鸿运爆竹',
      icon: 'boomCharm',
      des: '使用后获得100点掉宝能量。',
      mainType: 4,
      quality: 3,
      useMagicProId: 'M_AddLuckyBoomEnergy',
      useMagicPropar: '100',
    }),
  ]),
  ...sell(LUCKY_COIN, 5, { when: { checkSystemOpen: ID_BIGBOMM_ICON } }),
  ...sell(CHARM, 10, { when: { checkSystemOpen: ID_BIGBOMM_ICON } }),

  rows(
    luckBoxTables.luckBoxDic,
    Array.from({ length: CARDS }, (_, made) => ({
      num: made + 1,
      ...(made && { consumItem: 'consumItem', consumPar: `${LUCKY_COIN},${made}` }),
    })),
  ),
  texts({ 3516: '免费', 3517: '已全部翻开', 3524: '{id}号幸运礼盒' }),
  tips({ 678: '礼盒已失效' }),
  questions({ 648: '是否放弃礼盒中剩余的宝物？选否则保留礼盒。' }),
  questions({ 649: '确定翻开这张卡牌吗？' }, { mayBeSilenced: true }),

  ...system({
    id: ID_BIGBOMM_ICON,
    name: '幸运掉宝',
    level: 64,
    icon: 'luckyBoom',
    window: LUCKYBOOM,
    menu: { place: 'top', lines: 2, sort: 961 },
    popup: 'none',
  }),
  rows(
    luckyBoomTables.BigBoom,
    Object.entries(boom).map(([id, value]) => ({ id, value })),
  ),
  rows(userTables.gameSet, [
    { id: LuckySetting.luckyequip, value: '30120;30121;30122;30123' },
    {
      id: LuckySetting.access,
      value: `${privileges},698;${cards},${LINK_ID_WEEK_CARD};挑战首领,${GameEnum.LINK_ID_YEWAI_BOSS}`,
    },
  ]),
  texts({
    30_120: `击杀怪物时有机会${gold('额外掉宝')}，首领的机会更大`,
    30_121: `每天赠送${gold(1)}次，${privileges}与${cards}各加赠${gold(1)}次`,
    30_122: `每次击杀得1点能量，每${gold(boom.ringProgress)}点增加一次`,
    30_123: `每天最多掉宝${gold(boom.dayMaxCount)}次，次数与能量不留到次日`,
  }),
  tips({ 30_122: '今日掉宝次数已满，爆竹留待明日使用' }),
  questions({ 568: '今日掉宝次数已满或将满，多出的能量不再增加次数，确定使用吗？' }),
];
