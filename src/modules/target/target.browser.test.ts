/*
 * Checks that the list of nearby targets keeps its rows in place while it is open, and sorts them
 * anew when opened again.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { loader } from '../../kit/load/Loader';
import { testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import type { Candidate } from './TargetItem';
import { TargetModule } from './TargetModule';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
vi.spyOn(loader, 'has').mockReturnValue(true);
addLayers();

test('who comes nearer takes nobody’s place under the finger', () => {
  let near = ['a', 'b'];
  // It reads `near` at each call, so changing that variable changes who stands nearby. Without
  // `dataInfo` the name is empty and the level 0.
  const getTargetList = () => near.map((key) => ({ key, isBoss: key === 'boss' }));
  giveModels({ enmity: { getTargetList }, scene: {}, user: { getRoleLvStrByLv: String } });
  const list = new TargetModule();
  list.show(undefined);
  const keys = () => (list.getView().list_target.array as Candidate[]).map(({ key }) => key).join(' ');
  const seen = [keys()];
  for (const now of [
    ['b', 'boss', 'a'],
    ['c', 'boss', 'a'],
  ]) {
    near = now;
    MessageManager.event(EventEnum.CHANGE_SPRITE);
    seen.push(keys());
  }
  list.hide();
  list.show(undefined);
  // The boss comes last at first, since a and b keep their places. When b leaves, c joins at the
  // end. Only the reopened list puts the boss first.
  expect([...seen, keys()]).toEqual(['a b', 'a b boss', 'a boss c', 'boss c a']);
});
