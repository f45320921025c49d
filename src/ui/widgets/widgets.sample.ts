// A scene for each widget: gallery.html?view=widget.CostRow

import { TaskStatusEnum } from '#proto/task';
import { PropertyType } from '../../core/attributes/PropertyType';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { playerText } from '../../core/helpers/playerText';
import { box, button, image, label, list, panel, richText, tab, textInput } from '../../kit/display/layout';
import { type Scenes, sceneIn } from '../testing/sceneIn';
import { color, text } from '../theme';
import { attributeTable } from './AttributeTable';
import { claimButton, ClaimStatus } from './ClaimButton';
import { mainButton } from './controls';
import { costRow } from './CostRow';
import { countDown } from './CountDown';
import { emptyNote } from './EmptyNote';
import { figureBox } from './FigureBox';
import { price, priced, pricedCount } from './Price';
import { rankList } from './RankList';
import { rewardRow } from './RewardRow';
import { taskList } from './TaskList';

/**
 * Filled by the scene calls below while the module loads.
 */
export const samples: Scenes = {};
/**
 * Each call takes a name, a layout, and a function that fills the built widgets, which it reaches
 * by the names given in the layout.
 */
const scene = sceneIn(samples);

/**
 * A plain picture behind a widget, to show its edges. It has to come before the widget in the
 * list, or it would cover it.
 */
const ground = (x: number, y: number, width: number, height: number) =>
  image({ skin: 'Common/panel.png', x, y, width, height });

// The same widget in each of its formats, with and without words around the time, and once when it
// is over.
scene(
  'CountDown',
  box({ width: 420, height: 170 }, [
    countDown({ name: 'days', pattern: '剩余时间：{time}' }),
    countDown({ name: 'words', format: 'words', y: 36 }),
    countDown({ name: 'minutes', format: 'minutes', y: 72 }),
    countDown({ name: 'closing', format: 'seconds', pattern: '{time}后自动关闭', y: 108 }),
    countDown({ name: 'over', endText: '活动已结束', y: 144 }),
  ]),
  (ui) => {
    // until() takes a moment of the server in milliseconds, while start() below takes a length in
    // seconds.
    ui.days.until(Global.serverTime + 2.3 * DateUtils.ONE_DAY_MILLISECONDS);
    ui.words.until(Global.serverTime + 1.1 * DateUtils.ONE_DAY_MILLISECONDS);
    // 12 minutes and 34 seconds.
    ui.minutes.start(754);
    // The callback writes its own text over the one that the count leaves at its end.
    ui.closing.start(10, () => (ui.closing.text = '已关闭'));
    // A moment long past, so the end text stands there from the start.
    ui.over.until(0);
  },
);

// Prices on the left, what the player holds on the right, and two that stand together with other
// controls.
scene(
  'Price',
  box({ width: 800, height: 200 }, [
    priced({ x: 320 }, { name: 'lower' }, mainButton({ name: 'btn_buy', label: '购 买' })),
    pricedCount({ x: 270, y: 110 }, 'total'),
    price({ name: 'gold', caption: '价格：' }),
    price({ name: 'short', caption: '价格：', y: 40 }),
    price({ name: 'coins', caption: '价格：', y: 80 }),
    price({ name: 'item', caption: '消耗：', withHeld: true, y: 120 }),
    price({ name: 'points', caption: '兑换：', y: 160 }),
    price({ name: 'purse1', caption: '拥有：', right: 0 }),
    price({ name: 'purse2', right: 0, y: 40 }),
    price({ name: 'purse3', right: 0, y: 80 }),
    price({ name: 'purse4', right: 0, y: 120 }),
  ]),
  (ui) => {
    ui.lower.show(1, 288, 480);
    ui.total.show(1, 576);
    ui.gold.show(1, 288);
    // A currency may be named by its number, by its consume type or, as in the line for the item,
    // by an item id.
    ui.short.show('consumGold', 12_888);
    ui.coins.show('consumBindMoney', 500_000);
    ui.item.show('I0300001', 5);
    ui.points.show(6, 1200);
    // The purses count from 0 and the currencies from 1.
    [ui.purse1, ui.purse2, ui.purse3, ui.purse4].forEach((purse, i) => purse.showHeld(i + 1));
  },
);

/**
 * Eight different items, so nothing is merged: more than the narrow row can hold at full size, and
 * two lines in a row of five columns.
 */
const many = 'I0200001,5;I0200002,3;I0200003,1;I0200004,8;I0300001,20;I0300002,2;I0300003,1;I0400001,1';

// One row for each way the rewards may lie: merged, with names, crowded, in several lines, and
// already received.
scene(
  'RewardRow',
  box({ width: 860, height: 300 }, [
    ground(0, 0, 420, 86),
    rewardRow({ name: 'merged', y: 12, width: 420 }),
    ground(0, 96, 420, 104),
    rewardRow({ name: 'named', y: 108, width: 420, names: true }),
    ground(0, 210, 420, 86),
    rewardRow({ name: 'crowded', x: 12, y: 222, width: 396 }),
    ground(440, 0, 420, 200),
    rewardRow({ name: 'lines', x: 440, centerY: -50, width: 420, columns: 5 }),
    ground(440, 210, 420, 86),
    rewardRow({ name: 'received', x: 452, y: 222, width: 396, align: 'left' }),
  ]),
  (ui) => {
    // The item comes twice, 2 and 3, and should stand there once with 5. Types and values are
    // matched by position, so both lists need the same length.
    ui.merged.show('e_AddItem;e_AddPlayerExp;e_AddItem;e_AddMoney', 'I0300001,2;120000;I0300001,3;5000');
    // The last item has the underscore in front of its id, which also occurs in costs.
    ui.named.show('e_AddGold;e_AddHeavenlyCoin;e_AddItem', '88;20;_I0300002,1');
    ui.crowded.showItems(many);
    ui.lines.showItems(many);
    ui.received.showItems('I0200004,8;I0300001,20;I0300002,2');
    // Marks the whole row, after its items have been set.
    ui.received.received = true;
  },
);

// The states of a cost: held, not held and nothing to pay, and then the form with the button below
// the cost.
scene(
  'CostRow',
  box({ width: 860, height: 330 }, [
    ground(0, 0, 520, 330),
    costRow({ name: 'enough', label: '强 化', right: 356, y: 16 }),
    costRow({ name: 'short', label: '进 阶', right: 356, y: 122 }),
    costRow({ name: 'free', label: '激 活', right: 356, y: 228 }),
    ground(540, 0, 320, 330),
    costRow({ name: 'stacked', label: '升 星', stacked: true, centerX: 270, centerY: 0 }),
  ]),
  (ui) => {
    ui.enough.show('consumItem;consumBindMoney', 'I0300001,2;50000');
    // Amounts that a normal player does not hold, which also shows how large numbers fit.
    ui.short.show('consumItem;consumGold;consumBindMoney', 'I0300002,999;188;88880000');
    // An empty cost has to be shown as well: a row that was never given one does not count as
    // free.
    ui.free.show('', '');
    ui.stacked.show('consumItem;consumHeavenlyCoin', 'I0300003,1;20');
  },
);

// The four looks of the button, of which two can be clicked through.
scene(
  'ClaimButton',
  box({ width: 620, height: 70 }, [
    claimButton({ name: 'running', y: 12 }),
    claimButton({ name: 'going', x: 160, y: 12 }),
    claimButton({ name: 'claimable', x: 320, y: 12 }),
    claimButton({ name: 'claimed', x: 480, y: 12 }),
  ]),
  (ui) => {
    // Claiming turns this button to claimed, and go turns it back. The second button uses go, so a
    // click there makes the reward claimable again and the scene can be repeated.
    const claim = () => ui.claimable.show({ status: ClaimStatus.CLAIMED, claim });
    const go = () => ui.claimable.show({ status: ClaimStatus.CLAIMABLE, claim });
    go();
    // Without go there is nowhere to lead the player; the next button has the same status and does
    // lead on.
    ui.running.show({ status: ClaimStatus.RUNNING, claim });
    ui.going.show({ status: ClaimStatus.RUNNING, claim, go });
    ui.claimed.show({ status: ClaimStatus.CLAIMED, claim });
  },
);

/**
 * Life and attack grow with the factor and defence stays the same, so a comparison has both rising
 * and unchanged lines. With 3, life is 3600.
 */
const attributes = (times: number) => [
  { key: PropertyType.HP, value: 1200 * times },
  { key: PropertyType.MIN_ATK, value: 36 * times },
  { key: PropertyType.MAX_ATK, value: 58 * times },
  { key: PropertyType.MIN_DEF, value: 20 },
  { key: PropertyType.MAX_DEF, value: 35 },
];

// Two levels side by side, very large numbers, a highest level, and a table without any
// comparison.
scene(
  'AttributeTable',
  box({ width: 860, height: 300 }, [
    attributeTable({ name: 'rising' }),
    attributeTable({ name: 'huge', x: 460 }),
    attributeTable({ name: 'highest', y: 170 }),
    attributeTable({ name: 'only', x: 460, y: 170, width: 260 }),
  ]),
  (ui) => {
    // The added rate exists only at the next level, so the current side has to stand for something
    // the list lacks.
    ui.rising.show(attributes(3), [...attributes(4), { key: PropertyType.RHURT_RATIO, value: 0.025 }]);
    // Life goes from 10,800,000 to 14,400,000, which tests the width of the columns.
    ui.huge.show(attributes(9000), attributes(12_000));
    // There is no next level to compare with.
    ui.highest.show(attributes(50), undefined);
    ui.only.showOnly(attributes(2));
  },
);

// Boxes of very different shapes, to show that each figure is fitted to its own box.
scene(
  'FigureBox',
  box({ width: 1040, height: 460 }, [
    ground(0, 0, 400, 460),
    figureBox({ name: 'player', width: 400, height: 460 }),
    ground(410, 0, 280, 460),
    figureBox({ name: 'monster', x: 410, width: 280, height: 460, turn: 20 }),
    ground(700, 0, 340, 225),
    figureBox({ name: 'mount', x: 700, width: 340, height: 225, turn: 50, action: 'run' }),
    ground(700, 235, 125, 225),
    figureBox({ name: 'me', x: 700, y: 235, width: 125, height: 225 }),
    ground(835, 235, 205, 225),
    figureBox({ name: 'wings', x: 835, y: 235, width: 205, height: 225, pedestal: false }),
  ]),
  (ui) => {
    // A player is put together from body, weapon and wings; the other figures are one role each,
    // given by a name or a number.
    ui.player.showPlayer({ vocation: 3, sex: 1, avatorBodyId: 1, avatorWeaponId: 3, avatorWingId: 70_001 });
    ui.monster.showRole('shimo');
    ui.mount.showRole(60_001);
    ui.wings.showRole(70_002);
    ui.me.showMe();
  },
);

/**
 * One name is long and one contains markup, the two kinds that most easily break a row.
 */
const names = [
  '沈青崖',
  '一剑霜寒十四州外',
  '<b>洛书</b>',
  '云中鹤',
  '白露',
  '陆归舟',
  '小满',
  '顾长风',
  '听雨',
];

// A full ranking, one with vacancies and rewards, and an empty one.
scene(
  'RankList',
  box({ width: 1120, height: 520 }, [
    rankList({ name: 'power', width: 540, height: 520, columns: ['名字', '宗门', '战力'] }),
    rankList({ name: 'race', x: 560, width: 560, height: 300, columns: ['名字', '积分'] }),
    rankList({ name: 'empty', x: 560, y: 310, width: 560, height: 220, columns: ['名字', '层数'] }),
  ]),
  (ui) => {
    // Places count from 1, and the power falls by 765,432 with each, from 9,876,543 down to
    // 3,753,087 at the ninth.
    const entries = names.map((name, i) => ({
      place: i + 1,
      texts: [name, '青云门', 9_876_543 - i * 765_432],
    }));
    // The fifth player is both in the list and in the own line.
    ui.power.show({ entries, own: entries[4] });
    // One entry for ten places leaves nine vacancies. Place 0 stands for not being ranked.
    ui.race.show({
      entries: [{ place: 1, texts: [names[0], 3200] }],
      places: 10,
      own: { place: 0, texts: [names[4], 40] },
      // Asked by place, so vacancies can show their rewards too: the first gets 29 and 500 of the
      // changing items, the tenth 20 and 50.
      rewards: (place) => `I0300001,${30 - place};I0300002,2;I0101001,${500 / place}`,
    });
    ui.empty.show({ entries: [] });
  },
);

// The notes have no size of their own, so each stands in the middle of the box around it.
scene(
  'EmptyNote',
  box({ width: 860, height: 300 }, [
    box({ width: 420, height: 300 }, [
      ground(0, 0, 420, 300),
      emptyNote({ name: 'plain', text: '暂时没有邮件' }),
    ]),
    box({ x: 440, width: 420, height: 300 }, [
      ground(0, 0, 420, 300),
      emptyNote({ name: 'leading', text: '还没有可以回收的装备\n击败野外首领可以获得', goLabel: '前往挑战' }),
    ]),
  ]),
  (ui) => {
    // A note is told whether its list is empty; here both are.
    ui.plain.showIf(true);
    ui.leading.showIf(true);
  },
);

// The same name given to a plain label and put into a rich text.
scene(
  'playerText',
  box({ width: 620, height: 80 }, [
    label({ name: 'given', ...text.hint }),
    richText({ name: 'line', ...text.body, y: 40 }),
  ]),
  (ui) => {
    // The name carries an image tag. The label shows it letter by letter, since it reads no
    // markup.
    const name = `<img src='Common/HasBuy.png'>洛书`;
    ui.given.text = name;
    // Here the text is read as markup, so the name has to pass through playerText first; the
    // colour around it is the text's own and must stay.
    ui.line.html = `你被<font color='${color.short}'>${playerText(name)}</font>击败了`;
  },
);

scene(
  'TaskList',
  box({ width: 760, height: 356 }, [taskList({ name: 'tasks', width: 760, height: 356 })]),
  ({ tasks }) => {
    const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;
    const rewards = ['e_TaskExp;e_AddMoney;e_AddItem', '12000;5000;I0200001,3'] as const;
    // What the entries have in common. Each one spreads it first, so that its own fields win.
    const entry = { rewards, claim() {}, go() {} };
    // Given out of order: the finished one should sink to the end and the claimable one, given
    // last, should rise to the top. The third takes go away again and so has nowhere to lead.
    tasks.show([
      { ...entry, title: '角色达到20级', status: SUBMIT, count: 20, target: 20 },
      { ...entry, title: '击败黑风山贼', note: '侠名 +10', status: ACCEPTED, count: 7, target: 20 },
      { ...entry, title: '累计获得绑定铜钱', status: ACCEPTED, count: 0, target: 500_000, go: undefined },
      { ...entry, title: '在商城购买一次', status: COMPLETED, count: 1, target: 1 },
    ]);
  },
);

/**
 * A picture whose height decides whether a panel has to scroll.
 */
const tall = (height: number) => image({ skin: 'Common/panel.png', width: 100, height });

// The basic controls next to each other: inputs, tabs from labels and from given buttons, and what
// scrolls. The long panel holds 500 in a height of 200, the short one 50 in 80.
scene(
  'kit',
  box({ width: 800, height: 300 }, [
    textInput({ ...text.body, prompt: '输入名字', promptColor: color.caption, width: 200, height: 36 }),
    textInput({ ...text.body, prompt: '输入名字', text: '沈青崖', y: 40, width: 200, height: 36 }),
    textInput({ ...text.body, password: true, text: 'abc', y: 80, width: 200, height: 36 }),
    tab({
      labels: '全部,装备,道具',
      skin: 'Common/tab.png',
      labelSize: 21,
      space: 6,
      selectedIndex: 1,
      x: 220,
    }),
    tab({
      labels: '全部,装备',
      skin: 'Common/tab.png',
      labelColors: color.gold,
      vertical: true,
      space: 6,
      selectedIndex: 0,
      x: 220,
      y: 60,
    }),
    tab({ selectedIndex: 1, x: 220, y: 200 }, [
      button({ name: 'item0', skin: 'Common/tab.png' }),
      button({ name: 'item1', skin: 'Common/tab.png', x: 140 }),
    ]),
    panel({ name: 'long', x: 620, width: 120, height: 200, vScrollBarSkin: 'Common/vscroll.png' }, [
      tall(500),
    ]),
    panel({ name: 'short', x: 620, y: 210, width: 120, height: 80, vScrollBarSkin: 'Common/vscroll.png' }, [
      tall(50),
    ]),
    list({
      name: 'rows',
      y: 130,
      width: 200,
      height: 120,
      repeatX: 2,
      spaceX: 4,
      spaceY: 8,
      cell: box({ width: 90, height: 50 }, [label({ text: 'x' })]),
      scrollBarSkin: 'Common/vscroll.png',
    }),
  ]),
  (ui) => {
    // Moved away from the top, so that the bar can be seen in the middle of its way.
    ui.long.scrollTo(0, 100);
    // Seven entries in two columns make four rows, 4 * 50 + 3 * 8 = 224 high, in a list of 120.
    // They have to be there before the list can scroll to one.
    ui.rows.array = [1, 2, 3, 4, 5, 6, 7];
    ui.rows.scrollTo(2);
  },
);
