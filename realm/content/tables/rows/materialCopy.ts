/*
 * Expands the material dungeons into one row for each difficulty, and adds their tickets, quick
 * purchases, links, daily task and messages. Ticket, link and row all derive from the copy's id,
 * so a new copy in `materialCopies` gets its whole set without further entries, except its
 * nobility in `copyWithNoble`.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import { dailyTables, HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { materialCopyTables } from '../../../../src/modules/materialCopy/tables';
import { copyWithNoble } from '../../../../src/modules/materialCopy/terms';
import { color } from '../../../../src/ui/theme';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { entryTicket } from '../entryTicket';
import { cardLinkOf, difficultiesOf, MATERIAL_COPIES_LINK, materialCopies } from '../materialCopies';
import { marked, questions, rows, texts, tips } from '../rows';
import { quickBuy } from '../shelves';
import { type Link, links } from '../systems';
import { leadsTo } from '../usableItem';

/**
 * Free entries, written into the row of every difficulty.
 */
const FREE = 2;
/** The most that any nobility allows. */
const MOST_BOUGHT = 9;
/**
 * Gold for the first difficulty; it is multiplied by the difficulty's index.
 */
const DOUBLE_GOLD = 20;

/**
 * Takes only the last character of the copy's id, so two copies ending alike would share one
 * ticket.
 */
const ticketOf = (id: string) => `I200101${id.at(-1)}`;

/**
 * The common link to the dungeon page. The links for single copies spread it, replace the name and
 * add the copy's id as an extra.
 */
const toPage: Link = {
  name: '材料副本',
  icon: 'copy',
  system: GameEnum.ID_CAILIAOFUBEN,
  opens: [UIEnum.COPY_HALL, 2],
};

/**
 * Rewards and the double cost grow with `index`: at difficulty 3 a reward of 2 becomes 6 and the
 * double costs 60 gold. All difficulties of a copy take the same ticket. The daily task uses the
 * level of the first entry in `materialCopies`, so that list's order decides its condition.
 */
export default [
  rows(
    materialCopyTables.tbMaterialCopyData,
    materialCopies.flatMap((copy, place) =>
      difficultiesOf(copy).map(({ index, mapId, level }) => ({
        id: copy.id,
        childId: mapId,
        index,
        soft: place + 1,
        condition: 'checkLevel',
        conditionParam: String(level),
        reward: copy.reward.map(([itemId, count]) => `${itemId},${count * index}`).join(';'),
        intoCounts: FREE,
        doubleCost: DOUBLE_GOLD * index,
        buyCount: MOST_BOUGHT,
        magicParam: `${ticketOf(copy.id)},1`,
        conditionTime: '120000,60000',
      })),
    ),
  ),
  rows(
    propsTables.itemVos,
    materialCopies.map(({ id, name }) => ({
      ...entryTicket(ticketOf(id), name, 'materialTicket'),
      ...leadsTo(cardLinkOf(id)),
    })),
  ),
  ...materialCopies.map(({ id }) => quickBuy(ticketOf(id), 20, { noble: copyWithNoble[id], rise: 10 })),
  links({
    [MATERIAL_COPIES_LINK]: toPage,
    ...Object.fromEntries(
      materialCopies.map(({ id, name }) => [cardLinkOf(id), { ...toPage, name, extras: [id] }]),
    ),
  }),
  rows(dailyTables.huoyueduTaskVos, [
    {
      id: 21,
      name: '材料副本',
      taskMainType: HuoYueDuTaskMainEnum.MATERIALCOPY,
      taskType: 1,
      task_trace: GameEnum.LINK,
      task_trace_param: String(MATERIAL_COPIES_LINK),
      conditions: 'checkLv',
      condition_params: String(materialCopies[0].level),
      count: 4,
      add: 5,
      sort: 21,
      index: 21,
      preTask: '材料副本',
      icon: 'copy',
      describe: '通关或扫荡材料副本。',
    },
  ]),
  texts({
    2014: `剩余次数：${marked('{num}', color.enough)}`,
    3831: `剩余次数：${marked('{num}', color.short)}`,
    3713: '难度：{num}阶',
    3718: '剩余次数：{num}',
    3824: `当前难度：${marked('{num}阶')}`,
    3825: '{num}级开启下一阶',
    3826: `当前难度：${marked('{num}阶（最高）')}`,
    3850: '级开启',
  }),
  tips({
    233: '押镖途中不能进行此操作',
    603: '剩余次数不足',
    20102: '时间已到，挑战失败，未扣除次数',
    20103: '扫荡需要青铜特权',
  }),
  questions({ 761: '开通青铜特权即可扫荡副本，是否前往开通？' }),
];
