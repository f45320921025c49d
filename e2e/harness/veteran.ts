import { highestLevel } from '../../realm/server/rules/growth';
import { table } from '../../realm/server/tables';
import { TaskBaseVo } from '../../src/core/tables/TaskBaseVo';
import type { Role } from './playAs';

const lastTask = Object.values(table('task_task_1', TaskBaseVo)).reduce((a, b) =>
  b.sortID > a.sortID ? b : a,
);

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
