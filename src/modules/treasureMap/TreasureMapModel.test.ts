import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { DigStatus } from './terms';
import { TreasureMapModel } from './TreasureMapModel';

vi.mock('../../world/path/FindPathManger', () => ({ FindPathManger: { ins: { stop() {} } } }));

test('the compass leads to the spot, and digs at once for who stands on it', () => {
  const walk = vi.fn();
  const positionComponent = { tile_x: 4, tile_y: 5 };
  giveModels({
    scene: { currentMapID: 'field', checkShow: () => true, delSelObj() {} },
    entityMgr: { getMainChar: () => ({ positionComponent }) },
    systems: { findPathSystem: { crossMapFindPath: walk } },
    user: {},
  });
  const hunt = new TreasureMapModel();
  Object.assign(hunt, {
    targetMapId: 'field',
    targetPos: { x: 4, y: 6 },
    digStatus: DigStatus.SEEK_TREASURE,
  });
  hunt.goToTreasure();
  expect([walk.mock.calls.length, hunt.digStatus]).toEqual([1, DigStatus.SEEK_TREASURE]);
  positionComponent.tile_y = 6;
  hunt.goToTreasure();
  expect([walk.mock.calls.length, hunt.digStatus]).toEqual([1, DigStatus.DIGGING]);
});
