import { expect, onTestFinished, test } from 'vitest';
import { living, patience } from './persist';

test('a wait lasts until all have lived long enough, whatever the clock says; who has left is not waited for', () => {
  const [quick, slow, gone] = [{ lived: 5 }, { lived: 0 }, { lived: 0 }];
  for (const one of [quick, slow, gone]) living.add(one);
  onTestFinished(() => living.clear());
  const isPatient = patience(100);
  living.delete(gone);
  const answers = [50, 100].map((time) => {
    quick.lived += 1000;
    slow.lived = time;
    return isPatient();
  });
  expect(answers).toEqual([true, false]);
});
