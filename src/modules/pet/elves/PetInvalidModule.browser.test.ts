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
  giveModels({ pet: { ElvesTrialTime: 0 } });
  vi.spyOn(Turns, 'isFighting').mockReturnValue(true);
  const show = vi.spyOn(UIBase.prototype, 'show').mockReturnValue();
  new PetInvalidModule().jump(GameEnum.ID_ELVES);
  expect(show).not.toHaveBeenCalled();
  Turns.showWaiting();
  expect(show).toHaveBeenCalledTimes(1);
});
