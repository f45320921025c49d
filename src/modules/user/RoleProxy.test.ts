/*
 * Sends attribute messages through a fake socket and checks both the stored values and the exact
 * list of events that follow. One message is for the player, one for somebody else, and the second
 * must leave the player's record alone.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC353_UpdateAttributeSchema } from '#proto/common';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { PropertyType } from '#proto/property';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { FakeWebSocket, messageFrame } from '../../net/testing/FakeWebSocket';
import { RoleProxy } from './RoleProxy';
import { type UserData, UserModel } from './UserModel';

test("the player's numbers follow the server, and those who show them hear of it", () => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  ClientSocket.websocket.connect('ws://game:1');
  const socket = FakeWebSocket.last;
  socket.open();
  RoleProxy.instance.init();
  const userData = create(SC2_PlayerLoginSchema, {
    gold: 100,
    packIndex: 40,
    playerData: { commonData: { id: 'own', lv: 5 } },
  }) as UserData;
  userData.playerData.base = { [PropertyType.nowHp]: 9 };
  UserModel.instance.userData = userData;
  const heard: unknown[] = [];
  // Listens to everything in EventEnum, so an event too many or in the wrong order fails the test
  // as well.
  for (const event of Object.values(EventEnum))
    MessageManager.on(event, null, (...data: unknown[]) => heard.push([event, ...data]));

  const { gold, bagExpand, lv, nowHp } = PropertyType;
  const send = (id: string, values: [PropertyType, number][]) =>
    socket.receive(
      messageFrame(SC353_UpdateAttributeSchema, {
        id,
        propertyInfo: values.map(([type, value]) => ({ type, value })),
      }),
    );
  // An empty id stands for the player; the last event expected below carries 'own' in its place.
  send('', [
    [gold, 70],
    [bagExpand, 45],
    [lv, 6],
    [nowHp, 20],
  ]);
  expect([userData.gold, userData.packIndex, UserModel.instance.lv]).toEqual([70, 45, 6]);
  expect(userData.playerData.base[nowHp]).toBe(20);
  // Gold went from 100 to 70, hence -30. Bound money didn't change, so no event tells of it.
  expect(heard).toEqual([
    [EventEnum.UPDATE_LV],
    [EventEnum.BAG_EXTENDS_GIRD],
    [EventEnum.CHANGE_GOLD, -30],
    [EventEnum.UPDATE_GOLD],
    [EventEnum.UPDATE_ROLE_ATTRI],
    [EventEnum.SPRITE_ATTRIBUTES, 'own', { [gold]: 70, [bagExpand]: 45, [lv]: 6, [nowHp]: 20 }],
  ]);

  // Empties the array in place, because the listeners hold on to this very one.
  heard.length = 0;
  send('other', [[nowHp, 3]]);
  expect(userData.playerData.base[nowHp]).toBe(20);
  expect(heard).toEqual([[EventEnum.SPRITE_ATTRIBUTES, 'other', { [nowHp]: 3 }]]);
});
