import { beforeEach, expect, test } from 'vitest';
import { contributions } from '../contributions';
import { Global } from '../Global';
import { provideModels } from '../ModelFacade';
import { DAY } from '../timeUnits';
import { byKey } from './readLater';
import type { RecordClass, Row, TableRecord } from './record';
import { TbMapEnterTip } from './simpleRecords';
import { TabBaseModel } from './TabBaseModel';
import { TbMainActivity } from './TbMainActivity';
import { TbMainMenu } from './TbMainMenu';
import { TbMapPublic } from './TbMapPublic';
import { TbSysOpen } from './TbSysOpen';
import { writeTable, writeTables } from './writeTable';

const opened = new Date(2024, 4, 1, 10).getTime();

/** A record as the client reads it. */
function read<T extends TableRecord, C extends (new () => T) & RecordClass>(type: C, row: Row<C>) {
  Global.initTable(writeTables([['npc_1', writeTable('npc_1', type, [row])]]));
  return Global.tableToArray('npc_1', type)![0] as InstanceType<C>;
}

beforeEach(() => {
  class User {
    userData = { serverOpenTime: opened };
  }
  provideModels({ tabBase: TabBaseModel, user: User as never });
});

test('an empty map record has sound answers', () => {
  const map = read(TbMapPublic, { id: '1' });
  expect([map.groupType, map.ignoreCondition, map.isElvesCanDrop]).toEqual([0, false, false]);
  expect([map.titleColors, map.mainDisplayStateArr, map.checkCanEnter()]).toEqual([undefined, [false], true]);
});

test('a map record derives its lists, limits and place', () => {
  const map = read(TbMapPublic, {
    mainDisplayState: '1;0;1',
    groupPar: '8,x',
    sortid: 5,
    enterCheckFunc: 'checkLv;checkVip',
    enterCheckParam: '30;2',
    enterCheckFunc2: 'checkZhandouli',
    enterCheckParam2: '900',
  });
  expect([map.mainDisplayStateArr, map.sortIndex]).toEqual([[true, false, true], 8005]);
  expect([map.limitLevel, map.limitPower, map.limitMonthCard]).toEqual([30, 900, false]);
  expect(map.mainDisplayStateArr).toBe(map.mainDisplayStateArr);
});

test('a system closes with the midnight after its last open day, if it has one', () => {
  const closeTimeOf = (termValue: string) =>
    read(TbSysOpen, { termType: 'checkLevel;checkOpenTime', termValue }).closeTime;
  expect(['30;3,7', '30;7', '30;3,'].map(closeTimeOf)).toEqual([may(8), may(8), 0]);
  expect(read(TbSysOpen, { termType: 'checkLevel', termValue: '3' }).closeTime).toBe(0);
});

const may = (day: number, hour = 0) => new Date(2024, 4, day, hour).getTime();

test.each([
  ['1', '2', [opened + 2 * DAY, opened + 2 * DAY, opened + 3 * DAY]],
  ['3', '2024-6-9', [0, 2 * DAY, 3 * DAY].map((time) => new Date(2024, 5, 9).getTime() + time)],
  ['9', '2', [NaN, NaN, NaN]],
])('an event of type %s has its dates', (activityType, startTimeInfo, dates) => {
  const event = read(TbMainActivity, { activityType, startTimeInfo, endtime: 48, closetime: 72 });
  expect([event.startDate, event.endDate, event.closeDate]).toEqual(dates);
});

// The 1st of May 2024 is a Wednesday.
test.each<
  [string, Row<typeof TbMainActivity>, moments: [now: number, from: number, until: number, runs: boolean][]]
>([
  [
    'for three days',
    { endtime: 72 },
    [
      [may(3, 23), may(1), may(4), true],
      [may(4), may(1), may(4), false],
    ],
  ],
  ['switched off', { endtime: 72, disable: 1 }, [[may(2), may(1), may(4), false]]],
  [
    'every two days',
    { endtime: 120, isLoop: 1, loopTime: 48 },
    [
      [may(3), may(3), may(5), true],
      [may(5, 9), may(5), may(6), true],
      [may(9), may(5), may(6), false],
    ],
  ],
  [
    'from Monday to Wednesday, in every week',
    { cyclenumber: 1, endtime: 72 },
    [
      [may(1, 9), may(-1), may(2), true],
      [may(2), may(-1), may(2), false],
      [may(8, 23), may(6), may(9), true],
    ],
  ],
  [
    'from the fourth day on, in every week',
    { cyclenumber: 1, endtime: 168, startTimeInfo: '3' },
    [[may(2), may(4), may(6), false]],
  ],
])('an event %s', (_name, row, moments) => {
  const server = { serverOpenTime: may(1), hefuTime: 0 };
  const event = read(TbMainActivity, { activityType: '1', startTimeInfo: '0', ...row });
  for (const [now, from, until, runs] of moments) {
    expect(event.round(now, server)).toMatchObject({ from, until });
    expect(event.runsAt(now, server)).toBe(runs);
  }
});

test('tables are read when asked for, and not before they are there; also those that features bring', () => {
  contributions.tables = { menu: byKey('mainMenu_1', TbMainMenu) };
  const tables = new TabBaseModel() as TabBaseModel & { menu: Record<number, TbMainMenu> };
  expect([tables.tbMapEnterTipData, tables.menu]).toEqual([{}, {}]);
  Global.initTable(
    writeTables([
      ['map_public_3', writeTable('map_public_3', TbMapEnterTip, [{ id: 9 }])],
      ['mainMenu_1', writeTable('mainMenu_1', TbMainMenu, [{ id: 7 }])],
    ]),
  );
  expect([tables.tbMapEnterTipData[9].id, tables.menu[7].id]).toEqual([9, 7]);
  expect(tables.tbMapEnterTipData).toBe(tables.tbMapEnterTipData);
  expect(tables.menu).toBe(tables.menu);
});
