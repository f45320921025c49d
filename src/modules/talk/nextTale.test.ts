/*
 * Checks the order of the tales by changing one user object between calls; what has been told is
 * remembered from call to call, so the order of the steps matters.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { nextTale } from './nextTale';

test('the storyteller tells what was said last, then what came before it, and news before he goes on', () => {
  const user = { taskVos: {}, curTaskVo: { sortID: 1 }, mainTaskOver: false };
  const task = (sortID: number, talk: string) => ({
    id: `${sortID}`,
    sortID,
    title: '',
    npc: talk && 7,
    talk,
  });
  user.taskVos = [
    task(1, 'Boars!'),
    task(2, ''),
    task(3, 'Wolves!'),
    task(4, 'Farewell!'),
    task(5, 'Tomorrow!'),
  ];
  giveModels({ user, scene: { npcVos: { 7: { name: 'Sun' } } } });
  const hear = () => nextTale()?.split('\n')[1];
  const heard = [hear()];
  user.curTaskVo.sortID = 4;
  heard.push(hear());
  // The bound rises from 4 to 5: task 4 now counts, and being newer it comes before the untold
  // task 1.
  user.mainTaskOver = true;
  heard.push(hear(), hear(), hear());
  expect(heard).toEqual([undefined, 'Wolves!', 'Farewell!', 'Boars!', 'Farewell!']);
});
