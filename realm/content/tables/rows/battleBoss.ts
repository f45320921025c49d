/*
 * Turns the lists of bosses into the content around them: the feature with its tabs and links, the
 * side tasks, the rows and rewards of each kind of boss, the transfers to their maps, the orders
 * and trophies with their prices, and the words. The tables are joined by ids that are built alike
 * in several places, from the boss or from his map. Other ties are by position only: tabs with
 * pageLinks, and trophies with the bosses that leave them. Whoever reorders one of these lists has
 * to look at its partner.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { TaskConditionType } from '../../../../src/core/tasks/TaskConditionType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { bossTables, battleBossTabBase } from '../../../../src/modules/battleBoss/tables';
import {
  PersonalBossType,
  TIP_COOLING,
  worldBossTransfer,
  ID_RARE_BOSS,
  ID_FIELD_BOSS,
  BossSetting,
  TEXT_FIRST_IS_FREE,
} from '../../../../src/modules/battleBoss/terms';
import { Notice, tipTableUses } from '../../../../src/modules/tips/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { color } from '../../../../src/ui/theme';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { sceneTables } from '../../../../src/world/scene/tables';
import {
  abyssBosses,
  type Boss,
  bossItems,
  BossType,
  fieldBosses,
  LINK_HOME,
  personalBosses,
  rareBosses,
  TICKETLESS,
  welfareBosses,
  worldBossLink,
  worldTypes,
} from '../../bosses';
import { dropEffectOf } from '../../effects/dropEffectOf';
import { IRON, LUCK_STONE, MERIT, SKILL_BOOK, STAR_STONE, STONE } from '../../items';
import { copySpots } from '../../maps/copyMaps';
import { townKeeper } from '../../maps/places/fenghao';
import { coins, drops, gearOf, spoilsLevel } from '../drops';
import { figureOf, headOf } from '../figures';
import { marketCategories } from '../marketCategories';
import { marked, questions, rows, settingRows, texts, tips } from '../rows';
import { quickBuy, sell, shopLinks } from '../shelves';
import { links, system } from '../systems';
import { branch } from '../tasks/branch';
import { equipId, tierAt } from './equipment';
import { needExp } from './levels';
import { tile } from './maps';

const [GOLD, HEAVENLY_COIN] = [standIns.gold, standIns.heavenlyCoin];
/** Besides gear, what each of them may leave. */
export const huntRewards = [STONE, LUCK_STONE];
/**
 * Each rare boss gives two pieces in a row, so the first has E9101 and E9102, the second E9103 and
 * E9104.
 */
const FIRST_ZODIAC = 9101;
/** Pieces that every job wears. */
const ANY_JOB = [2, 4, 5, 6, 7, 8, 9, 10];
/** A boss is listed so many levels before it can be fought. */
const PREVIEW = 25;
/**
 * The type of the notice that a world boss is back.
 */
const SCROLLING = 3;

/**
 * The order counts, since pageLinks finds its tab by index. Where a level is given, it is that of
 * the first boss in the list, so the lowest has to stand first there, or the tab would open later
 * than its easiest boss.
 */
const tabs = [
  { id: 2101, name: '世界首领' },
  { id: 2102, name: '个人首领' },
  { id: ID_RARE_BOSS, name: '稀有首领', level: rareBosses[0].level },
  { id: ID_FIELD_BOSS, name: '深渊首领', level: abyssBosses[0].level },
  { id: 2105, name: '福利首领', level: welfareBosses[0].level },
  { id: 2106, name: '掉落记录' },
];
/**
 * One link for each tab but the last, in the same order: 21102, at index 1, takes the name and id
 * of the second tab and opens page 2. Further down, index 1 also marks the tasks against personal
 * bosses, and index 3 is where the abyss trophies are said to be found. nextHalls writes the same
 * numbers out, so they change together.
 */
const pageLinks = [GameEnum.LINK_ID_YEWAI_BOSS, 21102, 21103, 21104, 21105];

/** What bosses leave, and so many of which are traded for so much gold: those of the abyss first. */
const trophies = (
  [
    [11, '蝠魔之心', 'bossHeart', 1, 20],
    [12, '蛇母内丹', 'bossCore', 1, 30],
    [13, '不化金骨', 'bossBone', 1, 40],
    [14, '冥主魂灯', 'bossLantern', 1, 60],
    [15, '猪王獠牙', 'bossTusk', 3, 5],
    [16, '狼王利爪', 'bossClaw', 3, 6],
    [17, '赤练蛇鳞', 'bossScale', 3, 8],
    [18, '镇尸符印', 'bossSeal', 3, 10],
    [19, '蛮王金角', 'bossHorn', 3, 12],
    [20, '玄冰之核', 'bossIce', 3, 15],
  ] as const
).map(([no, name, icon, needed, gold]) => ({ id: `I21100${no}`, name, icon, needed, gold }));
/**
 * Begins after one trophy for each abyss boss; with four of them, that is at I2110015. Personal
 * bosses take these by index, so there must be no fewer of them than personal bosses, or the build
 * fails on a missing id. The item rows tell the two kinds apart by the number needed instead: a
 * trophy of the abyss has to keep 1 there, and a lesser one more than 1.
 */
const lesserTrophies = trophies.slice(abyssBosses.length);

/** Not bound: it is what players have to sell and trade. */
const pieceOf = ({ level }: Boss, turn: number) =>
  `_${equipId(0, ANY_JOB[turn % ANY_JOB.length], tierAt(spoilsLevel(level)))}`;
/**
 * Gives "id,count;id,count", the form that reward columns take. An empty list becomes an empty
 * text.
 */
const pairs = (list: [id: string, count: number][]) => list.map((pair) => pair.join()).join(';');

/**
 * A row for a personal or a welfare boss. It goes by the map's id, which is also what a task
 * passes on to open the page at him; his own id is in monsterId. The level asked for here is the
 * one at which he is listed: a boss of level 80 shows from 55 on. giftKeys, icon and link belong
 * together by position, so an entry is added to or taken from all three. The reward is given
 * twice, as one text and split into its pairs.
 */
function solo(boss: Boss, type: number, reward: [id: string, count: number][]) {
  return {
    id: boss.mapId,
    type,
    monsterId: boss.id,
    rewardStr: pairs(reward),
    getRewardStr: pairs(reward).split(';'),
    checkFun: ['checkLv'],
    checkParam: [String(boss.level - PREVIEW)],
    bossNum: type === PersonalBossType.PERSONAL ? 2 : 1,
    giftKeys: [GameEnum.TRIAL_KEY_FIRST_TOP_UP, 'forging', 'skill', 'shop'],
    icon: ['firstCharge', 'forging', 'skill', 'shop'],
    link: [621, 16101, 13002, shopLinks.mall].map(String),
    iconBoss: boss.id,
    model_param: ['0', '0', '1'],
  };
}

/**
 * Looked up by a field boss's subType, so a new subType needs its entry here, or the call fails
 * during the build. The index counts from 0 within the list: the third rare boss gives a piece for
 * slot number 8 of ANY_JOB's values, E9105 and E9106, 150 heavenly coins, 4 merit and 3 star
 * stones.
 */
const ownerRewards: Record<number, (boss: Boss, i: number) => string> = {
  [BossType.RARE]: (boss, i) =>
    pairs([
      [pieceOf(boss, i + 3), 1],
      [`E${FIRST_ZODIAC + 2 * i}`, 1],
      [`E${FIRST_ZODIAC + 2 * i + 1}`, 1],
      [HEAVENLY_COIN, 50 * (i + 1)],
      [MERIT, 2 + i],
      [STAR_STONE, 1 + i],
    ]),
  // The trophy goes by index, which is why those of the abyss must come first and in the order of
  // their bosses. The two pieces are four turns apart in a list of eight, so they are never of the
  // same kind.
  [BossType.ABYSS]: (boss, i) =>
    pairs([
      [trophies[i].id, 1],
      [pieceOf(boss, i), 1],
      [pieceOf(boss, i + 4), 1],
      [STAR_STONE, 3 + i],
      [LUCK_STONE, 2 + i],
      [SKILL_BOOK, 1],
      [bossItems.ticket, 1],
    ]),
};

/**
 * The columns that orders and trophies share. It is spread first into each row, so that a column
 * written after it adds to these or replaces them.
 */
const item = (id: string, name: string, icon: string, quality: number, des: string) => ({
  id,
  name,
  quality,
  des,
  icon: `${icon}.png`,
  dropicon: `${icon}.png`,
  dropEffect: dropEffectOf(quality),
  mainType: 3,
  subType: 4,
  maxNum: 9999,
});

/**
 * Makes an order usable. The type tells M_BossCount which bosses get the further challenge, and it
 * is the one value in which the two orders differ here.
 */
const addsChallenge = (type: number) => ({
  use: 1,
  useMenus: [String(GameEnum.ITEM_TIP_SHIYONG)],
  useMagicProId: 'M_BossCount',
  useMagicPropar: String(type),
});

/**
 * The order decides which lesser trophy a boss may leave, as they are spread evenly over the whole
 * list. With 6 trophies and 24 bosses, the first four bosses would share the first trophy and the
 * last four the sixth. The index is rounded down, so it stays within the trophies.
 */
const worldBosses = worldTypes.flatMap(({ bosses }) => bosses);
/**
 * Leads to the entrance of a map. The id must be the one that others ask for: worldBossTransfer of
 * the map in the links to world bosses, and the boss's own id in the transferId of a field boss.
 */
const transfer = (id: string, mapID: string) => ({ id, mapID, places: tile(copySpots.entrance).join() });

/** What the list of tasks names as the next hall, once the story's are behind a player: the page, and its lord. */
const nextHalls: [no: number, page: number, lord: Boss][] = [
  [1, 21_103, rareBosses[3]],
  [2, 21_102, personalBosses[4]],
  [3, 21_103, rareBosses[4]],
  [4, 21_104, abyssBosses[2]],
  [5, 21_102, personalBosses[5]],
  [6, 21_103, rareBosses[5]],
  [7, 21_104, abyssBosses[3]],
];
/** A task never sends him to buy his way in: the one before has given him what the lord asks for. */
const entryTo = (lord?: Boss): [string, number][] =>
  lord && personalBosses.indexOf(lord) >= TICKETLESS ? [[bossItems.ticket, 1]] : [];
/** Behind the next rebirth. */
const HALLS_PLACE = 100;

/**
 * A task against a lord of level 90 gives 90 gold and 3 star stones, and a ticket too if the next
 * lord in nextHalls is a personal boss who asks for one; rare and abyss lords have index -1 among
 * the personal ones, and the last task has no next. In the field boss settings, NumberLimit,
 * itemId and RareBossTypeName are lists by type with six places each: rare bosses come first and
 * those of the abyss fifth, so the empty places between the commas have to stay.
 */
export default [
  branch(
    TaskConditionType.ZHI_XIAN_BOSS,
    nextHalls.map(([no, link, { id, mapId, name, mapName, level }], i) => ({
      no,
      title: `征讨${mapName}`,
      text: `战胜${name}`,
      goal: [id, 1],
      level,
      link,
      reward: {
        exp: needExp(level),
        gold: level,
        items: [[STAR_STONE, Math.round(level / 30)], ...entryTo(nextHalls[i + 1]?.[2])],
      },
      // The page opens at him: a personal boss goes by his map there.
      more: { sort: HALLS_PLACE + no, extraParam: link === pageLinks[1] ? mapId : id },
    })),
  ),
  ...system({
    id: GameEnum.ID_BOSS,
    name: '首领',
    level: personalBosses[0].level,
    icon: 'bossHall',
    window: UIEnum.BATTLE_BOSS,
    menu: { place: 'top' },
    tabs,
  }),
  links({
    ...Object.fromEntries(
      pageLinks.map((id, page) => [
        id,
        {
          name: tabs[page].name,
          icon: 'bossHall',
          system: tabs[page].id,
          opens: [UIEnum.BATTLE_BOSS, page + 1],
        },
      ]),
    ),
    ...Object.fromEntries(
      worldBosses.map((boss) => [
        worldBossLink(boss),
        { name: boss.mapName, does: [GameEnum.TRANSFER, worldBossTransfer(boss.mapId)] },
      ]),
    ),
    [LINK_HOME]: { name: '返回镇上', does: [GameEnum.TRANSFER, townKeeper.id] },
  }),

  rows(bossTables.worldBossRows, [
    ...worldTypes.map(({ bossType, name, levels }, sort) => ({
      bossType,
      name,
      levels: levels.map(String),
      isShow: 1,
      sort,
    })),
    { bossType: BossType.PERSONAL, name: '个人首领' },
    { bossType: BossType.WELFARE, name: '福利首领' },
    { bossType: BossType.RARE, name: '稀有首领' },
    { bossType: BossType.ABYSS, name: '深渊首领' },
  ]),
  rows(
    battleBossTabBase.colorConfigVos,
    settingRows({
      bossMapOpen: color.bright,
      bossMapShut: color.faint,
      bossTermsMet: color.enough,
      bossTermsUnmet: color.short,
    }),
  ),
  ...worldBosses.map(({ id, level }, i) =>
    drops(id, [
      coins(level * 5, 1),
      [gearOf(spoilsLevel(level)), 1],
      [STONE, 0.8, [1, 3]],
      [LUCK_STONE, 0.25],
      [bossItems.ticket, 0.2],
      [lesserTrophies[Math.floor((i * lesserTrophies.length) / worldBosses.length)].id, 0.3],
    ]),
  ),

  rows(bossTables.personalBossDic, [
    ...personalBosses.map((boss, i) =>
      solo(boss, PersonalBossType.PERSONAL, [
        [pieceOf(boss, i), 1],
        [lesserTrophies[i].id, 1],
        [LUCK_STONE, 1],
        [STONE, 3 + 2 * i],
        [IRON, 3 + 2 * i],
      ]),
    ),
    ...welfareBosses.map((boss, i) =>
      solo(boss, PersonalBossType.WELFARE, [
        [STAR_STONE, 2 * (i + 1)],
        [SKILL_BOOK, i + 1],
        [pieceOf(boss, i + 5), 1],
        [LUCK_STONE, 3 * (i + 1)],
        [STONE, 10 * (i + 1)],
        [HEAVENLY_COIN, 100 * (i + 1)],
      ]),
    ),
  ]),

  rows(
    battleBossTabBase.tbFieldBossData,
    fieldBosses.flatMap(({ type, subType, bosses }) =>
      bosses.map((boss, index) => ({
        id: boss.id,
        type,
        index,
        level: boss.level,
        bestAward: ownerRewards[subType](boss, index),
        otherAward:
          subType === BossType.RARE
            ? pairs([
                [HEAVENLY_COIN, 20 * (index + 1)],
                [MERIT, 1],
                [STONE, 2 + index],
              ])
            : '',
        bossIcon: headOf(figureOf(boss.kind).model),
        transferId: boss.id,
        bossNameImg: `${boss.id}name`,
        levelPicture: subType === BossType.RARE ? 'rare.png' : 'abyss.png',
      })),
    ),
  ),
  rows(
    battleBossTabBase.tbFieldBossConfigData,
    settingRows({
      // By type.
      NumberLimit: '3,0,0,0,2,0',
      itemId: `${bossItems.rare},,,,${bossItems.abyss},`,
      RareBossTypeName: '稀有首领,名流首领,异界首领,远古首领,深渊首领,侠名首领',
      // Seconds.
      CoolingTime: 30,
      OverTime: 10,
      ResurrectionTime: 10,
      // Gold.
      FastConsume: 10,
    }),
  ),
  rows(sceneTables.transferData, [
    ...worldBosses.map(({ mapId }) => transfer(worldBossTransfer(mapId), mapId)),
    ...fieldBosses.flatMap(({ bosses }) => bosses.map(({ id, mapId }) => transfer(id, mapId))),
  ]),
  rows(
    userTables.gameSet,
    settingRows({
      [BossSetting.personalBoss]: 10,
      [BossSetting.BossFollowListTipsOpenLv]: personalBosses[0].level,
      [BossSetting.BossFollowListTipsTime]: 120,
    }),
  ),

  rows(propsTables.itemVos, [
    {
      ...item(bossItems.ticket, '首领挑战令', 'bossTicket', 2, '挑战高阶个人首领的凭证，战胜后才会消耗。'),
      way: [String(pageLinks[0])],
    },
    {
      ...item(bossItems.rare, '稀有首领令', 'bossRareOrder', 3, '使用后增加一次稀有首领的挑战次数。'),
      ...addsChallenge(GameEnum.BATTLE_RARE_BOSS1),
    },
    {
      ...item(bossItems.abyss, '深渊首领令', 'bossAbyssOrder', 4, '使用后增加一次深渊首领的挑战次数。'),
      ...addsChallenge(GameEnum.BATTLE_SHENYUAN_BOSS),
    },
    ...trophies.map(({ id, name, icon, needed }) => ({
      ...item(id, name, icon, needed > 1 ? 2 : 4, '首领留下的战利品，可在“战利品兑换”中换取元宝。'),
      marketInfo: marketCategories.sundries,
      way: (needed > 1 ? pageLinks.slice(0, 2) : [pageLinks[3]]).map(String),
    })),
  ]),
  ...sell(bossItems.ticket, 10, { when: { checkSystemOpen: GameEnum.ID_BOSS } }),
  quickBuy(bossItems.rare, 30, { noble: 'worldBuy', rise: 10 }),
  quickBuy(bossItems.abyss, 80, { noble: 'abyssBuy', rise: 20 }),
  rows(
    battleBossTabBase.tbBossDiamondData,
    trophies.map(({ id, icon, needed, gold }, i) => ({
      id: i + 1,
      cost: 'consumItem',
      costPar: `${id},${needed}`,
      award: 'e_AddItem',
      awardPar: `${GOLD},${gold}`,
      icon,
    })),
  ),

  rows(tipTableUses.notices, [
    { id: Notice.BOSS_REVIVED, type: SCROLLING, content: `${marked('{boss}')}重现{map}，诸位侠士速去讨伐！` },
  ]),
  texts({
    2022: `${marked('{player}')}击败${marked('{boss}')}，掉落<a href='event:{id}'>{item}</a>`,
    2028: '{time} 后可挑战',
    2075: '倒计时 {time}',
    3107: '击败{name}（{kills}/{count}）',
    3131: '羽翼达到{lv}级',
    3132: '激活{name}',
    3133: '达到{lv}转',
    3134: '花费{gold}元宝',
    3189: '特权',
    3456: '{seconds}秒后可进入',
    3465: '人',
    3474: `你被${marked('{name}', color.short)}击败了`,
    3475: `你击败了${marked('{name}')}`,
    3608: '成功击败{name}，获得以下奖励',
    3811: '刷新倒计时',
    3877: '首领已刷新',
    [TEXT_FIRST_IS_FREE]: '首次挑战不耗次数',
    3922: `成功协助${marked('{name}')}击败首领`,
  }),
  questions({ 919: '是否花费{gold}元宝挑战福利首领？战胜后才会扣除' }),
  tips({
    [TIP_COOLING]: '离开首领{seconds}秒后才能再次进入',
    752: [
      '1. 击败世界、个人与深渊首领，可获得它们的战利品。',
      '2. 集齐所需数量，即可兑换元宝。',
      '3. 兑换时一次换完：背包里凑得出几份，就换几份。',
    ].join('<br/>'),
    904: '已向宗门发出协助请求',
    905: '已经请求过协助，请等待同门赶来',
    21101: '首领尚未刷新',
    21102: '未能取胜，本次挑战不收取费用',
  }),
];
