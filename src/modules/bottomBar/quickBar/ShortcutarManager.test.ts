/*
 * Runs the quick bar's model against a mocked `send374` and reads the saves back as short
 * "slot:id" strings. Each test gets a new bar and a cleared mock.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { STONE } from '../../../../realm/content/items';
import { HOME_SCROLL, POTION, RANDOM_SCROLL } from '../../../core/commonItems';
import { giveModels } from '../../../core/testModels';
import { ShortcutarManager } from './ShortcutarManager';

const send374 = vi.fn<(slots: { id: string; index: number }[]) => void>();
const saves = () => send374.mock.calls.map(([slots]) => slots.map(({ id, index }) => `${index}:${id}`));
let bar: ShortcutarManager;

beforeEach(() => {
  send374.mockClear();
  bar = new ShortcutarManager();
  giveModels({
    skillProxy: { send374 },
    skill: { getAttackSkillid: (job: number) => `1${job}0000` },
    user: { data: { vocation: 2 } },
  });
});

test("an empty bar gets the job's attack and the three items, each with a save", () => {
  bar.initData([]);
  // Each reserved item saves the whole bar again, so the lists grow by one.
  expect(saves().map((slots) => slots.length)).toEqual([1, 2, 3, 4]);
  expect(saves()[3]).toEqual(['1:120000', `8:${POTION}`, `9:${RANDOM_SCROLL}`, `10:${HOME_SCROLL}`]);
});

test('an item fills only its own empty slot, and only once the stored bar is there', () => {
  bar.addItemToShortCutar(HOME_SCROLL);
  // Slot 0 is not stored, and 8 is now taken, so the potion stays out. The stone has no slot of
  // its own, and the second random scroll finds 9 filled, which leaves one save.
  bar.initData([0, 8, 12].map((index) => ({ id: '110100', index, type: 2 })));
  for (const id of [POTION, STONE, RANDOM_SCROLL, RANDOM_SCROLL]) bar.addItemToShortCutar(id);
  expect(saves()).toEqual([['8:110100', `9:${RANDOM_SCROLL}`, '12:110100']]);
});

test('the first free slot is the lowest, and a full bar has none', () => {
  // The eleventh call gets -1, which `addShortCutar` hands back without storing.
  const taken = Array.from({ length: 11 }, () => bar.addShortCutar('110100', bar.getFreeItemBy()).index);
  expect(taken).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, -1]);
});
