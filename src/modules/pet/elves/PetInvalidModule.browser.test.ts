/*
 * Checks when the window of the elves' trial opens and what its closing sends. `UIBase.show` is
 * replaced in the first test, so only the decision to open is measured.
 */
import { expect, test, vi } from 'vitest';
import { GameEnum } from '../../../core/GameEnum';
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
  // With a fight on, the opening has to wait its turn, even after `prepare` is done.
  vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const show = vi.spyOn(UIBase.prototype, 'show').mockReturnValue();
  const offer = new PetInvalidModule();
  offer.jump(GameEnum.ID_ELVES);
  await offer.prepare();
  expect(show).not.toHaveBeenCalled();
  // Lets the waiting opening go ahead.
  Turns.showWaiting();
  expect(show).toHaveBeenCalledTimes(1);
});

test('their trial begins once, however its offer closes', () => {
  const petProxy = { sendElvesShowOut: vi.fn() };
  giveModels({ petProxy });
  const window = new PetInvalidModule();
  // Stands in for `opened`, which sets this when it makes the offer. The first `hide` clears it,
  // so the second sends nothing.
  window['_owesTrial'] = true;
  window.hide();
  window.hide();
  expect(petProxy.sendElvesShowOut).toHaveBeenCalledOnce();
});
