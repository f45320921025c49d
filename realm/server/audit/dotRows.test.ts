/*
 * Compares three sources of red dots: the keys that the realm's features and events report, the
 * rows of the client's notice table, and the client's source text. Keys are looked up in the rows
 * and followed from child to parent up to the main screen. In the other direction, names in the
 * rows are sought in the source as quoted strings. Each test collects offenders and expects an
 * empty list, so a failure prints the keys at fault.
 */
import { expect, test } from 'vitest';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { chatBarTables } from '../../../src/modules/chatBar/tables';
import { PUSH_ACTIVITY } from '../../../src/modules/pushActivity/terms';
import { noticeTable } from '../../../src/ui/hongdian/NoticeOperateVo';
import { rowsOf } from '../tables';
import { dotKeys, eventKeys } from './develop';
import { codeOf } from './sources';

// That each dot lights and goes out is played in `redDots.test.ts`.

const rows = rowsOf(noticeTable);
const realmKeys = dotKeys();
const client = codeOf('src');
const parentsOf = (key: string) => Object.values(rows).filter(({ childIDs }) => childIDs.includes(key));
/** Parts of the main screen ask for these by themselves. */
const asked = ['GoldRecovery', 'ZhuanSheng', 'Family', PUSH_ACTIVITY];
/**
 * One button may name several keys separated by commas. An empty field still yields one empty
 * string, which a test below has to skip.
 */
const notices = Object.values(rowsOf(chatBarTables.tbNoticeButtonData)).flatMap(({ noticeID }) =>
  noticeID.split(','),
);
/**
 * Climbs through the parents until one qualifies; a row without parents ends the climb with false.
 * The row must exist, so callers check that first, and the child links must not form a loop.
 */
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
  // `BtnInfo` may be the number of a main menu entry or the name of a node, so either match will
  // do.
  const isThere = ({ MdrName, BtnInfo }: (typeof rows)[string]) =>
    client.includes(`'${MdrName}'`) && (menu[Number(BtnInfo)] || client.includes(`'${BtnInfo}'`));
  const all = Object.values(rows);
  expect(all.flatMap(({ childIDs }) => childIDs).filter((key) => !rows[key])).toEqual([]);
  expect(notices.filter((key) => key && !rows[key])).toEqual([]);
  expect(all.filter((row) => row.MdrName && !isThere(row)).map(({ id }) => id)).toEqual([]);
});

test('something can light every row, but those that each window and tab gets', () => {
  // Rows with a `sysID` or with children are exempt.
  const written = Object.values(rows).filter(({ sysID, childIDs }) => !sysID && !childIDs.length);
  const isClients = (key: string) => client.includes(`'${key}'`) || /^OperationActivity_\d+$/.test(key);
  expect(written.map(({ id }) => id).filter((key) => !realmKeys.includes(key) && !isClients(key))).toEqual(
    [],
  );
});

test("each dot is one feature's, but those of events", () => {
  // Finds second occurrences: in a, b, a the last one has index 2, but `indexOf` says 0.
  const shared = realmKeys.filter((key, i) => realmKeys.indexOf(key) !== i);
  expect(shared.filter((key) => !eventKeys.includes(key))).toEqual([]);
});
