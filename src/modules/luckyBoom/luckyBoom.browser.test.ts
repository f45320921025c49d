/*
 * Checks that the use of a charm asks first only when the model says that energy would be lost.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { itemUses } from './feature';

test('a charm is used at once; who would lose some of it is asked before', () => {
  const useProp = vi.fn();
  const showTip = vi.fn();
  giveModels({
    luckyBoom: { wastesEnergy: (gain: number) => gain > 200 },
    props: { usedAtOnce: (_template: unknown, count: number) => count },
    propsProxy: { useProp },
    tips: { showTip },
  });
  const use = (count: number) =>
    itemUses!.M_AddLuckyBoomEnergy!.use!({ count } as never, { useMagicPropar: '100' } as never);
  use(2);
  expect([useProp.mock.calls.length, showTip.mock.calls.length]).toEqual([1, 0]);
  // Three charms bring 300, over the 200 allowed here. The mocked question is never answered, so
  // `useProp` stays at one call.
  use(3);
  expect([useProp.mock.calls.length, showTip.mock.calls.length]).toEqual([1, 1]);
});
