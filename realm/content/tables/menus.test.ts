import { expect, test } from 'vitest';
import { GameEnum } from '../../../src/core/GameEnum';
import { TbMainMenu } from '../../../src/core/tables/TbMainMenu';
import { table } from '../../server/tables';

const rows = Object.values(table('mainMenu_1', TbMainMenu)).filter(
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
