/*
 * Drives the popup through a queue of five activities on a stage with made-up content. The models
 * are in place before the module is built, and the timer is then stepped by hand. Each icon
 * address equals its activity's id, so the icons tell who was announced and in which order.
 */
import { beforeAll, expect, test } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { ActivityPushModule } from './ActivityPushModule';

const activity = (iconUrl: string, isOpen = true) => ({
  iconUrl,
  isOpen,
  closeTime: Date.now() + 1e6,
  fbInfoPanelItems: [],
  mapID: iconUrl,
  openTime: 1,
});
const huodongVos = {
  siege: activity('siege'),
  over: activity('over', false),
  visited: activity('visited'),
  followed: activity('followed'),
  boss: activity('boss'),
};

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  giveModels({
    daily: { huodongVos, serverCloseStatus: new Set() },
    scene: { currentMapID: 'visited' } as never,
  });
});

test('what begins at the same time is announced one after another, unless it is over by then, or he has been there or after it', () => {
  const push = new ActivityPushModule();
  const seen: string[] = [];
  for (const id of ['siege', 'over', 'visited', 'followed', 'boss']) push.show(id);
  // The current map is 'visited', so this drops that entry by its mapID, and the next event drops
  // 'followed' by id. 'over' is dropped by neither: it is turned away when its turn comes.
  MessageManager.event(EventEnum.MAP_COMPLETED);
  MessageManager.event(EventEnum.ACTIVITY_FOLLOWED, 'followed');
  for (let second = 0; second < 60; second++) {
    timer.update(timer.currTimer + 1000);
    const icon = push.isShow && push.getView().img_icon.skin;
    // A popup stays for several steps, so an icon counts only when it differs from the last.
    if (icon && icon !== seen.at(-1)) seen.push(icon);
  }
  expect([seen, push.isShow]).toEqual([['siege', 'boss'], false]);
});
