import { expect, test, vi } from 'vitest';
import { SC8_GameTipSchema } from '#proto/common';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { FakeWebSocket, messageFrame } from '../../net/testing/FakeWebSocket';
import { UserProxy } from './UserProxy';

// Windows need a browser.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

test('a tip that asks for a fresh start gets it, whatever the player answers; others ask for nothing', () => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  const showTip = vi.fn();
  const reload = vi.spyOn(Global, 'reloadGame').mockReturnValue();
  giveModels({ tips: { showTip } });
  ClientSocket.websocket.connect('ws://game:1');
  FakeWebSocket.last.open();
  UserProxy.instace.init();
  const tip = (id: number, msg = '') => messageFrame(SC8_GameTipSchema, { id, msg });
  FakeWebSocket.last.receive(tip(912), tip(121), tip(58, '甲;乙'));
  const [[, answer], ...others] = showTip.mock.calls;
  expect(others).toEqual([
    [121, undefined],
    [58, null, ['甲', '乙']],
  ]);
  answer(false);
  expect(reload).toHaveBeenCalledOnce();
});
