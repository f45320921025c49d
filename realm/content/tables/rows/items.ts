/*
 * Lists the basic items: medicine, scrolls, currencies, materials, chests and skill books. Each
 * group is a short list of looks plus the columns its members share, and `items` merges the two
 * into full rows. What an item does on use is written as an effect name with a string of
 * parameters, while materials instead lead to the place that consumes them. Descriptions mostly
 * repeat the amounts by hand, so a changed parameter needs its text changed too; the point and
 * voucher rates are filled in from their constants.
 */
import { HOME_SCROLL, POTION, RANDOM_SCROLL } from '../../../../src/core/commonItems';
import { GameEnum } from '../../../../src/core/GameEnum';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import type { ItemVo } from '../../../../src/core/tables/ItemVo';
import type { Row } from '../../../../src/core/tables/record';
import { propsTables } from '../../../../src/modules/bag/tables';
import { forgingSystems } from '../../../../src/modules/forging/terms';
import { LINK_ID_WEEKLY_PACKS } from '../../../../src/modules/fuli/terms';
import { LINK_ID_PRIVILEGE } from '../../../../src/modules/privilege/terms';
import { dropEffectOf } from '../../effects/dropEffectOf';
import {
  BRONZE_BOX,
  COIN_BAG,
  GOLD_BOX,
  GREAT_MANA,
  GREAT_POTION,
  HERB,
  IRON,
  LUCK_STONE,
  MANA_POWDER,
  SKILL_BOOK,
  SKILL_PAGE,
  STAR_STONE,
  STONE,
} from '../../items';
import { iconFile, type ItemIcon } from '../../pictures/icons';
import { marketCategories as market } from '../marketCategories';
import { rows } from '../rows';
import { GOLD_PER_POINT } from '../shelves';
import { leadsTo, OFFERED, useMenus } from '../usableItem';
import { GOLD_PER_VOUCHER } from '../worth';
import { LINK_RAISE_SKILLS } from './skills';

/**
 * The entries are positional, so name, icon and description must keep this order. Anything that
 * differs from the rest of the group goes into `more`.
 */
type Look = [
  id: string,
  name: string,
  icon: ItemIcon,
  quality: number,
  des: string,
  more?: Row<typeof ItemVo>,
];

/**
 * Columns are settled in three layers: the defaults, then `common`, then `more`, each replacing
 * the one before. Medicine thus stacks to 99 rather than 9999, and the herb is sold under sundries
 * although its group says forging.
 */
function items(list: Look[], common: Row<typeof ItemVo>): Row<typeof ItemVo>[] {
  // Both pictures come from the same icon, but an `icon` given in `more` replaces only that one:
  // the ingot shows `goldIngot.png` in its `icon` column and keeps the drawn ingot as its
  // `dropicon`.
  return list.map(([id, name, icon, quality, des, more]) => ({
    id,
    name,
    quality,
    des,
    icon: iconFile(icon),
    dropicon: iconFile(icon),
    dropEffect: dropEffectOf(quality),
    maxNum: 9999,
    ...common,
    ...more,
  }));
}

// Kinds of items.
const MEDICINE = 1;
/**
 * Scrolls and medicine share main type 1, so this number is what tells them apart.
 */
const SCROLL = 2;
/**
 * The coin bag also carries this subtype, though unlike the plain currencies it can be used and
 * stacks to 999.
 */
const { GOLD: MONEY } = PropTypeEnum;
/**
 * Shared by vouchers, forging materials and skill books; the skill books differ by their main
 * type, 5 instead of 3.
 */
const MATERIAL = 4;
/**
 * Goes together with main type 4 for the gift and both chests.
 */
const BOX = 5;

/**
 * Groups whose members are all used this way spread it into `common`. The forging group mixes both
 * kinds, so there the herb and the items sold for coins bring it themselves. Vouchers have no
 * `use` and set a single menu entry, placed after `leadsTo` so that it has the last word.
 */
const usable = { use: 1, useMenus };

/** What using it does; the realm knows these by name. */
const effect = (useMagicProId: string, useMagicPropar = '') => ({ useMagicProId, useMagicPropar });

/**
 * Being part of `more`, this replaces the market category of the group the item is listed in.
 */
const sundry = { marketInfo: market.sundries };
/** Somebody buys it, wherever the player is. */
const fetches = (coins: number) => ({ ...sundry, ...effect('M_Money', String(coins)), batch: 1, ...usable });

/**
 * The healing parameters pair with the descriptions as least amount, then percentage: `150,10` is
 * 10% of health but at least 150, so at 1000 health it restores 150 and at 2000 it restores 200.
 * Chest contents are written as item,count pairs parted by semicolons, unlike the single number
 * that money and mana take. In the chest group the gift keeps `autoUseTip` 1, while the bronze and
 * gold chests replace it with `OFFERED`.
 */
export default [
  rows(propsTables.itemVos, [
    ...items(
      [
        [
          POTION,
          '金创药',
          'smallHealth',
          1,
          '江湖人常备的伤药，服下后恢复10%的生命，至少150点。',
          effect('M_Hp', '150,10'),
        ],
        [MANA_POWDER, '回气散', 'smallMana', 1, '调息行气的药散，服下后恢复50点内力。', effect('M_Mp', '50')],
        [
          GREAT_POTION,
          '大还丹',
          'greatHealth',
          3,
          '少林秘制的丹药，服下后恢复30%的生命，至少500点。',
          effect('M_Hp', '500,30'),
        ],
        [
          GREAT_MANA,
          '凝神丹',
          'greatMana',
          3,
          '凝神静气的丹药，服下后恢复300点内力。',
          effect('M_Mp', '300'),
        ],
      ],
      { mainType: 1, subType: MEDICINE, marketInfo: market.medicine, cdTime: '5000', maxNum: 99, ...usable },
    ),
    ...items(
      [
        [
          RANDOM_SCROLL,
          '随机传送符',
          'talisman',
          1,
          '撕开符纸，传送到当前地图的随意一处。',
          effect('M_RandomPlace'),
        ],
        [HOME_SCROLL, '回城卷轴', 'returnScroll', 1, '展开卷轴，立即返回西山镇。', effect('M_Home')],
      ],
      { mainType: 1, subType: SCROLL, cdTime: '2000', maxNum: 99, ...usable },
    ),
    ...items(
      [
        ['I0101001', '元宝', 'ingot', 4, '通用的贵重货币。', { icon: 'goldIngot.png' }],
        ['I0102001', '绑定铜钱', 'boundCoin', 1, '不能交易的铜钱。'],
        ['I0102002', '铜钱', 'coin', 1, '可以交易的铜钱。', { useMagicPropar: '10000' }],
        ['I0102003', '经验', 'expPill', 2, '提升等级所需的阅历。'],
        ['I0102005', '天币', 'boundDiamond', 3, '晋升爵位、培养神女与淬炼神剑所用的货币。'],
        ['I0102006', '活跃度', 'guildToken', 1, '完成每日活动所得。'],
        ['I0102007', '宗门资金', 'coins', 2, '宗门建设所需的资金。'],
        ['I0102008', '宗门贡献', 'guildToken', 2, '为宗门出力所得的贡献。', { icon: 'contribution.png' }],
        [
          'I0102010',
          '积分',
          'guildToken',
          3,
          `购买商品每花费${GOLD_PER_POINT}元宝，可得1积分。`,
          { icon: 'points.png' },
        ],
        ['I0102011', '寻宝积分', 'guildToken', 4, '寻宝所得，可以兑换宝物。'],
      ],
      { mainType: 2, subType: MONEY },
    ),
    ...items(
      [
        [
          'I0102009',
          '充值券',
          'redPacket',
          4,
          `充值时抵作现银，一张可换${GOLD_PER_VOUCHER}元宝，也可用来购买特权和礼包。`,
        ],
      ],
      {
        mainType: 3,
        subType: MATERIAL,
        way: [GameEnum.LINK_ID_DAILY_PACKS, LINK_ID_WEEKLY_PACKS].map(String),
        ...leadsTo(LINK_ID_PRIVILEGE),
        useMenus: [String(GameEnum.ITEM_TIP_SHIYONG)],
      },
    ),
    ...items(
      [
        [
          COIN_BAG,
          '铜钱袋',
          'coinBag',
          2,
          '沉甸甸的钱袋，打开后获得1万绑定铜钱。',
          effect('M_Money', '10000'),
        ],
      ],
      { mainType: 2, subType: MONEY, batch: 1, maxNum: 999, ...usable },
    ),
    ...items(
      [
        [
          STONE,
          '强化石',
          'strengthStone',
          2,
          '蕴含灵气的矿石，强化装备的材料。',
          leadsTo(forgingSystems.strengthen),
        ],
        [IRON, '玄铁', 'ironOre', 1, '色黑而沉，铸造装备的材料。', leadsTo(forgingSystems.synthesis)],
        [
          LUCK_STONE,
          '幸运石',
          'luckStone',
          3,
          '凝聚福缘的灵石，淬炼装备幸运的材料。',
          leadsTo(forgingSystems.luck),
        ],
        [
          STAR_STONE,
          '星辰石',
          'starStone',
          4,
          '天外陨石所化，提升装备星级的材料。',
          leadsTo(forgingSystems.star),
        ],
        ['I0200005', '野猪獠牙', 'fang', 0, '野猪身上的獠牙，使用即可卖得50绑定铜钱。', fetches(50)],
        ['I0200006', '狼皮', 'hide', 0, '灰狼的皮毛，使用即可卖给布商，得60绑定铜钱。', fetches(60)],
        [
          HERB,
          '止血草',
          'herb',
          1,
          '药师常用的草药，嚼碎敷上，恢复3%的生命，至少60点。',
          { ...sundry, ...effect('M_Hp', '60,3'), cdTime: '5000', ...usable },
        ],
        [
          'I0200008',
          '山寨令牌',
          'guildToken',
          2,
          '黑风寨的信物，使用即可向官府领赏，得100绑定铜钱。',
          fetches(100),
        ],
      ],
      { mainType: 3, subType: MATERIAL, marketInfo: market.forging },
    ),
    ...items(
      [
        [
          'I0300001',
          '新手礼盒',
          'gift',
          2,
          '踏入江湖的第一份礼物。打开后获得：\n金创药×20，强化石×5，铜钱袋×2',
          effect('M_AddItems', `${POTION},20;${STONE},5;${COIN_BAG},2`),
        ],
        [
          BRONZE_BOX,
          '青铜宝箱',
          'woodenBox',
          2,
          '打开后随机获得一种材料：\n玄铁×4，强化石×2，幸运石×1',
          { ...effect('M_RandomItem', `${IRON},4;${STONE},2;${LUCK_STONE},1`), autoUseTip: OFFERED },
        ],
        [
          GOLD_BOX,
          '黄金宝箱',
          'treasureBox',
          4,
          '打开后随机获得一种珍贵材料：\n幸运石×4，星辰石×2，武学秘卷×1',
          {
            ...effect('M_RandomItem', `${LUCK_STONE},4;${STAR_STONE},2;${SKILL_BOOK},1`),
            autoUseTip: OFFERED,
          },
        ],
      ],
      {
        mainType: 4,
        subType: BOX,
        marketInfo: market.boxes,
        batch: 1,
        autoUseTip: 1,
        maxNum: 999,
        ...usable,
      },
    ),
    ...items(
      [
        [SKILL_PAGE, '武学残页', 'skillBook', 2, '残破的拳谱，提升技能所需。'],
        [SKILL_BOOK, '武学秘卷', 'rareSkillBook', 4, '失传的心法，技能各脉修炼到九重以上所需。'],
      ],
      {
        mainType: 5,
        subType: MATERIAL,
        marketInfo: market.skills,
        ...leadsTo(LINK_RAISE_SKILLS),
      },
    ),
  ]),
];
