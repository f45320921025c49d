/*
 * Sets what recycled gear brings. One function computes two amounts from quality and rebirth, and
 * two tables read them differently: recycleNew, with a row for each pair, takes the second as
 * experience, and recycle, with a row for each phase, takes it as a count of stones. A change to
 * the formula therefore moves both.
 */
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { GameEnum } from '../../../../src/core/GameEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { forgingSystems } from '../../../../src/modules/forging/terms';
import { recycleTables } from '../../../../src/modules/recycle/tables';
import { STONE } from '../../../../src/modules/recycle/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { gearTiers } from '../gearTiers';
import { questions, rows, tips } from '../rows';
import { links } from '../systems';

/**
 * The length is also the step between rebirths in the ids of recycleNew, so another quality would
 * renumber the rows of every rebirth after the first.
 */
const QUALITIES = [0, 1, 2, 3, 4, 5, 6];
/**
 * These stay below ANY, which is 10 and shares the level filter's list with them. A tenth rebirth
 * would collide with it.
 */
const REBIRTHS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
/** A limit that stands for none. */
const ANY = 10;

/** From this quality on a piece brings no more: it would bring more than it costs to make. */
const DEAREST = 3;

/**
 * The money doubles with each grade, the second amount grows by one, and both are multiplied by
 * the rebirth plus one. Quality 2 at rebirth 1 gives 800 and 3, doubled to 1600 and 6. Quality 5
 * counts as 3, so without a rebirth it gives 1600 and 4.
 */
const worth = (quality: number, rebirth: number) => {
  const grade = Math.min(quality, DEAREST);
  return [200 * 2 ** grade, grade + 1].map((amount) => String(amount * (rebirth + 1)));
};

/**
 * The ids of recycleNew run from 1 to 70 without gaps: rebirth 2 with quality 3 is 2 * 7 + 3 + 1 =
 * 18. In recycle the position gives both id and phase, so the gear without a rebirth has to come
 * first, followed by rebirths 1 to 9.
 */
export default [
  rows(recycleTables.recyclecontent1, [
    { id: 'zhuangBeiQuality', content: [ANY, 1, 2, 3].join(',') },
    { id: 'zhuangBeiLevel', content: [ANY, ...REBIRTHS].join(',') },
  ]),
  rows(
    recycleTables.recycleNew,
    REBIRTHS.flatMap((lv) =>
      QUALITIES.map((quality) => ({
        id: lv * QUALITIES.length + quality + 1,
        lv,
        quality,
        rewardname: ['e_AddMoney', 'e_AddPlayerExp'],
        reward: worth(quality, lv),
      })),
    ),
  ),
  rows(
    recycleTables.recycle,
    // In the order of their phases: the treasures of a rebirth go on where no gear does.
    [
      ...gearTiers.filter(({ rct }) => !rct),
      ...REBIRTHS.slice(1).map((rct) => ({ quality: DEAREST, rct })),
    ].map(({ quality, rct }, i) => {
      // The last phase, rebirth 9 at the dearest quality, gives 16000 coins and 40 stones.
      const [money, stones] = worth(quality, rct);
      return {
        id: i + 1,
        lv: i + 1,
        pos: EquipPosEnum.COMMON_EQUIP_POS_LIST.map(String),
        rewardname: ['e_AddMoney', 'e_AddItem'],
        reward: [money, `${STONE},${stones}`],
      };
    }),
  ),
  rows(propsTables.itemVos, [
    {
      id: STONE,
      name: '精炼石',
      quality: 2,
      des: '旧装备回炉后留下的精华，可合成强化石。',
      icon: 'refinedStone.png',
      dropicon: 'refinedStone.png',
      mainType: 3,
      subType: 4,
      maxNum: 9999,
      way: ['5121'],
      openLink: [String(forgingSystems.synthesis)],
      useMenus: [GameEnum.ITEM_TIP_SHIYONG, GameEnum.ITEM_TIP_XIAOHUI].map(String),
    },
  ]),
  links({ 5121: { name: '装备回收', icon: 'recycling', opens: [UIEnum.EQUIPRECOVERY] } }),
  tips({
    6: '请先勾选要回收的装备；用不上的物品可在背包一键使用，折成铜钱',
    780: '自动回收需要青铜特权',
    813: [
      '1. 普通装备可以回收成绑定铜钱和精炼石；橙色及以上的，只收你不再穿的。',
      '2. 筛选条件会替你勾选装备，也可以点击装备自行增减。',
      '3. 侠名等级越高，回收所得越多。',
      '4. 青铜特权可随地回收，并可在背包将满时按筛选条件自动回收。',
      '5. 回收的装备无法找回。',
    ].join('\\n'),
    5121: '请到西山镇的收甲人老钱处回收装备',
  }),
  questions({ 781: '开通青铜特权后可自动回收装备，是否前往开通？' }),
  questions({ 814: '收甲人老钱在西山镇，开通青铜特权则可随地回收。' }, { yes: 81, no: 82 }),
];
