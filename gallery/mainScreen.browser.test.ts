// What comes, moves and goes on the main screen: on other maps, behind its arrow, and with systems, news, notices and time.
import { test, vi } from 'vitest';
import { contributions } from '../src/core/contributions';
import { EventEnum } from '../src/core/EventEnum';
import { GameEnum } from '../src/core/GameEnum';
import { Global } from '../src/core/Global';
import { MessageManager } from '../src/core/MessageManager';
import { serverClock } from '../src/core/ServerClock';
import { HOUR, MINUTE } from '../src/core/timeUnits';
import type { Node } from '../src/kit/display/Node';
import { CHAT } from '../src/modules/chat/terms';
import { DailyLogicManager } from '../src/modules/daily/DailyLogicManager';
import { MainExtendSysMediator } from '../src/modules/main/menu/MainExtendSysMediator';
import { MainTrackMediator } from '../src/modules/main/tracker/MainTrackMediator';
import { AppModule } from '../src/ui/AppModule';
import { HongdianManager } from '../src/ui/hongdian/HongdianManager';
import { layers } from '../src/ui/layers';
import { IconButton } from '../src/ui/main/IconButton';
import { UIEnum } from '../src/ui/UIEnum';
import { UIManager } from '../src/ui/UIManager';
import { SceneModel } from '../src/world/scene/SceneModel';
import { standInTown } from './mainScreen';
import { nameOf } from './pressed';
import { frames, isAsNoted } from './windowsAtNoon';
import { wordsOf } from './wordsOf';

const { dailyLogic, mainMenu, scene, systemPrem, tabBase } = Global.model;
const dots = HongdianManager.instance;
/**
 * Loaded before anything is shown, as `changes` looks through these types in this order.
 */
const types = [
  ...(await Promise.all((contributions.mainParts ?? []).map(({ load }) => load()))),
  MainExtendSysMediator,
];

/** Whatever takes a press, and where. */
function* buttonsIn(node: Node, path = ''): Generator<string> {
  // A hidden node hides all below it, so its children are not looked at either.
  if (!node.visible) return;
  const here = `${path} ${node.name}`.trim();
  if (node instanceof IconButton || (node.name && node.listeners.has('click'))) {
    const { x, y } = node.localToGlobal(0, 0);
    yield `${here} at ${Math.round(x)}, ${Math.round(y)}`;
  }
  for (const child of node.children) yield* buttonsIn(child, here);
}

/** The pictures of its buttons tell nothing, and the clock goes on. */
const isTelling = (line: string) => !/\bNewGameMain\/(btn_)?\w+\.png$|\blabel_time\b/.test(line);

/**
 * What a line is about, without its value or place: "btn_a at 12, 30" gives "btn_a". So a button
 * that moves is told once, with its new place, and not also as gone.
 */
const subjectOf = (line: string) => line.split(/:| at \d/)[0];

interface Part {
  isSeen: boolean;
  /** What it showed when it was seen last. */
  lines: string[];
}

/**
 * Carried from look to look, so each step is told against the one before it and the order of the
 * steps below matters.
 */
const parts = new Map<string, Part>();

/** What is another than at the last look. */
async function changes(): Promise<string[]> {
  await frames();
  return types.flatMap((type) => {
    const [name, view] = [nameOf(type), AppModule.getInstance().fetchView(type)?.getView()];
    const { isSeen, lines } = parts.get(name) ?? { isSeen: false, lines: [] };
    // A part that goes keeps its lines, so that on its return only what differs is told. The
    // tracker forgets them and is told in full again.
    if (!view?.displayed) {
      // Each dungeon has a tracker of its own.
      parts.set(name, { isSeen: false, lines: type === MainTrackMediator ? [] : lines });
      return isSeen ? `${name} goes` : [];
    }
    const now = [...buttonsIn(view), ...wordsOf(view)].filter(isTelling);
    // An old line counts as gone only if nothing shown now has its subject; otherwise the new line
    // already tells of the change.
    const subjects = new Set(now.map(subjectOf));
    parts.set(name, { isSeen: true, lines: now });
    return [
      ...(isSeen ? [] : [`${name} comes`]),
      ...now.filter((line) => !lines.includes(line)).map((line) => `${name} ${line}`),
      ...lines.filter((line) => !subjects.has(subjectOf(line))).map((line) => `${name} without ${line}`),
    ];
  });
}

/** By the names of their files: what happens, by what changes with it. */
const notes = new Map<string, Map<string, string[]>>();
/**
 * Happenings with the very same changes share one entry: if 3 and 4 both only make the same button
 * go, the note has one line for the two. What changes nothing leaves no trace.
 */
async function tell(note: string, what: string, happen: () => void) {
  happen();
  const lines = (await changes()).join('\n  ');
  if (!lines) return;
  const told = notes.get(note) ?? new Map<string, string[]>();
  notes.set(note, told.set(lines, [...(told.get(lines) ?? []), what]));
}

function arrive(mapId: string) {
  // Leaving is announced while the old map is still the current one; the main screen is then
  // hidden, the map exchanged, and only after that are showing and arrival announced.
  for (const event of [EventEnum.SWITCH_MAP, EventEnum.MAP_LEFT] as const) MessageManager.event(event);
  scene.isHideMainByUI = true;
  MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  scene.isHideMainByUI = false;
  // The id and its row in the table must change together, before the events that follow, whose
  // hearers may read either.
  scene.currentMapID = mapId;
  scene.currentMap = scene.mapCfgClient[mapId];
  const { CheckIsHideUILimitContainer, MAP_COMPLETED, MAP_SHARP, SHOW_OR_HIDE_MAIN } = EventEnum;
  for (const event of [SHOW_OR_HIDE_MAIN, CheckIsHideUILimitContainer, MAP_COMPLETED, MAP_SHARP] as const)
    MessageManager.event(event);
}

async function comeToTown() {
  arrive(scene.mainMapId);
  // This look is thrown away: it only makes the town the state against which the next step is
  // told.
  await changes();
}

/**
 * Goes down level by level, so of several nodes with that name the one nearest to the container is
 * found.
 */
function named(name: string, nodes: readonly Node[] = [layers.layHudContainer]): Node {
  const found = nodes.find((node) => node.name === name);
  return (
    found ??
    named(
      name,
      nodes.flatMap(({ children }) => children),
    )
  );
}

const pressArrow = () => mainMenu.menuBtnObj[GameEnum.POS_TYPE_TOP]![GameEnum.ID_ARROW]!.event('click');
const all = Object.values(dots.noticeVos).filter(({ BtnInfo }) => BtnInfo);
const light = (isLit: boolean) => all.forEach(({ id }) => dots.changeHongDian(id, isLit));

standInTown();
UIManager.mainParts.show();
await frames();
// Nothing happens here, but no part has been looked at yet, so this tells the whole screen as it
// stands at first.
await tell('town', 'In the town', () => {});
await tell('town', 'By the arrow', pressArrow);
for (const name of ['btn_qiehuan', 'btn_qiehuan', 'btn_extend', 'btn_more1', 'btn_more2'])
  await tell('town', `By ${name}`, () => named(name).event('click'));
await tell('town', 'And then', () => MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN));

const buttons = Object.values(tabBase.tbMainMenuData).filter(
  ({ id }) => systemPrem.checkSysOpen(id) && systemPrem.checkIsShowBtn(id),
);
async function switchAll(how: string) {
  for (const { id } of buttons) {
    // Closed and opened again in turn, so each system starts with all the others open.
    await tell('systems', `${id} closes${how}`, () => systemPrem.switchSysBtn(id, false));
    await tell('systems', `${id} opens${how}`, () => systemPrem.switchSysBtn(id, true));
  }
}
await switchAll('');
for (const { id } of all) {
  await tell('news', `${id} has news`, () => dots.changeHongDian(id, true));
  await tell('news', `${id} has none`, () => dots.changeHongDian(id, false));
}
// From here on the menu is on the other side of its arrow; coming to town takes in that change
// without telling it.
pressArrow();
await comeToTown();
for (const { id } of all) {
  await tell('news', `${id} has news behind the arrow`, () => dots.changeHongDian(id, true));
  await tell('news', `${id} has none behind the arrow`, () => dots.changeHongDian(id, false));
  // Coming back may show what the news alone did not, so it is told as a step of its own. All such
  // steps share the same words.
  await tell('news', `then he comes back`, () => arrive(scene.mainMapId));
}
await tell('news', 'All have news', () => light(true));
await switchAll(' behind the arrow, and all have news');
light(false);
await comeToTown();

/**
 * Of several pairs with one key a Map keeps the last, so reversing leaves the first map of each
 * kind: with maps A and B of kind 1, A stays.
 */
const kinds = new Map(
  Object.values(scene.mapCfgClient)
    .map(({ copyType, id }) => [copyType, id] as const)
    .reverse(),
);
for (const [kind, id] of [...kinds].sort(([a], [b]) => a - b)) {
  await tell('maps', `On ${id}, of kind ${kind}`, () => arrive(id));
  await tell('maps', `by the arrow there (${id})`, pressArrow);
  // The second press undoes the first, so that the next map is met with the arrow as before.
  pressArrow();
  await comeToTown();
}

const ask = (id: number, isShown: boolean) =>
  MessageManager.event(EventEnum.NOTICE_BUTTON_CHANGE, isShown, id);
const notices = Object.values(tabBase.tbNoticeButtonData);
for (const { id } of notices) await tell('notices', `${id} comes`, () => ask(id, true));
for (const { id } of notices) {
  await tell('notices', `${id} goes`, () => ask(id, false));
  // Some things go only after more frames; what is still changing is told as "Later" and not
  // blamed on the next notice.
  await frames();
  await tell('notices', 'Later', () => {});
}

for (const window of [UIEnum.BAG, CHAT] as const) {
  await tell('town', `Behind ${window}`, () => UIManager.show(window));
  await tell('town', 'And then', () => UIManager.hide(window));
}
const escort = vi.spyOn(SceneModel.prototype, 'isInYaBiao', 'get');
await tell('town', 'With a cart', () => {
  // The getter must answer anew before the event, as whoever hears it may ask at once.
  escort.mockReturnValue(true);
  MessageManager.event(EventEnum.YABIAO_START);
});
await tell('town', 'Without it', () => {
  escort.mockReturnValue(false);
  MessageManager.event(EventEnum.YABIAO_END);
});

// The real check comes back only now, so that time changes nothing in the steps above.
vi.mocked(DailyLogicManager.prototype.startDailyCheck).mockRestore();
await tell('day', 'By the arrow', pressArrow);
await comeToTown();
const noon = Global.serverTime;
const clock = vi.spyOn(serverClock, 'now', 'get');
// Looks after 5, 35, 65 and so on up to 695 minutes. Starting five past keeps each look clear of
// the full and half hours at which things may begin or end.
for (let passed = 5 * MINUTE; passed < 12 * HOUR; passed += HOUR / 2)
  await tell('day', `After ${passed / MINUTE} minutes`, () => {
    // The clock is set first, since the check asks for the time. Each time is counted from the
    // same noon, not from the last look.
    clock.mockReturnValue(noon + passed);
    dailyLogic.startDailyCheck(true);
  });
clock.mockReturnValue(noon);

// All steps have run by now, as the notes must be full before the tests are listed. There is one
// test for each note, so a change in one leaves the others passing.
test.for([...notes])('on the main screen all comes and goes as noted: %s', async ([name, told]) => {
  const lines = [...told].map(([changes, what]) => `${what.join(', ')}:\n  ${changes}`);
  await isAsNoted(`mainScreen/${name}.txt`, lines, 'It shows something else.');
});
