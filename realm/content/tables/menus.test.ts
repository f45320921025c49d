/*
 * Holds the main menu to the room that each place of the screen has. Both tests share one choice
 * of rows: the first counts buttons line by line at four places, the second compares the bottom
 * bar with the lists of `barRows`. Each gathers what does not fit and expects to find nothing.
 */
import { expect, test } from 'vitest';
import { GameEnum } from '../../../src/core/GameEnum';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { rowsOf } from '../../server/tables';
import { barRows } from './rows/bottomBar';

const rows = Object.values(rowsOf(sharedTables.tbMainMenuData)).filter(
  ({ id, groupID }) => !groupID || groupID === id,
);

test.each([
  ['top', GameEnum.POS_TYPE_TOP, 2, Infinity],
  ['left', GameEnum.POS_TYPE_LEFT, 3, 3],
  ['right', GameEnum.POS_TYPE_REIGHT, 1, 1],
  ['bottomCenter', GameEnum.POS_TYPE_BOTTOM_CENTER, 1, 1],
])('the menu buttons of the place "%s" have room there', (_name, place, lines, toALine) => {
  const here = rows.filter(({ posType }) => posType === place);
  const isCrowded = (line: number) => here.filter((row) => row.lines === line).length > toALine;
  const outside = here.filter((row) => row.lines < 1 || row.lines > lines || isCrowded(row.lines));
  expect(outside.map(({ id }) => id)).toEqual([]);
});

test('each system of the bottom bar has a place in `barRows`, and no row is overfilled', () => {
  const lists = barRows.map(({ withSkills, inMenu }) => [withSkills, inMenu]);
  const listed: unknown[] = lists.flat(2);
  const own = rows.filter(({ posType }) => posType === GameEnum.POS_TYPE_BOTTOM);
  expect(own.map(({ id }) => id).filter((id) => !listed.includes(id))).toEqual([]);
  const places = [3, 5, 5];
  expect(lists.flatMap((row, i) => row.filter((list) => list.length > places[i]))).toEqual([]);
});
