/*
 * Checks the calendar arithmetic against the device's own `Date` and against hand-picked moments
 * around clock changes. The zone that is followed and the day remembered last are state of the
 * module, and `TZ` belongs to the process, so both are reset after each test. Months count from 0
 * throughout.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { DAY, HOUR, MINUTE } from '../timeUnits';
import { clockAt, dayNumber, followZone, laterByClock, midnightOf, momentOf } from './days';

afterEach(() => {
  vi.unstubAllEnvs();
  followZone();
});

/** Chile's clocks are changed at midnight, those of Lord Howe by half an hour. */
test.each(['Europe/Berlin', 'America/Santiago', 'Australia/Lord_Howe', 'Asia/Kolkata'])(
  'a page in China keeps the calendar of a realm in %s, also over the days when its clocks are changed',
  (zone) => {
    // 366 days of half hours run past the end of 2027, so both clock changes of a zone are met,
    // and Lord Howe's half-hour shift falls on a step.
    const halfHours = Array.from({ length: 366 * 48 }, (_, i) => i);
    const moments = () => halfHours.map((i) => momentOf(2027, 0, 1, 0, i * 30));
    const shown = (all: number[]) => all.map((time) => clockAt(time).getTime());
    vi.stubEnv('TZ', zone);
    const native = halfHours.map((i) => new Date(2027, 0, 1, 0, i * 30).getTime());
    const there = shown(native);
    expect(moments()).toEqual(native);
    vi.stubEnv('TZ', 'Asia/Shanghai');
    // The offset of 0 must have no effect, as it counts only for a zone that the device doesn't
    // know.
    followZone(zone, 0);
    expect(moments()).toEqual(native);
    expect(shown(native)).toEqual(there);
  },
);

test('a realm that opened in summer counts the same day in winter wherever the page is', () => {
  vi.stubEnv('TZ', 'Asia/Shanghai');
  followZone('Europe/Berlin', 60);
  // This is midnight of 2 July in Berlin, two hours ahead of UTC. The later moment is 23:01 UTC on
  // 31 December, but 00:01 on 1 January there, which makes it day 184.
  const opened = Date.UTC(2026, 6, 1, 22);
  expect([midnightOf(opened), dayNumber(opened, opened + 183 * DAY + HOUR + MINUTE)]).toEqual([opened, 184]);
});

test('a day ends with the moment that begins the next, and begins anew when the page learns of another zone', () => {
  followZone('Europe/Berlin');
  const [day, next] = [momentOf(2027, 5, 3), momentOf(2027, 5, 4)];
  expect([next - 1, day, next].map((time) => midnightOf(time))).toEqual([day, day, next]);
  followZone('Asia/Kolkata');
  // Berlin's midnight is 03:30 in Kolkata. If the remembered day outlived the change of zone,
  // Berlin's beginning would come back here.
  expect(midnightOf(next)).toBe(momentOf(2027, 5, 4));
});

test('what lasts for days ends at midnight, also when the clocks are changed meanwhile', () => {
  followZone('Europe/Berlin');
  // 31 October has 25 hours in Berlin, so the two days from the eve last 49 hours, and 20:00 comes
  // 21 hours after midnight.
  const [eve, change] = [momentOf(2027, 9, 30), momentOf(2027, 9, 31)];
  expect(laterByClock(eve, 2 * DAY)).toBe(momentOf(2027, 10, 1));
  expect([laterByClock(change, 0), laterByClock(change, 20 * HOUR)]).toEqual([
    change,
    momentOf(2027, 9, 31, 20),
  ]);
});

test('a zone that the device has never heard of is as far ahead as told; no moment has no date', () => {
  followZone('Moon/Base', 90);
  expect(clockAt(0).getUTCMinutes()).toBe(30);
  followZone('Europe/Berlin');
  expect(clockAt(NaN).getTime()).toBeNaN();
});
