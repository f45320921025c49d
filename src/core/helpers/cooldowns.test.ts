/*
 * Checks when cooldowns end and how object pools lend and take back. The clock is faked, so time
 * moves only where a test advances it. Each test is one sequence: a check depends on the
 * milliseconds advanced, or on the objects lent and returned, before it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../Global';
import { CDManager } from '../spare/CDManager';
import { ObjectPoolItem } from '../spare/ObjectPoolItem';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});

test('a key is ready after its moment, a group at it', () => {
  expect([CDManager.isReady('none'), CDManager.isReadyGroup('none')]).toEqual([true, true]);
  CDManager.setCD(7, Global.serverTime + 1000);
  CDManager.setAttackSpeed(2, 'g');
  // 1001 at a speed of 2 comes to 500.5 ms, so the group is still closed after 500 ms and open
  // after 501.
  CDManager.setGroup('g', 1001);
  vi.advanceTimersByTime(500);
  expect(CDManager.isReadyGroup('g')).toBe(false);
  vi.advanceTimersByTime(1);
  expect(CDManager.isReadyGroup('g')).toBe(true);
  vi.advanceTimersByTime(499);
  // Exactly 1000 ms have passed, and a key needs one more. The number 7 and the text '7' name the
  // same key.
  expect(CDManager.isReady('7')).toBe(false);
  vi.advanceTimersByTime(1);
  expect(CDManager.isReady(7)).toBe(true);
  CDManager.setCD('a', -1);
  expect(CDManager.isReady('a')).toBe(true);
  CDManager.nextAutoMountTime = Global.serverTime;
  expect(CDManager.autoMountReady()).toBe(false);
  vi.advanceTimersByTime(1);
  expect(CDManager.autoMountReady()).toBe(true);
});

test('a fixed pool hands out what it has and no more', () => {
  const pool = new ObjectPoolItem(Map, 2);
  const [first, second] = [pool.getInstance(), pool.getInstance()];
  expect(first).not.toBe(second);
  expect(pool.getExistingIns()).toBeNull();
  expect(() => pool.getInstance()).toThrow('对象池达到上限不能再创建了,Map');
  pool.returnObject(first);
  pool.returnObject(second);
  expect([pool.returnObject(new Map()), pool.poolLen]).toEqual([false, 0]);
  // The object returned last is lent first.
  expect(pool.getInstance()).toBe(second);
});

test('a growing pool makes objects only when none is free', () => {
  const pool = new ObjectPoolItem(Set);
  const made = pool.getInstance();
  pool.returnObject(made);
  // The elements are evaluated from left to right: the free object goes out first, so the second
  // call has to make another.
  expect([pool.getInstance(), pool.getInstance() === made, pool.poolLen]).toEqual([made, false, 2]);
  // One that was made elsewhere may be given back, too.
  const own = new Set();
  pool.addObject(own);
  expect([pool.poolLen, pool.returnObject(own), pool.getExistingIns()]).toEqual([3, true, own]);
  // One of another class is told.
  const check = vi.spyOn(console, 'assert').mockReturnValue();
  pool.addObject(new Map() as never);
  pool.returnObject(new Map() as never);
  expect(check.mock.calls.map(([isRight]) => isRight)).toEqual([false, false]);
});
