/*
 * Drives the real `PropsProxy` and `PropsModel` over a fake web socket. Replies go in as encoded
 * frames through `socket.receive` and land in the model; requests are decoded again from the
 * frames that the socket recorded. Model, proxy, socket and the `user` and `scene` objects are
 * shared by all tests, so `beforeEach` empties what the tests fill, and a test that needs worn
 * pieces calls `load` itself. The setup runs in a fixed order: models and an open socket first,
 * then `init` to listen, then `load` to ask.
 */
import { create, fromBinary } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import {
  CS303_ItemsUseSchema,
  CS307_BatchItemsUseSchema,
  CS314_InitItemsSchema,
  ItemContainerTypeEnum,
  ItemInfoSchema,
  SC304_EquipPutOnSchema,
  SC308_ItemChangeSchema,
  SC314_InitItemsSchema,
} from '#proto/item';
import { PropertyType } from '#proto/property';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { MessageManager } from '../../core/MessageManager';
import { ItemVo } from '../../core/tables/ItemVo';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { FakeWebSocket, messageFrame } from '../../net/testing/FakeWebSocket';
import { FindPathManger } from '../../world/path/FindPathManger';
import { PropsModel } from './PropsModel';
import { PropsProxy } from './PropsProxy';

// Vitest hoists this above the imports, so the model gets the stub and an offer for use opens no
// window.
vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn(), isShow: () => false } }));

const { BACKPACK, WAREHOUSE, LotteryStore, runeStore, HeroEquip1 } = ItemContainerTypeEnum;
const { SUCCESS, FAILURE } = ResultTypeEnum;
const model = PropsModel.Instance;
const showTip = vi.fn();
const scene: { currentMap?: { copyType: number } } = {};
/**
 * Level 10 is below the 50 that `high` asks for. Of the two records, `load` files only the worn
 * one.
 */
const user = {
  lv: 10,
  data: { base: { [PropertyType.maxHp]: 10_000, [PropertyType.nowHp]: 0 } },
  userData: {
    packIndex: 60,
    items: [
      create(ItemInfoSchema, {
        id: 'E1',
        realId: 'worn',
        type: 2,
        itemContainerType: HeroEquip1,
        position: 1,
      }),
      create(ItemInfoSchema, { id: 'I1', realId: 'bag', type: 1, itemContainerType: BACKPACK }),
    ],
  },
  getGameSetVo: () => undefined,
};
const templates: Record<string, Partial<ItemVo>> = {
  I1: { batch: 1 },
  I2: { batch: 0 },
  high: { lv: 50 },
  small: { useMagicProId: 'M_Hp', useMagicPropar: '150,10' },
  great: { useMagicProId: 'M_Hp', useMagicPropar: '500,30' },
  home: { useMagicProId: 'M_Home' },
  dear: { consumePropertyId: 'consumGold', consumePropertyPar: ['30'] },
};
// Own properties take the place of the real tables. Defined this way they are not writable, so a
// test that needs another row adds it to the object in place.
Object.defineProperties(model, {
  itemVos: {
    value: Object.fromEntries(
      Object.entries(templates).map(([id, row]) => [
        id,
        Object.assign(new ItemVo(), { id, openLink: [''], ...row }),
      ]),
    ),
  },
  equipVos: { value: {} },
});

giveModels({
  propsProxy: PropsProxy.instance,
  props: model,
  scene,
  entityMgr: { getMainChar: () => undefined },
  tips: { showTip },
  user,
});
// Has to stand before `connect`, so that the socket made there is the fake one that
// `FakeWebSocket.last` returns.
vi.stubGlobal('WebSocket', FakeWebSocket);
vi.spyOn(console, 'warn').mockReturnValue();
ClientSocket.websocket.connect('ws://game:1');
const socket = FakeWebSocket.last;
socket.open();
PropsProxy.instance.init();
PropsProxy.instance.load();

/**
 * The `realId` is made of id and cell, so the same item in two cells makes two stacks: `I1at0` and
 * `I1at1`.
 */
const item = (id: string, position: number, count = 1, dispearTime = 0) =>
  ({
    id,
    realId: `${id}at${position}`,
    type: 1,
    count,
    itemContainerType: BACKPACK,
    position,
    dispearTime,
  }) as const;

/** The bodies of the messages of one kind, as the server reads them. */
function sent<T>(id: number, read: (body: Uint8Array) => T): T[] {
  // `sent` and `frames` run in step: the message id at an index belongs to the frame at that
  // index, whose body begins after 13 bytes.
  return socket.frames.filter((_, i) => socket.sent[i] === id).map((frame) => read(frame.slice(13)));
}
const asked = () =>
  sent(314, (body) => fromBinary(CS314_InitItemsSchema, body)).map((one) => one.itemContainerType);
const tellBag = (...items: ReturnType<typeof item>[]) =>
  socket.receive(messageFrame(SC314_InitItemsSchema, { itemContainerType: BACKPACK, items }));

beforeEach(() => {
  model.init();
  showTip.mockReset();
  // Both lists are cut together to stay in step. This also drops the requests that `load` sent
  // during setup, which `asked` would otherwise count.
  socket.sent.length = socket.frames.length = 0;
});

test('a new connection asks for everything again, and what is gone by then goes', () => {
  tellBag(item('I1', 0, 5), item('I2', 1));
  PropsProxy.instance.load();
  expect(asked()).toEqual([BACKPACK, WAREHOUSE, LotteryStore, runeStore]);
  // The login data also lists the stack `bag`, but `load` skips what is not worn and waits for the
  // server's reply.
  expect([model.getEquipByTypePos(HeroEquip1, 1)?.realId, model.getItem('bag')]).toEqual(['worn', undefined]);
  tellBag(item('I2', 1));
  expect([model.getPropCount('I1'), model.allBags.keys]).toEqual([0, [1]]);
});

test('a container may come in parts, and holds what its reply brings; an unknown one holds nothing', () => {
  tellBag(item('I1', 0, 5));
  tellBag(item('I1', 1, 2));
  const unknown = 77 as ItemContainerTypeEnum;
  for (const itemContainerType of [WAREHOUSE, unknown])
    socket.receive(messageFrame(SC314_InitItemsSchema, { itemContainerType, items: [item('I2', 4)] }));
  // The second backpack reply adds to the first instead of replacing it: 5 + 2 = 7, in cells 0 and
  // 1.
  expect([model.getPropCount('I1'), model.allBags.keys, model.warehousePosDic.keys]).toEqual([
    7,
    [0, 1],
    [4],
  ]);
  expect(model.allEquips[unknown]).toBeUndefined();
});

test('a refused change changes nothing and nobody hears of it', () => {
  const heard = vi.fn();
  MessageManager.on(EventEnum.BAG_CHANGE, null, heard);
  const add = [item('I1', 0, 5, 30_000)];
  socket.receive(messageFrame(SC308_ItemChangeSchema, { result: FAILURE, add }));
  expect([model.allBags.keys, heard.mock.calls]).toEqual([[], []]);

  // Read before the message is handled. The clock may move on meanwhile, hence a lower bound and
  // not an exact moment.
  const before = Global.serverTime;
  socket.receive(messageFrame(SC308_ItemChangeSchema, { result: SUCCESS, add }));
  // A limit is kept as the moment at which it ends.
  expect(model.allBags.get(0)!.dispearTime).toBeGreaterThanOrEqual(before + 30_000);
  expect(heard).toHaveBeenCalledTimes(1);
});

// The numbers are message ids: 307 uses several at once, 303 a single one. Ten of `I1` go out as
// 307, while ten of `I2`, whose `batch` is 0, still go out as 303.
test.each([
  ['a stack that can be used as one', 'I1', 10, [307]],
  ['a single one of it', 'I1', 1, [303]],
  ['a stack that is used one by one', 'I2', 10, [303]],
  ['what needs a higher level', 'high', 1, []],
  ['what costs gold, before the player agrees', 'dear', 1, []],
])('using %s', (_name, id, count, messages) => {
  const record = create(ItemInfoSchema, item(id, 3, count));
  PropsProxy.instance.commonUseItem(record);
  expect(socket.sent).toEqual(messages);
  const uses = [
    ...sent(303, (body) => fromBinary(CS303_ItemsUseSchema, body)),
    ...sent(307, (body) => fromBinary(CS307_BatchItemsUseSchema, body)),
  ];
  // Checks nothing for `high` and `dear`, for which no message has been sent by now.
  for (const use of uses) expect(use).toMatchObject({ realId: record.realId, position: 3 });
  if (id === 'high') expect(showTip).toHaveBeenCalledWith(401, null, 50);
  if (id !== 'dear') return;
  // The tip's second argument takes the player's answer. A no must send nothing, so the single 303
  // at the end comes from the yes.
  const [, agree] = showTip.mock.calls[0] as [number, (yes: boolean) => void];
  agree(false);
  agree(true);
  expect(socket.sent).toEqual([303]);
});

test('what is used is the stack as it lies now, not as it was shown', () => {
  const stack = item('I1', 5, 7);
  tellBag(stack);
  // The same `realId` with an outdated cell and count: the request must carry cell 5 and 7 pieces
  // from the model, not 3 and 10.
  PropsProxy.instance.useProp(create(ItemInfoSchema, { ...stack, position: 3, count: 10 }));
  const [use] = sent(307, (body) => fromBinary(CS307_BatchItemsUseSchema, body));
  expect(use).toMatchObject({ position: 5, count: 7 });
});

test('a scroll that works ends what he is at, so that he stays where it carries him', () => {
  const stop = vi.spyOn(FindPathManger.ins, 'stop').mockReturnValue();
  const stops = (id: string) => {
    PropsProxy.instance.useProp(create(ItemInfoSchema, item(id, 3)));
    // `splice(0)` also empties the record of calls, so that each use is counted from zero.
    return stop.mock.calls.splice(0).length;
  };
  expect([stops('small'), stops('home')]).toEqual([0, 1]);
  scene.currentMap = { copyType: 1 };
  // On this map the scroll is refused, and `useProp` returns before it reaches the stop, so he
  // keeps walking.
  expect(stops('home')).toBe(0);
  delete scene.currentMap;
});

test('of all healing potions the strongest is drunk that he needs whole; nothing else has a stand-in', () => {
  const drunk = (life: number, id = 'small') => {
    user.data.base[PropertyType.nowHp] = life;
    return model.getItemOrLike(id)?.id;
  };
  tellBag(item('great', 0));
  // With only `great` in the bag it stands in for `small`, even though just 500 of 10,000 life is
  // missing. `I1` heals nothing and gets no substitute.
  expect([drunk(9500), drunk(9500, 'I1')]).toEqual(['great', undefined]);
  tellBag(item('great', 0), item('small', 1));
  // Missing are 500, 1500 and 4000 life; only the last is enough for `great` to be preferred.
  expect([9500, 8500, 6000].map((life) => drunk(life))).toEqual(['small', 'small', 'great']);
});

test('a weapon rings as he takes it up, and other pieces rustle', () => {
  const play = vi.spyOn(ConfigModel, 'playGameSound').mockReturnValue();
  // No piece is really worn here. Without a record and its template, `woreEquipRspd` would return
  // before any sound.
  vi.spyOn(model, 'getEquipItemInfoByPosRealId').mockReturnValue(create(ItemInfoSchema, { id: 'sword' }));
  Object.assign(model.equipVos, { sword: {} });
  for (const position of [EquipPosEnum.WUQI, EquipPosEnum.YIFU])
    socket.receive(messageFrame(SC304_EquipPutOnSchema, { position, realId: 'new' }));
  expect(play.mock.calls.flat()).toEqual(['opt_1', 'opt_3']);
});
