/*
 * Plays gathers through `CollectProxy` against a fake server, with the windows and the sending
 * stubbed. The answers are fed in by hand, and the test watches what the player says, whether he
 * is sent to the next plant, and `inCollection`. The steps share one proxy and one set of mocks,
 * so their order matters: the calls add up from step to step.
 */
import { expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import { SC651_CaijiStartSchema, SC652_CaijiEndSchema } from '#proto/caiji';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { fakeServer } from '../../net/testMessages';
import { UIManager } from '../../ui/UIManager';
import { CollectProxy } from './CollectProxy';
import { start } from './feature';

test('who has gathered a plant says what he has found; who is beaten to it goes to the next one, unless he has walked off, fallen or left the map', () => {
  vi.spyOn(UIManager, 'show').mockReturnValue();
  vi.spyOn(UIManager, 'hide').mockReturnValue();
  vi.spyOn(ClientSocket, 'send').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  const player = {
    key: 'me',
    infoComponent: {},
    headComponent: { bubbing: vi.fn() },
    renderComponent: { char: {} },
    isDestroy: () => false,
    // Without components `leaveOff` returns early, and there is no shadow spot to switch.
    getComponent() {},
  };
  const herb = { id: 'herb', title: '采药', time: 1000, roleAction: [], targetAction: [] };
  const moveToCollect = vi.fn();
  // Empty for now, so 'g1' has no entity, and its template comes only with the server's leave to
  // begin.
  const plants: Record<string, object> = {};
  giveModels({
    entityMgr: {
      getMainChar: () => player,
      getEntity: (id: string) => plants[id],
    },
    entityUtils: { face2Face() {}, playActionQueue() {} },
    scene: { caijiTemplate: { herb }, bubbing: { '-herb': { typeinfo: '闻着像止血草' } } },
    task: { moveToCollect },
  });
  const tell = fakeServer();
  const collect = CollectProxy.instance;
  start();
  const begin = (id: string) =>
    tell(SC651_CaijiStartSchema, { result: ResultTypeEnum.SUCCESS, id, templateId: 'herb' });
  // `meanwhile` runs after the start and before the verdict, where a break or a change of map
  // would fall.
  const gather = (result: ResultTypeEnum, meanwhile = () => {}) => {
    collect.sendCollectRequest('g1');
    begin('g1');
    meanwhile();
    tell(SC652_CaijiEndSchema, { result, id: 'g1', templateId: 'herb' });
  };
  gather(ResultTypeEnum.SUCCESS);
  // Each of these events makes the proxy forget its work, so the failure that follows has no
  // template to go on to.
  for (const end of [EventEnum.MAIN_CHAR_LEG, EventEnum.MAIN_CHAR_DIED, EventEnum.SWITCH_MAP] as const)
    gather(ResultTypeEnum.FAILURE, () => MessageManager.event(end));
  expect(moveToCollect).not.toHaveBeenCalled();
  expect(player.headComponent.bubbing.mock.calls).toEqual([['闻着像止血草', 5000]]);
  gather(ResultTypeEnum.FAILURE);
  expect(moveToCollect).toHaveBeenCalledExactlyOnceWith(herb);
  // Also who comes to a plant that another has just taken.
  plants.g3 = { dataInfo: { templateId: 'herb' } };
  collect.sendCollectRequest('g3');
  // It must be gone before the refusal arrives: a plant that still stood there would only be
  // marked as not collectable. The template was noted at the request, so he can still be sent on.
  delete plants.g3;
  tell(SC651_CaijiStartSchema, { result: ResultTypeEnum.FAILURE, id: 'g3' });
  expect(moveToCollect.mock.calls).toEqual([[herb], [herb]]);

  // On a slow line he has walked off before he is told that he may begin; or he has asked for another plant since.
  const hasBegun = () => vi.mocked(UIManager.show).mock.calls.length > 0;
  // The gathers above have opened the bar already.
  vi.mocked(UIManager.show).mockClear();
  collect.sendCollectRequest('g1');
  collect.send653();
  begin('g1');
  // The late start finds no work left, so it clears the flag and opens nothing.
  expect([hasBegun(), collect.inCollection]).toEqual([false, false]);
  collect.sendCollectRequest('g1');
  collect.send653();
  collect.sendCollectRequest('g2');
  begin('g1');
  // The start of g1 is ignored, as g2 is the one asked for by now, and its request stays open.
  expect([hasBegun(), collect.inCollection]).toEqual([false, true]);
  begin('g2');
  expect(hasBegun()).toBe(true);
  // Clears the timer that would still ask for the end of g2 after 1000 ms.
  collect.abandon();
});
