import { CS322_BatchPickItemSchema } from '#proto/item';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { propertyOf } from '../amounts';
import { isLootBound } from '../bosses/spoils';
import type { Monster } from '../combat/Monster';
import { companionsOf } from '../companions/Companions';
import { dropsOn, mayTake } from '../drops/Drops';
import { rollLoot } from '../drops/rollLoot';
import { onFleeting } from '../feature';
import { inventoryOf, isCount, templateOf } from '../items/Inventory';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import { did } from '../rules/deeds';
import { items, trade } from '../rules/trade';
import { tilesBetween } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import type { Traveller } from '../scene/Traveller';

/** Tiles: the realm's sprites are a little behind the client's; and an elf's batch comes from all that is in view. */
const REACH = 6;
const BATCH_REACH = 44;
const MOST_AT_ONCE = 50;

export function slain(monster: Monster, player: Player) {
  const monsterId = monster.template.id;
  const loot = rollLoot(player, monsterId, propertyOf(player, PropertyType.dropRate));
  dropsOn(monster.map).scatter(loot, monster.tile, player);
  // A boss of the hall that drops nothing hands out spoils, which tell of his death themselves.
  const hasSpoils = !!monster.template.subType && !loot.length;
  if (monster.isBoss && !hasSpoils)
    did(player, { kind: 'loot', monsterId, itemIds: loot.map(({ itemId }) => itemId) });
}

export function arrived(player: Player, map: SceneMap) {
  dropsOn(map).showTo(player);
}

function isInReach({ player, map, tile }: Traveller, place: Place): boolean {
  if (tilesBetween(tile, place) <= REACH) return true;
  const { elf } = companionsOf(player);
  if (elf?.map !== map || !elf.mayFetch) return false;
  if (tilesBetween(elf.tile, place) <= REACH) return true;
  return !!propertyOf(player, PropertyType.elfOneKeyPickItem) && tilesBetween(tile, place) <= BATCH_REACH;
}

/** What he may not have stays where it is, without a word; a full bag is told. */
function pickUp(player: Player, ids: readonly string[]) {
  const traveller = sceneOf(player).travellerOf(player);
  if (!traveller || player.common.death) return;
  const drops = dropsOn(traveller.map);
  let isTold = false;
  for (const id of ids.slice(0, MOST_AT_ONCE)) {
    const drop = drops.get(id);
    if (!drop || !mayTake(player, drop) || !isInReach(traveller, drop.tile)) continue;
    const gain = { ...items(drop.itemId, drop.count), bind: isLootBound(drop.itemId) };
    // What finds no room doesn't keep the rest from him.
    if (isTold && !inventoryOf(player).hasRoom([gain])) continue;
    if (trade(player, [], [gain])) drops.remove(drop);
    else isTold = true;
  }
}

export const commands: Record<string, Command> = {
  /** "@drop I0100001 3": so many heaps of one, at the player's feet. */
  drop(player, itemId = '', heaps = '1') {
    const traveller = sceneOf(player).travellerOf(player);
    const length = Number(heaps);
    if (!traveller || !templateOf(itemId) || !isCount(length) || length > MOST_AT_ONCE) return false;
    dropsOn(traveller.map).scatter(
      Array.from({ length }, () => ({ itemId, count: 1 })),
      traveller.tile,
      player,
    );
    return true;
  },
};

export const messages = [onFleeting(CS322_BatchPickItemSchema, (player, { id }) => pickUp(player, id))];
