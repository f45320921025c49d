/*
 * Checks where somebody in a circle or a ring goes to get out of it, and which ways lead over it.
 * Tiles are 25 pixels wide, and plain predicates take the place of a map.
 */
import { expect, test } from 'vitest';
import type { Place } from '../../../core/helpers/tiles';
import { HitArea } from './HitArea';
import { circleOf, crosses, isInHole, wayAround, wayOut } from './wayOut';

test('out of a circle he finds the way around a corner, but through no wall', () => {
  const ground = ['#######', '#..#..#', '#.##..#', '#.....#', '#######'];
  const isOpen = ({ x, y }: Place) => ground[y]?.[x] === '.';
  const start = { x: 2.5 * 25, y: 1.5 * 25 };
  // From tile (2, 1) the wall leaves only the way down the left side. A radius of 60 still covers
  // (1, 2), one of 75 also (1, 3), and 500 covers the whole ground.
  const find = (radius: number) => wayAround({ ...start, radius }, start, isOpen, isOpen);
  expect(find(60)).toEqual({ x: 1, y: 3 });
  expect(find(75)).toEqual({ x: 4, y: 3 });
  expect(find(500)).toBeUndefined();
});

test('only a third size is a hole in which nobody is struck', () => {
  const place = { x: 80, y: 0 };
  const spares = (...sizes: string[]) => {
    const origin = { x: 0, y: 0 };
    const area = new HitArea({ shape: 'circle', sizes, origin, caster: origin, aim: origin });
    // Both readers of the same sizes have to agree: 80 pixels away is inside a hole of 100.
    return [isInHole(circleOf([[], ['circle'], sizes], origin)!, place), !area.meets(place)];
  };
  expect(spares('150', '0', '100')).toEqual([true, true]);
  expect(spares('150', '360')).toEqual([false, false]);
});

test('out of a ring the nearest way leads into its hole, or past its outer rim', () => {
  const ring = { x: 1000, y: 1000, radius: 600, hole: 200 };
  // From 1250 the hole is 50 away and the outer rim 350; from 1500 it is 300 and 100.
  const goalFrom = (x: number) => {
    const tile = wayOut(ring, { x, y: 1000 }, () => true)!;
    return Math.abs(tile.x * 25 - 1000) <= 200 ? 'in' : 'out';
  };
  expect([1250, 1350, 1500, 1590].map(goalFrom)).toEqual(['in', 'in', 'out', 'out']);
  const leadsOver = (from: number, to: number) => crosses(ring, { x: from, y: 1000 }, { x: to, y: 1000 });
  expect([leadsOver(900, 1100), leadsOver(1100, 1300), leadsOver(300, 1100)]).toEqual([false, true, true]);
});
