// For tests: what a request asks of whoever sends it, to the last coin, level and place in the bag.
import { ItemContainerTypeEnum } from '#proto/item';
import { standsFor } from '../../../../src/core/helpers/goods';
import { inventoryOf } from '../../items/Inventory';
import type { Player } from '../../Player';
import { countOf } from '../../rules/conditions';
import { purseOf } from '../../rules/purses';

const { BACKPACK } = ItemContainerTypeEnum;
/** No reward fills more places. */
const MOST_PLACES = 12;

/** What may be too low: a level, or a place in the bag. */
interface Measure {
  name: string;
  now(player: Player): number;
  set(player: Player, value: number): void;
  least: number;
  /** It matters also when he is only given less. */
  isWhole?: boolean;
}

const rank = (name: string, of: (player: Player) => object, key: string, least = 0): Measure => ({
  name,
  now: (player) => Number(of(player)[key as never]),
  set: (player, value) => void Object.assign(of(player), { [key]: value }),
  least,
});

const measures: Measure[] = [
  {
    name: 'level',
    now: ({ common }) => common.lv,
    set(player, lv) {
      player.common.lv = lv;
      // What has opened once stays open.
      player.state.openedSystems = [];
    },
    least: 1,
  },
  rank('VIP', ({ data }) => data, 'vipLv'),
  rank('nobility', ({ data }) => data, 'nobleLv'),
  rank('office', ({ data }) => data, 'huoyueduId'),
  rank('rebirth', ({ state }) => state, 'zhuanshengLv'),
  { name: 'free places', now: () => MOST_PLACES, set: leaveRoom, least: 0, isWhole: true },
];

/** So many cells stay free. */
export function leaveRoom(player: Player, places: number) {
  const taken = new Set(
    inventoryOf(player)
      .cells(BACKPACK)
      .map(([position]) => position),
  );
  let size = 0;
  for (let free = 0; free < places || taken.has(size); size++) if (!taken.has(size)) free++;
  player.state.packIndex = size;
}

/** He has only so many of it left. */
function leave(player: Player, id: string, count: number) {
  const less = countOf(player, id) - count;
  const of = standsFor(id);
  if (less <= 0) return;
  if (of) purseOf(player, of)!.add(player, -less);
  else inventoryOf(player).transaction(() => inventoryOf(player).remove(id, less));
}

/** What becomes of the same request. */
export interface Trial {
  /** He gets or pays less than before. */
  isLess: boolean;
  isRefused: boolean;
  told: string;
}

/** `tried` asks after such a change, as if nothing had been before it. */
export function* lackings(
  player: Player,
  spent: ReadonlyMap<string, number>,
  tried: (change: () => void) => Trial,
): Generator<string> {
  for (const [id, count] of spent) {
    if (!count || countOf(player, id) < count) continue;
    const enough = tried(() => leave(player, id, count));
    if (enough.isRefused && enough.told) yield `with exactly ${count} ${id}: ${enough.told}`;
    const short = tried(() => leave(player, id, count - 1));
    if (short.told) yield `short of one ${id}: ${short.told}`;
  }
  for (const { name, now, set, least, isWhole } of measures) {
    const lacks = (value: number) => {
      const { isLess, isRefused } = tried(() => set(player, value));
      return isWhole ? isLess : isRefused;
    };
    let [low, high] = [least, now(player)];
    if (high <= low || !lacks(low) || lacks(high)) continue;
    while (high - low > 1) {
      const middle = (low + high) >> 1;
      if (lacks(middle)) low = middle;
      else high = middle;
    }
    yield `below ${name} ${high}: ${tried(() => set(player, low)).told || 'nothing'}`;
  }
}
