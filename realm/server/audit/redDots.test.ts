/*
 * Plays heroes who sleep first and then follow their red dots, and looks at what is left over. The
 * first test expects nothing by itself: it can only fail inside the helpers of `develop`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { random } from '../../content/maps/random';
import { arrive, developVeteran, dotKeys, holdEverything, topUpEverything } from './develop';

// What their rows promise is in `dotRows.test.ts`.

beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

test.each([1, 25, 45])('at level %i, with things but no money, each dot leads to what puts it out', (lv) => {
  const { hero, follow, sleep } = arrive({ lv });
  holdEverything(hero, follow);
  sleep();
  follow();
});

test('who has missed days and spent all his money is told how much waits, and of nothing to buy', () => {
  const { hero, counts, follow, sleep } = arrive({ lv: 60 });
  topUpEverything(hero);
  sleep();
  sleep();
  follow(true);
  expect(counts.onlyYes).toEqual([]);
});

// The keys still unknown to `times` are made unique and sorted, so the expected list must stay in
// sorted order, and a dot that gets lit has to leave it.
test('a veteran lights every dot of the realm, and puts it out', () => {
  const { times, counts, follow, sleep } = developVeteran();
  sleep();
  follow();
  expect(counts.onlyYes, 'dots that say only yes while several rewards wait').toEqual([]);
  // Those pages are shops: nothing ever waits there.
  expect([...new Set(dotKeys())].filter((key) => !times.has(key)).sort()).toEqual([
    'CarnivalTarget_3',
    'DoubleEdgedActivity_1',
    'NewTehui_0',
  ]);
});
