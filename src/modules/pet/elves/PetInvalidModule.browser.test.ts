import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { testStage } from '../../../kit/testing/stage';
import { addLayers } from '../../../ui/layers';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { PetInvalidModule } from './PetInvalidModule';

test('the elves are offered after a fight, also one that has begun while their opening was told', async () => {
  await testStage();
  addLayers();
  giveModels({
    pet: { ElvesTrialTime: 0, curElves: { baseData: { act: '' } } },
    figures: { ready: async () => {} },
  });
  vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const show = vi.spyOn(UIBase.prototype, 'show').mockReturnValue();
  const offer = new PetInvalidModule();
  offer.jump(GameEnum.ID_ELVES);
  await offer.prepare();
  expect(show).not.toHaveBeenCalled();
  Turns.showWaiting();
  expect(show).toHaveBeenCalledTimes(1);
});

test('who has got them while their trial is shown is not offered them any more', () => {
  const curElves = { isActivation: false };
  giveModels({ pet: { curElves } });
  const window = new PetInvalidModule();
  const hide = vi.spyOn(window, 'hide').mockReturnValue();
  window['registerN']();
  MessageManager.event(EventEnum.PET_ELVES_UPDATE_STATE, -1);
  expect(hide).not.toHaveBeenCalled();
  curElves.isActivation = true;
  MessageManager.event(EventEnum.PET_ELVES_UPDATE_STATE, -1);
  expect(hide).toHaveBeenCalledTimes(1);
});
