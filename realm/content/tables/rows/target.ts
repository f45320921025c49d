/*
 * Builds the task rows for a seven-day target system and registers the system with its window and
 * menu. Two sets of four targets a day go into the same table under different task types.
 * rowsOfType asks a set's function for each day's targets, then flattens each aim and gift into
 * columns.
 */
import { targetTables } from '../../../../src/modules/target/tables';
import {
  DAY_TARGETS,
  ID_TARGET_SYSTEM,
  OLD_TARGETS,
  TARGET_SYSTEM,
} from '../../../../src/modules/target/terms';
import { STAR_STONE, STONE } from '../../items';
import { rows } from '../rows';
import { system } from '../systems';
import { aims } from '../tasks/aims';

/**
 * Both sets run over this many days, and `levels` needs one entry for each: a day beyond its end
 * would give aims.level an undefined level.
 */
const DAYS = 7;

/** The level to which an hour's play leads on each evening: see `npm run bench -- week`. */
const levels = [95, 122, 146, 168, 190, 210, 228];

/**
 * Targets rise with the day. Day 1 asks for level 95, 250 kills, 4 bounties and 10 recycled
 * pieces; day 7 for level 228, 550, 10 and 40.
 */
const targetsOf = (day: number) => {
  const lv = levels[day - 1];
  return [
    { no: 5, aim: aims.level(lv), gift: ['e_AddGold', day * 20] },
    { no: 6, aim: aims.kills(200 + day * 50), gift: ['e_AddMoney', day * 10_000] },
    { no: 7, aim: aims.bounties(3 + day), gift: ['e_AddItem', `${STONE},${day * 3}`] },
    { no: 8, aim: aims.recycle(5 + day * 5), gift: ['e_AddItem', `${STAR_STONE},${day}`] },
  ];
};

/** All seven were reached on one evening. Who has them keeps them. */
const oldTargetsOf = (day: number) => [
  { no: 1, aim: aims.level(20 + day * 10), gift: ['e_AddGold', day * 20] },
  { no: 2, aim: aims.kills(day * 100), gift: ['e_AddMoney', day * 10_000] },
  { no: 3, aim: aims.bounties(day * 3), gift: ['e_AddItem', `${STONE},${day * 3}`] },
  { no: 4, aim: aims.recycle(day * 10), gift: ['e_AddItem', `${STAR_STONE},${day}`] },
];

/**
 * Day 3's target no 5 gets id 305. The sets use nos 1 to 4 and 5 to 8, so their ids never meet; a
 * new target needs an unused no below 100.
 */
const rowsOfType = (taskType: number, ofDay: typeof targetsOf) =>
  Array.from({ length: DAYS }, (_, i) => i + 1).flatMap((day) =>
    ofDay(day).map(({ no, aim, gift: [kind, param] }) => ({
      id: day * 100 + no,
      taskType,
      day,
      taskDesc: aim.text,
      taskSubType: aim.type,
      taskParam: aim.subject,
      awardMagic: String(kind),
      awardParam: String(param),
      link: aim.link,
      needCount: aim.count,
    })),
  );

export default [
  rows(targetTables.tbTargetSystemTaskData, [
    ...rowsOfType(OLD_TARGETS, oldTargetsOf),
    ...rowsOfType(DAY_TARGETS, targetsOf),
  ]),
  ...system({
    id: ID_TARGET_SYSTEM,
    name: '七日目标',
    level: 22,
    icon: 'targets',
    window: TARGET_SYSTEM,
    menu: { place: 'top', lines: 2 },
  }),
];
