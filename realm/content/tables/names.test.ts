import { expect, test } from 'vitest';
import { wordsOf } from '../../server/audit/sources';

/** Who alone reads what is said there. */
const DEVELOPERS = /src\/(app|core|net|world)\//;

/** One thing has one name. These were given up; a new text takes the name behind them. */
const givenUp: [was: RegExp, now: string, exceptIn?: RegExp][] = [
  // The ladder that is climbed by tasks, and the one that is paid for. 爵位 and 官职 are others.
  [/(?<!})\bV(IP)? ?[\d{]/, '侠名'],
  [/侠名历练|完成历练|历练值|历练 \+/, '侠名, and to climb it: 侠名晋升'],
  [/贵族/, '贵宾'],

  [/元宝重置|钻石重置/, '首充再享'],
  [/元宝回收/, '以物换元宝'],
  [/首领回收/, '战利品兑换'],
  [/秩序/, '侠义录'],
  [/药水/, '灵饮, and to drink one: 服药'],
  [/宠物/, '灵宠'],
  [/(?<!神)女神/, '神女'],
  [/行囊/, '背包'],
  [/宗门功勋令/, '贡献令'],
  [/镇魔塔|符文槽/, '符文塔, and its 孔位'],

  [/回收商人/, '收甲人老钱'],
  [/钻石/, '散宝财神'],
  [/小蓝蓝/, '蓝尾灵狐'],
  [/大爆/, '掉宝'],
  [/微端/, '桌面版', DEVELOPERS],
  [/激情|泡点/, '灵台聚气'],
  [/封魔台/, '屠魔台'],
  [/[主皇]城/, '王城'],
  [/皇榜/, '神榜'],

  [/[一-鿿] ?boss|boss ?[一-鿿]/i, '首领'],
  [/[一-鿿] ?buff|buff ?[一-鿿]/i, '状态', DEVELOPERS],
  [/挂机/, '自动战斗'],
  [/战斗力/, '战力'],
  [/气血/, '生命'],
  [/免伤/, '减伤'],
  [/施放距离/, '攻击距离'],

  [/追回/, '找回'],
  [/获得途径|途经/, '获取途径'],
  [/[邀申]请入门/, '入宗'],
  [/[一-鿿]: ?$/, '：', /src\/(app|core|net|world)\/|rows\/buff/],
];

test('no text that a player reads has a name that was given up', () => {
  const all = ['src', 'realm'].flatMap(wordsOf);
  const old = all.flatMap(({ file, words }) =>
    givenUp
      .filter(([was, , exceptIn]) => was.test(words) && !exceptIn?.test(file))
      .map(([, now]) => `${file}: ${words} (${now})`),
  );
  expect(all.length).toBeGreaterThan(20_000);
  expect(old).toEqual([]);
});
