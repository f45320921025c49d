/*
 * Describes four privilege cards and derives from them both the privilege rows and the goods that
 * buy them. The type ties the two together: it gives a card its rechargeId, which becomes the
 * index of the good, and it is also the parameter of e_Privilege. The other rows are the question
 * before buying, the menu entry and the item that two of the cards hand out daily.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import type { Row } from '../../../../src/core/tables/record';
import { propsTables } from '../../../../src/modules/bag/tables';
import { privilegeTables } from '../../../../src/modules/privilege/tables';
import type { TbPrivilege } from '../../../../src/modules/privilege/TbPrivilege';
import { ID_PRIVILEGE, TIP_BUY } from '../../../../src/modules/privilege/terms';
import { VIPEnum } from '../../../../src/modules/privilege/VIPEnum';
import { userTables } from '../../../../src/modules/user/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { STAR_STONE, STONE } from '../../items';
import { questions, rows } from '../rows';
import { system } from '../systems';
import { usableItem } from '../usableItem';

/**
 * The types also number the goods, as 20 plus the type, so a change to one moves its good to
 * another index.
 */
const { ALL, COPPER, SILVER, GOLD } = VIPEnum.PRIVILEGE_TYPE;
/** The goods of the top-up that buy the cards count from here. */
const FIRST_GOOD = 20;

const REWARD_CARD = 'I2600001';

/** The price is in vouchers. */
const card = (type: number, name: string, price: number, grants: Row<typeof TbPrivilege> = {}) => ({
  type,
  name,
  buyMagicParam: price,
  day: 30,
  rechargeId: FIRST_GOOD + type,
  ...grants,
});

/**
 * Columns with several parts are matched by position, split at the semicolons. For silver, 10
 * belongs to e_AddGold and the two reward cards to e_AddItem; gold likewise pairs 20 with the
 * lowest attack and 30 with the highest. A new reward has to be added to both columns at the same
 * place. The card for everything costs 168, less than the 196 of the three others together, and
 * has no grants in its own row.
 */
export const privilegeCards = [
  card(ALL, '全部特权', 168),
  card(COPPER, '青铜特权', 30, {
    magicName1: P.HP,
    magicPar1: '300',
    dayRewardMagic: 'e_AddItem;e_AddItem',
    dayReward: `${REWARD_CARD},1;${STONE},2`,
    farRecycle: 1,
    autoRecycle: 1,
    oneClickSweep: 1,
  }),
  card(SILVER, '白银特权', 68, {
    dayRewardMagic: 'e_AddGold;e_AddItem',
    dayReward: `10;${REWARD_CARD},2`,
    farBag: 1,
  }),
  card(GOLD, '王者特权', 98, {
    magicName1: [P.MIN_ATK, P.MAX_ATK].join(';'),
    magicPar1: '20;30',
    dayRewardMagic: 'e_AddGold;e_AddItem',
    dayReward: `30;${STAR_STONE},1`,
    levelEfficiency: 1,
    addLuckyBoom: 1,
    addExp: 2000,
  }),
];

/**
 * In the goods, id holds the price and index tells them apart, so two cards of one price would
 * share an id but not an index. The gold card gives an id of 98 and an index of 20 plus its type.
 */
export default [
  rows(privilegeTables.tbPrivilegeList, privilegeCards),
  rows(
    userTables.topUpVo,
    privilegeCards.map(({ type, buyMagicParam, rechargeId }) => ({
      index: rechargeId,
      id: buyMagicParam,
      doSomethingMagicName: 'e_Privilege',
      doSomethingMagicParam: String(type),
    })),
  ),
  questions({ [TIP_BUY]: '是否花费{price}张充值券，购买{name}{days}天？' }, { mayBeSilenced: true }),
  ...system({
    id: ID_PRIVILEGE,
    name: '特权',
    icon: 'privilege',
    window: UIEnum.PRIVILEGE,
    menu: { place: 'top', lines: 2, sort: 944 },
    popup: 'none',
  }),
  rows(propsTables.itemVos, [
    usableItem({
      id: REWARD_CARD,
      name: '赏金卡',
      icon: 'rewardCard',
      quality: 2,
      mainType: 1,
      subType: PropTypeEnum.REWARDCARD,
      des: '钱庄见卡即付，每张可兑 2000 绑定铜钱。',
      useMagicProId: 'M_Money',
      useMagicPropar: '2000',
      batch: 1,
      way: [],
      useMenus: [GameEnum.ITEM_TIP_SHIYONG, GameEnum.ITEM_TIP_PLSHIYONG, GameEnum.ITEM_TIP_XIAOHUI].map(
        String,
      ),
    }),
  ]),
];
