import { highestLevel } from '../../realm/server/rules/growth';
import { rowsOf } from '../../realm/server/tables';
import { userTables } from '../../src/modules/user/tables';
import type { Role } from './playAs';

const lastTask = Object.values(rowsOf(userTables.taskVos)).reduce((a, b) => (b.sortID > a.sortID ? b : a));

/** Somebody to whom the whole game is open: `playAs(realm, veteran)`. His amounts are long, as layouts fear them. */
export const veteran: Role = {
  name: '上官云飞独步天下',
  lv: highestLevel(),
  vipLv: 10,
  petId: 1,
  gold: 88_888,
  bindMoney: 123_456_789,
  money: 9_876_543,
  commands: [`@task ${lastTask.id}`],
};
