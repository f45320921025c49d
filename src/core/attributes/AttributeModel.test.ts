/*
 * Checks how attribute lists are parsed, merged, valued and shown, against a small table of two
 * attributes. That table must be loaded before the first test that looks an attribute up, because
 * the shared model reads it once and keeps it.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Global } from '../Global';
import { writeTable, writeTables } from '../tables/writeTable';
import { AttInfoVo, AttributeModel } from './AttributeModel';
import { PropertyType } from './PropertyType';

const { HP, HP_RATIO, MIN_ATK, MAX_ATK, MAX_DEF } = PropertyType;
const model = AttributeModel.instance;

beforeAll(() => {
  const rows = [
    { id: HP, attName: '生命', powerRate: 0.25, showType: 1 },
    { id: HP_RATIO, attName: '生命加成', powerRate: 100, showType: 2, convertRate: 10_000 },
  ];
  const name = 'unlike_serverConfig_3';
  Global.initTable(writeTables([[name, writeTable(name, AttInfoVo, rows)]]));
});

test('names and values become a list, without empty names', () => {
  // Values pair with names by position, so the 9 goes with the empty name; MAX_ATK has no value
  // and gets 0.
  expect(model.formatPropertyArr([HP, '', MIN_ATK, MAX_ATK], ['3,120', '9', '10'])).toEqual([
    { key: HP, value: 120 },
    { key: MIN_ATK, value: 10 },
    { key: MAX_ATK, value: 0 },
  ]);
  expect(model.formatPropertyArr([''], [''])).toEqual([]);
});

test('a minimum and its maximum are shown as one, also when one is missing', () => {
  const list = [
    { key: MAX_ATK, value: 20 },
    { key: MAX_DEF, value: 7 },
    { key: HP, value: 5 },
    { key: MIN_ATK, value: 10 },
  ];
  // The attack range stands where its minimum stood; the lone maximum defence is appended last.
  expect(model.mergeMaxMinPropertys(list).map(({ value }) => value)).toEqual([5, '10-20', '0-7']);
  expect(model.mergeMaxMinPropertys([{ key: MIN_ATK, value: 3 }])).toEqual([{ key: MIN_ATK, value: '3-0' }]);
});

test('combat power counts what the table knows, and values that stand for another attribute', () => {
  const list = [
    { key: HP, value: 7 },
    { key: HP, value: `${HP_RATIO},2` },
    { key: 'unknown', value: 99 },
  ];
  // 7 × 0.25 + 2 × 100 = 201.75, rounded down; the unknown key is skipped.
  expect(model.getPowerByAttarr(list)).toBe(201);
});

test('values are shown as numbers or percentages', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // 1234 of a `convertRate` of 10,000 is 12.34%; an undefined value shows as 0.
  expect(
    [HP, HP_RATIO, '', 'unknown'].map((key) => model.getAttValueByType(key, key === HP ? undefined : 1234)),
  ).toEqual(['0', '12.34%', '', 'unknown属性Vo不存在']);
});
