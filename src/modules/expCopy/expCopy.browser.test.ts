import { expect, test, vi } from 'vitest';
import { SC2895_JingyanCopyInfoSchema, SC2896_JingyanCopyFinishSchema } from '#proto/jingyancopy';
import { giveModels } from '../../core/testModels';
import { fakeServer } from '../../net/testMessages';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CopyModel } from '../copy/CopyModel';
import { ExpCopyModel } from './ExpCopyModel';
import { ExpCopyProxy } from './ExpCopyProxy';
import { ExpCopy } from './kinds';
import { EXP_COPY_COUNT_DOWN } from './terms';

const hear = fakeServer();
ExpCopyProxy.instance.init();

test('only a later wave is counted down, and an end time of 0 is no news', () => {
  const shown = vi.spyOn(UIManager, 'show').mockReturnValue();
  const copy = Object.assign(new CopyModel(), { endTime: 500 });
  giveModels({ copy, expCopy: new ExpCopyModel() });
  hear(SC2895_JingyanCopyInfoSchema, { wave: 1 });
  expect(copy).toMatchObject({ curMonIndex: 1, endTime: 500 });
  for (const wave of [1, 2]) new ExpCopy().onWave(wave);
  expect(shown.mock.calls).toEqual([[EXP_COPY_COUNT_DOWN, [5]]]);
});

test('its page opens again for who has left, but not once a stay was finished', () => {
  const jumped = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
  giveModels({ expCopy: new ExpCopyModel() });
  new ExpCopy().reopenEntrance();
  hear(SC2896_JingyanCopyFinishSchema);
  new ExpCopy().reopenEntrance();
  expect(jumped.mock.calls).toEqual([[UIEnum.COPY_HALL, 1]]);
});
