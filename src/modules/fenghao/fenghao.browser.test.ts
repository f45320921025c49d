/*
 * Checks that a gate's button answers a second press after a low title, a refused map switch and a
 * successful one. The models and the scene request are mocked, and one spy counts both the tip and
 * the request, so two presses must give exactly two calls on either path.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { FenghaoEnterModule } from './FenghaoEnterModule';

await testStage();
await fakeContent();
addLayers();

test.each([
  ['was refused for his title', false, false],
  ['was refused for where he is', true, false],
  ['has come back from behind it', true, true],
])('the same gate can be pressed again by who %s', async (_who, mayPass, goes) => {
  const pressed = vi.fn();
  vi.spyOn(SceneProxy.instance, 'sendSwitchMapFree').mockImplementation(() => (pressed(), goes));
  const gates = [{ name: '幽冥谷', transferId: 5 }];
  giveModels({
    fenghao: { gates, drops: [], facts: [], mayPass: () => mayPass },
    tips: { showTip: pressed },
  });
  const page = new FenghaoEnterModule();
  // Only a press that goes through closes the window, so only then is it shown again. Otherwise
  // the second 0 counts as a new choice only if the module has put the index back to -1.
  for (let i = 0; i < 2; i++) {
    if (!page.isShow) page.show();
    await vi.waitUntil(() => page.isShow);
    // As a click does, which tells only of another choice.
    page.getView().list_mapBtn.selectedIndex = 0;
    expect(page.isShow).toBe(!goes);
  }
  expect(pressed).toHaveBeenCalledTimes(2);
  page.hide();
});
