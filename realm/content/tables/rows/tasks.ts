/*
 * Builds the rows of the task table, both the story's main line and its side branches, with the
 * items, shop entry, links and texts that go with them. Each step of mainLine passes through
 * rowOf, which takes its goal from goalColumns and its pay from payOf and names the task that
 * follows. Side tasks are first made as small records by hunt, townHunt, climb and the errand
 * mapping, then handed to branch. Much of the experience is worked out from needExp, so a change
 * to the level curve moves the pay too.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import type { ItemVo } from '../../../../src/core/tables/ItemVo';
import type { Row } from '../../../../src/core/tables/record';
import { HURRY, Interrupt, Journey, type TaskBaseVo } from '../../../../src/core/tables/TaskBaseVo';
import { TaskConditionType as Condition } from '../../../../src/core/tasks/TaskConditionType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { BRONZE_BOX, GOLD_BOX, LUCK_STONE, SKILL_BOOK, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { iconFile, type ItemIcon } from '../../pictures/icons';
import { levelWords } from '../rebirths';
import { questions, rows, texts, tips } from '../rows';
import { shelve, shopLinks } from '../shelves';
import { links } from '../systems';
import { taskLinks } from '../tasks/aims';
import {
  branch,
  huntingGround,
  huntingGrounds,
  type Reward,
  rewardColumns,
  waysToLevel,
} from '../tasks/branch';
import { type Errand, errands, favours } from '../tasks/errands';
import { gatherables } from '../tasks/gatherables';
import { taskGuides } from '../tasks/guideSteps';
import { nameOf } from '../tasks/nameOf';
import { chapterPay } from '../tasks/pay';
import { armsBox, bookCase, POUCH, type Step } from '../tasks/Step';
import { mainLine, mainTask, sequels, story } from '../tasks/story';
import { theSeven } from '../tasks/theSeven';
import { townErrands, townHunts } from '../tasks/townErrands';
import { usableItem } from '../usableItem';
import { equipId, tierOf } from './equipment';
import { needExp } from './levels';
import { skillBook } from './skills';

/**
 * These constants are read while mainTasks is being built, so they must stand above it; the
 * functions may stand below, as they are hoisted.
 */
const { MOVE_NPC, MOVE_CAIJI, MOVE_FIND, MOVE_HUNT, ITEM_TIP_SHIYONG: USE } = GameEnum;
const { TRANSFER, AUTO_MOVE_KILL } = GameEnum;
/** Seconds for which a chapter's title stands. */
const CHAPTER_TIME = '2';

/** From the start to a level, or to a part of the way from it to the next. */
const expAt = (lv: number): number =>
  lv > 1 ? expAt(Math.ceil(lv) - 1) + Math.round(needExp(Math.ceil(lv) - 1) * (lv % 1 || 1)) : 0;

/**
 * The first kind of goal found wins, in the order kill, gather, find, errand, reach. A step with
 * none of them is a talk and must have `to`.
 */
function goalColumns({ to, kill, gather, find, reach, errand }: Step): Row<typeof TaskBaseVo> {
  // The third argument is a link's kind followed by its parameters. All parameters become strings,
  // as the columns hold text.
  const goal = (
    conditiontype: number,
    pars: unknown[],
    [link1, ...params]: readonly [string, ...unknown[]],
  ) => ({
    conditiontype,
    conditionpars: pars.map(String),
    link1,
    linkpars1: params.map(String),
  });
  // Riddles, errands and levels bring a whole sentence as `accept` and therefore set no prefix.
  const about = (taskPrefix: string, name = '') => ({ taskPrefix, accept: taskPrefix + name });
  if (kill) {
    // The ground gives both the prey's id to count and the way to it, so the goal and its link
    // can't point to different places.
    const { id, name, does } = huntingGround(kill[0]);
    return { ...goal(Condition.KILL, [id, kill[1]], does), ...about('击败', name) };
  }
  if (gather) {
    const { id, name } = gatherables[gather[0]];
    return { ...goal(Condition.GATHER, [id, gather[1]], [MOVE_CAIJI, id]), ...about('收集', name) };
  }
  if (find) {
    const idOf = (thing: keyof typeof gatherables) => gatherables[thing].id;
    // An entry of `what` is one thing or a list of things that will do equally well; both become a
    // list of ids.
    const ids = find.what.map((one) => [one].flat().map(idOf));
    // Decoys join the things to look for here but stay out of `wanted`, so finding one doesn't
    // count.
    const way = [MOVE_FIND, find.hint, ...ids.flat(), ...(find.decoys ?? []).map(idOf)] as const;
    // With a or b for the first entry and c for the second this gives "a|b,c", and the number
    // needed is 2: entries are counted, not ids.
    const wanted = ids.map((some) => some.join('|')).join();
    // Without a time limit `seconds` is undefined, and spreading that below adds no columns.
    const [seconds] = find.within ?? [];
    return {
      ...goal(Condition.FIND, [wanted, ids.length], way),
      accept: find.riddle,
      ...(seconds && { magic: HURRY, magicPars: [String(seconds)] }),
    };
  }
  if (errand) {
    const { text, deed, link } = errands[errand];
    return { ...goal(Condition.TRIED, [deed, 1], [GameEnum.LINK, link]), accept: text };
  }
  if (reach) {
    // The level is the goal, and the prey is where the link leads to earn it.
    const [lv, prey] = reach;
    return {
      ...goal(Condition.LEVEL, [lv], [GameEnum.LINK, huntingGround(prey).link]),
      accept: `提升到${levelWords(lv)}`,
      pushActionMobile: waysToLevel(prey, lv),
    };
  }
  return { ...goal(Condition.TALK, [to, 1], [MOVE_NPC, to]), ...about('拜访', nameOf(to!)) };
}

/**
 * A step pays the experience between two points of the level curve. Levels may be fractions: from
 * 2 to 2.5 it is half of needExp(2). The first step counts from level 1.
 */
function payOf(i: number): Reward {
  const { id, lv, reach, items } = mainLine[i];
  // A step that asks for a level counts from that level, not from the step before: the player has
  // earned the way there himself. A step without `lv` needs an entry in chapterPay under its id.
  return lv ? { exp: expAt(lv) - expAt(reach?.[0] ?? mainLine[i - 1]?.lv ?? 1), items } : chapterPay[id]!;
}

/**
 * Each variant in `after` becomes a row of its own, with the step's fields beneath its own. It
 * keeps the index i, and so the step's place in the order, its pay and its successor.
 */
const mainTasks = mainLine.flatMap((step, i) =>
  [step, ...Object.values(step.after ?? {}).map((one) => ({ ...step, ...one }))].map((one) => rowOf(one, i)),
);

function rowOf(step: Step, i: number): Row<typeof TaskBaseVo> {
  const { title, to, talk, chapter, isFar } = step;
  // Undefined for the first step, which the lookup of `isSequel` below has to bear.
  const before = mainLine[i - 1];
  const [rewardIF, rewardPars] = rewardColumns(payOf(i));
  // Looks up the main step's id, not the variant's. Where a sequel is listed the chain stops with
  // '0', as it does at the end, and the following row is marked as the sequel.
  const next = sequels[mainLine[i].id] ? undefined : mainLine[i + 1];
  return {
    id: String(step.id),
    sortID: i + 1,
    next: next ? mainTask(next.title) : '0',
    isSequel: !!sequels[before?.id],
    title,
    ...goalColumns(step),
    completed: title,
    npc: to,
    talk,
    ...(to && { link2: MOVE_NPC, linkpars2: [String(to)] }),
    acceptInterrupt: chapter ? [[Interrupt.PICTURE, `chapter${chapter}`, CHAPTER_TIME]] : [],
    autoTransfer: isFar && Journey.CARRIED,
    guides: taskGuides[title],
    rewardIF,
    rewardPars,
  };
}

/** Of a level. */
const HUNT_PAY = 0.6;
/**
 * The share of a level's experience paid for an errand that has a level of its own.
 */
const ERRAND_PAY = 0.25;

/**
 * Rounds to tens: a share of 617 becomes 620.
 */
const partOf = (level: number, share: number) => Math.round((needExp(level) * share) / 10) * 10;

/** `levels`: what it pays. */
function hunt(
  no: number,
  title: string,
  name: string,
  count: number,
  level: number,
  item: [string, number],
  levels = 0.5,
) {
  // The prey's name has to be known to huntingGround, which supplies both what is counted and
  // where the link leads.
  const { id, link } = huntingGround(name);
  // For level 10 that is half of needExp(10) and 2000 money, unless `levels` says otherwise.
  const reward = { exp: partOf(level, levels), money: level * 200, items: [item] };
  const more = { completetask: '已完成，点此领奖' };
  return { no, title, text: `击败${name}`, goal: [id, count], level, link, reward, more };
}

/** To the prey of later chapters he is carried: on foot it would be a minute, each time. */
function wayTo({ id, does, isOfStory }: (typeof huntingGrounds)[number]): [string, ...(string | number)[]] {
  // Leaves out the first word of the walking link and keeps what follows it. At most three of
  // those parameters go behind AUTO_MOVE_KILL. The ground's id must have a row among the
  // transfers.
  const [, ...place] = does;
  return isOfStory ? [TRANSFER, id, AUTO_MOVE_KILL, ...place.slice(0, 3)] : [...does];
}

/** What somebody in the town asks for, behind a part of the story. */
const askedFor = ({
  behind,
  place,
  of,
  asks,
  thanks,
  end,
}: (typeof townErrands | typeof townHunts)[number]) => ({
  conditions: ['checkTask'],
  conditionParams: [behind],
  completetask: `${end}，点此领奖`,
  extraParam: String(of),
  talk: `${asks}|${thanks}`,
  sort: place,
});

/**
 * Conditions and their parameters are matched by position, so both lists grow together. It returns
 * new lists and leaves those of askedFor as they were.
 */
const also = (
  { conditions, conditionParams }: ReturnType<typeof askedFor>,
  code: string,
  param: string | number,
) => ({
  conditions: [...conditions, code],
  conditionParams: [...conditionParams, String(param)],
});

/**
 * Unlike hunt, it returns no `level`: the level becomes a second condition beside the story task,
 * giving checkTask with `behind` and checkLevel with `level`.
 */
function townHunt(one: (typeof townHunts)[number]) {
  const { no, title, deed, prey, count, level, items } = one;
  const { id, link } = huntingGround(prey);
  const asked = askedFor(one);
  // The order matters: the longer lists from `also` must replace those in `asked`.
  const more = { ...asked, ...also(asked, 'checkLevel', level) };
  const reward = { exp: partOf(level, HUNT_PAY), money: level * 200, items };
  return { no, title, text: deed + prey, goal: [id, count], link, reward, more };
}

/**
 * Each climb carries level 8, whatever it asks for. Money follows the goal, so level 12 brings
 * 6000, while gold is set by hand.
 */
const climb = (no: number, title: string, lv: number, gold: number, prey: string) => ({
  no,
  title,
  text: '提升等级',
  goal: [lv],
  level: 8,
  reward: { gold, money: lv * 500 },
  more: { pushActionMobile: waysToLevel(prey, lv) },
});

/**
 * The places that equipId takes for the two pieces in a box.
 */
const [WEAPON, ARMOUR] = [1, 3];
const BOX = 5;

/** A box that holds something else for each job. */
function jobBox(
  row: Row<typeof ItemVo>,
  icon: ItemIcon,
  holds: (job: number) => string[],
): Row<typeof ItemVo> {
  // The row is spread last, so a box may replace any of these defaults, as the book cases do with
  // useMagicProId. Contents are joined by commas within a job and by semicolons between jobs:
  // "w1,a1;w2,a2;w3,a3". The order of jobs 1 to 3 carries the meaning.
  return {
    icon: iconFile(icon),
    dropicon: iconFile(icon),
    mainType: 4,
    subType: BOX,
    maxNum: 1,
    use: 1,
    useMenus: [String(USE)],
    autoUseTip: 1,
    useMagicProId: 'M_JobItems',
    useMagicPropar: [1, 2, 3].map((job) => holds(job).join()).join(';'),
    ...row,
  };
}

/**
 * One box for each of six tiers. Name and quality come from the tier, and from quality 3 on the
 * box looks richer.
 */
const armsBoxes = [1, 2, 3, 4, 5, 6].map((tier) => {
  const { name, quality } = tierOf(tier);
  const des = `打开后获得本职业的${name}武器与${name}衣甲各一件。`;
  const row = { id: armsBox(tier), name: `${name}兵甲匣`, des, quality };
  return jobBox(row, quality < 3 ? 'woodenBox' : 'treasureBox', (job) =>
    [WEAPON, ARMOUR].map((at) => equipId(job, at, tier)),
  );
});

const bookCases = ['上', '中', '下'].map((volume, i) => {
  // The three volumes stand for slots 2, 3 and 4, and the slot serves as the quality too.
  const slot = i + 2;
  const row = {
    id: bookCase(slot),
    name: `师门秘籍·${volume}`,
    des: '打开后研读本职业的一本技能书，习得其中的技能；已习得则换得武学残页。',
    quality: slot,
    useMagicProId: 'M_ReadJobBook',
  };
  return jobBox(row, 'rareSkillBook', (job) => [skillBook(job, slot)]);
});

const POUCH_CELLS = 20;
/**
 * Bounds the uses of the item itself, 200 cells in all. The mall's lifetime limit is this number
 * less the story's pouches, so adding one to the story lowers what the mall sells.
 */
const MOST_POUCHES = 10;
/** The mall sells the others: nobody pays for one that he can't use. */
const POUCHES_OF_THE_STORY = story.flatMap(({ items = [] }) => items).filter(([id]) => id === POUCH).length;

/**
 * The description is put together from the same two constants as the effect, so text and numbers
 * change together.
 */
const pouch = usableItem({
  id: POUCH,
  name: '乾坤袋',
  des: `袋里自有乾坤。使用后背包增加${POUCH_CELLS}格，最多可使用${MOST_POUCHES}次。`,
  icon: 'purse',
  quality: 3,
  mainType: 4,
  subType: PropTypeEnum.WAREHOURSE,
  useCountLife: MOST_POUCHES,
  autoUseTip: 1,
  batch: 1,
  useMagicProId: 'M_BagCells',
  useMagicPropar: String(POUCH_CELLS),
});

/** Together the first ones lead from the end of the first evening's chapter to the next. */
const ERRAND_EXP = Math.round(
  (expAt(theSeven[0].level) - expAt(story.find(({ endsChapter }) => endsChapter)!.lv)) /
    townErrands.filter(({ level }) => !level).length,
);

export default [
  rows(userTables.taskVos, mainTasks),
  rows(propsTables.itemVos, [...armsBoxes, ...bookCases, pouch]),
  shelve('mall', POUCH, 150, {
    limit: { ever: MOST_POUCHES - POUCHES_OF_THE_STORY },
    when: { checkLevel: 30 },
  }),

  branch(Condition.ZHI_XIAN_KILL, [
    hunt(1, '为民除害', '灰狼', 6, 10, [STONE, 3]),
    hunt(2, '遗迹探秘', '遗迹石卫', 8, 18, [SKILL_PAGE, 3]),
    hunt(3, '斩草除根', '黑风山贼', 12, 22, [BRONZE_BOX, 1], 0.75),
    hunt(4, '晶丝结网', '晶背蛛', 12, 28, [LUCK_STONE, 1]),
    hunt(5, '余烬未熄', '封门石卫', 15, 40, [GOLD_BOX, 1], 0.7),
    hunt(6, '林火再起', '赤焰狼', 20, 52, [STAR_STONE, 2], 1),
    hunt(7, '除恶务尽', '拜石教徒', 20, 64, [SKILL_BOOK, 1], 0.9),
    hunt(8, '长夜将明', '蚀光蝠', 20, 78, [GOLD_BOX, 2], 1),
    ...townHunts.map(townHunt),
  ]),
  branch(Condition.ZHI_XIAN_LEVEL, [
    climb(1, '初窥门径', 12, 20, '灰狼'),
    climb(2, '登堂入室', 25, 30, '黑风山贼'),
    climb(3, '炉火纯青', 45, 50, '封门石卫'),
    climb(4, '一代宗师', 60, 100, '噬根蟒'),
    climb(5, '返璞归真', 80, 150, '缚魂蛛'),
    climb(6, '破茧之始', 101, 150, '无灯怨魂'),
    climb(7, '脱胎换骨', 120, 200, '守梦石卫'),
    climb(8, '再破天关', 146, 200, '玄纹妖蟒'),
    climb(9, '一览众山', 170, 250, '吞月妖狼'),
    climb(10, '三破天关', 191, 300, '太虚石卫'),
    climb(11, '更上层楼', 215, 300, '太虚石卫'),
    climb(12, '四破天关', 236, 350, '太虚石卫'),
    climb(13, '登峰造极', 260, 400, '太虚石卫'),
  ]),
  branch(Condition.ZHI_XIAN_PURCHASE, [
    {
      no: 1,
      title: '添置行装',
      text: '在商城购买一次',
      goal: [1],
      level: 14,
      link: shopLinks.mall,
      reward: { exp: needExp(14), money: 5000 },
    },
  ]),
  branch(
    Condition.ZHI_XIAN_TRIED,
    townErrands.map((one) => {
      // An errand with a level pays a quarter of that level's experience. Those without one share
      // a fixed stretch of the curve equally, so adding another makes each of them pay less.
      const { no, title, errand, items, level } = one;
      // Favours are spread last and win where both have the same key.
      const { text, deed, link, when }: Errand = { ...errands, ...favours }[errand];
      const exp = level ? partOf(level, ERRAND_PAY) : ERRAND_EXP;
      const asked = askedFor(one);
      // An errand with `when` has to meet that condition as well as the story task it stands
      // behind.
      const more = when ? { ...asked, ...also(asked, when, '') } : asked;
      return { no, title, text, goal: [deed, 1], link, reward: { exp, items }, more };
    }),
  ),
  links({ [taskLinks.hunt]: { name: '合适的猎场', icon: 'task', does: [MOVE_HUNT] } }),
  links(
    Object.fromEntries(
      huntingGrounds.map((ground) => [ground.link, { name: ground.name, icon: 'task', does: wayTo(ground) }]),
    ),
  ),

  texts({ 3662: '【主线】', 3858: '悬赏任务' }),
  tips({
    741: '目标就在附近',
    17001: '离{name}太远了，走近些再说',
    17003: '次序乱了，从头再来',
  }),
  questions({ 17002: '{hint}' }, { yes: 84, no: 85 }),
  questions({ 17005: '下一回“{title}”，{when}\n睡前还来得及：\n{deeds}' }, { yes: 86, no: 87 }),
];
