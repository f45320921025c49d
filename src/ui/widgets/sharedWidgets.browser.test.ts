/*
 * Drives the small shared widgets on a real test stage and checks what a player would see, hear of
 * or pay. The tests share one hand-moved clock, one purse and one bag; the models given in
 * beforeAll read these, so a test changes a number, sends the matching message or lets time pass,
 * and then looks at the widget. Stage, content and models have to be ready, in that order, before
 * a widget is built. After each test the stage is emptied, and listeners or timer entries that a
 * widget left behind fail the test.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { standIns } from '../../core/helpers/goods';
import { itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Image } from '../../kit/display/Image';
import { Label } from '../../kit/display/Label';
import { box, build, type Layout } from '../../kit/display/layout';
import { List } from '../../kit/display/List';
import { Node } from '../../kit/display/Node';
import { line } from '../../kit/host/line';
import type { Stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { hasRedDot } from '../hongdian/redDot';
import { fakeContent } from '../testing/fakeContent';
import { attributeLines } from './attributeLines';
import { AwaitedAnswer } from './AwaitedAnswer';
import { claimButton, ClaimStatus } from './ClaimButton';
import { costRow } from './CostRow';
import { countDown } from './CountDown';
import { CountDownTimer } from './CountDownTimer';
import { currencyOf } from './currency';
import { emptyNote } from './EmptyNote';
import { GoodsCell } from './GoodsCell';
import { payButton } from './PayButton';
import { price } from './Price';
import { rankList } from './RankList';
import { rewardRow } from './RewardRow';
import { starRow } from './StarRow';
import { taskList } from './TaskList';

let stage: Stage;
/**
 * One clock for the timer and for the server time. It runs on from test to test, so times are
 * written relative to it.
 */
let time = 1e9;
/**
 * The timer takes the new absolute time, not the step, so the sum is made and stored before the
 * call.
 */
const pass = (ms: number) => timer.update((time += ms));

/**
 * The user model holds this very object, so the tests change it in place. Before each test gold is
 * 10 and bindMoney 100; the others stay 0 and are short at any price above that.
 */
const userData = { gold: 0, bindMoney: 0, money: 0, heavenlyCoin: 0, familyMoney: 0, points: 0 };
/**
 * Counts by item id. Only I1 is set again before each test; what a test puts under another id
 * stays.
 */
const bag: Record<string, number> = {};
const tips = { showTip: vi.fn(), showFastBuy: vi.fn() };
const topUp = vi.fn();
const props = {
  fast_coin_id: 'coinBag',
  TOPUP_ITEM: 'voucher',
  fastTdb_id: 'exchange',
  // An id the bag has never held counts as 0, not undefined.
  getPropCount: (id: string) => bag[id] ?? 0,
  getPropVoByID: () => undefined,
  isInwear: () => 1,
  // Room for two pieces: a claim of three has to be refused.
  checkBagCellNum: (gains: readonly unknown[]) => gains.length <= 2,
};

beforeAll(async () => {
  stage = await testStage();
  await fakeContent();
  giveModels({
    props,
    tips,
    user: {
      userData,
      topUp,
      topUpVo: { 7: { id: 30, index: 7 } },
      // Goes through the same spy as the other tips, so one list of calls shows them all in order.
      diamondNotEnoughTip: () => tips.showTip(153),
    },
  });
  // The texts that the expectations below look for, under the ids by which they are asked.
  Object.assign(Lang.all, {
    1070: '天',
    2010: '领取',
    3254: '虚位以待',
    3317: '进行中',
    3331: '万',
    3393: '未上榜',
    3527: '亿',
  });
  // Moments given to until() are server times, so they must move together with the timer.
  vi.spyOn(Global, 'serverTime', 'get').mockImplementation(() => time);
  pass(0);
});
// Clearing forgets the calls but keeps the implementations, so the spied server time still
// answers.
beforeEach(() => {
  vi.clearAllMocks();
  Object.assign(userData, { gold: 10, bindMoney: 100 });
  bag.I1 = 3;
});
afterEach(() => {
  stage.removeChildren();
  // Whatever a test has shown has left nothing behind.
  expect(MessageManager.dispatcher.listeners.has(EventEnum.BAG_CHANGE)).toBe(false);
  // Entries of other callers may stay; those of a node or a count-down would go on running for
  // something that is off the stage.
  expect(
    timer.entries.filter(({ caller }) => caller instanceof CountDownTimer || caller instanceof Node),
  ).toEqual([]);
});

const put = <N extends Node>(layout: Layout<N>) => stage.addChild(build(layout));
/**
 * The point lies 5 pixels inside the node's own corner, so the node may stand anywhere but must be
 * larger than that.
 */
const click = (node: Node) => pointer(stage).click(node.localToGlobal(5, 5));
/**
 * The texts that can be seen, in the order of the children. A hidden node hides its whole branch,
 * and empty labels are dropped.
 */
const textsOf = (node: Node): string[] =>
  !node.visible ? [] : node instanceof Label ? [node.text].filter(Boolean) : node.children.flatMap(textsOf);

test('a button whose answer is missing opens again, but not while the line only stalls', () => {
  const answers: (() => void)[] = [];
  // Keeps the callback instead of calling it, so the test decides when the line has answered.
  const asked = vi.spyOn(line, 'whenAnswered').mockImplementation((ready) => void answers.push(ready));
  const answer = new AwaitedAnswer();
  answer.begin();
  pass(9000);
  // Nine seconds make it ask the line once, but do not open it by themselves.
  expect([answer.isWaiting, answers.length]).toEqual([true, 1]);
  answers[0]();
  expect(answer.isWaiting).toBe(false);
  // Later tests need the real line again.
  asked.mockRestore();
});

describe('a count-down', () => {
  test('changes on the second, ends once, and a second later when the same time is set again', () => {
    const label = put(countDown({ format: 'seconds', pattern: '{time}后关闭', endText: '完' }));
    const end = vi.fn();
    label.until(time + 2300, end);
    // Each step passes time and then reads the text. Of 2300 ms there remain 2300, 2001, 2000,
    // 1000, 1 and 0, and a begun second counts as whole: 3, 3, 2, 1, 1, then the end text.
    const seen = [0, 299, 1, 1000, 999, 1].map((ms) => (pass(ms), label.text));
    expect(seen).toEqual(['3秒后关闭', '3秒后关闭', '2秒后关闭', '1秒后关闭', '1秒后关闭', '完']);
    // The window refreshes with the answer to what its end has asked.
    label.until(time, end);
    // The time set again is already over. The end must wait a full second, or a window that
    // refreshes on it would ask again without a pause.
    pass(999);
    expect(end).toHaveBeenCalledOnce();
    pass(1);
    // Five seconds more bring no third call.
    pass(5000);
    expect(end).toHaveBeenCalledTimes(2);
  });

  test('stands still while it is held', () => {
    // The box is there to be on the stage as the owner of the timer.
    const [node, seen, end] = [put(box({ width: 9, height: 9 }, [])), vi.fn(), vi.fn()];
    const count = new CountDownTimer(node, seen);
    let isHeld = false;
    // Held is asked as a function, so changing the variable is enough.
    count.isHeld = () => isHeld;
    count.start(2, end);
    pass(1000);
    isHeld = true;
    for (let second = 0; second < 9; second++) pass(1000);
    isHeld = false;
    // Nine held seconds have passed, yet the last number told is still 1 and the end has not come.
    // The one second left runs after the release.
    expect([seen.mock.lastCall, end.mock.calls]).toEqual([[1], []]);
    pass(1000);
    expect(end).toHaveBeenCalledOnce();
  });

  test('catches up after the page was hidden', () => {
    const label = put(countDown({}));
    label.start(2 * 86_400 + 65);
    // One single update of a minute: 172,865 seconds less 60 leave two days and 5 seconds.
    // Counting one second for each update would leave 64.
    pass(60_000);
    expect(label.text).toBe('2天 00:00:05');
  });

  test('waits for the stage, and is over when it leaves', () => {
    const ui = build(box({}, [countDown({ name: 'label' })]));
    const end = vi.fn();
    // This moment is already past, but the label is not on the stage yet, so the end is not told.
    ui.label.until(time - 1, end);
    pass(100);
    expect(end).not.toHaveBeenCalled();
    stage.addChild(ui);
    pass(16);
    ui.label.start(5, end);
    // Taken off and put back at once. The count of five seconds does not survive that, so the
    // single call at the end is the one from the first count.
    stage.addChild(ui.removeSelf());
    pass(9000);
    expect(end).toHaveBeenCalledOnce();
  });
});

test('each currency tells in its own way that it is short', () => {
  // A check that fails also tells the player, so these seven calls leave three tips and four
  // offers to buy.
  for (const kind of [1, 2, 3, 4, 5, 6, '_I1']) expect(currencyOf(kind).check(1000)).toBe(false);
  expect(tips.showTip.mock.calls.map(([id]) => id)).toEqual([153, 92, 856]);
  expect(tips.showFastBuy.mock.calls.map(([id]) => id)).toEqual([
    'coinBag',
    'exchange',
    standIns.money,
    'I1',
  ]);
  // A number, a consume type and an item id may all name the same money, here the 100 of
  // bindMoney.
  expect(['2', 'consumMoney', standIns.bindMoney].map((kind) => currencyOf(kind).held)).toEqual([
    100, 100, 100,
  ]);
});

test('who holds just the price can pay it', () => {
  expect([10, 11].map((price) => currencyOf(1).check(price))).toEqual([true, false]);
});

test('amounts are never rounded up', () => {
  // 199,999 is 19.9999万 and reads 19.9万; 129,999,999 is 1.29999999亿 and reads 1.2亿. Rounding up
  // would promise more than is there.
  const amounts = [99_999, 100_000, 199_999, 99_999_999, 129_999_999];
  expect(amounts.map(amountText)).toEqual(['99999', '10万', '19.9万', '9999万', '1.2亿']);
});

test('a purse follows the money, also across a time off the stage', () => {
  const purse = put(price({}));
  purse.showHeld(1);
  userData.gold = 20;
  // The purse reads the money again on this message, not by watching the number.
  MessageManager.event(EventEnum.UPDATE_ROLE_ATTRI);
  expect(purse.text).toBe('20');
  purse.removeSelf();
  userData.gold = 30;
  // No message was sent for the 30, so the purse must read it when it comes back to the stage.
  expect(stage.addChild(purse).text).toBe('30');
  // A price of nothing is not what he holds.
  purse.show(1, 0);
  // The gold stands at 30, so a 0 taken for a missing price would show 30.
  expect(purse.text).toBe('0');
});

test('a cost row pays only what is held in full, and glows while it is', () => {
  const row = put(costRow({ label: 'go' }));
  const pay = (row.onPay = vi.fn());
  // No cost yet is not the same as none.
  click(row.button);
  // Types and values are matched by position. I1 and _I1 are the same item for the sum: 2 and 2
  // make 4, while the bag holds 3. The 100 bindMoney is just enough.
  row.show('consumItem;checkLevel;consumMoney;consumItem;consumItemWear', 'I1,2;999;100;_I1,2;E1,1');
  click(row.button);
  // The offer is for the one missing piece. It stands alone in the list, so the click before any
  // cost was shown did nothing.
  expect([hasRedDot(row.button), pay.mock.calls, tips.showFastBuy.mock.calls]).toEqual([
    false,
    [],
    [['I1', 0, 1]],
  ]);
  bag.I1 = 4;
  // With the fourth piece the row has to look again, and this message makes it do so.
  MessageManager.event(EventEnum.BAG_INIT);
  click(row.button);
  expect([hasRedDot(row.button), pay.mock.calls.length]).toEqual([true, 1]);
  // The glow needs both the cost and the permission.
  row.isAllowed = false;
  expect(hasRedDot(row.button)).toBe(false);
  // Three times 5 is 15, against 10 gold.
  row.show('consumGold', '5', 3);
  expect(row.isEnough).toBe(false);
});

test('a double click pays or claims once', () => {
  const pay = stage.addChild(build(payButton({})));
  pay.show(7);
  pointer(stage).doubleClick({ x: 20, y: 20 });
  expect(topUp).toHaveBeenCalledOnce();
  // Who can pay is asked first.
  bag.voucher = 30;
  pointer(stage).click({ x: 20, y: 20 });
  // The second click does not raise the count of topUp: with vouchers in the bag a tip comes up
  // instead, and its third argument is 30.
  expect([topUp.mock.calls.length, tips.showTip.mock.lastCall?.[2]]).toEqual([1, 30]);
  // The next widgets are clicked at the same place, so each one has to leave before the next
  // comes.
  pay.removeSelf();
  const buy = vi.fn();
  const goods = stage.addChild(new GoodsCell());
  // A price of 1 is within the 10 gold, so the click gets as far as buy.
  goods.dataSource = { rewards: ['e_AddMoney', '5'], cost: { currency: 'consumGold', price: 1, buy } };
  pointer(stage).doubleClick(goods.btn_buy.localToGlobal(20, 20));
  expect(buy).toHaveBeenCalledOnce();
  goods.destroy();
  const reward = put(claimButton({}));
  const claim = vi.fn();
  reward.show({ status: ClaimStatus.CLAIMABLE, claim });
  pointer(stage).doubleClick({ x: 20, y: 20 });
  expect(claim).toHaveBeenCalledOnce();
});

test('rewards are merged, and stand in the middle unless they fill the row', () => {
  const row = put(rewardRow({ width: 200 }));
  const cells = row.children.find((child) => child instanceof List)!;
  // I1 comes twice, 2 and 3, and makes 5; e_AddMoney and M_Money are one currency, 5 and 6, and
  // make 11. The unknown type is dropped together with its value.
  row.show('e_AddItem;e_AddMoney;e_AddItem;M_Money;e_Unheard', 'I1,2;5;I1,3;6;1');
  expect(row.items.map(({ id, count, bind }) => [id, count, bind])).toEqual([
    ['I1', 5, true],
    [standIns.bindMoney, 11, false],
  ]);
  // The margin on the left equals the one on the right.
  expect(cells.x).toBe(200 - cells.x - cells.width);
  // An item without a count is still an item, but the empty piece after the last semicolon is not:
  // four in all. They do not fit into 200, so the list starts at 0 and scrolls.
  row.showItems('I1,1;I2,1;I3;I4,1;');
  expect([row.items.length, cells.x, cells.width, cells.scrollBar.max > 0]).toEqual([4, 0, 200, true]);
  // A little too many shrink, so that no count is cut at the edge.
  row.width = 260;
  // Scaled, the four cells fill exactly 260 and nothing is left to scroll.
  expect([Math.round(cells.width * cells.scale), cells.scrollBar.max]).toEqual([260, 0]);
  row.showItems('');
  expect(cells.cells).toEqual([]);
});

test.each([
  [ClaimStatus.RUNNING, 1, 'go'],
  [ClaimStatus.CLAIMABLE, 2, 'claim'],
  [ClaimStatus.CLAIMABLE, 3, ''],
  [ClaimStatus.CLAIMED, 1, ''],
])('a click on a reward of status %i and %i pieces does "%s"', (status, pieces, expected) => {
  const control = put(claimButton({}));
  let done = '';
  const gains = ['E1', 'E2', 'E3'].slice(0, pieces).map((id) => itemInfo(id));
  // Both handlers are always given, so the status and the room in the bag decide which one runs.
  control.show({ status, gains, claim: () => (done += 'claim'), go: () => (done += 'go') });
  click(control);
  // The dot follows the status alone: it stays on the claim of three pieces, though the bag has no
  // room for them.
  expect([done, hasRedDot(control.button)]).toEqual([expected, status === ClaimStatus.CLAIMABLE]);
});

test('attributes read as ranges and rates, with 0 for what a level lacks', () => {
  const { MIN_ATK, MAX_ATK, HURT_RATIO, MB_LEVEL } = PropertyType;
  // The range takes its name from the lower attribute; the upper one has no entry here. Show type
  // 0 keeps an attribute out of the lines.
  Object.assign(AttributeModel.instance.attInfo, {
    [MIN_ATK]: { attName: '攻击', showType: 1 },
    [HURT_RATIO]: { attName: '增伤', showType: 2, convertRate: 1 },
    [MB_LEVEL]: { showType: 0 },
  });
  const level = (values: Record<string, number>) =>
    Object.entries(values).map(([key, value]) => ({ key, value }));
  const now = level({ [MAX_ATK]: 9, [MB_LEVEL]: 1 });
  // The current level has no MIN_ATK and no HURT_RATIO, so they read as 0: "0-9" and "0%". The
  // rate 0.07 becomes 7%.
  expect(attributeLines(now, level({ [MIN_ATK]: 2, [MAX_ATK]: 12, [HURT_RATIO]: 0.07 }))).toEqual([
    { name: '攻击', now: '0-9', next: '2-12' },
    { name: '增伤', now: '0%', next: '7%' },
  ]);
  // Without a next level that side stays empty, and an attribute found only there has no line.
  expect(attributeLines(now)).toEqual([{ name: '攻击', now: '0-9', next: '' }]);
});

test('a ranking has vacancies that cannot be picked, the own line, and a note when it is empty', () => {
  const ranks = put(rankList({ width: 500, height: 500, columns: ['名字', '战力'] }));
  const rows = ranks.children[0].children.find((child) => child instanceof List)!;
  // Out of order on purpose: the list must sort by place.
  const entries = [
    { place: 4, texts: ['丁', 7], id: 'd' },
    { place: 1, texts: ['甲', 9], id: 'a' },
  ];
  const picked: string[] = [];
  ranks.show({
    entries,
    places: 2,
    own: { place: 0, texts: ['我', 1] },
    onPick: ({ id }) => picked.push(id),
  });
  // Two places are promised, so the second is shown as vacant. The missing third is not, and the
  // fourth still follows.
  expect(rows.cells.map(textsOf)).toEqual([['甲', '9'], ['虚位以待'], ['4', '丁', '7']]);
  expect(textsOf(ranks.getChildByName('row_own')!)).toEqual(['未上榜', '我', '1']);
  // The vacancy is clicked too, but must not reach onPick.
  rows.cells.forEach(click);
  expect(picked).toEqual(['a', 'd']);
  ranks.show({ entries: [] });
  // Without an own entry the line of the last show is gone as well.
  expect(textsOf(ranks)).toEqual(['排名', '名字', '战力', expect.stringContaining('无人上榜')]);
});

test("a player's name brings no markup into a text", () => {
  Lang.all[1] = "<a href='x'>{name}</a>{lv}";
  // The name loses its angle brackets and ampersands, and a placeholder inside it is not filled.
  // The link of the text itself stays whole.
  expect(Lang.getSafe(1, '<img src=a>&lt;{lv}', 3)).toBe("<a href='x'>img src=alt;{lv}</a>3");
});

test('a spark that arrives late undoes no newer count, and one that never arrives is not lost', () => {
  const stars = stage.addChild(build(starRow({})));
  const from = stage.addChild(new Node());
  // 1.2 seconds in steps of 20 ms, so that the sparks move along instead of jumping to the end at
  // once.
  const letFly = () => Array.from({ length: 60 }, () => pass(20));
  stars.kindle(3, { from });
  // The count rises when the sparks arrive, not when they leave.
  expect(stars.count).toBe(0);
  letFly();
  expect(stars.count).toBe(3);
  stars.kindle(10, { from });
  // Set while the sparks for 10 are in the air; their arrival must leave the 1 alone.
  stars.show(1);
  letFly();
  expect(stars.count).toBe(1);
  stars.kindle(2, { from });
  stars.removeSelf();
  // Leaving the stage cuts the flight short, so the count is taken over at once.
  expect(stars.count).toBe(2);
});

test('a star bursts where it is about to be lit', () => {
  const stars = stage.addChild(build(starRow({})));
  // Shows so many stars and gives back the last lit one, found by its picture.
  const lit = (count: number) => {
    stars.show(count);
    return stars.children
      .filter((star) => star instanceof Image && star.skin === 'Common/xingxing01.png')
      .at(-1)!;
  };
  for (const count of [1, 4]) {
    const { x, y, width, height } = lit(count);
    stars.show(count - 1);
    // A copy, because kindle adds to the living array.
    const known = [...stars.children];
    stars.kindle(count);
    const places = stars.children.filter((one) => !known.includes(one)).map((burst) => [burst.x, burst.y]);
    // The burst is placed by its middle, the star by its corner. Other new children are allowed.
    expect(places).toContainEqual([x + width / 2, y + height / 2]);
  }
});

test('tasks keep their places while they are claimed, and are sorted when the list opens again', () => {
  const tasks = build(taskList({ width: 760, height: 400 }));
  const show = (statuses: Record<string, number>) =>
    tasks.show(
      Object.entries(statuses).map(([title, status]) => ({
        title,
        status,
        count: 0,
        target: 1,
        rewards: ['', ''],
        claim() {},
      })),
    );
  const titles = () => tasks.list.array.map((entry) => (entry as { title: string }).title).join('');
  const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;
  stage.addChild(tasks);
  // What can be claimed comes first, then what is still running: b, c, a.
  show({ a: ACCEPTED, b: COMPLETED, c: COMPLETED });
  const seen = [titles()];
  const later = { a: ACCEPTED, b: SUBMIT, c: COMPLETED };
  // Now b is claimed and would sort to the end, but it keeps its place while the list is open, so
  // no button moves under the player's finger.
  show(later);
  seen.push(titles());
  tasks.removeSelf();
  stage.addChild(tasks);
  // The list has left the stage and come back, so the same statuses are sorted anew: c, a, b.
  show(later);
  seen.push(titles());
  // Other tasks have no places to keep, so they are sorted at once, even in an open list.
  show({ d: SUBMIT, e: ACCEPTED });
  expect([...seen, titles()]).toEqual(['bca', 'bca', 'cab', 'ed']);
});

test('the note of an empty list stands in the middle of its own size, or of all that it lies in', () => {
  const room = stage.addChild(Object.assign(new Node(), { width: 400, height: 600 }));
  const middles = [{}, { x: 40, y: 60, width: 200, height: 300 }].map((size) => {
    const note = room.addChild(build(emptyNote({ text: '暂无', ...size })));
    note.showIf(true);
    const [words] = note.children;
    const { x, y } = words.localToGlobal(words.width / 2, words.height / 2);
    return [Math.round(x), Math.round(y)];
  });
  room.destroy();
  // Without a size the note takes the middle of the room, 200 and 300. With its own, 40 + 200 / 2
  // is 140 and 60 + 300 / 2 is 210.
  expect(middles).toEqual([
    [200, 300],
    [140, 210],
  ]);
});
