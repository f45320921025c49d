// What controls do under a finger and in the course of time, while what they show changes.
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { loader } from '../load/Loader';
import type { AtlasFile, AtlasFrame } from '../stage/AtlasFile';
import type { Stage } from '../stage/Stage';
import { pull, send, Story, storyStage, swipe, tap, wait } from '../testing/Story';
import type { Button } from './Button';
import { dialogs } from './DialogManager';
import { FrameAnimation } from './FrameAnimation';
import type { Label } from './Label';
import {
  box,
  build,
  button,
  checkBox,
  clip,
  dialog,
  fontClip,
  image,
  label,
  list,
  panel,
  tab,
  textInput,
} from './layout';
import { Node } from './Node';
import { Shape } from './Shape';

const PAGE = 256;
/** By their names: width and height of a state, and how many states there are. */
const PICTURES: Record<string, [width: number, height: number, states?: number]> = {
  press: [40, 20, 3],
  plain: [36, 18],
  tab: [50, 16, 2],
  tick: [14, 14, 3],
  track: [6, 30],
  track$bar: [6, 20],
  digits: [60, 9],
  glow0: [30, 30],
  glow1: [30, 30],
  glow2: [24, 30],
};
/**
 * Filled by the loop below and used by both atlases, so their entries point into the same page
 * picture.
 */
const frames: Record<string, AtlasFrame> = {};
let bottom = 0;
// The pictures stand in one column, and so do the states of each one. `h` is the height of a
// single state, so the next picture starts `h * states` lower: "press" takes 0 to 60, "plain"
// starts at 60 and "tab" at 78.
for (const [name, [w, h, states = 1]] of Object.entries(PICTURES)) {
  frames[`Test/${name}.png`] = { page: 0, x: 0, y: bottom, w, h, states };
  bottom += h * states;
}
const atlas: AtlasFile = { pages: ['Test.png'], frames };
/**
 * The glow frames again under names of their own, "Test/glow0.png" becoming "Glow/glow0.png", with
 * the same places on the page. The waits in `sheets` are counted in this interval of 100.
 */
const glow: AtlasFile = {
  pages: ['Test.png'],
  interval: 100,
  frames: Object.fromEntries(
    Object.entries(frames)
      .filter(([name]) => name.includes('glow'))
      .map(([name, frame]) => [name.replace('Test', 'Glow'), frame]),
  ),
};

/**
 * One stage for all stories, made once. They run one after the other on it, so each must leave it
 * empty for the next.
 */
let stage: Stage;

beforeAll(async () => {
  stage = await storyStage();
  const page = new OffscreenCanvas(PAGE, PAGE);
  // The context is not drawn with, but a browser may refuse to turn a canvas that has none into a
  // blob.
  page.getContext('2d');
  const png = await page.convertToBlob();
  // The stub has to stand before the loader asks for anything. Whatever is not one of the two
  // atlases gets the empty page, in a new Response each time because a body can be read only once.
  vi.stubGlobal('fetch', async (address: string) => {
    if (address.endsWith('Test.atlas')) return Response.json(atlas);
    return address.endsWith('glow.atlas') ? Response.json(glow) : new Response(png);
  });
  await loader.load(['res/atlas/Test.atlas', 'res/effect/glow.atlas']);
});
afterEach(() => {
  // A story that ran to its end has already called `removeChildren`; this is for one that threw on
  // its way. The loop runs over a copy, since destroying a child can change the list. `dialogs` is
  // shared by the whole module and must live on.
  for (const child of stage.children.slice()) if (child !== dialogs) child.destroy();
  // Whoever has gone holds none of them.
  expect(loader.users('res/atlas/Test.atlas')).toBe(0);
});
afterAll(() => {
  // `latePictures` takes back its spy on fetch itself, but leaves the one on console.warn to this
  // call.
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const BAR = 'Test/track.png';
/**
 * The button covers x 70 to 90, so in the list stories a tap at x 80 is for the button and one at
 * x 30 is for the row.
 */
const row = box({ width: 90, height: 20 }, [
  image({ name: 'selectBox', skin: 'Test/plain.png' }),
  label({ name: 'lb', x: 40, width: 30, height: 20 }),
  button({ name: 'btn', x: 70, width: 20, height: 16, skin: 'Test/press.png' }),
]);
/**
 * Each call makes new objects, so only the id can tell that a row is the same as before.
 * `rowsOf(3, -2)` has the ids -2, -1 and 0.
 */
const rowsOf = (count: number, from = 0) => Array.from({ length: count }, (_, i) => ({ id: from + i }));

/**
 * Builds a list that tells the story of clicks and selections, and puts it on the stage still
 * without rows. The handlers are set before a story gives it an array. `props` come last, so a
 * story can replace the cell or the key.
 */
function makeList(story: Story, props: Parameters<typeof list>[0]) {
  const heard = new Set<Button>();
  const rows = build(list({ cell: row, rowKey: 'id', ...props }));
  rows.renderHandler = (cell, index) => {
    const { lb, btn } = cell as unknown as { lb: Label; btn: Button };
    lb.text = `${(rows.getItem(index) as { id: number }).id}`;
    // A cell is rendered again whenever it shows another row. Without this check its button would
    // get one more listener each time, and one tap would be told several times.
    if (heard.has(btn)) return;
    heard.add(btn);
    // The label is read at the moment of the click, so it names the row that the cell shows then,
    // not the one it had when the listener was added.
    btn.on('click', rows, () => story.say(`button of ${lb.text}`));
  };
  rows.clickHandler = (_, index) => story.say(`click on ${index}`);
  story.hear(rows, 'select');
  stage.addChild(rows);
  return rows;
}

/**
 * Each key is both the name of a test and that of its text file, so renaming one needs its file
 * renamed too. Within a story each step goes on from where the last one left things; moving or
 * removing one changes all that follows.
 */
const stories: Record<string, (story: Story) => void | Promise<void>> = {
  thrownList(story) {
    const rows = makeList(story, {
      name: 'list',
      width: 100,
      height: 90,
      spaceY: 4,
      elastic: 60,
      scrollBarSkin: BAR,
    });
    const { step } = story;
    step('twelve rows', () => (rows.array = rowsOf(12)));
    // Rows are 20 high with 4 between them, so one starts every 24 pixels. Y 30 lies in the
    // second, which goes from 24 to 44, and y 55 in the third, from 48 to 68.
    step('a tap on the second', () => tap([30, 30]));
    step('a tap on the button of the third', () => tap([80, 55]));
    // The finger moves by 6 pixels only, which should still count as resting.
    step('a finger that rests is no pull', () => swipe([30, 60], [30, 54]));
    step('a throw', () => swipe([30, 80], [30, 30]));
    step('it runs on', () => wait(100));
    step('a tap stops it', () => tap([30, 30]));
    step('and it stays', () => wait(300));
    // The rest before the finger lifts is the point here: the pull has lost its speed by then, so
    // no throw should follow.
    step('a slow pull, lifted after a rest', () => {
      send('down', [30, 40]);
      pull([30, 40], [30, 70], 6);
      wait(200);
      send('up', [30, 70]);
    });
    step('the wheel', () => send('wheel', [30, 30]));
    // No time passes between the two turns of the wheel, so the second meets a list that is still
    // on its way from the first.
    step('once more before it has come', () => send('wheel', [30, 30]));
    step('it comes there', () => wait(300));
    step('the mouse pulls the thumb up', () => {
      // X 97 is to the right of the rows, which end at 90, so the mouse takes hold of the bar and
      // not of a row.
      send('down', [97, 75], { isTouch: false });
      for (const y of [70, 60]) send('move', [97, y], { isTouch: false });
      send('up', [97, 60], { isTouch: false });
    });
    // The button is up by now, so the thumb should no longer follow the mouse.
    step('and moves on', () => send('move', [97, 40], { isTouch: false, isHeld: false }));
    step('a throw to the end', () => swipe([30, 85], [30, 5], 2));
    step('it runs', () => wait(200));
    step('it swings', () => wait(200));
    step('it stands', () => wait(2000));
    // The finger stays down after this step. It is lifted only in "it is let go", so the second
    // finger and the new rows come in the middle of the pull.
    step('pulled beyond the end', () => {
      send('down', [30, 80]);
      pull([30, 80], [30, 10], 10);
    });
    step('a second finger changes nothing', () => {
      send('down', [40, 80], { finger: 1 });
      pull([40, 80], [40, 60], 3, 1);
      send('up', [40, 60], { finger: 1 });
    });
    step('more rows come', () => (rows.array = rowsOf(20)));
    step('it is let go', () => send('up', [30, 10]));
    // Six rows are 6 * 24 - 4 = 140 high, which leaves 50 to scroll in a height of 90. The list
    // stood far beyond that, so its end moves away from under it.
    step('most rows go while it swings', () => (rows.array = rowsOf(6)));
    step('it stands again', () => wait(2000));
    step('it leaves in the middle of a pull', () => {
      send('down', [30, 20]);
      pull([30, 20], [30, 70], 5);
      // No "up" is sent before the list leaves. The same finger moves on and lifts only when the
      // list is back, and an old pull must not go on then.
      rows.removeSelf();
    });
    step('it is back', () => stage.addChild(rows));
    step('the finger moves on, and lifts', () => {
      pull([30, 70], [30, 20], 5);
      send('up', [30, 20]);
    });
  },
  changingList(story) {
    const rows = makeList(story, { name: 'list', width: 100, height: 90, elastic: 60, scrollBarSkin: BAR });
    const { step } = story;
    step('eight rows', () => (rows.array = rowsOf(8)));
    // There is no space between the rows here, so y 50 is in the third, from 40 to 60, whose id is
    // 2.
    step('the third is chosen', () => tap([30, 50]));
    step('a while later', () => wait(2000));
    // The ids now go from -2 to 7, so the chosen id 2 has moved from index 2 to index 4. The
    // choice has to follow the key and not the index.
    step('two come before it', () => (rows.array = rowsOf(10, -2)));
    // No time has passed since the rows changed places, so the finger was aimed at what stood
    // there before. The next step waits 800 first and then taps the same spot.
    step('a tap that was meant for another', () => tap([30, 50]));
    step('a later one', () => {
      wait(800);
      tap([30, 50]);
    });
    step('the same, made anew', () => (rows.array = rowsOf(10, -2)));
    // The seventh row starts at 120, but ten rows of 20 in a height of 90 can scroll by 110 only.
    // This asks for a place beyond the end.
    step('it glides to the seventh', () => rows.tweenTo(6, 200, () => story.say('there')));
    step('on its way', () => wait(80));
    step('there', () => wait(200));
    // The tap comes 100 into a glide of 400. The next step waits longer than the rest of it, so
    // that a late "there" would show in the record.
    step('a finger stops the way back', () => {
      rows.tweenTo(0, 400, () => story.say('there'));
      wait(100);
      tap([30, 30]);
    });
    step('nothing more comes', () => wait(600));
    step('the chosen one goes', () => (rows.array = rowsOf(5, 4)));
    step('all go', () => (rows.array = []));
    step('it is lower, and has rows again', () => {
      // Four rows are 80 high: at a height of 50 there are 30 to scroll, and at 85, two steps on,
      // there are none.
      rows.height = 50;
      rows.array = rowsOf(4);
    });
    step('to its end', () => rows.scrollTo(3));
    step('it is high enough for all', () => (rows.height = 85));
    step('cells of another kind', () => {
      // This has to come before `makeCells`. The new cells have no `lb` and no `btn`, and the
      // handler would throw on the first of them.
      rows.renderHandler = undefined;
      rows.makeCells(() => new Node().size(45, 30));
    });
    // Two cells of 45 with 5 between them take 95 of the 100. In the next step 45 + 2 + 45 is
    // exactly the width of 92, so a count taken from the width must still find room for two.
    step('narrow, but two beside each other', () => Object.assign(rows, { repeatX: 2, spaceX: 5 }));
    step('by their width', () => Object.assign(rows, { repeatX: 0, spaceX: 2, width: 92 }));
    step('nothing can be chosen', () => {
      rows.selectEnable = false;
      wait(1000);
      tap([60, 10]);
    });
  },
  // Cells are 90 by 20 and stand two high, 2 * 20 + 5 = 45 in a height of 50. Nine of them need
  // five columns, 5 * 93 - 3 = 462 wide, so 262 can be scrolled.
  sidewaysList(story) {
    const rows = makeList(story, {
      name: 'list',
      sideways: true,
      width: 200,
      height: 50,
      repeatY: 2,
      spaceX: 3,
      spaceY: 5,
    });
    const { step } = story;
    step('nine cells', () => (rows.array = rowsOf(9)));
    step('a pull up does nothing', () => swipe([120, 40], [120, 5]));
    step('a pull to the side', () => swipe([150, 20], [110, 20]));
    step('it runs on, but not beyond the end', () => wait(2000));
    step('the last one', () => tap([130, 10]));
    step('to the fourth', () => rows.scrollTo(3));
    // Two columns are 183 wide and fit into 200, so the place it had scrolled to no longer exists.
    step('five go', () => (rows.array = rowsOf(4)));
    // Three rows need 3 * 20 + 2 * 5 = 70 of the 80, and a fourth would need 95.
    step('as many rows as there is room for', () => Object.assign(rows, { repeatY: 0, height: 80 }));
  },
  // The picture reaches to x 130 and the button to y 88, in a view of 80 by 60. That leaves 50 to
  // scroll sideways and 28 downwards.
  panel(story) {
    const { step } = story;
    const area = build(
      panel(
        {
          name: 'panel',
          width: 80,
          height: 60,
          scroll: 'both',
          elastic: 30,
          vScrollBarSkin: BAR,
        },
        [
          image({ name: 'a', skin: 'Test/press.png', width: 130, height: 50 }),
          button({ name: 'b', skin: 'Test/plain.png', y: 70, label: '去' }),
        ],
      ),
    );
    story.hear(area, 'scroll');
    area.b.on('click', null, () => story.say('button'));
    step('two things, larger than it', () => stage.addChild(area));
    step('a pull to the side', () => swipe([60, 30], [20, 28]));
    step('a pull up', () => swipe([30, 50], [34, 10]));
    step('both come to rest', () => wait(2000));
    // The button is only 36 wide and stands at the left, so the next tap at x 10 can meet it only
    // from there. Scrolled down by 28, y 45 on the view is y 73 in the content, within the
    // button's 70 to 88.
    step('back to its left side', () => {
      swipe([20, 30], [70, 30]);
      wait(2000);
    });
    step('the button that was below', () => tap([10, 45]));
    step('a pull on the button presses it not', () => swipe([10, 45], [10, 25]));
    step('it comes to rest', () => wait(2000));
    step('the wheel', () => {
      // The wheel starts from a known place, whatever the pulls before it have left.
      area.scrollTo(0, 0);
      send('wheel', [30, 30]);
      wait(300);
    });
    step('only up and down', () => (area.scroll = 'vertical'));
    step('only to the side', () => (area.scroll = 'horizontal'));
    step('the wheel there', () => {
      send('wheel', [30, 30]);
      wait(300);
    });
    step('the wide one goes', () => area.a.removeSelf());
    step('the other hides', () => {
      // Hiding is followed by a call of `measure`, so that the panel takes stock of its content at
      // once.
      area.b.visible = false;
      area.measure();
    });
  },
  // Skins with three states, one and two go through the same run of hover, press, release and
  // disable. Y 8 lies on all four controls, and x picks one of them. Each stays disabled after its
  // turn.
  buttons(story) {
    const { step } = story;
    const all = build(
      box({ name: 'all', width: 300, height: 100 }, [
        button({
          name: 'three',
          skin: 'Test/press.png',
          label: '三',
          labelColors: '#111111,#222222,#333333,#444444',
        }),
        button({ name: 'one', skin: 'Test/plain.png', x: 60, label: '一', labelColors: '#111111,#222222' }),
        button({ name: 'switch', skin: 'Test/tab.png', x: 110, toggle: true, width: 50, height: 20 }),
        checkBox({ name: 'tick', skin: 'Test/tick.png', x: 180, label: '同意', width: 80 }),
        tab({ name: 'tabs', labels: '甲,乙,丙', skin: 'Test/tab.png', y: 40, space: 2, selectedIndex: 1 }),
      ]),
    );
    story.hear(all.tabs, 'select');
    for (const name of ['three', 'one', 'switch', 'tick'] as const) story.hear(all[name], 'click', 'change');
    step('as they come', () => stage.addChild(all));
    for (const [name, x] of [
      ['three', 10],
      ['one', 70],
      ['switch', 120],
      ['tick', 185],
    ] as const) {
      step(`the mouse over "${name}"`, () => send('move', [x, 8], { isTouch: false, isHeld: false }));
      step('pressed', () => send('down', [x, 8], { isTouch: false }));
      step('let go', () => send('up', [x, 8], { isTouch: false }));
      // The second before it sets this press apart from the last one. Y 90 is below the tabs,
      // which end at 56, so the release meets no control.
      step('once more, but let go elsewhere', () => {
        wait(1000);
        send('down', [x, 8], { isTouch: false });
        send('move', [x, 90], { isTouch: false });
        send('up', [x, 90], { isTouch: false });
      });
      step('disabled', () => (all[name].disabled = true));
      step('a tap on it', () => tap([x, 8]));
    }
    // Tabs are 50 wide with 2 between them, so the third starts at 104 and x 120 lies on it.
    step('the third tab', () => tap([120, 48]));
    step('the same again', () => {
      wait(1000);
      tap([120, 48]);
    });
    // The third tab was chosen, and with two labels left its index 2 points to none of them.
    step('two tabs are left, one above the other', () =>
      Object.assign(all.tabs, { labels: '子,丑', vertical: true }),
    );
    step('none is chosen', () => (all.tabs.selectedIndex = -1));
  },
  async sheets(story) {
    const { step } = story;
    const fire = new FrameAnimation();
    fire.name = 'fire';

    // The ten figures share a strip 60 wide, so each is 6 wide, while `clipX: 5` cuts the same
    // strip into parts of 12 with indexes 0 to 4.
    const others = build(
      box({ name: 'others', x: 50, width: 100, height: 40 }, [
        fontClip({ name: 'sum', skin: 'Test/digits.png', sheet: '0123456789', value: 120, spaceX: -1 }),
        clip({ name: 'step', skin: 'Test/digits.png', clipX: 5, index: 1, y: 20 }),
      ]),
    );
    // The listener is there before the source is set, so the event can't be missed. The story then
    // waits for it, because there are no frames to step through earlier.
    const loaded = new Promise((resolve) => fire.once('loaded', null, resolve));
    fire.source = 'res/effect/glow.atlas';
    await loaded;
    step('as they come', () => {
      stage.addChild(fire);
      stage.addChild(others);
    });
    step('a moment later', () => wait(100));
    step('the last picture, which is narrower', () => wait(100));
    step('from the beginning', () => wait(100));
    // The next two steps wait 150 and then 50. The first would be enough at the old interval of
    // 100, while only both together make up the new one of 200.
    step('slower', () => (fire.interval = 200));
    step('no longer at its old pace', () => wait(150));
    step('but at the new one', () => wait(50));
    step('nobody sees it', () => fire.removeSelf());
    step('back after a while', () => {
      wait(1000);
      stage.addChild(fire);
    });
    step('once from the second', () => fire.play(1, false));
    step('to its end', () => wait(1000));
    step('other figures', () => {
      others.sum.value = '98';
      others.step.index = 4;
    });
    step('in a wider place', () => Object.assign(others.sum, { width: 40, align: 'right' }));
    step('in its middle', () => (others.sum.align = 'center'));
    step('gray', () => (others.gray = true));
  },
  places(story) {
    const { step, say } = story;
    const named = (name: string, width: number, height: number) =>
      Object.assign(new Node().size(width, height), { name, mouseEnabled: true });
    const outer = Object.assign(new Node(), { name: 'outer' }).pos(100, 50);
    const [a, b, c] = [named('a', 40, 20), named('b', 30, 60), named('c', 10, 10)];
    // Says the name of the topmost node at each spot. A node without a name counts as "nothing".
    const hits = (...spots: [number, number][]) =>
      say(`hits ${spots.map(([x, y]) => stage.hitAt(x, y).name || 'nothing').join(' ')}`);
    // Takes the far corner out to the stage and back again. The last two numbers should be the
    // node's own width and height, and rounding keeps small errors of the turned matrix out of the
    // record.
    const corner = (node: Node) => {
      const { x, y } = node.localToGlobal(node.width, node.height);
      const back = node.globalToLocal(x, y);
      say(`corner of ${node.name} ${[x, y, back.x, back.y].map(Math.round).join(' ')}`);
    };
    story.hear(outer, 'resize');
    step('a box is as large as what it holds', () => {
      stage.addChild(outer).addChild(a).pos(5, 10);
      outer.addChild(b).pos(20, 10);
      // `b` covers x 120 to 150 and y 60 to 120 on the stage and lies over `a`. So 125 62 is on
      // both and goes to `b`, 149 119 is its last pixel, and 150 is already outside.
      hits([125, 62], [110, 62], [149, 119], [150, 119], [104, 62]);
    });
    step('one has its middle at its place', () => Object.assign(b, { anchorX: 0.5, anchorY: 0.5, x: 60 }));
    step('it is larger by half, and turned', () => {
      // Turned, `b` is 90 wide and 45 high around the stage point 160 60, so it starts at x 115.
      // That is why 120 60 is on it, while 114 60 meets `a` and 160 90 is below it.
      Object.assign(b, { scale: 1.5, rotation: 90 });
      corner(b);
      hits([160, 60], [160, 90], [120, 60], [114, 60]);
    });
    step('a point of its own instead', () => {
      Object.assign(b, { pivotX: 4, pivotY: 6, rotation: 0, scaleY: 2 });
      corner(b);
    });
    step('it hides', () => (b.visible = false));
    step('one at the right, one in the middle', () => {
      outer.size(200, 100);
      // With 10 to the right and 5 below, `b` has its left edge at 200 - 10 - 30 = 160 and its top
      // at 100 - 5 - 60 = 35.
      Object.assign(b, { visible: true, scale: 1, pivotX: 0, pivotY: 0, right: 10, bottom: 5 });
      Object.assign(outer.addChild(c), { centerX: 8, centerY: -4, scale: 2 });
    });
    step('the box grows, but keeps them in a part of it', () => {
      outer.size(300, 150);
      // The distances now count from this part and not from the box: the right edge of `b` belongs
      // at 20 + 200 - 10 = 210, though the box is 300 wide.
      outer.dockArea = { x: 20, y: 10, width: 200, height: 120 };
    });
    step('one is stretched', () => Object.assign(a, { left: 30, right: 40, top: 5 }));
    // NaN stands for no distance at all. Values are assigned in the order written, so the node is
    // freed first and its own place and width are set after that.
    step('no longer', () => Object.assign(a, { left: NaN, right: NaN, top: NaN, x: 0, y: 0, width: 12 }));
    step('the first comes over the last', () => {
      Object.assign(c.pos(0, 0), { centerX: NaN, centerY: NaN, x: 0, y: 0 });
      // The spot is 5 5 within the box, which both `a` and `c` cover. The same spot is asked
      // before and after `zOrder` changes, so only the order can change the answer.
      hits([105, 55]);
      a.zOrder = 2;
      hits([105, 55]);
    });
    step('only a part of the box is seen', () => {
      outer.clipArea = { x: 0, y: 0, width: 8, height: 9 };
      // The part seen ends before x 108 and y 59 on the stage, so the first spot is the last pixel
      // in it and the other two are just outside, one on each side.
      hits([107, 58], [108, 58], [107, 59]);
    });
    step('drawings', () => {
      const shape = outer.addChild(Object.assign(new Shape(), { name: 'shape' }));
      shape.circle(30, 20, 7);
      const pie = outer.addChild(Object.assign(new Shape(), { name: 'pie' }));
      pie.pie(50, 60, 10, 0, 90);
      const path = outer.addChild(Object.assign(new Shape(), { name: 'path' }));
      path.line([5, 6, 25, 6, 25, 36], 0xff0000, 4);
    });
  },
  // The fourth field reaches to y 100 in a panel 90 high, which gives the later step something to
  // scroll. Its own height comes after `...size` and replaces the 30.
  textFields(story) {
    const { step, say } = story;
    const size = { width: 120, height: 30 };
    const all = build(
      panel({ name: 'all', width: 300, height: 90 }, [
        textInput({ name: 'nick', ...size, prompt: '名字', maxChars: 6, color: '#112233', restrict: 'a-z' }),
        textInput({ name: 'secret', ...size, x: 130, password: true, autocomplete: 'new-password' }),
        textInput({ name: 'count', ...size, y: 40, restrict: '0-9', text: '12', align: 'center' }),
        textInput({ name: 'letter', ...size, x: 130, y: 40, height: 60, multiline: true, fontSize: 20 }),
      ]),
    );
    const { nick, secret, count, letter } = all;
    for (const node of [nick, secret, count, letter]) story.hear(node, 'focus', 'blur', 'input', 'enter');
    // Looked up anew on each call, because the page's field may be gone or be another element by
    // then.
    const field = () => document.querySelector<HTMLInputElement>('body > input, body > textarea');
    /** The page's own field, which lies over the drawn one while it is typed in. */
    const tell = () => {
      const now = field();
      if (!now) return say('no field');
      const { type, value, maxLength, inputMode, autocomplete, autocapitalize, style } = now;
      const { width, height, transform, fontSize, color, textAlign } = style;
      say([type, `"${value}"`, maxLength, inputMode, autocomplete, autocapitalize].join(' '));
      say([width, height, transform.trim(), fontSize, color, textAlign].join(' '));
    };
    // Setting `value` from code fires no event and is not held back by `maxLength`, so the event
    // is sent by hand and the text arrives uncut. `type` and `press` go to whichever field is
    // open, and throw if there is none.
    const type = (value: string, isComposing = false) => {
      field()!.value = value;
      field()!.dispatchEvent(new InputEvent('input', { isComposing }));
    };
    const press = (key: string, more = {}) =>
      field()!.dispatchEvent(new KeyboardEvent('keydown', { key, ...more }));
    step('four fields', () => stage.addChild(all));
    for (const [name, at] of [
      ['a name', [20, 15]],
      ['a password', [150, 15]],
      ['a number', [20, 55]],
      ['a letter', [150, 55]],
    ] as const)
      step(`a tap on ${name}`, () => {
        wait(1000);
        tap(at);
        tell();
      });
    // The field tapped last is still open, so these words go into the letter.
    step('words, and enter', () => {
      type('two\nlines');
      press('Enter');
    });
    step('the name is typed', () => {
      nick.focus = true;
      type('aB1c');
      tell();
      press('a');
      press('Enter');
      // Browsers give 229 as the code of a key that an input method is handling. Such an Enter
      // picks a word and should not count as the end of typing.
      press('Enter', { keyCode: 229 });
    });
    step('a word that is not chosen yet', () => type('abx', true));
    step('code sets it meanwhile', () => {
      nick.text = 'code';
      tell();
    });
    step('the list that it is in scrolls', () => {
      all.scrollTo(0, 5);
      tell();
    });
    step('a password', () => {
      secret.focus = true;
      type('abc');
      secret.focus = false;
    });
    step('its window closes while a number is typed', () => {
      count.focus = true;
      type('1x5');
      // The field still has the focus when its panel leaves, and `tell` then shows whether the
      // page's own field went with it.
      all.removeSelf();
      tell();
    });
    step('it opens again', () => stage.addChild(all));
    step('what can not be edited', () => {
      letter.editable = false;
      letter.focus = true;
      tell();
    });
  },
  async latePictures(story) {
    const { say } = story;
    const later = () => new Promise((done) => setTimeout(done));
    // Takes the place of `story.step` here. What follows from a reply runs in promises, so the act
    // is awaited and one more timer turn passes before the step is recorded with nothing left to
    // do.
    const step = async (what: string, act: () => unknown) => {
      await act();
      await later();
      story.step(what, () => {});
    };
    // Requests without an answer yet, by address. A story decides when each one gets its reply,
    // and so in which order pictures arrive.
    const waiting = new Map<string, (reply: Response) => void>();
    const fetch = vi.spyOn(window, 'fetch').mockImplementation((address) => {
      say(`asks for ${String(address)}`);
      return new Promise((answer) => waiting.set(String(address), answer));
    });
    vi.spyOn(console, 'warn').mockReturnValue();
    // Each reply has a width of its own, 20, 30, 40 or 50, so the record shows which picture a
    // node took its size from.
    const sized = async (width: number) => {
      const canvas = new OffscreenCanvas(width, 10);
      canvas.getContext('2d');
      return new Response(await canvas.convertToBlob());
    };
    // Answers the request and then waits for the load of the same address, so that the picture is
    // ready when the step is recorded.
    const comes = async (name: string, reply: Response) => {
      waiting.get(name)!(reply);
      await loader.load(name);
    };
    const one = build(image({ name: 'one', skin: 'bigImage/first.jpg' }));
    const other = build(image({ name: 'other', skin: 'bigImage/second.jpg', x: 100, width: 50 }));
    const agree = build(checkBox({ name: 'agree', skin: 'bigImage/second.jpg', label: '好', y: 50 }));
    for (const node of [one, other]) story.hear(node, 'loaded');
    await step('two that are on their way', () => {
      for (const node of [one, other, agree]) stage.addChild(node);
    });
    await step('the first is to show what the other shows', () => (one.skin = 'bigImage/second.jpg'));
    // By now `one` has been given another skin. The late picture must not replace what it is to
    // show, though "what is here already" uses it later.
    await step('what it showed before comes', async () => comes('bigImage/first.jpg', await sized(20)));
    await step('that of both comes', async () => comes('bigImage/second.jpg', await sized(30)));
    await step('what is here already', () => (one.skin = 'bigImage/first.jpg'));
    await step('it goes while the next is on its way', () => {
      one.skin = 'bigImage/third.jpg';
      one.removeSelf();
    });
    // This comes outside a step while `one` is off the stage, so the record first shows its effect
    // when the node is back.
    await comes('bigImage/third.jpg', await sized(40));
    await step('it is back', () => stage.addChild(one));
    await step('one that is missing', () => (one.skin = 'bigImage/none.jpg'));
    await step('the server has none', async () => {
      waiting.get('bigImage/none.jpg')!(new Response('', { status: 404 }));
      // `comes` is of no use for a failure, so the loop lets timers pass until the loader has
      // nothing more to do.
      while (loader.isBusy) await later();
    });
    // The skin is changed away and back, so that the missing address is really set anew.
    const again = () => {
      one.skin = '';
      one.skin = 'bigImage/none.jpg';
    };
    await step('it is not asked for again', again);
    await step('but after half a minute', () => {
      wait(30_000);
      again();
    });
    await step('now it comes', async () => comes('bigImage/none.jpg', await sized(50)));
    // Gives back the stub from `beforeAll`, which the stories after this one need.
    fetch.mockRestore();
  },
  dialogs(story) {
    const { step } = story;
    const Ask = dialog('ui.test.HandledUI', box({ width: 301, height: 200 }));
    const [first, second, third] = ['first', 'second', 'third'].map((name) => {
      const one = Object.assign(new Ask(), { name });
      one.closeHandler = (type) => story.say(`${name} closed ${type ?? ''}`);
      return one;
    });
    const scaleOf = (one: typeof first) => story.say(`drawn at ${one.openScale.toFixed(2)}`);
    // Tells the scale 50 after the call, while the dialog is still opening. "it stands" waits 300
    // more and tells it again for comparison.
    const open = (one: typeof first) => () => {
      one.popup();
      wait(50);
      scaleOf(one);
    };
    step('one opens', open(first));
    step('it stands', () => {
      wait(300);
      scaleOf(first);
    });
    step('a larger one that covers it', () => {
      second.clientScale = 1.5;
      open(second)();
    });
    step('one that shades nothing', () => {
      third.isModal = false;
      open(third)();
    });
    step('a tap beside', () => tap([20, 20]));
    // No time has passed since the tap before, which may have closed a dialog under the finger.
    // The step after waits a second, so its tap counts as a new one.
    step('another, too early: it may have been meant for the last', () => tap([20, 20]));
    step('a later one', () => {
      wait(1000);
      tap([20, 20]);
    });
    step('it opens again', open(second));
    step('the first comes to the front', () => first.popup());
    step('the other closes by itself', () => second.close('done'));
    step('one that closes all but what is pinned', () => {
      second.popup();
      // Pinned before the third one opens, because that call is what closes the others.
      first.isPinned = true;
      third.popup(true, false);
    });
    step('all close', () => {
      // Opened again so that `closeAll` has something to close besides what is pinned.
      second.popup();
      dialogs.closeAll();
    });
    step('the pinned one, too', () => first.close());
  },
};

test.each(Object.entries(stories))(
  'what follows from each touch stands in handled/%s.txt',
  async (name, tell) => {
    const story = new Story();
    await tell(story);
    // The stage is emptied before the lines are joined, so what the nodes tell while they leave is
    // in the record too. It also lets go of the pictures, which `afterEach` then checks.
    stage.removeChildren();
    await expect(`${story.lines.join('\n')}\n`, 'Is it meant? Then npm run accept').toMatchFileSnapshot(
      `../../../gallery/handled/${name}.txt`,
    );
  },
);
