/*
 * Checks, through a logout and a new login, which settings the realm keeps, replaces, forgets or
 * refuses.
 */
import { expect, test } from 'vitest';
import { CS36_CommonSettingUpdateSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { testRealm } from '../testRealm';

test('settings come back with the login; empty ones are forgotten, and nobody fills the realm with them', () => {
  const hero = testRealm().play();
  const keep = (entries: Record<string, string>) => {
    const setting = Object.entries(entries).map(([key, value]) => ({ key, value }));
    hero.ask(CS36_CommonSettingUpdateSchema, { setting }).logOut().logIn();
    return Object.fromEntries(
      hero.last(SC2_PlayerLoginSchema)!.setting.map(({ key, value }) => [key, value]),
    );
  };
  // The overlong value and the key that is no number are left out.
  expect(keep({ 1: '0', 2: '1', 3: 'x'.repeat(9999), word: '1' })).toEqual({ 1: '0', 2: '1' });
  expect(keep({ 1: '', 2: '0' })).toEqual({ 2: '0' });
  // Key 2 is still kept, so only 299 of these fit; even then key 2 can be changed, as the last
  // line shows.
  const flood = Object.fromEntries(Array.from({ length: 1000 }, (_, i) => [i + 10, '1']));
  expect(Object.keys(keep(flood))).toHaveLength(300);
  expect(keep({ 2: '1' })[2]).toBe('1');
});
