// The contests of the ranking window, and the event of the dragon equipment.
import { GameEnum } from '../../../../src/core/GameEnum';
import { DRAGON_SOUL, dragonSystems } from '../../../../src/modules/dragonEquip/tables';
import {
  DRAGON_EVENT_SYSTEM,
  DragonTab,
  TIP_BOSS_RANK_RULES,
  Long_Zhuang_Activity,
} from '../../../../src/modules/longZhuangActivity/terms';
import {
  AT_RANK_SYSTEM,
  atRankPlace,
  TEXT_TITLES,
  TitleIndex,
  NEW_AT_RANK,
} from '../../../../src/modules/newAtRank/terms';
import { activity, every, lasting, type Reward, type TimedEvent } from '../activities';
import { dragonTargets } from '../dragonTargets';
import { heavenlyCoins, luckStones, starStones, stepGifts } from '../eventGifts';
import { levelWords } from '../rebirths';
import { texts, tips } from '../rows';
import { system } from '../systems';
import { TREASURE_SYSTEM, treasurePools } from '../treasurePools';

/**
 * Both systems, the ranking window and the dragon event, open at this level.
 */
const LEVEL = 88;
/**
 * The default run of the contests and the dragon event; the target activities replace it with
 * `lasting`.
 */
const weekLong = every(7);
/**
 * `as const` keeps 'top' and 'none' as literal types, which a shared object would otherwise widen
 * to plain strings.
 */
const quiet = { menu: { place: 'top', lines: 2 }, popup: 'none' } as const;

/** Each reward is for the places up to its `otherparam`. */
const places = (ranges: readonly string[], more: Reward): Reward[] =>
  ranges.map((range, i) => {
    // Counts down to 1: with four ranges the first gets 4 and the last 1, so adding a range raises
    // the rewards of all those before it.
    const size = ranges.length - i;
    // For the first of four ranges that makes 4 star stones, 8 luck stones and 400 heavenly coins;
    // the last gets 1, 2 and 100.
    const gives = [starStones(size), luckStones(2 * size), heavenlyCoins(100 * size)];
    // '4-10' yields '10', and a single place such as '2' yields itself. `more` comes last, so the
    // level and power contests replace the range in `clientParam` by a text id, while the dragon
    // contests keep it.
    return { gives, clientParam: range, otherparam: range.split('-').at(-1), ...more };
  });

/**
 * Only who has as much is ranked. Level and power are those of the third evening (see `npm run bench -- week`), the dragon power is
 * that of three pieces.
 */
const least = { level: 145, power: 35_000, dragonPower: 1500, bosses: 5 };

/**
 * `key` forms the activity ids and the kind, such as `levelPlaces` and `levelContest`. Each
 * contest uses two text ids, `text` and the one after it, so a new entry must leave both free.
 */
const contests = [
  {
    key: 'level',
    name: '等级',
    placeholder: '{roleLv}',
    words: levelWords,
    goal: 'reachLevel',
    targets: [90, 100, 120],
    asked: least.level,
    text: 31_020,
  },
  {
    key: 'power',
    name: '战力',
    placeholder: '{target}',
    words: String,
    goal: 'reachPower',
    targets: [10_000, 30_000, 80_000],
    asked: least.power,
    text: 31_022,
  },
];

/**
 * Makes a pair of activities for each contest: targets that last, and a ranking that runs by the
 * week. Their sorts interleave by index: level gets 10 and 11, power 12 and 13.
 */
function contest({ key, name, words, goal, targets, asked, text }: (typeof contests)[number], i: number) {
  // Spread first in both activities, so that the targets can override `runs`.
  const shared = { ...atRankPlace, title: `${name}竞技`, runs: weekLong };
  // Targets show the text at `text + 1`, which words a goal, and the ranking the one at `text`.
  // `asked` is both printed in the first `about` and set as the need of the ranked rewards, so the
  // two cannot drift apart.
  return [
    ...activity({
      ...shared,
      id: `${key}Targets`,
      about: `上榜条件：${name}达到${words(asked)}`,
      kind: 'contestTargets',
      runs: lasting,
      dot: NEW_AT_RANK,
      more: { sort: 10 + 2 * i },
      subs: targets.map((target, step) => ({
        needs: { [goal]: target },
        gives: stepGifts(step),
        otherparam: target,
        clientParam: text + 1,
      })),
    }),
    ...activity({
      ...shared,
      id: `${key}Places`,
      about: `每七天按${name}排名，奖励通过邮件发放。`,
      kind: `${key}Contest`,
      more: { sort: 11 + 2 * i },
      subs: places(['1', '2', '3', '4'], { needs: { [goal]: asked }, clientParam: text }),
    }),
  ];
}

/**
 * `event` is spread last, so an entry may replace the weekly run, as the dragon targets do. Tab
 * and panel are left out of its type because they are set here.
 */
const dragonEvent = (tab: number, event: Omit<TimedEvent, 'tab' | 'panel'>) =>
  activity({ panel: GameEnum.OPEN_CARNIVAL_TARGET, tab, runs: weekLong, ...event });

/**
 * Places 4 to 10 share the smallest reward. The rules tip speaks of the first ten, so it must
 * change along with the last range.
 */
const RANGES = ['1', '2', '3', '4-10'];
/** The treasure hunt's great prizes lead, then come its dragon souls, and what else is rare. */
const [{ prizes }] = treasurePools;
/**
 * Only the first pool is read. At most three rare prizes follow, great ones left out since they
 * already lead. Each id is paired with a count of 1, whatever the pool holds.
 */
const hunted = [
  ...prizes.filter(({ isGreat }) => isGreat),
  ...prizes.filter(({ id }) => id === DRAGON_SOUL),
  ...prizes.filter(({ isRare, isGreat }) => isRare && !isGreat).slice(0, 3),
].map(({ id }) => [id, 1] as const);

/**
 * Joined with commas into one text, where the position is the title's index. Unnamed positions
 * must stay as empty strings, and no title may contain a comma.
 */
const titles = Array.from({ length: TitleIndex.SIEGE + 1 }, () => '');
titles[TitleIndex.DAILY_SPECIAL] = '限时折扣';
titles[TitleIndex.SIEGE] = '攻城战';

/**
 * The rules tip is joined by a backslash and an 'n' as two characters, not by a real line break.
 */
export default [
  ...contests.flatMap(contest),
  ...system({
    id: AT_RANK_SYSTEM,
    name: '冲榜竞技',
    level: LEVEL,
    icon: 'atRank',
    window: NEW_AT_RANK,
    ...quiet,
  }),

  ...dragonEvent(DragonTab.COMPETITION, {
    id: 'dragonPlaces',
    title: '龙装竞赛',
    about: `龙装战力达到${least.dragonPower}即可上榜`,
    kind: 'dragonContest',
    subs: places(RANGES, { needs: { reachDragonPower: least.dragonPower }, linkID: dragonSystems.raise }),
  }),
  ...dragonEvent(DragonTab.TARGETS, {
    id: 'dragonTargets',
    title: '龙装目标',
    about: '所穿龙装的战力达到目标即可领取',
    runs: lasting,
    dot: `${Long_Zhuang_Activity}_1`,
    subs: dragonTargets.map((power, step) => ({
      needs: { reachDragonPower: power },
      gives: [[DRAGON_SOUL, 10 * (step + 1)], ...stepGifts(step)],
      titleIcon: `power${power}`,
    })),
  }),
  ...dragonEvent(DragonTab.TREASURE, {
    id: 'dragonTreasure',
    title: '龙装寻宝',
    about: '寻秘境，得龙装',
    subs: [{ needs: { never: 1 }, gives: hunted, linkID: TREASURE_SYSTEM }],
  }),
  ...dragonEvent(DragonTab.BOSS_RANK, {
    id: 'dragonBosses',
    title: '首领排行',
    about: `每七天按击败稀有、深渊与福利首领的次数排名，满${least.bosses}次即可上榜`,
    kind: 'bossContest',
    subs: places(RANGES, { needs: { never: least.bosses } }),
  }),
  ...system({
    id: DRAGON_EVENT_SYSTEM,
    name: '龙装盛典',
    level: LEVEL,
    icon: 'dragonEvent',
    window: Long_Zhuang_Activity,
    tabs: ['龙装竞赛', '龙装目标', '龙装寻宝', '首领排行'].map((name, i) => ({
      id: DRAGON_EVENT_SYSTEM + 1 + i,
      name,
    })),
    ...quiet,
  }),

  ...contests.map(({ name, placeholder, text }) =>
    texts({
      [text]: placeholder === '{roleLv}' ? `${name}：${placeholder}` : `${name}：`,
      [text + 1]: `${name}达到<font color='{color}'>${placeholder}</font>`,
    }),
  ),
  texts({ 3236: '活动已结束', 3320: '我的排名', 3448: '我的', [TEXT_TITLES]: titles.join() }),
  tips({
    [TIP_BOSS_RANK_RULES]: [
      '1. 参与击败稀有、深渊或福利首领，每次获得奖励即计一次。',
      '2. 每七天结算一次，前十名的奖励通过邮件发放。',
    ].join('\\n'),
  }),
];
