// Whether windows and their pages exist only a browser can tell: `e2e/links.test.ts`.
import { expect, test } from 'vitest';
import { GameEnum } from '../../../src/core/GameEnum';
import { standIns } from '../../../src/core/helpers/goods';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { propsTables } from '../../../src/modules/bag/tables';
import { dailyTables } from '../../../src/modules/daily/tables';
import { SYNTHESIS_PAGE } from '../../../src/modules/forging/terms';
import { fuliTables } from '../../../src/modules/fuli/tables';
import { FULI } from '../../../src/modules/fuli/terms';
import { goldRecoveryTables } from '../../../src/modules/goldRecovery/tables';
import { materialCopyTables } from '../../../src/modules/materialCopy/tables';
import { petLinks } from '../../../src/modules/pet/terms';
import { runeTowerTables } from '../../../src/modules/runeTower/tables';
import { shopTables } from '../../../src/modules/shop/tables';
import { userTables } from '../../../src/modules/user/tables';
import { FAIL_LINKS } from '../../../src/modules/vipCopy/terms';
import { UIEnum } from '../../../src/ui/UIEnum';
import { sceneTables } from '../../../src/world/scene/tables';
import { rowsOf } from '../tables';
import { found, sourcesOf } from './sources';

const links = rowsOf(userTables.linkVos);
const { npcVos, transferData, monsterTemps, caijiTemplate, mapCfgClient } = sceneTables;

/** A transfer for these leads to the monsters or plants themselves. */
const toMany: number[] = [GameEnum.AUTO_MOVE_KILL, GameEnum.AUTO_MOVE_CAIJI];

/** Whether what the parameters of a word name is there. A word that is not here needs its line. */
const targets: Record<string, ((...params: string[]) => unknown) | undefined> = {
  // Pages count from 1, the list of tabs from 0: page 2 looks at `tabs[1]`. A window without a
  // list of tabs passes with any page, as there is nothing here to check it against.
  [GameEnum.OPEN]: (window, page) => {
    const tabs = rowsOf(sharedTables.tbSysRelevancyData)[window]?.subIDSArr;
    return window && (!page || !tabs || tabs[Number(page) - 1]);
  },
  [GameEnum.OPEN_MDR]: (window) => window,
  // The kind must be a number other than zero; whether something answers to it isn't checked.
  [GameEnum.NPC_ENTER]: (kind) => Number(kind),
  [GameEnum.LINK]: (id) => links[Number(id)],
  [GameEnum.IN_COPY]: (mapId) => rowsOf(sharedTables.tbMapPublicData)[mapId],
  [GameEnum.MOVE_NPC]: (id) => rowsOf(npcVos)[id],
  [GameEnum.MOVE_CAIJI]: (id) => rowsOf(caijiTemplate)[id],
  // The hint must be there, and each id after it must be a known plant. A hint without ids passes.
  [GameEnum.MOVE_FIND]: (hint, ...ids) => hint && ids.every((id) => rowsOf(caijiTemplate)[id]),
  // The two parameters between map and monster aren't looked at.
  [GameEnum.MOVE_KILL]: (mapId, _x, _y, id) => rowsOf(mapCfgClient)[mapId] && rowsOf(monsterTemps)[id],
  // Its parameters don't matter; it is enough that the table has a row.
  [GameEnum.MOVE_HUNT]: () => Object.keys(rowsOf(sceneTables.hangUpData)).length,
  // With a kind outside `toMany` the key has to be a person, and the transfer's own id isn't
  // checked. Without a kind, or with one of `toMany`, the id has to be a known transfer.
  [GameEnum.TRANSFER]: (id, kind, key) =>
    kind && !toMany.includes(Number(kind)) ? rowsOf(npcVos)[key] : rowsOf(transferData)[id],
};

test('what a link, a person or a task leads to exists', () => {
  // Each action has the same shape: a label for the report, the word, then its parameters.
  const actions = [
    ...Object.values(links).map(({ id, name, magicFace, magicPars }) => [
      `link ${id} ${name}`,
      magicFace,
      ...magicPars,
    ]),
    ...Object.values(rowsOf(npcVos)).map(({ id, name, link }) => [
      `person ${id} ${name}`,
      ...link.split(','),
    ]),
    ...Object.values(rowsOf(userTables.taskVos)).flatMap((task) => [
      [`task ${task.id}`, task.link1, ...task.linkpars1],
      [`task ${task.id}`, task.link2, ...task.linkpars2],
    ]),
  ];
  // An action without a word leads nowhere and is left out. A word that `targets` lacks gives
  // undefined through the optional call, so it is reported as dead.
  const dead = actions.filter(([, word, ...params]) => word && !targets[word]?.(...params));
  expect(dead.map((words) => words.join(' '))).toEqual([]);
});

test('a link that opens with the system of a tab leads to that tab', () => {
  const tabs = rowsOf(sharedTables.tbSysRelevancyData);
  const led = Object.values(links).flatMap(({ id, name, sysID, magicFace, magicPars: [window, page] }) => {
    // The place of the link's own system among the window's tabs, from 1: found at index 2 it is
    // 3. If it is missing, -1 + 1 gives 0, and without a list of tabs the sum is NaN; both drop
    // the link from the check.
    const own = magicFace === GameEnum.OPEN && tabs[window]?.subIDSArr.indexOf(sysID) + 1;
    return own ? [{ name: `${id} ${name}`, page: Number(page), own }] : [];
  });
  // Guards against a filter that finds nothing, with which the next line would hold for no reason.
  expect(led.length).toBeGreaterThan(50);
  expect(led.filter(({ page, own }) => page !== own)).toEqual([]);
});

test('a link that names an item leads to it', () => {
  const items = Object.values(rowsOf(propsTables.itemVos));
  // Names of one or two characters are left out, since they turn up by chance inside other words.
  // So are links without `otherParams`, which point at nothing. A longer name that contains a
  // shorter one counts for both items.
  const named = Object.values(links).flatMap(({ id, name, paramStr, otherParams }) =>
    items
      .filter((item) => otherParams.length && item.name.length > 2 && (name + paramStr).includes(item.name))
      .map((item) => ({ link: `${id} ${name}`, item: item.id, otherParams })),
  );
  expect(named.length).toBeGreaterThan(10);
  expect(named.filter(({ item, otherParams }) => !otherParams.includes(item))).toEqual([]);
});

test('a row of the daily list leads to the link of its name', () => {
  const names = new Set(Object.values(links).map(({ name }) => name));
  // Only rows that share their name with some link are checked; the others have no link to be
  // measured by.
  const named = Object.values(rowsOf(dailyTables.huoyueduTaskVos)).filter(({ name }) => names.has(name));
  expect(named.length).toBeGreaterThan(5);
  // Compared by name and not by id, so of several links with one name each will do. As pairs, a
  // failure shows the row's name beside that of the link it leads to.
  expect(named.map(({ name, task_trace_param: link }) => [name, links[Number(link)]?.name])).toEqual(
    named.map(({ name }) => [name, name]),
  );
});

test('every link that the client names exists', () => {
  // Finds ids written as plain numbers where the client names a link: constants, `link:` fields
  // and calls of `toLink`. Constants whose names end in `LAST_LINK`, or have `TEXT_` or `TIP_`
  // before the last word, are passed over. Underscores between digits are matched here and removed
  // below: 1_200 is read as 1200.
  const constant =
    /(?:const LINK_\w+ =|const \w+(?<!LAST|TEXT_\w+|TIP_\w+)_LINK =|LINK_ID_\w+:|\blink:|toLink\() ?([\d_]+)\b/g;
  const named = sourcesOf('src').flatMap(({ file, code }) =>
    found(code, constant).map((written) => ({ id: Number(written.replaceAll('_', '')), written, file })),
  );
  // A link known to be named in the sources; if the pattern stopped matching it, the next check
  // would prove little.
  expect(named.map(({ id }) => id)).toContain(GameEnum.LINK_ID_TOP_UP);
  // An id of 0 passes without a row.
  expect(named.filter(({ id }) => id && !links[id])).toEqual([]);
  // These are looked up by their values, however they are written in the sources.
  expect([...Object.values(petLinks), ...FAIL_LINKS].filter((id) => !links[id])).toEqual([]);
});

/** Items and pieces of equipment, with the links that are named as the ways to them. */
const goods = [
  ...Object.values(rowsOf(propsTables.itemVos)),
  ...Object.values(rowsOf(propsTables.equipVos)),
].map(({ id, name, way }) => ({ id, name, ways: way.map((link) => links[Number(link)]) }));

/**
 * The order matters: the place of a shelf in this list, plus one, is its page in the shop, as
 * `places` reads it.
 */
const shelves = [shopTables.mallVos, shopTables.familyVos, shopTables.pointsVos].map((shelf) =>
  Object.values(rowsOf(shelf)).map(({ itemId }) => itemId),
);
/**
 * Takes the ids out of any text: "I0200002,99" gives I0200002. `match` answers null where there is
 * none, hence the empty list.
 */
const idsIn = (reward: string) => reward.match(/\b[IE]\d\w+/g) ?? [];

/** A page, what it points at, and what is had there: in shops, by recipes, and in dungeons day by day. */
const places: { opens: [window: string, page: number]; at?: string; ids: string[] }[] = [
  ...shelves.map((ids, i) => ({ opens: [UIEnum.SHOP, i + 1] as [string, number], ids })),
  { opens: [UIEnum.FORGING, SYNTHESIS_PAGE], ids: Object.keys(rowsOf(propsTables.mixtureitem)) },
  ...Object.values(rowsOf(materialCopyTables.tbMaterialCopyData)).map(({ id, reward }) => ({
    opens: [UIEnum.COPY_HALL, 2] as [string, number],
    at: id,
    ids: idsIn(reward),
  })),
  {
    opens: [UIEnum.COPY_HALL, 3],
    ids: Object.values(rowsOf(runeTowerTables.runeinfo)).flatMap(({ reward }) => idsIn(reward)),
  },
];

test('what a shop sells, a recipe makes or a dungeon gives is said to be had there', () => {
  // Items that stand for money are had in too many ways for each to be named, so they are left
  // out.
  const money: string[] = Object.values(standIns);
  // From place to goods: whatever is had on a page must have a link to that page among its ways. A
  // link that names a window without a tab counts as leading to page 1.
  const unnamed = places.flatMap(({ opens: [window, page], ids }) =>
    goods
      .filter(({ id }) => ids.includes(id) && !money.includes(id))
      .filter(
        ({ ways }) => !ways.some(({ magicPars: [to, tab = 1] }) => to === window && Number(tab) === page),
      )
      .map(({ id, name }) => `${id} ${name}: ${window} ${page}`),
  );
  // Several dungeons share a page and may give the same item, so each complaint is listed once.
  expect([...new Set(unnamed)]).toEqual([]);
});

/** Who seeks other things isn't sent to these. */
const gifts: typeof places = [
  [FULI, 1, rowsOf(fuliTables.dayPacks)] as const,
  [FULI, 2, rowsOf(fuliTables.weekPacks)] as const,
  [UIEnum.GOLD_RECOVERY, 2, rowsOf(goldRecoveryTables.fistKillAward)] as const,
].map(([window, page, rows]) => ({ opens: [window, page], ids: idsIn(JSON.stringify(rows)) }));

test('a place that is named as the way to something has it, or the chest that the link shows', () => {
  // The other direction, from goods to place. Links to pages that neither `places` nor `gifts`
  // knows are dropped, as nothing here tells what is had there.
  const named = goods.flatMap(({ id, name, ways }) =>
    ways.flatMap(({ id: link, magicPars: [to, tab = 1], otherParams }) => {
      const there = [...places, ...gifts].filter(
        ({ opens: [window, page] }) => to === window && Number(tab) === page,
      );
      // Dungeons share one page and are told apart by `at`: only those that the link names in
      // `otherParams` count. If it names none of them, nothing is had there, and the way is
      // reported below as vain.
      const meant = there.filter(({ at }) => !at || otherParams.includes(at));
      return there.length ? { id, name, link, has: meant.flatMap(({ ids }) => ids), otherParams } : [];
    }),
  );
  expect(named.length).toBeGreaterThan(50);
  // One match is enough, of the thing itself or of anything that the link shows.
  const vain = named.filter(
    ({ id, has, otherParams }) => ![id, ...otherParams].some((one) => has.includes(one)),
  );
  expect(vain.map(({ id, name, link }) => `${id} ${name}: ${link}`)).toEqual([]);
});
