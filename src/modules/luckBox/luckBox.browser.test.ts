/*
 * Checks three rules of the lucky box windows in a browser, on one stage that is built before the
 * tests. Models, the socket and the waiting for a turn are replaced where a test needs it, so the
 * outcome rests on the windows' own code and on the replies that the test feeds in.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { Turns } from '../../ui/Turns';
import { LuckBoxModel } from './LuckBoxModel';
import { LuckBoxproxy } from './LuckBoxproxy';
import { LuckBoxRender } from './LuckBoxRender';
import { LuckBoxTipMediator } from './LuckBoxTipMediator';
import { NewLuckBoxMediator } from './NewLuckBoxMediator';
import { REPLY_TO_FLIP } from './tables';

let stage: Stage;
beforeAll(async () => {
  stage = await testStage();
  await fakeContent();
  addLayers();
});

test('the press that opens the list of boxes does not close it, though it is beside the list', () => {
  giveModels({ luckBox: { idArray: [1, 2] } });
  const list = new LuckBoxTipMediator();
  list.show(stage.addChild(new Node().pos(600, 500)));
  MediatorDisPlayManager.checkHideSuspensions();
  expect(list.isShow).toBe(true);
});

test('a card waits for the answer to the last flip, which tells what the next one costs', () => {
  // Defined on the instance, so it stands in front of whatever the class has under that name. Both
  // costs are empty, so no coins are needed.
  const luckBox = Object.defineProperty(new LuckBoxModel(), 'luckBoxDic', {
    value: { 1: { consumPar: '' }, 2: { consumPar: '' } },
  });
  const tips = { showTip: (_id: number, answer: (yes: boolean) => void) => answer(true) };
  giveModels({ luckBox, luckBoxProxy: LuckBoxproxy.instance, tips });
  const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
  const [first, second] = [1, 2].map((position) =>
    Object.assign(new LuckBoxRender(), { dataSource: position }),
  );
  // Both clicks come before any reply, so only the first card may send its flip.
  for (const card of [first, second]) card.box_bg.event('click');
  expect(sent).toHaveBeenCalledOnce();
  // Hands the reply straight to the private handler, which frees the cards for the next flip.
  LuckBoxproxy.instance['luckBoxInfoRspd']({ num: 1, luckBoxItem: [], tyep: REPLY_TO_FLIP } as never);
  second.box_bg.event('click');
  expect(sent).toHaveBeenCalledTimes(2);
});

test('the news of a box goes when that box does, not with another', async () => {
  // Shows at once instead of waiting for a turn.
  vi.spyOn(Turns, 'news').mockImplementation((_popup, show) => show());
  const news = new NewLuckBoxMediator();
  news.show(7);
  // The window opens asynchronously; without the wait, the check after it could meet a window that
  // isn't up yet.
  await vi.waitUntil(() => news.isShow);
  news.leaveWithout([7, 9]);
  expect(news.isShow).toBe(true);
  news.leaveWithout([9]);
  expect(news.isShow).toBe(false);
});
