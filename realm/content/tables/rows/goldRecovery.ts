/*
 * Builds the tables of the window where players earn gold: tasks for wearing and starring
 * equipment, prizes for first kills, red packets traded for gold, and a ranking. Tasks are
 * multiplied out from a few chains for each level of rebirth, and prizes are worked out from the
 * type of boss or the place in the ranking. The red packets themselves are made items here as
 * well. Guide rows and log lines tie the pages together, using the shared link ids and text ids.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { LINK_ID_WEEKLY_PACKS } from '../../../../src/modules/fuli/terms';
import { Collect, goldRecoveryTables, Guide, LogKind } from '../../../../src/modules/goldRecovery/tables';
import { LINK_ID_WEEK_CARD } from '../../../../src/modules/weekMonthCard/terms';
import { color } from '../../../../src/ui/theme';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { STAR_STONE } from '../../items';
import { chestLinks } from '../chestLinks';
import { firstKillBosses, firstKillTypes } from '../firstKillBosses';
import { quarry } from '../quarry';
import { redPackets } from '../redPackets';
import { marked, rows, texts } from '../rows';
import { shopLinks } from '../shelves';
import { links, system } from '../systems';
import { usableItem } from '../usableItem';

/**
 * `recovery`, `collection`, `firstKills` and `ranking` are defined further down and open tabs of
 * this window; the others lead elsewhere.
 */
const LINK = {
  recovery: GameEnum.ID_GOLD_RECOVERY,
  strengthen: 16_101,
  noble: GameEnum.LINK_ID_NOBLE,
  stars: 16_103,
  weapon: 15_151,
  collection: 25_201,
  firstKills: 25_202,
  ranking: 25_204,
};
/**
 * Adding a `LogKind` gives the text id of its log line. The record rows and the texts use the same
 * sum, so they stay together.
 */
const TEXT_LOG = 25_200;
/** The levels of rebirth that have equipment of their own, and where it is sold. */
const REBIRTHS = [0, 1, 2];
/**
 * By level of rebirth, in the order of `REBIRTHS`. A further level needs a chest here, or its
 * tasks have no link.
 */
const piecesSoldAt = [chestLinks.沧海宝匣, chestLinks.九霄宝匣, chestLinks.太虚宝匣];

/** The packs that hold the first two. */
const packsWith = [[GameEnum.LINK_ID_DAILY_PACKS], [LINK_ID_WEEKLY_PACKS]];

/**
 * Sizes count from 0, and one beyond the list gives the last packet, so prizes can ask for more
 * than there is.
 */
const packets = (size: number, count: number) =>
  `${redPackets[Math.min(size, redPackets.length - 1)].id},${count}`;
/**
 * The braces stay in the text, to be filled in for each record; `deed` may bring placeholders of
 * its own.
 */
const logLine = (deed: string) =>
  `${marked('{time}', color.faint)} ${marked('{name}', color.link)} ${deed}，获得 ${marked('{gold}')} 元宝`;

/**
 * What chains about worn pieces have in common; a chain adds its group, counts and gold.
 */
const pieces = {
  conditions: Collect.PIECES,
  // Leads to the chest that sells equipment for that rebirth.
  linkFor: (zsLevel: number): number => piecesSoldAt[zsLevel],
  words: (n: number, gear: string) => `穿戴 ${marked(n)} 件${gear}`,
};
/**
 * The counterpart of `pieces` for chains about stars, with the same fields so that both can be
 * spread into a chain.
 */
const stars = {
  conditions: Collect.STARS,
  // The same place whatever the rebirth.
  linkFor: () => LINK.stars,
  words: (n: number, gear: string) => `${gear}共升至 ${marked(n)} 星`,
};
/** The page shows one task of each at a time. `gold` is for the first; each further one pays as much more. */
const chains = [
  { group: 0, ...pieces, counts: [2, 5, 8], gold: 10 },
  { group: 1, ...stars, counts: [3, 10, 20], gold: 10 },
  { group: 2, ...pieces, counts: [10], gold: 50 },
  { group: 3, ...stars, counts: [30, 40], gold: 50 },
  { group: 4, ...stars, counts: [50], gold: 200 },
];

/**
 * The id packs rebirth, group and step: rebirth 1, group 3, second step gives 100 + 30 + 1 + 1 =
 * 132. It stays unique while a chain has at most ten steps and groups stay below ten. That task
 * asks for 40 stars and pays 50 × 2 × 2 = 200 gold, as gold grows with both the step and the
 * rebirth.
 */
const tasks = REBIRTHS.flatMap((zsLevel) =>
  chains.flatMap(({ group, conditions, counts, gold, linkFor, words }) =>
    counts.map((count, step) => ({
      id: zsLevel * 100 + group * 10 + step + 1,
      zsLevel,
      accepttask: words(count, zsLevel ? `${zsLevel}转装备` : '装备'),
      group,
      conditions,
      extraParam: String(count),
      rewards: 'e_AddGold',
      rewardParams: String(gold * (step + 1) * (zsLevel + 1)),
      linkId: linkFor(zsLevel),
      sort: group * 10 + step,
    })),
  ),
);

/**
 * Shown in both guides, as their first part.
 */
const fightFaster = [
  { icon: 'forging', linkIds: [LINK.strengthen, LINK.stars] },
  { icon: 'noble', linkIds: [LINK.noble, LINK_ID_WEEK_CARD] },
  { icon: 'shop', linkIds: [shopLinks.mall, LINK.weapon] },
];
/**
 * The second part, different for each guide.
 */
const earnMore = {
  [Guide.RED_PACKETS]: [
    { icon: 'boss', linkIds: [LINK.firstKills, LINK.ranking] },
    { icon: 'welfare', linkIds: [GameEnum.LINK_ID_DAILY_PACKS, LINK_ID_WEEKLY_PACKS] },
  ],
  [Guide.GOLD]: [
    { icon: 'boss', linkIds: [LINK.firstKills, LINK.collection] },
    { icon: 'welfare', linkIds: [LINK.recovery] },
  ],
};
/**
 * Object keys come back as strings, hence `Number(type)`. `subType` is 1 for fighting faster and 2
 * for earning more, so either guide gets five rows.
 */
const ways = Object.entries(earnMore).flatMap(([type, more]) =>
  [fightFaster, more].flatMap((list, i) =>
    list.map(({ icon, linkIds }) => ({
      type: Number(type),
      subType: i + 1,
      icon,
      linkIds: linkIds.map(String),
    })),
  ),
);

/**
 * Tab ids run from 25201 in the order of the names, and the links open tabs by place, from 1.
 * First-kill prizes grow with the boss type: type 2 gives 200 gold and a packet of size 3, then
 * four of the smallest size index, then 40 gold and two of size 2. The ranking pays from the top
 * down: first place gets 8 star stones and 80000 in money, places 4 to 10 get 2 and 20000.
 */
export default [
  ...system({
    id: GameEnum.ID_GOLD_RECOVERY,
    name: '以物换元宝',
    level: 44,
    icon: 'recycle',
    window: UIEnum.GOLD_RECOVERY,
    tabs: ['穿戴有赏', '首领首杀', '红包兑换', '元宝排行'].map((name, i) => ({ id: 25_201 + i, name })),
  }),
  links({
    [LINK.recovery]: {
      name: '红包兑换',
      icon: 'recycle',
      system: GameEnum.ID_GOLD_RECOVERY,
      opens: [UIEnum.GOLD_RECOVERY, 3],
    },
    [LINK.collection]: {
      name: '穿戴有赏',
      icon: 'recycle',
      system: GameEnum.ID_GOLD_RECOVERY,
      opens: [UIEnum.GOLD_RECOVERY, 1],
    },
    [LINK.firstKills]: {
      name: '首领首杀',
      icon: 'boss',
      system: GameEnum.ID_GOLD_RECOVERY,
      opens: [UIEnum.GOLD_RECOVERY, 2],
    },
    [LINK.ranking]: {
      name: '元宝排行',
      icon: 'recycle',
      system: GameEnum.ID_GOLD_RECOVERY,
      opens: [UIEnum.GOLD_RECOVERY, 4],
    },
  }),
  rows(goldRecoveryTables.equipCollectionTask, tasks),
  rows(
    goldRecoveryTables.fistKillAward,
    firstKillBosses.map(({ name, type }, i) => ({
      id: i + 1,
      type,
      monsterID: quarry(name).id,
      awardMagic1: 'e_AddGold;e_AddItem',
      awardMagicPar1: `${100 * type};${packets(type + 1, 1)}`,
      awardMagic2: 'e_AddItem',
      awardMagicPar2: packets(0, type * 2),
      awardMagic3: 'e_AddGold;e_AddItem',
      awardMagicPar3: `${20 * type};${packets(type, 2)}`,
      linkId: quarry(name).link,
      bossName: `firstKill${i + 1}`,
    })),
  ),
  rows(
    goldRecoveryTables.redpackRecovery,
    redPackets.map(({ id, gold }) => ({ itemId: id, awardMagicPar: String(gold) })),
  ),
  rows(
    propsTables.itemVos,
    redPackets.map(({ id, name, gold, quality, icon }, i) =>
      usableItem({
        id,
        name,
        quality,
        icon,
        mainType: 1,
        des: `可在“以物换元宝”中换得 ${gold} 元宝。`,
        openLink: [String(LINK.recovery)],
        way: [...(packsWith[i] ?? []), LINK.firstKills].map(String),
      }),
    ),
  ),
  rows(goldRecoveryTables.guideRows, ways),
  rows(
    goldRecoveryTables.recoveryRank,
    ['1,1', '2,2', '3,3', '4,10'].map((type, i) => ({
      type,
      awardMagic: 'e_AddItem;e_AddItem;e_AddMoney',
      awardMagicPar: `${packets(4 - i, 1)};${STAR_STONE},${8 - 2 * i};${(4 - i) * 20_000}`,
    })),
  ),
  rows(
    goldRecoveryTables.recordRows,
    [LogKind.TASK, LogKind.RED_PACKET, LogKind.BOSS].map((type) => ({ type, languageId: TEXT_LOG + type })),
  ),
  rows(goldRecoveryTables.settings, [
    { key: 'bossType', value: firstKillTypes.map(({ name }) => name).join(',') },
    { key: 'rankingDays', value: '7' },
  ]),
  texts({
    1052: '首杀玩家',
    3652: '暂无',
    3880: '首杀时间',
    3883: '复活倒计时',
    3884: '获得',
    3888: '红包攻略,打金攻略',
    [TEXT_LOG + LogKind.TASK]: logLine('完成「{task}」'),
    [TEXT_LOG + LogKind.RED_PACKET]: logLine('交出{item}×{count}'),
    [TEXT_LOG + LogKind.BOSS]: logLine('击败{roleLv}首领{boss}'),
  }),
];
