// Whether windows and their pages exist only a browser can tell: `e2e/links.test.ts`.
import { expect, test } from 'vitest';
import { GameEnum } from '../../../src/core/GameEnum';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { propsTables } from '../../../src/modules/bag/tables';
import { dailyTables } from '../../../src/modules/daily/tables';
import { petLinks } from '../../../src/modules/pet/terms';
import { shopTables } from '../../../src/modules/shop/tables';
import { userTables } from '../../../src/modules/user/tables';
import { FAIL_LINKS } from '../../../src/modules/vipCopy/terms';
import { UIEnum } from '../../../src/ui/UIEnum';
import { sceneTables } from '../../../src/world/scene/tables';
import { rowsOf } from '../tables';
import { codeOf, found } from './sources';

const links = rowsOf(userTables.linkVos);
const { npcVos, transferData, monsterTemps, caijiTemplate, mapCfgClient } = sceneTables;

/** A transfer for these leads to the monsters or plants themselves. */
const toMany: number[] = [GameEnum.AUTO_MOVE_KILL, GameEnum.AUTO_MOVE_CAIJI];

/** Whether what the parameters of a word name is there. A word that is not here needs its line. */
const targets: Record<string, ((...params: string[]) => unknown) | undefined> = {
  [GameEnum.OPEN]: (window, page) => {
    const tabs = rowsOf(sharedTables.tbSysRelevancyData)[window]?.subIDSArr;
    return window && (!page || !tabs || tabs[Number(page) - 1]);
  },
  [GameEnum.OPEN_MDR]: (window) => window,
  [GameEnum.NPC_ENTER]: (kind) => Number(kind),
  [GameEnum.LINK]: (id) => links[Number(id)],
  [GameEnum.IN_COPY]: (mapId) => rowsOf(sharedTables.tbMapPublicData)[mapId],
  [GameEnum.MOVE_NPC]: (id) => rowsOf(npcVos)[id],
  [GameEnum.MOVE_CAIJI]: (id) => rowsOf(caijiTemplate)[id],
  [GameEnum.MOVE_FIND]: (hint, ...ids) => hint && ids.every((id) => rowsOf(caijiTemplate)[id]),
  [GameEnum.MOVE_KILL]: (mapId, _x, _y, id) => rowsOf(mapCfgClient)[mapId] && rowsOf(monsterTemps)[id],
  [GameEnum.MOVE_HUNT]: () => Object.keys(rowsOf(sceneTables.hangUpData)).length,
  [GameEnum.TRANSFER]: (id, kind, key) =>
    kind && !toMany.includes(Number(kind)) ? rowsOf(npcVos)[key] : rowsOf(transferData)[id],
};

test('what a link, a person or a task leads to exists', () => {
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
  const dead = actions.filter(([, word, ...params]) => word && !targets[word]?.(...params));
  expect(dead.map((words) => words.join(' '))).toEqual([]);
});

test('a link that opens with the system of a tab leads to that tab', () => {
  const tabs = rowsOf(sharedTables.tbSysRelevancyData);
  const led = Object.values(links).flatMap(({ id, name, sysID, magicFace, magicPars: [window, page] }) => {
    const own = magicFace === GameEnum.OPEN && tabs[window]?.subIDSArr.indexOf(sysID) + 1;
    return own ? [{ name: `${id} ${name}`, page: Number(page), own }] : [];
  });
  expect(led.length).toBeGreaterThan(50);
  expect(led.filter(({ page, own }) => page !== own)).toEqual([]);
});

test('a link that names an item leads to it', () => {
  const items = Object.values(rowsOf(propsTables.itemVos));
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
  const named = Object.values(rowsOf(dailyTables.huoyueduTaskVos)).filter(({ name }) => names.has(name));
  expect(named.length).toBeGreaterThan(5);
  expect(named.map(({ name, task_trace_param: link }) => [name, links[Number(link)]?.name])).toEqual(
    named.map(({ name }) => [name, name]),
  );
});

test('every link that the client names exists', () => {
  const constant =
    /(?:const LINK_\w+ =|const \w+(?<!LAST|TEXT_\w+|TIP_\w+)_LINK =|LINK_ID_\w+:|\blink:|toLink\() ?([\d_]+)\b/g;
  const named = found(codeOf('src'), constant).map((digits) => Number(digits.replaceAll('_', '')));
  expect(named).toContain(GameEnum.LINK_ID_TOP_UP);
  expect([...named, ...Object.values(petLinks), ...FAIL_LINKS].filter((id) => id && !links[id])).toEqual([]);
});

const shelves = [shopTables.mallVos, shopTables.familyVos, shopTables.pointsVos];

test('a shop that is named as the way to something sells it, or the chest that the link shows', () => {
  const goods = [
    ...Object.values(rowsOf(propsTables.itemVos)),
    ...Object.values(rowsOf(propsTables.equipVos)),
  ];
  const ways = goods.flatMap(({ id, name, way }) =>
    way.map((link) => ({ id, name, link: links[Number(link)] })),
  );
  const toShops = ways.filter(({ link }) => link?.magicPars[0] === UIEnum.SHOP);
  const isSold = ({ id, link }: (typeof ways)[number]) => {
    const goods = Object.values(rowsOf(shelves[Number(link.magicPars[1] || 1) - 1]));
    return goods.some(({ itemId }) => itemId === id || link.otherParams.includes(itemId));
  };
  expect(toShops.length).toBeGreaterThan(50);
  expect(
    toShops.filter((way) => !isSold(way)).map(({ id, name, link }) => `${id} ${name}: ${link.id}`),
  ).toEqual([]);
});
