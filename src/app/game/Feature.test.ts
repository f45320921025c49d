import { expect, test, vi } from 'vitest';
import { Trace } from '../../core/Trace';
import { type Feature, inOrder, tell } from './Feature';

const found = (features: Record<string, Feature>) => new Map(Object.entries(features));

test('a feature has its turn after those it names, also when one of them was deleted', () => {
  const features = found({ a: { after: ['c', 'gone'] }, b: {}, c: { after: ['d'] }, d: {} });
  expect([...inOrder(features).keys()]).toEqual(['d', 'c', 'a', 'b']);
  expect(() => inOrder(found({ a: { after: ['b'] }, b: { after: ['a'] } }))).toThrow('a, b');
});

test('a feature that fails is reported, and the others start', () => {
  const error = vi.spyOn(Trace, 'error').mockImplementation(() => {});
  const start = vi.fn();
  tell(found({ broken: { start: () => JSON.parse('{') }, sound: { start } }), 'start');
  expect(start).toHaveBeenCalledOnce();
  expect(error.mock.calls[0][0]).toContain('broken');
});
