// Whatever can be raised makes one stronger at each step, at the second as at the first.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { random } from '../../content/maps/random';
import type { Deed } from '../rules/deeds';
import { raiseEverything, richHero } from './richHero';

/** They change something else. */
const others: Record<string, string> = {
  CS1173_HorseLevelUp: 'a mount climbs by luck',
  CS1674_ElfActivateLevelUp: 'from now on the elf can be raised',
  CS215_ZhuanShengOpenStep: 'the tasks of a rebirth begin',
  CS216_ZhuanShengSubmitTask: 'a task ends',
  CS2501_ShenJianLv: 'a soul rises by luck',
  CS361_LearnSkill: 'a skill strikes',
  CS879_FamilyTaskSubmit: 'a task ends',
};

// A new generator is made before each test, so its draws don't depend on what ran earlier. `void`
// keeps the spy from being returned: vitest would call a returned function as a clean-up.
beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

test('each step of what can be raised makes him stronger', () => {
  const deeds: Deed[] = [];
  const hero = richHero(deeds);
  const [rising, idle] = [new Set<string>(), new Set<string>()];
  // Bound before the spy takes its place; calling `hero.ask` inside the mock would call the mock
  // again without end.
  const ask = hero.ask.bind(hero);
  vi.spyOn(hero, 'ask').mockImplementation((schema, fields) => {
    const state = () => JSON.stringify(hero.player.character.kept);
    const [before, power] = [state(), hero.state.power];
    // Emptied in place, since `richHero` was given this very array.
    deeds.length = 0;
    ask(schema, fields);
    // Who has got something in return has bought it.
    if (state() !== before && !deeds.some(({ kind }) => kind === 'gain' || kind === 'receive'))
      (hero.state.power > power ? rising : idle).add(schema.name);
    return hero;
  });
  raiseEverything(hero);
  // One request may land in both sets. A single step that changed him without adding power is
  // enough to fail here, even if other steps of it helped.
  expect([...idle].filter((name) => !others[name])).toEqual([]);
  expect(rising.size).toBeGreaterThan(30);
});
