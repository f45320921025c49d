import { SC332_UseRandomItemResultSchema } from '#proto/item';
import { PropertyType } from '#proto/property';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import type { Counted } from '../../../src/core/helpers/goods';
import type { Place } from '../../../src/core/helpers/tiles';
import { restoredBy } from '../../../src/modules/bag/terms';
import { TIP_HEALTHY } from '../../../src/modules/npcEnter/tables';
import { type MapFacts, maps } from '../../content/maps';
import { propertyOf } from '../amounts';
import { meantFor } from '../game/equipment';
import type { Player } from '../Player';
import { oneOf } from '../rules/draws';
import { itemPairs } from '../rules/itemPairs';
import { needOf } from '../rules/needless';
import { trade } from '../rules/trade';
import { tileOf, tilesBetween } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { inventoryOf } from './Inventory';

const TIP_NOT_NOW = 471;
const TIP_FULL_OF_MANA = 192;
/** Tiles from where he stands: who has used up a scroll sees that it has worked. */
const ELSEWHERE = 15;
/** Tiles from a person to who comes out of nowhere. */
const ELBOW_ROOM = { x: 3, y: 1 };

/** The template that is used, and the player's choice where it offers one. */
export interface Usage {
  itemId: string;
  index: number;
}

/** Runs for so many units, in the transaction that takes them; answers the tip that says why not, else 0. */
export type Use = (player: Player, parameter: string, count: number, usage: Usage) => number;

const restore =
  (now: PropertyType, max: PropertyType, tip: number): Use =>
  (player, parameter, count) => {
    const [value, most] = [propertyOf(player, now), propertyOf(player, max)];
    if (player.common.death) return TIP_NOT_NOW;
    if (value >= most) return tip;
    sceneOf(player).change(player, { [now]: Math.min(most, value + restoredBy(parameter, most) * count) });
    return 0;
  };

const gives =
  (of: Counted): Use =>
  (player, parameter, times) =>
    trade(player, [], [{ of, count: Number(parameter) }], { times }) ? 0 : TIP_NOT_NOW;

function travel(player: Player, { id }: MapFacts, place: Place) {
  // Arriving revives: it would be a revival without its price, and without what follows from it.
  if (player.common.death) return TIP_NOT_NOW;
  sceneOf(player).switchMap(player, id, place);
  return 0;
}

declare module '../feature' {
  interface Feature {
    /** What using an item does, by the `useMagicProId` of its template. */
    uses?: Record<string, Use>;
  }
}

export const uses: Record<string, Use> = {
  M_Hp: restore(PropertyType.nowHp, PropertyType.maxHp, TIP_HEALTHY),
  M_Mp: restore(PropertyType.nowMp, PropertyType.maxMp, TIP_FULL_OF_MANA),

  M_Money: gives('bindMoney'),
  M_Exp: gives('exp'),

  /** All that is listed. */
  M_AddItems(player, parameter, count) {
    const gifts = itemPairs(parameter, count);
    return inventoryOf(player).hasRoom(gifts) && trade(player, [], gifts) ? 0 : TIP_BAG_FULL;
  },

  /** One of the list for each unit: of what he still needs, as long as that is something. */
  M_RandomItem(player, parameter, count, { itemId }) {
    const all = itemPairs(parameter);
    const needs = new Map(all.map(({ id }) => [id, needOf(player, id)]));
    const won = new Map<string, number>();
    for (let i = 0; i < count; i++) {
      const wanted = all.filter(({ id }) => (won.get(id) ?? 0) < needs.get(id)!);
      const offered = wanted.length ? wanted : all;
      const meant = meantFor(
        player,
        offered.map(({ id }) => id),
      );
      const gift = oneOf(
        player.game,
        offered.filter(({ id }) => meant.includes(id)),
      );
      won.set(gift.id, (won.get(gift.id) ?? 0) + gift.count);
      // At once: the next box holds what he lacks then.
      if (!inventoryOf(player).add(gift)) return TIP_BAG_FULL;
    }
    const showRewardList = Array.from(won, ([key, value]) => ({ key, value }));
    player.send(SC332_UseRandomItemResultSchema, { itemId, count, showRewardList });
    return 0;
  },

  M_RandomPlace(player) {
    const map = maps.find(({ id }) => id === player.common.mapId) ?? maps[0];
    const { ground } = sceneOf(player).map(map.id)!;
    const places = [
      ...[map.spawn, ...map.monsters.map(({ at }) => at)].map(tileOf),
      ...map.npcs.map(({ at }) => ground.aside(tileOf(at), ELBOW_ROOM)),
    ];
    const others = places.filter((place) => tilesBetween(place, player.common.point!) > ELSEWHERE);
    return travel(player, map, oneOf(player.game, others.length ? others : places));
  },

  M_Home: (player) => travel(player, maps[0], tileOf(maps[0].spawn)),
};
