/*
 * Sets up the treasure draw: its system and window, the key that pays for a draw, the prize pools,
 * the exchange and recycling of goods, and the secret grounds that open after enough draws. The
 * pools are reshaped once and feed several tables, and their odds are written out as texts under
 * numbers that the pool rows refer to. The grounds used here are those of the treasure maps, not
 * the hunting grounds of the tasks.
 */
import { standIns } from '../../../../src/core/helpers/goods';
import { propsTables } from '../../../../src/modules/bag/tables';
import { DRAGON_SOUL } from '../../../../src/modules/dragonEquip/tables';
import { treasureTables } from '../../../../src/modules/treasure/tables';
import { STORE_CELLS } from '../../../../src/modules/treasure/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { sceneTables } from '../../../../src/world/scene/tables';
import { SKILL_BOOK, STONE } from '../../items';
import { maps } from '../../maps';
import { huntingGrounds } from '../../maps/places/treasure';
import { commonLoot, drops } from '../drops';
import { levelWords } from '../rebirths';
import { rows, texts, tips } from '../rows';
import { quickBuy, shelve } from '../shelves';
import { links, onButton, redDots, system } from '../systems';
import {
  FULL_WISH,
  TREASURE_KEY as KEY,
  TREASURE_LEVEL,
  TREASURE_SYSTEM as SYSTEM,
  treasurePools,
} from '../treasurePools';
import { usableItem } from '../usableItem';
import { tile } from './maps';

/**
 * The mall and the quick purchase share this price; the quick purchase adds one stone to each key.
 */
const KEY_PRICE = 20;
/**
 * The points are an item like any other. Recycling a skill book brings 5 and a dragon soul costs
 * 10, so two books buy one.
 */
const SCORE = standIns.lotteryScore;
/** Plus a pool's id: the text of its odds. */
const TEXT_ODDS = 30_100;

/**
 * A link whose parts in braces are left for whoever shows the message.
 */
const item = '<a href="event:{itemID}"><u>{itemName}</u></a>';
const name = '<font color="#ffe2a6">{name}</font>';

/**
 * Pools from the second on are also written to the item table, there with languageID as a string.
 */
const pools = treasurePools.map(({ id, prizes }) => {
  const ids = prizes.map((prize) => prize.id);
  // Places decide what is shown where: all prizes go into the first list, the fifth to eighth into
  // the second, the ninth onwards into the third. Reordering a pool's prizes therefore changes the
  // display.
  const [itemShow, itemShow1, specialItem] = [ids, ids.slice(4, 8), ids.slice(8)].map((list) =>
    list.join(';'),
  );
  // Points to the odds text made from the same pool further down; pool 2 has 30102. There a weight
  // of 25 is shown as 2.5%, which is right as long as a pool's weights add up to 1000.
  return { id, tab: id, itemShow, itemShow1, specialItem, languageID: TEXT_ODDS + id };
});

/**
 * Several rows lean on each other. Each ground's transferId appears in burstRateScene and again as
 * a transfer to the spawn of its map, so that map must exist. Draw counts of 10, 30 and 50 award
 * 1, 3 and 5 dragon souls, a tenth of the count. The closing tip reads the second pool's `from`,
 * so there must be at least two pools.
 */
export default [
  ...system({
    id: SYSTEM,
    name: '寻宝',
    level: TREASURE_LEVEL,
    icon: 'lottery',
    window: UIEnum.TREASURE,
    menu: { place: 'top', lines: 2, sort: 960 },
    tabs: [
      { id: 30_102, name: '寻宝' },
      { id: 30_103, name: '仓库' },
    ],
  }),
  redDots([
    {
      id: 'Treasure_take',
      children: [`${UIEnum.TREASURE}_1`],
      MdrName: 'TreasureWarehouseMediator',
      BtnInfo: 'btn_take',
      ...onButton,
    },
  ]),
  links({ [SYSTEM]: { name: '寻宝', icon: 'lottery', system: SYSTEM, opens: [UIEnum.TREASURE, 1] } }),
  rows(propsTables.itemVos, [
    usableItem({
      id: KEY,
      name: '寻宝钥匙',
      icon: 'treasureKey',
      des: '每把可以寻宝一次，有机会寻得四阶龙装。在寻宝界面购买，每把另赠一枚强化石。',
      mainType: 4,
      quality: 4,
      openLink: [String(SYSTEM)],
    }),
  ]),
  shelve('mall', KEY, KEY_PRICE, { when: { checkSystemOpen: SYSTEM } }),
  quickBuy(KEY, KEY_PRICE, { extraItems: `${STONE},1` }),

  rows(treasureTables.tbLotteryBaseData, pools),
  rows(
    treasureTables.tbLotteryItemData,
    pools.slice(1).map((pool) => ({ ...pool, languageID: String(pool.languageID) })),
  ),
  rows(
    treasureTables.tbLotteryCostData,
    [1, 10].map((id) => ({ id, Itemid: KEY, shopid: KEY })),
  ),
  rows(
    treasureTables.tbLotteryCountList,
    [10, 30, 50].map((key) => ({ key, award: 'e_AddItem', awardPar: `${DRAGON_SOUL},${key / 10}` })),
  ),
  rows(treasureTables.tbLotteryExchangeData, [
    {
      id: 1,
      sort: 1,
      consumeMagicId: 'consumItem',
      consumeMagicAtt: `${SCORE},10`,
      getMagicAtt: `${DRAGON_SOUL},1`,
    },
  ]),
  rows(
    treasureTables.tbLotteryRecycleData,
    pools.map(({ id }) => ({
      id,
      tab: id,
      consumeMagicId: 'consumItem',
      consumeMagicAtt: `${SKILL_BOOK},1`,
      getMagicAtt: `${SCORE},5`,
    })),
  ),
  rows(treasureTables.tbLotteryConfigData, [
    { id: 'maxCapacity', content: String(STORE_CELLS) },
    // Below that wish value, great prizes weigh so many times as much.
    { id: 'probability', content: `100,1;150,2;${FULL_WISH},4` },
    {
      id: 'burstRateScene',
      content: huntingGrounds
        .map(({ draws, transferId, level }) => `${draws};${transferId};${level}`)
        .join('|'),
    },
  ]),

  rows(
    sceneTables.transferData,
    huntingGrounds.map(({ id, transferId }) => ({
      id: transferId,
      mapID: id,
      places: tile(maps.find((map) => map.id === id)!.spawn).join(),
    })),
  ),
  ...huntingGrounds.map(({ guardId, level, chance }) =>
    drops(guardId, [[DRAGON_SOUL, chance], ...commonLoot(level)]),
  ),

  texts({
    3175: `寻得了 ${item}`,
    3176: `${name} 寻得了 ${item}`,
    3177: `${name} 兑换了 ${item}`,
    3905: '花费{price}元宝购买{bought}另赠{given}',
    ...Object.fromEntries(
      treasurePools.map(({ id, prizes }) => [
        TEXT_ODDS + id,
        prizes.map((prize) => `${prize.id},${prize.weight / 10}%`).join(';'),
      ]),
    ),
  }),
  tips({
    30_100: [
      '每次寻宝消耗一把寻宝钥匙，所得存入寻宝仓库。',
      `每次寻宝增加1点祝福，祝福越高越容易寻得四阶龙装，满${FULL_WISH}点必得；寻得后祝福清零。`,
      `累计寻宝${treasurePools[1].from}次后，换用更丰厚的奖池。`,
      `累计寻宝${huntingGrounds.map(({ draws }) => draws).join('、')}次，可从龙装界面进入两层寻宝秘境，守卫分别为${huntingGrounds.map(({ level }) => levelWords(level)).join('、')}。`,
    ].join('\\n'),
  }),
];
