/*
 * Checks how features are ordered, told of a moment and merged into lists, using small made-up
 * features in place of the real ones.
 */
import { expect, test, vi } from 'vitest';
import { Trace } from '../../core/Trace';
import { type Feature, inOrder, tell, together } from './Feature';

const found = (features: Record<string, Feature>) => new Map(Object.entries(features));

test('a feature has its turn after those it names, also when one of them was deleted', () => {
  const features = found({ a: { after: ['c', 'gone'] }, b: {}, c: { after: ['d'] }, d: {} });
  // Placing a first places c, and c first places d, so d, c, a come out before b. The unknown name
  // gone is skipped.
  expect([...inOrder(features).keys()]).toEqual(['d', 'c', 'a', 'b']);
  // Neither can go first, and the error names the whole ring.
  expect(() => inOrder(found({ a: { after: ['b'] }, b: { after: ['a'] } }))).toThrow('a, b');
});

test('a feature that fails is reported, and the others start', () => {
  const error = vi.spyOn(Trace, 'error').mockImplementation(() => {});
  const start = vi.fn();
  // The broken feature stands first in the map, so the other gets its turn only if the error is
  // caught inside the loop.
  tell(found({ broken: { start: () => JSON.parse('{') }, sound: { start } }), 'start');
  expect(start).toHaveBeenCalledOnce();
  expect(error.mock.calls[0][0]).toContain('broken');
});

test('what features bring to one list comes together; two cannot claim one key, nor one bring a mere function', () => {
  const load = async () => class {};
  const bag = { trackers: [{ load }], menuButtons: { Bag: {} } };
  const shop = { after: ['bag'], trackers: [{ load, tab: 1 }], menuButtons: { Shop: {} }, start: vi.fn() };
  const features = { bag, shop } as unknown as Record<string, Feature>;
  // The after and start of shop are missing here, since they are no lists.
  expect(together(found(features))).toEqual({
    trackers: [{ load }, { load, tab: 1 }],
    menuButtons: { Bag: {}, Shop: {} },
  });
  expect(() => together(found({ ...features, other: { menuButtons: { Bag: {} } } }))).toThrow('"Bag"');
  expect(() => together(found({ other: { isFriend: () => true } as Feature }))).toThrow('"isFriend"');
});
