import { expect, test } from 'vitest';
import type { Place } from '../../../core/helpers/tiles';
import { wayAround } from './wayOut';

test('out of a circle he finds the way around a corner, but through no wall', () => {
  const ground = ['#######', '#..#..#', '#.##..#', '#.....#', '#######'];
  const isOpen = ({ x, y }: Place) => ground[y]?.[x] === '.';
  const start = { x: 2.5 * 25, y: 1.5 * 25 };
  const find = (radius: number) => wayAround({ ...start, radius }, start, isOpen, isOpen);
  expect(find(60)).toEqual({ x: 1, y: 3 });
  expect(find(75)).toEqual({ x: 4, y: 3 });
  expect(find(500)).toBeUndefined();
});
