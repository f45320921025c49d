/*
 * Drives the treasure map model, its proxy and the start of the feature against partial global
 * models, with the UI manager and the path finder mocked. The tests set the hunt's fields directly
 * or through a server message, then check the dig status and the calls that were made. Positions
 * and maps are plain objects, changed midway to move the player.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC3002_OpenCangBaoTuSchema } from '#proto/cangbaotu';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { start } from './feature';
import { DigStatus } from './terms';
import { TreasureMapModel } from './TreasureMapModel';
import { TreasureMapProxy } from './TreasureMapProxy';

// Empty is enough for the proxy: it uses the manager only in treasureMapEnd, which these tests do
// not call.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));
vi.mock('../../world/path/FindPathManger', () => ({ FindPathManger: { ins: { stop() {} } } }));

test('the compass leads to the spot, and digs at once for who stands on it', () => {
  const walk = vi.fn();
  const positionComponent = { tile_x: 4, tile_y: 5 };
  giveModels({
    scene: { currentMapID: 'field', checkShow: () => true, delSelObj() {} },
    entityMgr: { getMainChar: () => ({ positionComponent }) },
    task: { moveToPos: walk },
    user: {},
  });
  const hunt = new TreasureMapModel();
  Object.assign(hunt, {
    targetMapId: 'field',
    targetPos: { x: 4, y: 6 },
    digStatus: DigStatus.SEEK_TREASURE,
  });
  // From (4, 5) the spot at (4, 6) is one tile off, so a walk is ordered and the status stays.
  hunt.goToTreasure();
  expect([walk.mock.calls.length, hunt.digStatus]).toEqual([1, DigStatus.SEEK_TREASURE]);
  // Now he stands on the spot. The call has autoFind set, so changeDigStatus goes straight to
  // DIGGING, and the count of walks stays at one.
  positionComponent.tile_y = 6;
  hunt.goToTreasure();
  expect([walk.mock.calls.length, hunt.digStatus]).toEqual([1, DigStatus.DIGGING]);
});

test('who was brought to the map by his compass is led on', () => {
  const scene = { currentMapID: 'town', checkShow: () => true, delSelObj() {} };
  const walk = vi.fn();
  const hunt = new TreasureMapModel();
  const openTreasureMap = vi.fn();
  giveModels({
    treasureMap: hunt,
    treasureMapProxy: { openTreasureMap },
    scene,
    task: { moveToPos: walk },
  });
  const told = create(SC3002_OpenCangBaoTuSchema, { mapId: 'field', point: { x: 9, y: 9 }, openType: 1 });
  // The handler is private; bracket access lets the test call it without a socket.
  const open = () => new TreasureMapProxy()['treasureMapOpenRspd'](told);
  open();
  // The status was NONE when the message came, so the hunt begins but the proxy orders no walk.
  expect([hunt.digStatus, walk.mock.calls.length]).toEqual([DigStatus.SEEK_TREASURE, 0]);
  // The hunt is already in SEEK_TREASURE and the player is on the target map, so the same message
  // now leads him on.
  scene.currentMapID = 'field';
  open();
  expect(walk).toHaveBeenCalledOnce();

  // Also if he had found the spot before he left.
  hunt.setDigStatus(DigStatus.WAIT_DIG);
  scene.currentMapID = 'town';
  hunt.goToTreasure();
  // On the wrong map WAIT_DIG does not turn into digging. The map is opened again with curType,
  // which the message had set to 1.
  expect([hunt.digStatus, openTreasureMap.mock.calls]).toEqual([DigStatus.WAIT_DIG, [[1]]]);
  scene.currentMapID = 'field';
  open();
  expect(walk).toHaveBeenCalledTimes(2);
});

test('which maps there are, and which of them are counted, the tables say', () => {
  const settings = { itemId: { value: 'old;fine' }, maxUse: { value: '10' } };
  giveModels({
    props: { getItemByID: (id: string) => (id === 'finest' ? { id } : undefined) },
    tabBase: { tbTreasureMapConfigData: settings, tbTreasureMapEnterData: { old: {}, fine: {}, finest: {} } },
    user: { userData: { cangBaoTuUseCount: 10, cangBaoTuExtCount: 0 } },
  });
  const hunt = new TreasureMapModel();
  // All 10 uses are spent, so the two maps named in itemId are refused, while the one found only
  // in the table of maps passes.
  expect(['old', 'fine', 'finest'].map((id) => hunt.checkDayCount(id))).toEqual([false, false, true]);
  expect(hunt.getMyTreasureMap()?.id).toBe('finest');
});

test('the dead do not dig', () => {
  const treasureMap = new TreasureMapModel();
  giveModels({ treasureMap, treasureMapProxy: { init() {} }, scene: { currentMapID: 'field' } });
  start();
  // A dig under way falls back to seeking when he dies, and the hunt itself is not ended.
  Object.assign(treasureMap, { targetMapId: 'field', digStatus: DigStatus.DIGGING, autoFind: true });
  MessageManager.event(EventEnum.MAIN_CHAR_DIED);
  expect([treasureMap.digStatus, treasureMap.autoFind]).toEqual([DigStatus.SEEK_TREASURE, false]);
});
