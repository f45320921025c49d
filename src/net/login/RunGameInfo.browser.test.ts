/*
 * Checks in a browser that an account record comes back whole while its password stays out of the
 * stored text, and that old or broken records do no harm.
 */
import { beforeEach, expect, test } from 'vitest';
import { RunGameInfo } from './RunGameInfo';

const stored = () => localStorage.getItem('rungameinfo')!;

beforeEach(() => localStorage.clear());

test('the password comes back, but is nowhere in what is stored', async () => {
  const info = Object.assign(new RunGameInfo(), { uid: '行者', password: 'pass*word 字', sid: '2' });
  // Not awaited, so two saves overlap; the later record must win even if protecting the longer
  // password takes more time.
  void RunGameInfo.Save({ ...info, password: 'an earlier one, much longer than the other' });
  await RunGameInfo.Save(info);
  expect(stored()).not.toContain('pass*word');
  expect(await RunGameInfo.Read()).toEqual(info);
});

test('a record of an earlier version is read, and protected when it is saved again', async () => {
  // The number 7 comes back as the string '7', since `text` converts it.
  localStorage.setItem('rungameinfo', JSON.stringify({ uid: 'old', password: 'in the clear', sid: 7 }));
  const info = await RunGameInfo.Read();
  expect(info).toEqual({ uid: 'old', password: 'in the clear', sid: '7' });
  await RunGameInfo.Save(info);
  expect(stored()).not.toContain('in the clear');
});

test.each(['{"uid":', 'null', '[]', ''])(
  'a record that cannot be read (%s) is an empty one',
  async (text) => {
    localStorage.setItem('rungameinfo', text);
    expect(await RunGameInfo.Read()).toEqual(new RunGameInfo());
  },
);
