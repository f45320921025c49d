/*
 * Checks how serverGroups cuts a list into tabs. Each sid equals the server's place in the list,
 * so the expected texts show directly which stretch went where.
 */
import { expect, test } from 'vitest';
import { serverGroups } from './serverGroups';

test.each([
  [0, ['最近访问:', '推荐:']],
  [20, ['最近访问:', '推荐:0,1,2,3', '1-20:0…19']],
  [32, ['最近访问:', '推荐:0,1,2,3', '1-30:2…31', '31-32:0…1']],
  [45, ['最近访问:', '推荐:0,1,2,3', '1-30:15…44', '31-45:0…14']],
])('a list of %i servers has its tabs, the newest servers first', (count, expected) => {
  const servers = Array.from({ length: count }, (_, sid) => ({ sid, name: `${sid}服`, status: 1 }));
  const groups = serverGroups({ servers, recent: [] }).map(({ name, dataArr }) => {
    const ids = dataArr.map(({ sid }) => sid);
    // Block names begin with a digit and are shortened to their first and last sid; the two fixed
    // tabs list every sid.
    const isBlock = /^\d/.test(name);
    return `${name}:${isBlock ? `${ids[0]}…${ids.at(-1)}` : ids.join()}`;
  });
  expect(groups).toEqual(expected);
});
