import { expect, test } from 'vitest';
import { contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { menuRows } from './menuRows';

const all = ['whisper', 'info', 'friend', 'blacklist', 'team', 'trade', 'family'];

test.each([
  ['whoever may do all', {}, all],
  ['a newcomer without teams', { hasTeams: false }, all.filter((type) => type !== 'team')],
  ['who has no guild', { familyId: '' }, all.slice(0, -1)],
  ['who can only whisper', { known: ['whisper'] }, ['whisper']],
])('%s is offered what he can do with another', (_who, given, types) => {
  const state = { hasTeams: true, familyId: 'f1', known: all, ...given };
  contributions.playerActions = Object.fromEntries(state.known.map((type) => [type, () => {}]));
  giveModels({
    systemPrem: { checkSysOpen: () => state.hasTeams },
    user: { data: { commonData: { familyId: state.familyId } } },
  });
  expect(menuRows().map(({ type }) => type)).toEqual(types);
});
