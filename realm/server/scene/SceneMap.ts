import {
  SC4_BroadcastSpriteSchema,
  SC154_BroadcastMovePointSchema,
  SC173_NoticeMultipleToLeaveSchema,
} from '#proto/common';
import type { Place } from '../../../src/core/helpers/tiles';
import { MonsterResPawnVo, MonsterTempVo } from '../../../src/core/tables/MonsterTempVo';
import { MapConst } from '../../../src/world/map/MapConst';
import type { MapFacts } from '../../content/maps';
import { table } from '../tables';
import { Ground } from './Ground';
import { Roamer } from './Roamer';
import type { Sprite } from './Sprite';
import type { Traveller } from './Traveller';
import { Wanderer } from './Wanderer';

/** Map pixels from a player within which others are shown, and beyond which they are taken away again. */
const SIGHT = { x: 1100, y: 800 };
const FORGET = 1.2;

export const tileOf = ([x, y]: readonly [number, number]): Place => ({
  x: Math.floor(x / MapConst.TILE_SIZE),
  y: Math.floor(y / MapConst.TILE_SIZE),
});

/** One map with all who are on it. It stands still while no player is there. */
export class SceneMap {
  readonly ground: Ground;
  readonly travellers = new Set<Traveller>();
  private readonly _people: (Roamer | Wanderer)[];

  constructor(
    readonly facts: MapFacts,
    wanderers: number,
  ) {
    this.ground = Ground.of(facts);
    this._people = [...this.monsters(), ...this.wanderers(wanderers)];
  }

  private monsters(): Roamer[] {
    const spawns = Object.values(table('monster_monsterRespawn_1', MonsterResPawnVo));
    const templates = table('monster_monsterTemplate_1', MonsterTempVo);
    return this.facts.monsters.flatMap(({ at: [x, y], radius, count }) => {
      const tile = tileOf([x, y]);
      const spawn = spawns.find(
        ({ mapid, pos }) => mapid === this.facts.id && Number(pos[0]) === tile.x && Number(pos[1]) === tile.y,
      );
      if (!spawn) return [];
      const template = templates[spawn.monstermodelid];
      return Array.from(
        { length: count },
        (_, i) => new Roamer(`m${spawn.id}_${i}`, template, this.facts.id, this.ground, { x, y }, radius),
      );
    });
  }

  private wanderers(count: number): Wanderer[] {
    const { id, npcs, gates, spawn } = this.facts;
    const places = [spawn, ...npcs.map(({ at }) => at), ...gates.map(({ arrival }) => arrival)].map(tileOf);
    return Array.from({ length: count }, (_, i) => new Wanderer(`w${id}_${i}`, id, this.ground, places));
  }

  advance(ms: number) {
    if (!this.travellers.size) return;
    for (const one of this.travellers) one.advance(ms);
    for (const one of this._people) if (one.advance(ms)) this.tellWalk(one);
    for (const one of this.travellers) this.look(one);
  }

  /** Tells those who see somebody where he goes. */
  tellWalk(sprite: Sprite) {
    const { id, walk, tile } = sprite;
    const point = walk.length ? walk : [tile];
    for (const { player } of this.watchers(sprite))
      player.send(SC154_BroadcastMovePointSchema, { id, point });
  }

  *watchers(sprite: Sprite): Iterable<Traveller> {
    for (const one of this.travellers) if (one.seen.has(sprite)) yield one;
  }

  /** Shows a player who has come near, and takes away who has gone. */
  look(traveller: Traveller) {
    if (!traveller.isReady) return;
    const { seen, player } = traveller;
    const gone = [...seen].filter((one) => !this.isHere(one) || !isInSight(traveller, one, FORGET));
    const news = [...this.travellers, ...this._people].filter(
      (one) => one !== traveller && !seen.has(one) && isInSight(traveller, one, 1),
    );
    for (const one of gone) seen.delete(one);
    for (const one of news) seen.add(one);
    if (gone.length) player.send(SC173_NoticeMultipleToLeaveSchema, { id: gone.map(({ id }) => id) });
    if (news.length) player.send(SC4_BroadcastSpriteSchema, { list: news.map((one) => one.describe()) });
  }

  private isHere(sprite: Sprite): boolean {
    return this.travellers.has(sprite as Traveller) || this._people.includes(sprite as Roamer);
  }
}

function isInSight(from: Sprite, to: Sprite, share: number): boolean {
  return Math.abs(to.x - from.x) <= SIGHT.x * share && Math.abs(to.y - from.y) <= SIGHT.y * share;
}
