import { expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { FieldBossCopy } from './FieldBossCopy';

test("who leaves a shared boss's lair asks for its own way out, and only there", () => {
  const lair = new FieldBossCopy();
  const scene = { curCopy: lair, isHideMainByUI: false };
  giveModels({ scene, tips: { showTip: (_: number, answer: (yes: boolean) => void) => answer(true) } });
  const leave = vi.spyOn(SceneProxy.instance, 'exitWorldBossMap').mockReturnValue(true);
  const sendOutCopyMap = vi.fn();
  contributions.copies = { sendOutCopyMap } as unknown as typeof contributions.copies;
  lair.onCloseHandler();
  // The next map already loads.
  scene.isHideMainByUI = true;
  lair.onCloseHandler();
  expect([leave.mock.calls.length, sendOutCopyMap.mock.calls.length]).toEqual([1, 0]);
});
