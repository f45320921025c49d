/*
 * Checks that the comma-separated list matches by entry: 100 fails although 1001 begins with it,
 * and numbers and strings both match.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { ArenaModel } from './ArenaModel';

test('the limited maps are whole ids', () => {
  giveModels({ tabBase: { tbArenaConfigData: { limitMap: { content: '1001,2002' } } } });
  expect([100, 1001, '2002'].map((id) => new ArenaModel().inLimitMap(id))).toEqual([false, true, true]);
});
