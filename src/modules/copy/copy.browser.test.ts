/*
 * Feeds messages of a fake server to the real `CopyProxy` and checks what becomes of them. The
 * first test watches the values in the model, the second the calls that reopen an entrance.
 * Listeners are registered once for both tests, while each gives its own models.
 */
import { expect, test, vi } from 'vitest';
import * as copymap from '#proto/copymap';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { fakeServer } from '../../net/testMessages';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { CopyModel } from './CopyModel';
import { CopyProxy } from './CopyProxy';

const hear = fakeServer();
CopyProxy.instance.init();

test('an end time of 0 is no news in 180, but in 1067, whose wave is counted after the dungeon has heard of it', () => {
  const copy = new CopyModel();
  const waves: number[][] = [];
  giveModels({
    copy,
    scene: { curCopy: { onWave: (wave: number) => waves.push([copy.curMonIndex, wave]) } },
  });
  hear(copymap.SC180_CopyInsideInfoSchema, { endTime: 500, overCd: 8000 });
  hear(copymap.SC180_CopyInsideInfoSchema, { endTime: 0, overCd: 8000 });
  expect(copy).toMatchObject({ endTime: 500, overCd: 8, copyInfoFlag: true });
  // No `endTime` is given, so the message carries the default 0, and that overwrites the 500.
  for (const wave of [1, 2]) hear(copymap.SC1067_GateInfoNoticeSchema, { wave });
  expect([copy.endTime, waves]).toEqual([
    0,
    [
      [0, 1],
      [1, 2],
    ],
  ]);
});

test('the way in opens again for who has left a dungeon, but not over another window or a task that it has completed, or while he is away', () => {
  const reopened = vi.fn();
  // The kind is registered under 5, the same number that the map `rare` has as its `copyType`.
  contributions.copyKinds = {
    5: class extends CopyBase {
      override reopenEntrance = reopened;
    },
  };
  const branchTask = { isErrandDone: true };
  giveModels({ branchTask, scene: { mapCfgClient: { rare: { copyType: 5 } } } });
  const leave = (mapId: string, status = true) =>
    hear(copymap.SC1070_CopyChallengeResultSchema, { mapId, status });
  // Each of the first four departures is held back by one obstacle alone: a completed task, a
  // false status, a covering window, the player's absence. Each obstacle is removed before the
  // next is tried.
  leave('rare');
  branchTask.isErrandDone = false;
  leave('rare', false);
  UIManager.mainParts.isCovered = true;
  leave('rare');
  UIManager.mainParts.isCovered = false;
  Global.isRest = true;
  leave('rare');
  Global.isRest = false;
  // Nothing stands in the way any more, but `unknown` has no map configuration, so just one call
  // is expected in all.
  for (const mapId of ['rare', 'unknown']) leave(mapId);
  expect(reopened.mock.calls).toEqual([[5, 'rare']]);
});
