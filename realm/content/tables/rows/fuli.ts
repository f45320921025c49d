/*
 * Builds the table rows for the welfare window: its system entry with four tabs, the links that
 * open those tabs, a few texts, and the daily and weekly packs. Packs are written as short calls
 * to `pack`, which turns them into the flat, semicolon-joined form of the table. The free packs
 * hand out top-up items and red packets, the others cost gold and show an older price beside the
 * real one.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns, TOPUP_ITEM } from '../../../../src/core/helpers/goods';
import { ID_BLESS } from '../../../../src/modules/bless/tables';
import { fuliTables, ID_FULI } from '../../../../src/modules/fuli/tables';
import { FULI, LINK_ID_WEEKLY_PACKS, TIP_BUY_PACK } from '../../../../src/modules/fuli/terms';
import { ID_OFFLINE_REVENUE, MOST_HOURS, TEXT_MOST } from '../../../../src/modules/offlineRevenue/terms';
import { IRON, LUCK_STONE, PET_FOOD, STAR_STONE, STONE } from '../../items';
import { redPackets } from '../redPackets';
import { questions, rows, texts } from '../rows';
import { links, system } from '../systems';

/**
 * Joining the outer list with ";" leaves each pair to turn itself into "id,count". Five STONE and
 * five IRON thus become two "e_AddItem" and a parameter of two pairs, in the same order.
 */
type Content = [itemId: string, count: number];

/** Its id is for good: players keep how often they have taken it. */
const pack = (
  id: number,
  name: string,
  [price, oldPrice]: number[],
  buyNum: number,
  ...content: Content[]
) => ({
  id,
  name,
  price,
  oldPrice,
  buyNum,
  rewardMagic: content.map(() => 'e_AddItem').join(';'),
  rewardParam: content.join(';'),
});

/**
 * Price and old price are both 0.
 */
const FREE = [0, 0];
/**
 * Taken by position, so the order of `redPackets` decides which packets the free packs contain.
 */
const [SMALL_PACKET, PACKET] = redPackets.map(({ id }) => id);

/**
 * The second number in `opens` is the place of a tab, counted from 1, so moving a tab means
 * changing its link too. Blessing and offline revenue are systems of their own with higher levels,
 * 34 and 42, than the window's 12.
 */
export default [
  ...system({
    id: ID_FULI,
    name: '福利',
    level: 12,
    icon: 'welfare',
    window: FULI,
    menu: { place: 'top', lines: 2, sort: 900 },
    popup: 'none',
    tabs: [
      { id: 27_001, name: '每日礼包' },
      { id: 27_002, name: '每周礼包' },
      { id: ID_BLESS, name: '祈福', level: 34 },
      { id: ID_OFFLINE_REVENUE, name: '离线收益', level: 42 },
    ],
  }),
  links({
    [GameEnum.LINK_ID_DAILY_PACKS]: {
      name: '每日礼包',
      icon: 'welfare',
      system: ID_FULI,
      opens: [FULI, 1],
    },
    [LINK_ID_WEEKLY_PACKS]: {
      name: '每周礼包',
      icon: 'welfare',
      system: ID_FULI,
      opens: [FULI, 2],
    },
    [ID_BLESS]: { name: '祈福', icon: 'welfare', system: ID_BLESS, opens: [FULI, 3] },
    [ID_OFFLINE_REVENUE]: {
      name: '离线收益',
      icon: 'welfare',
      system: ID_OFFLINE_REVENUE,
      opens: [FULI, 4],
    },
  }),
  texts({ [TEXT_MOST]: `最多累计 ${MOST_HOURS} 小时；` }),
  questions({ [TIP_BUY_PACK]: '是否花费{price}元宝，购买{name}？' }, { mayBeSilenced: true }),
  rows(fuliTables.dayPacks, [
    pack(1, '每日充值券', FREE, 1, [TOPUP_ITEM, 30]),
    pack(2, '每日红包', FREE, 1, [SMALL_PACKET, 2]),
    pack(3, '强化礼包', [28, 35], 3, [STONE, 5], [IRON, 5]),
    pack(4, '幸运礼包', [60, 75], 2, [LUCK_STONE, 2], [STONE, 5]),
    pack(5, '星辰礼包', [128, 275], 1, [STAR_STONE, 3], [LUCK_STONE, 1], [STONE, 10], [IRON, 10]),
  ]),
  rows(fuliTables.weekPacks, [
    pack(1, '每周心意', FREE, 1, [TOPUP_ITEM, 68], [PACKET, 1]),
    pack(2, '经验周礼', [128, 175], 1, [standIns.expBonus, 1], [LUCK_STONE, 3], [STONE, 20]),
    pack(4, '锻造周礼', [288, 425], 2, [STONE, 50], [IRON, 50], [LUCK_STONE, 3]),
    pack(5, '星辰周礼', [450, 900], 1, [STAR_STONE, 15]),
    pack(6, '灵兽周礼', [48, 80], 2, [PET_FOOD, 20]),
  ]),
];
