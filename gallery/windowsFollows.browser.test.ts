/*
 * Holds in text notes what the game's models answer, what the tips of things say, and what follows
 * from messages, calls, added rows, events and the moments of login. The lists of cases are built
 * while the module loads, so they need the models and listeners that windowsAtNoon has set up by
 * then. That import also registers a beforeEach that closes windows and brings the models back
 * between tests. Each test gathers lines and hands them to isAsNoted, which compares them with a
 * file and passes over an empty list that has no note yet.
 */
import { onTestFinished, test } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { gameContributions, gameModels } from '../src/app/game/features';
import { EventEnum } from '../src/core/EventEnum';
import { Global } from '../src/core/Global';
import { groupBy } from '../src/core/helpers/groupBy';
import { itemInfo } from '../src/core/helpers/itemInfo';
import type { SuitVo } from '../src/core/tables/SuitVo';
import { ClientSocket } from '../src/net/ClientSocket';
import { wearSuit } from '../src/ui/testing/dressed';
import { answersOf } from './answersOf';
import { followsOfCalls, followsOfEvent, followsOfMessage, followsOfRows, hearers } from './followsOf';
import { followsOfLogin } from './followsOfLogin';
import { listen, pressAll } from './pressed';
import { spoken } from './spokenRealm';
import { settled } from './waiting';
import { asNow, hearing, isAsNoted, listeners } from './windowsAtNoon';
import { wordsOf } from './wordsOf';

/**
 * Only the exact name tabBase is dropped, but anything that ends in Proxy or Manager is. Their
 * methods are still called further down, where the keys of gameModels are taken unfiltered.
 */
const models = Object.keys(gameModels).filter((name) => !/^tabBase$|Proxy$|Manager$/.test(name));

/**
 * The two tables are grouped apart, so a subType that occurs in both gives two ids.
 */
const { itemVos, equipVos } = Global.model.props;
/** One thing of each kind. */
const things = [itemVos, equipVos].flatMap((vos) =>
  [...groupBy(Object.values(vos), ({ subType }) => subType).values()].map(([{ id }]) => id),
);

test.for(models)('the model %s answers what it did', async (name) => {
  const model = Global.model[name as keyof typeof gameModels];
  // What the model sets off while it answers is heard and dropped, as only the answers are noted.
  // Stopping is left to onTestFinished, so it happens even if a question throws.
  const stop = listen(() => {});
  onTestFinished(stop);
  const lines = await answersOf(model, asNow.partsOf(model), things);
  await isAsNoted(`models/${name}.txt`, lines, `${name} says something else to who asks it.`);
});

/** What its tip says, and what the buttons there do. */
async function tipOf(item: ItemInfo): Promise<string[]> {
  const { tips } = Global.model;
  await tips.propsTip(item);
  await settled();
  const view = tips.curTooltip?.getView();
  if (!view?.onStage) return [];
  // The words are read before the presses, which may change or close the tip.
  const told = [...wordsOf(view), ...(await pressAll(view, settled))];
  tips.closeTooltip();
  return told;
}

test('the tips of things tell and offer what they did', async () => {
  const lines: string[] = [];
  for (const id of things) {
    const place = { itemContainerType: ItemContainerTypeEnum.BACKPACK, realId: id };
    const told = await tipOf(Object.assign(itemInfo(id, 2), place));
    if (told.length) lines.push([`${id}:`, ...told].join('\n  '));
  }
  await isAsNoted('described/things.txt', lines, 'The tip of a thing says something else.');
});

test('the tips of what is worn tell of its suits, as many pieces as there are', async () => {
  const { props } = Global.model;
  const { HeroEquip1 } = ItemContainerTypeEnum;
  const lines: string[] = [];
  // A suit drops out if one of its pieces is unknown or has no first position; 0 counts as none.
  const isWearable = ({ equipIds }: SuitVo) => equipIds.every((id) => props.getEquipVoById(id)?.poss[0]);
  // Suits that agree in all three numbers share a key such as "3,6,2", and only the first of each
  // group is tried.
  const kinds = groupBy(Object.values(props.suitVos).filter(isWearable), ({ count, equipIds, Mcount }) =>
    [count, equipIds.length, Mcount].join(),
  );
  for (const [{ id, name, count }] of kinds.values()) {
    props.allEquips[HeroEquip1] = {};
    wearSuit(id);
    const worn = Object.values(props.allEquips[HeroEquip1]).flatMap((item) => item ?? []);
    const [first] = worn;
    // With six pieces worn and a count of 3, the first is joined by 5, 2 and then 1 others: all,
    // just enough, and one too few. The slices come from worn, so emptying the container in
    // between loses nothing.
    for (const others of [worn.slice(1), worn.slice(1, count), worn.slice(1, count - 1)]) {
      props.allEquips[HeroEquip1] = {};
      props.fill(HeroEquip1, [first, ...others]);
      const told = await tipOf(first);
      if (told.length) lines.push([`${name} (${id}), with ${others.length} others:`, ...told].join('\n  '));
    }
  }
  // Where a suit has no more pieces than its count, the first two rounds are alike, and the Set
  // keeps one.
  await isAsNoted('described/worn.txt', [...new Set(lines)], 'The tip of what is worn says something else.');
});

/** Tables have the content's own tests, and a question is asked only once. */
const HELD_ELSEWHERE = ['tables', 'serverQuestions'];
/** It opens its window or not by what was open before. */
const FOLLOWS_WINDOWS = 'GoldRewardProxy';

/** One is waited for; of the others follows what has its turn. */
const BY_TURN: string[] = [EventEnum.WINDOWS_LOADING, EventEnum.POWER_CHANGED, EventEnum.UPDATE_TASK];

/**
 * Folder and name make both the test's title and the path of its note, so a pair must not occur
 * twice. Nothing is told until its test runs.
 */
const doings: [folder: string, name: string, tell: () => string[] | Promise<string[]>][] = [
  ...[...hearers()]
    .filter(([name]) => name !== FOLLOWS_WINDOWS)
    .map(
      ([name, ids]) =>
        [
          'heard',
          name,
          async () => {
            const lines: string[] = [];
            for (const id of ids)
              lines.push(...(await followsOfMessage(id, spoken(id).slice(0, 2), asNow, settled)));
            return lines;
          },
        ] as const,
    ),
  [
    'heard',
    'messages',
    () =>
      [...hearers()]
        .map(
          ([name, ids]) =>
            `${name}: ${ids
              .map((id) => ClientSocket.SCPROTOLIST.get(id)!.name)
              .sort()
              .join(' ')}`,
        )
        .sort(),
  ],
  ...Object.keys(gameModels).map(
    (name) =>
      [
        'called',
        name,
        () => followsOfCalls(Global.model[name as keyof typeof gameModels], asNow, settled),
      ] as const,
  ),
  ...Object.entries(gameContributions)
    .filter(([name]) => !HELD_ELSEWHERE.includes(name))
    .map(([name, rows]) => ['added', name, () => followsOfRows(rows, asNow, settled)] as const),
  ...[...hearing.keys()]
    .filter((type) => !BY_TURN.includes(type))
    .map((type) => ['fired', type, () => followsOfEvent(type, asNow, settled)] as const),
  [
    'fired',
    'events',
    () =>
      [...hearing]
        .map(([type, list]) => {
          // Sorting touches only the mapped names, not the list of listeners, whose order stays. A
          // class that listens twice is named twice.
          const names = list.map(({ caller }) => (caller as object)?.constructor.name ?? 'a feature');
          return `${type}, heard by ${names.sort().join(', ')}`;
        })
        .sort(),
  ],
  // The last: what they begin goes on.
  ...(['load', 'enter'] as const).map(
    (moment) => ['fired', `at ${moment}`, () => followsOfLogin(moment, asNow, settled)] as const,
  ),
].map(([...one]) => one as [string, string, () => string[] | Promise<string[]>]);

test.for(doings)('what is %s by %s has the same consequences', async ([folder, name, tell]) => {
  // The dispatcher's own Map is emptied and refilled in place, so that what earlier tests made
  // listen to further events doesn't answer here.
  listeners.clear();
  for (const [type, list] of hearing) listeners.set(type, list);
  const lines = await tell();
  await isAsNoted(
    `${folder}/${name}.txt`,
    lines,
    `Something else follows from what is ${folder} by ${name}.`,
  );
});
