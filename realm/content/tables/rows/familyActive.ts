/*
 * Supplies the rows, links, tips and texts of two guild activities: a boss fought by the whole
 * guild and a climb through numbered layers. The constants feed both the table rows and parts of
 * the wording, so the rules tip follows the numbers it interpolates. The layer rows are built from
 * the layers that the map content defines.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { familyActiveTables } from '../../../../src/modules/familyActive/tables';
import { FAMILY_BOSS, FamilyActiveTip as Tip, InspireKind } from '../../../../src/modules/familyActive/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { BRONZE_BOX, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import {
  FENGMO_LINK,
  FENGMO_MAP,
  fengmoLayers,
  GUILD_BOSS_MAP,
  guildBoss,
} from '../../maps/places/familyActive';
import { buffRows } from '../buffRows';
import { rows, spendings, texts, tips } from '../rows';
import { shopLinks } from '../shelves';
import { links } from '../systems';

const TOKEN = 'I1910001';

export const GUILD_BOSS_LINK = 19_130;
export const guildBossRewards = {
  familyReward: [TOKEN, BRONZE_BOX],
  personReward: [STONE, LUCK_STONE, SKILL_PAGE],
};

/**
 * Sets the number of gold rows, the 'inspire' constant and the limit told in the rules tip. The
 * coin rows have their own count of 5.
 */
const MOST_INSPIRES = 10;
/**
 * A fraction, which the rules tip multiplies by 100 and prints unrounded: 0.1 shows as 10, but
 * 0.07 would show as 7.000000000000001.
 */
const INSPIRE_BONUS = 0.1;
/**
 * Each entry unrolls into one row per count, at a price that grows with the count: the third for
 * coins costs 5000 * 3 = 15000, the tenth for gold 5 * 10 = 50. The reward is the same in every
 * row.
 */
const inspires = [
  { type: InspireKind.COINS, times: 5, costMagic: 'consumMoney', price: 5000 },
  { type: InspireKind.GOLD, times: MOST_INSPIRES, costMagic: 'consumGold', price: 5 },
];

/**
 * Ties the layer rows to the buff row. That buff's 0.2 and the 20% in its description are written
 * separately, so change them together.
 */
const FENGMO_BUFF = 'fengmo';
const FENGMO_SECONDS = 90;
/** Every so many layers end a stage, which pays more. */
const STAGE = 5;

/**
 * In a layer row, rewardPars pairs with rewardValues by position, as do giftKeys, icon and link
 * among themselves. Layer 5 yields 20 + 5 * 5 = 45, then 10 + 2 * 5 = 20, and two STAR_STONE since
 * 5 % 5 is 0; layer 4 yields 40, 18 and two STONE.
 */
export default [
  links({
    [GUILD_BOSS_LINK]: {
      name: '宗门首领',
      icon: 'family',
      system: GameEnum.ID_ZHONGMEN,
      opens: [UIEnum.FAMILY, 3],
    },
    [FENGMO_LINK]: {
      name: '宗门封魔',
      icon: 'family',
      system: GameEnum.ID_ZHONGMEN,
      does: [GameEnum.IN_COPY, FENGMO_MAP],
    },
  }),

  rows(familyActiveTables.familyBosss, [
    { id: FAMILY_BOSS, mapId: GUILD_BOSS_MAP, monsterId: guildBoss.id, ...guildBossRewards },
  ]),
  rows(
    familyActiveTables.familyGuwus,
    inspires.flatMap(({ type, times, costMagic, price }) =>
      Array.from({ length: times }, (_, i) => ({
        type,
        count: i + 1,
        costMagic,
        costParam: String(price * (i + 1)),
        rewardMagic: `inspire;${PropertyType.HURT_RATIO}`,
        rewardParam: String(INSPIRE_BONUS),
      })),
    ),
  ),
  rows(familyActiveTables.bossConstRows, [
    { id: 'inspire', value: String(MOST_INSPIRES) },
    { id: 'helpTip', value: String(Tip.BOSS_RULES) },
  ]),

  rows(
    familyActiveTables.familyFengmoVos,
    fengmoLayers.map(({ layer, name, bossId, level }) => ({
      id: layer,
      name,
      bossId,
      count: 1,
      rewardPars: ['e_AddFamilyContribute', 'e_FamilyAddMoney', 'e_AddItem'],
      rewardValues: [
        [String(20 + 5 * layer)],
        [String(10 + 2 * layer)],
        [layer % STAGE ? STONE : STAR_STONE, '2'],
      ],
      conditionPars: ['checkLevel'],
      conditionValues: [String(level)],
      buff: FENGMO_BUFF,
      countDown: FENGMO_SECONDS,
      giftKeys: [GameEnum.TRIAL_KEY_FIRST_TOP_UP, 'forging', 'skill', 'shop'],
      icon: ['firstCharge', 'forging', 'skill', 'shop'],
      link: [621, 16_101, 13_002, shopLinks.mall].map(String),
    })),
  ),
  buffRows([
    {
      id: FENGMO_BUFF,
      name: '封魔之力',
      icon: 'attackUp',
      des: '宗门大阵加持，在封魔坛中造成的伤害提高20%。',
      attributes: { [PropertyType.HURT_RATIO]: 0.2 },
    },
  ]),

  spendings({ [Tip.INSPIRE]: '鼓舞' }),
  tips({
    [Tip.BOSS_RULES]: [
      '1. 活动开启后，各宗门的成员可进入宗门禁地，合力讨伐首领。',
      `2. 每次鼓舞提高${INSPIRE_BONUS * 100}%的伤害，每场最多${MOST_INSPIRES}次，中途离开也不会失效。`,
      '3. 首领被击败后，参战者按个人与宗门的伤害排名各得一份奖励，前三名更为丰厚。',
      '4. 参战的宗门还会按排名获得宗门资金。',
    ].join('\\n'),
    [Tip.BOSS_DEAD]: '宗门首领已被击败，请下次再来',
    [Tip.BOSS_WON]: '宗门首领已被击败，你的伤害排在第{rank}名',
    [Tip.BOSS_ESCAPED]: '时间已到，宗门首领负伤遁走',
    [Tip.FULLY_INSPIRED]: '鼓舞次数已达上限',
    [Tip.FAMILY_TOO_LOW]: '宗门升级后才能挑战第{layer}层',
    [Tip.BEGINS_ANEW]: '封魔每周一从第一层重新开始',
    [Tip.ALL_PASSED]: '本周的妖魔已全部封印，下周再来吧',
  }),
  texts({
    3080: '退出',
    3264: '活动进行中',
    3748: '第{layer}层',
    3749: '秒内击败妖魔',
    3751: '宗门达到{lv}级可',
    3752: '角色达到{roleLv}可',
    3753: '挑战下一层',
    3754: '本周的妖魔已全部封印',
    3842: '距下次开启：',
    3843: '我的排名',
    3844: '我的伤害',
    3845: '宗门排名',
    3846: '宗门伤害',
  }),
];
