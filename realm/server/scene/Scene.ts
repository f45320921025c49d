import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import {
  SC4_BroadcastSpriteSchema,
  SC155_CorrectPositionSchema,
  SC158_SwitchMapSchema,
  SC353_UpdateAttributeSchema,
} from '#proto/common';
import type { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { TbTeleport } from '../../../src/core/tables/TbTeleport';
import { maps } from '../../content/maps';
import { propertyInfo, setProperties } from '../amounts';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { table } from '../tables';
import { SceneMap, tileOf } from './SceneMap';
import { Traveller } from './Traveller';

/** Milliseconds. */
const STEP = 200;
/** Tiles from a teleport within which it takes a player; the client asks from 2. */
const TELEPORT_REACH = 6;
/** The realm's own people on each map, in the order of the maps; the other maps have none. */
const WANDERERS = [18, 8, 4];

/** The maps of a realm and its players on them. Nothing moves while nobody plays. */
export class Scene {
  private readonly _maps = new Map<string, SceneMap>();
  private readonly _travellers = new Map<Player, Traveller>();
  private _clock: ReturnType<typeof setInterval> | undefined;
  private _time = 0;

  enter(player: Player) {
    const { common } = player;
    if (!maps.some(({ id }) => id === common.mapId)) common.mapId = maps[0].id;
    const traveller = new Traveller(player);
    this._travellers.set(player, traveller);
    this.put(traveller, common.mapId, common.point ?? { x: 0, y: 0 });
    if (this._clock) return;
    this._time = performance.now();
    this._clock = setInterval(() => this.advance(), STEP);
  }

  leave(player: Player) {
    const traveller = this._travellers.get(player);
    if (!traveller) return;
    this._travellers.delete(player);
    this.mapOf(traveller).travellers.delete(traveller);
    if (this._travellers.size) return;
    clearInterval(this._clock);
    this._clock = undefined;
  }

  private advance() {
    const now = performance.now();
    for (const map of this._maps.values()) map.advance(now - this._time);
    this._time = now;
    for (const traveller of this._travellers.values())
      traveller.player.common.point = create(SpritePointSchema, traveller.tile);
  }

  /** The client has built its map: everything in view is announced, also what it may know already. */
  show(player: Player) {
    const traveller = this._travellers.get(player)!;
    traveller.isReady = true;
    traveller.seen.clear();
    this.mapOf(traveller).look(traveller);
    // An answer, also when nobody is there.
    if (!traveller.seen.size) player.send(SC4_BroadcastSpriteSchema, {});
  }

  /** A piece of the player's walk, which the player goes on with. What can't be gone is set right. */
  walk(player: Player, mapId: string, piece: readonly Place[]) {
    const traveller = this._travellers.get(player)!;
    if (mapId !== traveller.mapId) return;
    const map = this.mapOf(traveller);
    if (!traveller.follow(piece, map.ground)) this.correct(traveller);
    map.tellWalk(traveller);
  }

  /** The player stands still at a tile. */
  stop(player: Player, mapId: string, tile: Place) {
    this.walk(player, mapId, [tile]);
  }

  /** Puts the player back to where the realm sees him. */
  private correct(traveller: Traveller) {
    traveller.stand(traveller.tile);
    const { id, mapId, tile, player } = traveller;
    player.send(SC155_CorrectPositionSchema, { id, mapId, point: tile });
  }

  /** Takes the player through a teleport that he stands at. */
  teleport(player: Player, id: string) {
    const traveller = this._travellers.get(player)!;
    const teleport = table('map_teleport_1', TbTeleport)[id];
    if (teleport?.mapId !== traveller.mapId) return;
    const { x, y } = traveller.tile;
    const isNear = Math.abs(x - teleport.x) <= TELEPORT_REACH && Math.abs(y - teleport.y) <= TELEPORT_REACH;
    if (isNear) this.switchMap(player, teleport.targetMapId, { x: teleport.targetx, y: teleport.targetY });
    else this.correct(traveller);
  }

  /** Sends the player to another place, on the same map or another. */
  switchMap(player: Player, mapId: string, tile?: Place): boolean {
    const traveller = this._travellers.get(player);
    const spawn = maps.find(({ id }) => id === mapId)?.spawn;
    if (!traveller || !spawn) return false;
    tile ??= tileOf(spawn);
    this.mapOf(traveller).travellers.delete(traveller);
    traveller.isReady = false;
    traveller.seen.clear();
    this.put(traveller, mapId, tile);
    player.send(SC158_SwitchMapSchema, { mapId, point: traveller.tile });
    return true;
  }

  /** New values of a player's properties, for him and for all who see him: how he looks, how fast he is. */
  change(player: Player, properties: Partial<Record<PropertyType, number>>) {
    setProperties(player, properties);
    const traveller = this._travellers.get(player);
    if (!traveller) return;
    const news = propertyInfo(properties);
    for (const watcher of this.mapOf(traveller).watchers(traveller)) {
      watcher.player.send(SC353_UpdateAttributeSchema, { id: player.id, propertyInfo: news });
    }
  }

  private put(traveller: Traveller, mapId: string, tile: Place) {
    const map = this.map(mapId);
    traveller.stand(map.ground.nearest(tile));
    const { common } = traveller.player;
    common.mapId = mapId;
    common.point = create(SpritePointSchema, traveller.tile);
    map.travellers.add(traveller);
  }

  private mapOf({ mapId }: Traveller): SceneMap {
    return this.map(mapId);
  }

  private map(id: string): SceneMap {
    let map = this._maps.get(id);
    if (!map) {
      const index = maps.findIndex((facts) => facts.id === id);
      map = new SceneMap(maps[index], WANDERERS[index] ?? 0);
      this._maps.set(id, map);
    }
    return map;
  }
}

const scenes = new WeakMap<GameServer, Scene>();

/** Where the player is: `sceneOf(player).change(player, { [PropertyType.avatorBodyId]: 3 })`. */
export function sceneOf({ game }: Player): Scene {
  let scene = scenes.get(game);
  if (!scene) scenes.set(game, (scene = new Scene()));
  return scene;
}
