// What courses, trials and targets ask for: each aim with its words, and the link that leads to where it is done.
import { TaskConditionType as Condition } from '../../../../src/core/tasks/TaskConditionType';
import { MATERIAL_COPIES_LINK } from '../materialCopies';
import { levelWords } from '../rebirths';
import { huntingGround } from './branch';
import { mainTask, story } from './story';

export interface Aim {
  text: string;
  type: number;
  subject: string;
  count: number;
  /** 0 for none. */
  link: number;
}

export const taskLinks = { bounty: 18, hunt: 1790, recycleTask: 1791, shop: 2501 } as const;

/** Where it is done, by what a task of an event asks for. */
export const linkFor = {
  [Condition.KILL]: taskLinks.hunt,
  [Condition.LEVEL]: taskLinks.hunt,
  [Condition.COPY]: MATERIAL_COPIES_LINK,
  [Condition.HAND_IN]: taskLinks.bounty,
  [Condition.PURCHASE]: taskLinks.shop,
  [Condition.SPEND]: taskLinks.shop,
} as const;

/** By the level from which tasks ask for them, the easiest first. Who is in the middle of a hunt goes on with it. */
const preys: [level: number, ...names: string[]][] = [
  [20, '赤瞳狼', '黑风山贼', '遗迹石卫', '洞穴蝠', '晶背蛛'],
  [30, '遗迹石卫', '洞穴蝠', '晶背蛛', '幽魂', '封门石卫'],
  [45, '洞穴蝠', '晶背蛛', '幽魂', '封门石卫', '铁鬃山彘'],
  [60, '铁鬃山彘', '赤焰狼', '噬根蟒', '初醒石俑', '拜石教徒'],
  [80, '初醒石俑', '拜石教徒', '殉洞尸兵', '缚魂蛛', '蚀光蝠'],
  [100, '拜石教徒', '殉洞尸兵', '缚魂蛛', '蚀光蝠', '王座石卫'],
];

/** Whom the five bounties, or guild tasks, of a level are about. */
export function preysFor(level: number) {
  const [, ...names] = preys.findLast(([from]) => from <= level)!;
  return names.map(huntingGround);
}

const aim = (text: string, type: number, count: number, link = 0, subject = ''): Aim => ({
  text,
  type,
  subject,
  count,
  link,
});

/** What counts only from now on says "again". */
export const aims = {
  level: (lv: number) => aim(`角色达到${levelWords(lv)}`, Condition.LEVEL, lv, taskLinks.hunt),
  /** Of any kind. */
  kills: (count: number) => aim(`再击败${count}只妖怪`, Condition.KILL, count, taskLinks.hunt),
  hunt(name: string, count: number) {
    const { id, link } = huntingGround(name);
    return aim(count > 1 ? `再击败${count}只${name}` : `再击败${name}`, Condition.KILL, count, link, id);
  },
  story(title: string) {
    const place = story.findIndex(({ id }) => String(id) === mainTask(title));
    return aim(`完成主线「${title}」`, Condition.MAIN_TASK, place + 1);
  },
  bounties: (count: number) =>
    aim(`再完成${count}次悬赏任务`, Condition.HAND_IN, count, taskLinks.bounty, 'bounty'),
  recycleTasks: (count: number) =>
    aim(`再完成${count}次回收任务`, Condition.HAND_IN, count, taskLinks.recycleTask, 'recycle'),
  recycle: (count: number) => aim(`再回收${count}件装备`, Condition.RECYCLE, count, RECYCLER_LINK),
  buy: (count: number) => aim(`在商城购买${count}件商品`, Condition.ZHI_XIAN_PURCHASE, count, taskLinks.shop),
};

/** Walks to the man who takes equipment in. */
export const RECYCLER_LINK = 1792;
