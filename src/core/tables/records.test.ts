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

test('a system closes after its last open day', () => {
  const open = { termType: 'checkLevel;checkOpenTime', termValue: '30;3,7' };
  expect(read(TbSysOpen, open).closeTime).toBe(opened + 7 * DAY);
  expect(read(TbSysOpen, { termType: 'checkLevel', termValue: '3' }).closeTime).toBe(0);
});

test.each([
  ['1', '2', [opened + 2 * DAY, opened + 2 * DAY, opened + 3 * DAY]],
  ['3', '2024-6-9', [0, 2 * DAY, 3 * DAY].map((time) => new Date(2024, 5, 9).getTime() + time)],
  ['9', '2', [NaN, NaN, NaN]],
])('an event of type %s has its dates', (activityType, startTimeInfo, dates) => {
  const event = read(TbMainActivity, { activityType, startTimeInfo, endtime: 48, closetime: 72 });
  expect([event.startDate, event.endDate, event.closeDate]).toEqual(dates);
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
