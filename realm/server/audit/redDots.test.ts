import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { chatBarTables } from '../../../src/modules/chatBar/tables';
import { PUSH_ACTIVITY } from '../../../src/modules/pushActivity/terms';
import { noticeTable } from '../../../src/ui/hongdian/NoticeOperateVo';
import { random } from '../../content/maps/random';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';
import { arrive, developVeteran, eventKeys, holdEverything } from './develop';
import { codeOf } from './sources';

const rows = rowsOf(noticeTable);
const { player: somebody } = testRealm().play();
const realmKeys = [
  ...somebody.game.hooks('redDots').flatMap((redDots) => Object.keys(redDots(somebody))),
  ...eventKeys,
];

beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

// ---------------------------------------------------------------- the rows

const client = codeOf('src');
const parentsOf = (key: string) => Object.values(rows).filter(({ childIDs }) => childIDs.includes(key));
/** Parts of the main screen ask for these by themselves. */
const asked = ['GoldRecovery', 'ZhuanSheng', 'Family', PUSH_ACTIVITY];
const notices = Object.values(rowsOf(chatBarTables.tbNoticeButtonData)).flatMap(({ noticeID }) =>
  noticeID.split(','),
);
const isOnMainScreen = (key: string): boolean =>
  rows[key].MdrName.startsWith('Main') ||
  [...asked, ...notices].includes(key) ||
  parentsOf(key).some(({ id }) => isOnMainScreen(id));

test('every dot of the realm has a row, and shows as far up as the main screen', () => {
  expect(realmKeys.filter((key) => !rows[key] || !isOnMainScreen(key))).toEqual([]);
  // The client forgets a key's own value when one of its children changes.
  expect(realmKeys.filter((key) => rows[key].childIDs.length)).toEqual([]);
});

test('the children, buttons and nodes that rows name exist', () => {
  const menu = rowsOf(sharedTables.tbMainMenuData);
  const isThere = ({ MdrName, BtnInfo }: (typeof rows)[string]) =>
    client.includes(`'${MdrName}'`) && (menu[Number(BtnInfo)] || client.includes(`'${BtnInfo}'`));
  const all = Object.values(rows);
  expect(all.flatMap(({ childIDs }) => childIDs).filter((key) => !rows[key])).toEqual([]);
  expect(notices.filter((key) => key && !rows[key])).toEqual([]);
  expect(all.filter((row) => row.MdrName && !isThere(row)).map(({ id }) => id)).toEqual([]);
});

test('something can light every row, but those that each window and tab gets', () => {
  const written = Object.values(rows).filter(({ sysID, childIDs }) => !sysID && !childIDs.length);
  const isClients = (key: string) => client.includes(`'${key}'`) || /^OperationActivity_\d+$/.test(key);
  expect(written.map(({ id }) => id).filter((key) => !realmKeys.includes(key) && !isClients(key))).toEqual(
    [],
  );
});

// ---------------------------------------------------------------- following them

test.each([1, 25, 45])('at level %i, with things but no money, each dot leads to what puts it out', (lv) => {
  const { hero, follow, sleep } = arrive({ lv });
  holdEverything(hero, follow);
  sleep();
  follow();
});

test('a veteran lights every dot of the realm, and puts it out', () => {
  const { times, follow, sleep } = developVeteran();
  sleep();
  follow();
  // That page is a shop: nothing ever waits there.
  expect([...new Set(realmKeys)].filter((key) => !times.has(key))).toEqual(['DoubleEdgedActivity_1']);
});
