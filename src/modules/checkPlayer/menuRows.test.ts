/*
 * Checks which entries the menu offers, depending on contributed actions, guild, teams and
 * existing ties. Each case names just what differs from a player who may do everything.
 */
import { expect, test } from 'vitest';
import { contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { menuRows } from './menuRows';

/**
 * In the order the menu must show them, as the comparison is strict about it; `family` is last, so
 * `slice(0, -1)` drops it.
 */
const all = ['whisper', 'info', 'friend', 'blacklist', 'team', 'trade', 'family'];
const without = (...types: string[]) => all.filter((type) => !types.includes(type));

test.each([
  ['whoever may do all', {}, all],
  ['a newcomer without teams', { hasTeams: false }, without('team')],
  ['who has no guild', { familyId: '' }, all.slice(0, -1)],
  ['who can only whisper', { known: ['whisper'] }, ['whisper']],
  ['a friend and team mate of his', { ties: { friend: true, team: true } }, without('friend', 'team')],
])('%s is offered what he can do with another', (_who, given, types) => {
  // `given` comes last and so overrides the defaults.
  const state = { hasTeams: true, familyId: 'f1', known: all, ties: {}, ...given };
  // A type without a contributed action must not be offered.
  contributions.playerActions = Object.fromEntries(state.known.map((type) => [type, () => {}]));
  giveModels({
    friends: { tiesTo: () => state.ties },
    systemPrem: { checkSysOpen: () => state.hasTeams },
    user: { data: { commonData: { familyId: state.familyId } } },
  });
  expect(menuRows({ id: 'a', name: 'a', lv: 1 }).map(({ type }) => type)).toEqual(types);
});
