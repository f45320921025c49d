// Rows of timed events; `realm/server/activities/README.md` tells how they are played.
import type { Row } from '../../../src/core/tables/record';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TbMainActivity } from '../../../src/core/tables/TbMainActivity';
import { openActivityTables } from '../../../src/modules/openActivity/tables';
import type { TbSubActivity } from '../../../src/ui/activity/TbSubActivity';
import { rows, type TableRows } from './rows';

type MainRow = Row<typeof TbMainActivity>;

// Hours.
const DAY = 24;
/** Longer than a realm lives, so that an old one has its events too. */
const FOR_GOOD = 3650 * DAY;

/** From a day of the realm on, counted from 0. */
export const fromDay = (day: number): MainRow => ({
  activityType: '1',
  startTimeInfo: String(day),
  endtime: FOR_GOOD,
  closetime: FOR_GOOD,
});
export const lasting = fromDay(0);
/** Begins anew after so many days. */
export const every = (days: number): MainRow => ({ ...lasting, isLoop: 1, loopTime: days * DAY });
export const daily = every(1);
/** In every week, from a weekday on; 1 is Monday. The client shows the weekdays. */
export const weekly = (weekday = 1, days = 7): MainRow => ({
  ...lasting,
  cyclenumber: weekday,
  endtime: days * DAY,
  closetime: days * DAY,
});
export const afterMerge = (days: number): MainRow => ({
  activityType: '2',
  startTimeInfo: '0',
  endtime: days * DAY,
  closetime: days * DAY,
});

/** Money is named by its stand-in. */
export type Gift = readonly [itemId: string, count: number];

export const giftColumns = (gifts: readonly Gift[]) => ({
  kinds: gifts.map(() => 'e_AddItem').join(';'),
  params: gifts.join(';'),
});

export interface Reward extends Omit<Row<typeof TbSubActivity>, 'otherparam' | 'clientParam'> {
  /**
   * By which players keep what they have taken of the event, for good. Those without one are numbered from 1, so what comes
   * between them later brings one that is free.
   */
  id?: string;
  /** Goals, costs and conditions by their codes. */
  needs?: Record<string, string | number>;
  gives?: readonly Gift[];
  /** How often it can be taken in a round: once, unless told; 0 for no limit. */
  times?: number;
  otherparam?: string | number;
  clientParam?: string | number;
}

export interface TimedEvent {
  id: string;
  title: string;
  about?: string;
  /** Its window and tab. */
  panel: number;
  tab: number;
  runs?: MainRow;
  /** A key of the realm's `activityKinds`. */
  kind?: string;
  /** The red dot that its rewards light. */
  dot?: string;
  subs?: readonly Reward[];
  more?: MainRow;
}

export function activity(event: TimedEvent): TableRows[] {
  const { id, title, about, panel, tab, runs = lasting, kind, dot, subs = [], more } = event;
  let last = 0;
  const main = { id, titleName: title, activityDesc: about, panelType: panel, tabType: tab, sort: tab };
  return [
    rows(sharedTables.tbMainActivityData, [
      { ...main, ...runs, completeCondition: kind, otherparam: dot, ...more },
    ]),
    rows(
      openActivityTables.tbSubActivityData,
      subs.map(({ id: own = `${id}_${++last}`, needs = {}, gives = [], times = 1, ...columns }, i) => {
        const { kinds, params } = giftColumns(gives);
        return {
          mainId: id,
          id: own,
          sort: i + 1,
          completeCondition: Object.keys(needs).join(';'),
          completeConditionPar: Object.values(needs).join(';'),
          award: kinds,
          awardPar: params,
          receiveCount: times,
          ...columns,
          otherparam: String(columns.otherparam ?? ''),
          clientParam: String(columns.clientParam ?? ''),
        };
      }),
    ),
  ];
}
