/*
 * Checks which drops `tryPick` asks for when the player stands on tile (10, 10). The models are
 * fakes, and the filter and the request are stubbed, so the test reads the list handed to
 * `tryPickUpDrops` and nothing is sent.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { DropItemDataSchema } from '#proto/common';
import { GameEnum } from '../../core/GameEnum';
import { giveModels } from '../../core/testModels';
import { DropManager } from './DropManager';

// An empty module will do because no sprite is made: the drops go straight into `allDrop`, past
// `addDrop`.
vi.mock('./DropAvatar', () => ({}));

test('who comes to stand somewhere takes what he wants within reach, and whatever lies under his feet', () => {
  const drops = DropManager.instace;
  const hasRoom = vi.fn(() => true);
  const showTipBagFull = vi.fn();
  giveModels({
    autoPlay: { myState: GameEnum.HAND_CONTROL },
    entityMgr: { getMainChar: () => ({ positionComponent: { tile_x: 10, tile_y: 10 } }) },
    props: { hasRoom, showTipBagFull },
    tips: { showCommonTip: vi.fn() },
  });
  vi.spyOn(drops, 'isCanPickUpDrop').mockImplementation((id) => id === 'wanted');
  const asked = vi.spyOn(drops, 'tryPickUpDrops').mockReturnValue();
  const lay = (id: string, itemId: string, x: number, pickup = true) =>
    drops.allDrop.set(id, create(DropItemDataSchema, { id, itemId, pickup, endPoint: { x, y: 10 } }));
  // The distances are 0, 1, 2 and 3 tiles. Reach is 2 for what the filter wants and 0 for the
  // rest, so the first and the third are taken.
  lay('under him', 'other', 10);
  lay('beside him', 'other', 11);
  lay('in reach', 'wanted', 12);
  lay('out of reach', 'wanted', 13);
  // Wanted and underfoot, yet left out because `pickup` is false.
  lay("another's", 'wanted', 10, false);
  expect(drops.tryPick()).toBe(true);
  expect(asked.mock.lastCall![0].map(({ id }) => id)).toEqual(['under him', 'in reach']);
  expect(showTipBagFull).not.toHaveBeenCalled();
  hasRoom.mockReturnValue(false);
  // Drops in reach but no room for them: the result is false, and the tip comes once.
  expect([drops.tryPick(), showTipBagFull.mock.calls.length]).toEqual([false, 1]);
});
