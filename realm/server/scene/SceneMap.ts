import {
  SC4_BroadcastSpriteSchema,
  SC154_BroadcastMovePointSchema,
  SC173_NoticeMultipleToLeaveSchema,
} from '#proto/common';
import type { Place } from '../../../src/core/helpers/tiles';
import { MapAreaId } from '../../../src/world/map/MapConfigFile';
import { MonsterResPawnVo } from '../../../src/world/scene/MonsterTempVo';
import type { NpcVo } from '../../../src/world/scene/NpcVo';
import { sceneTables } from '../../../src/world/scene/tables';
import type { MapFacts } from '../../content/maps';
import { StoryFoe } from '../bosses/StoryFoe';
import { Monster, type MonsterOptions } from '../combat/Monster';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { rowsOf, tableRows } from '../tables';
import { Ground } from './Ground';
import { tileOf, tilesBetween } from './places';
import type { Sprite } from './Sprite';
import type { Traveller } from './Traveller';
import { Wanderer } from './Wanderer';

/** Map pixels from a player within which others are shown, and beyond which they are taken away again. */
const SIGHT = { x: 1100, y: 800 };
const FORGET = 1.2;
/** The camera stops at the map's sides: who walks there sees the further on the other hand, in the widest window so much. */
const HALF_VIEW = 1000;

/** Milliseconds for which somebody's character stays without a connection. */
export const STAY = 20_000;

/** Tiles that those who arrive leave each other, and the sides to which they give way. */
const ELBOW = 3;
/** Tiles: who stands less far before somebody hides him. */
const HEIGHT = 5;
const BESIDE = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [1, 1],
  [-1, 1],
  [0, -1],
  [1, -1],
  [-1, -1],
] as const;

declare module '../feature' {
  interface Feature {
    /** All on a map where somebody plays have moved on by so many milliseconds. */
    stepped?(map: SceneMap, ms: number): void;
    /** A player has been told of somebody who has come into his sight. */
    sighted?(player: Player, sprite: Sprite): void;
    /** False holds a player or a monster where it is. */
    mayMove?(sprite: Sprite, map: SceneMap): boolean;
  }
}

/** Ids of sprites are never used twice, so a late message about one cannot hit another. */
let lastId = 0;

/** One map with all who are on it. It stands still while no player is there. */
export class SceneMap {
  readonly ground: Ground;
  /** Tiles where there is something to see. */
  readonly sights: readonly Place[];
  readonly people: readonly NpcVo[];
  readonly travellers = new Set<Traveller>();
  /** All but the players, by id. */
  readonly sprites = new Map<string, Sprite>();
  /** Whether players can come. */
  isOpen = true;
  /**
   * Its fight is over, and nothing but loot is left to stay for: no monster comes again, and who loses his connection has left,
   * unless some of the loot is his.
   */
  isDecided = false;

  constructor(
    readonly facts: MapFacts,
    readonly game: GameServer,
  ) {
    this.ground = Ground.of(facts);
    const { npcs, gates, spawn } = facts;
    this.people = npcs.map(({ id }) => rowsOf(sceneTables.npcVos)[id]);
    this.sights = [spawn, ...npcs.map(({ at }) => at), ...gates.map(({ arrival }) => arrival)].map(tileOf);
    const spawns = tableRows(sceneTables.mosterresPawn.name, MonsterResPawnVo).filter(
      ({ mapid }) => mapid === facts.id,
    );
    for (const { at, radius, count, wave, isOfStory } of facts.monsters) {
      if (wave !== undefined) continue;
      const tile = tileOf(at);
      const row = spawns.find(({ pos }) => Number(pos[0]) === tile.x && Number(pos[1]) === tile.y);
      for (let i = 0; row && i < count; i++)
        this.spawn(row.monstermodelid, tile, radius, {
          respawn: Number(row.revivetime) || undefined,
          kind: isOfStory ? StoryFoe : Monster,
        });
    }
  }

  get players(): Player[] {
    return Array.from(this.travellers, ({ player }) => player);
  }

  /** A monster of a template, which stays within so many map pixels of a tile. Every monster is made here. */
  spawn(templateId: string, tile: Place, radius = 0, options?: MonsterOptions): Monster {
    const template = rowsOf(sceneTables.monsterTemps)[templateId];
    if (!template) throw new Error(`There is no monster ${templateId}`);
    const Kind = options?.kind ?? Monster;
    return this.add(new Kind(`m${++lastId}`, template, this, { tile, radius }, options));
  }

  /** Where no player can be hurt by another, and no monster notices him. */
  isSafeAt({ x, y }: Place): boolean {
    return this.ground.grid.getServerArea(x, y) === MapAreaId.SAFE_AREAID;
  }

  /** Milliseconds for which a player's character stays when his connection is lost: pulling the plug saves nobody. */
  stayOf({ tile }: Traveller): number {
    return this.isSafeAt(tile) ? 0 : STAY;
  }

  /** False while something holds it where it is. */
  mayMove(sprite: Sprite): boolean {
    return this.game.hooks('mayMove').every((mayMove) => mayMove(sprite, this));
  }

  /** Those near it are shown it with the next step. */
  add<T extends Sprite>(sprite: T): T {
    this.sprites.set(sprite.id, sprite);
    return sprite;
  }

  /** Those who see it lose it with the next step. */
  remove(sprite: Sprite) {
    this.sprites.delete(sprite.id);
  }

  /** Where a player arrives: at a tile, or beside it when another player stands there. In a crowd all share it. */
  freeTile(aim: Place, comer: Sprite): Place {
    const tile = this.ground.nearest(aim);
    const others = [...this.travellers].filter((one) => one !== comer);
    const around = [1, 2, 3].flatMap((ring) =>
      BESIDE.map(([x, y]) => ({ x: tile.x + x * ring * ELBOW, y: tile.y + y * ring * ELBOW })),
    );
    const isFree = (place: Place) =>
      others.every((one) => tilesBetween(one.tile, place) >= ELBOW) && this.ground.isWay([tile, place]);
    return [tile, ...around].find(isFree) ?? tile;
  }

  /** Whether nobody else stands so near that place, or will, that one would hide the other. */
  hasRoom(place: Place, comer: Sprite): boolean {
    for (const all of [this.travellers, this.sprites.values()])
      for (const one of all) if (one !== comer && isCrowded(one, place)) return false;
    return true;
  }

  /** A player has arrived. Of the realm's own people nobody has been standing in his place. */
  welcome(traveller: Traveller) {
    this.travellers.add(traveller);
    for (const one of this.sprites.values()) {
      if (!(one instanceof Wanderer) || !isCrowded(one, traveller.tile)) continue;
      this.conceal(one);
      one.beElsewhere();
    }
  }

  /** A player has left, for another map or for good. */
  dismiss(traveller: Traveller) {
    this.travellers.delete(traveller);
  }

  advance(ms: number) {
    for (const one of this.travellers) one.advance(ms);
    for (const one of this.sprites.values()) if (one.advance(ms)) this.tellWalk(one);
    this.game.callHooks('stepped', (stepped) => stepped(this, ms));
    for (const one of this.travellers) this.look(one);
  }

  /** Tells those who see somebody where he goes. */
  tellWalk(sprite: Sprite, except?: Traveller) {
    const { id, walk, tile } = sprite;
    const point = walk.length ? walk : [tile];
    for (const one of this.watchers(sprite))
      if (one !== except) one.player.send(SC154_BroadcastMovePointSchema, { id, point });
  }

  /** Those who see somebody lose him, and are shown him anew with the next step, wherever he is then. */
  conceal(sprite: Sprite) {
    for (const one of this.watchers(sprite)) {
      one.seen.delete(sprite);
      one.player.send(SC173_NoticeMultipleToLeaveSchema, { id: [sprite.id] });
    }
  }

  *watchers(sprite: Sprite): Iterable<Traveller> {
    for (const one of this.travellers) if (one.seen.has(sprite)) yield one;
  }

  /** Shows a player who has come near, and takes away who has gone. */
  look(traveller: Traveller) {
    if (!traveller.isReady) return;
    const { seen, player } = traveller;
    // He is only asked: nothing of his has to be written for that.
    const [gone, news] = this.game.look(() => [
      [...seen].filter(
        (one) => !this.isHere(one) || !isInSight(traveller, one, FORGET) || !one.isThereFor(player),
      ),
      [...this.travellers, ...this.sprites.values()].filter(
        (one) =>
          one !== traveller && !seen.has(one) && isInSight(traveller, one, 1) && one.isThereFor(player),
      ),
    ]);
    for (const one of gone) seen.delete(one);
    for (const one of news) seen.add(one);
    if (gone.length) player.send(SC173_NoticeMultipleToLeaveSchema, { id: gone.map(({ id }) => id) });
    if (!news.length) return;
    player.send(SC4_BroadcastSpriteSchema, { list: news.map((one) => one.describe(traveller)) });
    for (const one of news) this.game.callHooks('sighted', (sighted) => sighted(player, one));
  }

  private isHere(sprite: Sprite): boolean {
    return this.travellers.has(sprite as Traveller) || this.sprites.get(sprite.id) === sprite;
  }
}

function isCrowded(one: Sprite, place: Place): boolean {
  const { x, y } = one.path.at(-1) ?? one.tile;
  return Math.abs(x - place.x) < ELBOW && Math.abs(y - place.y) < HEIGHT;
}

function isInSight({ x, y, map }: Traveller, to: Sprite, share: number): boolean {
  const eye = Math.min(Math.max(x, HALF_VIEW), map.facts.width - HALF_VIEW);
  return Math.abs(to.x - eye) <= SIGHT.x * share && Math.abs(to.y - y) <= SIGHT.y * share;
}
