/*
 * Checks that the list of waiting boxes survives the hiding of floating views that runs straight
 * after it was shown, as it does within one press.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { testStage } from '../../kit/testing/stage';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { LuckBoxTipMediator } from './LuckBoxTipMediator';

test('the press that opens the list of boxes does not close it, though it is beside the list', async () => {
  const stage = await testStage();
  await fakeContent();
  addLayers();
  // The list needs boxes: with none it would hide by itself and the test would fail for another
  // reason.
  giveModels({ luckBox: { idArray: [1, 2] } });
  const list = new LuckBoxTipMediator();
  list.show(stage.addChild(new Node().pos(600, 500)));
  MediatorDisPlayManager.checkHideSuspensions();
  expect(list.isShow).toBe(true);
});
