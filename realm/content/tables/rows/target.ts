import { targetTables } from '../../../../src/modules/target/tables';
import { ID_TARGET_SYSTEM, TARGET_SYSTEM } from '../../../../src/modules/target/terms';
import { rows } from '../rows';
import { system } from '../systems';
import { aims } from '../tasks/aims';

const DAYS = 7;
const DAY_TARGETS = 1;

const targetsOf = (day: number) => [
  { no: 1, aim: aims.level(20 + day * 10), gift: ['e_AddGold', day * 20] },
  { no: 2, aim: aims.kills(day * 100, 10 + day * 10), gift: ['e_AddMoney', day * 10_000] },
  { no: 3, aim: aims.bounties(day * 3), gift: ['e_AddItem', `I0200001,${day * 3}`] },
  { no: 4, aim: aims.recycle(day * 10), gift: ['e_AddItem', `I0200004,${day}`] },
];

export default [
  rows(
    targetTables.tbTargetSystemTaskData,
    Array.from({ length: DAYS }, (_, i) => i + 1).flatMap((day) =>
      targetsOf(day).map(({ no, aim, gift: [kind, param] }) => ({
        id: day * 100 + no,
        taskType: DAY_TARGETS,
        day,
        taskDesc: aim.text,
        taskSubType: aim.type,
        taskParam: aim.subject,
        awardMagic: String(kind),
        awardParam: String(param),
        link: aim.link,
        needCount: aim.count,
      })),
    ),
  ),
  ...system({
    id: ID_TARGET_SYSTEM,
    name: '七日目标',
    level: 22,
    icon: 'targets',
    window: TARGET_SYSTEM,
    menu: { place: 'top', lines: 2 },
  }),
];
