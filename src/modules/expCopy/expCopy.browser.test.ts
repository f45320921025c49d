import { expect, test, vi } from 'vitest';
import { SC2895_JingyanCopyInfoSchema, SC2896_JingyanCopyFinishSchema } from '#proto/jingyancopy';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { fakeServer } from '../../net/testMessages';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CopyModel } from '../copy/CopyModel';
import { ExpCopyModel } from './ExpCopyModel';
import { ExpCopyProxy } from './ExpCopyProxy';
import { ExpTrailTipMediator } from './ExpTrailTipMediator';
import { ExpCopy } from './kinds';
import { EXP_COPY_COUNT_DOWN } from './terms';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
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

test('the hint at a missing bonus is not seen beside a window, and stays closed for who has closed it', () => {
  const nothing = { isActive: () => false, link: 0, percent: 0 };
  giveModels({ expCopy: { expBonuses: { firstTopUp: nothing, weeklyGift: nothing, goldCard: nothing } } });
  const hint = Object.assign(new ExpTrailTipMediator(), { parent: stage });
  hint.show();
  const seen = [true, false].map((isCovered) => {
    UIManager.mainParts.isCovered = isCovered;
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
    return hint.getView().visible;
  });
  expect(seen).toEqual([false, true]);
  hint.getView().btn_close.event('click');
  hint.show();
  expect(hint.isShow).toBe(false);
});
