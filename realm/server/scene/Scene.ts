import { isDeepStrictEqual } from 'node:util';
import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum, SpritePointSchema } from '#proto/base';
import {
  SC4_BroadcastSpriteSchema,
  SC155_CorrectPositionSchema,
  SC158_SwitchMapSchema,
  SC166_BroadcastPointJumpSchema,
  SC173_NoticeMultipleToLeaveSchema,
  SC353_UpdateAttributeSchema,
} from '#proto/common';
import type { Place } from '../../../src/core/helpers/tiles';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { TELEPORT_REACH } from '../../../src/core/tables/TbTeleport';
import { maps } from '../../content/maps';
import { type Properties, propertyInfo, setProperties } from '../amounts';
import { beforeTraps } from '../combat/Trap';
import type { GameServer } from '../GameServer';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import type { Timer } from '../rules/Clock';
import { residentsOf } from '../rules/residents';
import { rowsOf } from '../tables';
import { Instance, type InstanceRules } from './Instance';
import { tileOf, tilesBetween } from './places';
import { SceneMap } from './SceneMap';
import { AHEAD, Traveller } from './Traveller';
import { Wanderer } from './Wanderer';

/** Milliseconds. */
const STEP = 200;
/** Tiles from a teleport within which it takes a player; the client asks from fewer, and may be ahead as on any walk. */
const GATE_REACH = TELEPORT_REACH + AHEAD;
declare module '../feature' {
  interface Feature {
    /** The client has built a map and been shown who is there: the time to tell it what else that map holds. */
    arrived?(player: Player, map: SceneMap): void;
    /** He is on his way to another map, or to another place on his own; his client has neither. */
    departed?(player: Player): void;
  }
}

/** Where a player came from into the instance that he is in. */
const wayBackOf = (player: Player) =>
  player.keep<{ from?: { mapId: string; tile: Place } }>('wayBack', () => ({}));

const factsOf = (mapId: string) => maps.find(({ id }) => id === mapId);

/** The maps of a realm and its players on them. Nothing moves where nobody plays. */
export class Scene {
  private readonly _maps = new Map<string, SceneMap>();
  /** By map and key. */
  private readonly _shared = new Map<string, Instance>();
  private readonly _travellers = new Map<Player, Traveller>();
  private _steps: Timer | undefined;
  private _time = 0;

  constructor(private readonly _game: GameServer) {}

  /** Who has stayed goes on from there. Who left inside an instance, or on a map that is no more, comes back outside. */
  enter(player: Player) {
    const { mapId, point } = player.common;
    const stayed = this._travellers.get(player);
    if (stayed) return this.takeUp(stayed);
    const place = wayBackOf(player).from ?? { mapId, tile: point };
    const map = this.map(place.mapId);
    const traveller = new Traveller(player, map ?? this.home);
    this._travellers.set(player, traveller);
    this.put(traveller, traveller.map, map && place.tile);
    if (this._steps) return;
    this._time = this._game.now();
    this._steps = this._game.clock.every(STEP, () => this.advance());
  }

  leave(player: Player) {
    const traveller = this._travellers.get(player);
    if (!traveller) return;
    this._travellers.delete(player);
    player.common.point = create(SpritePointSchema, traveller.tile);
    traveller.map.dismiss(traveller);
    if (this._travellers.size) return;
    this._steps?.cancel();
    this._steps = undefined;
  }

  /** Milliseconds for which a player's character stays when his connection is lost. */
  stayOf(player: Player): number {
    const traveller = this._travellers.get(player);
    return traveller ? traveller.map.stayOf(traveller) : 0;
  }

  /** His new client knows nobody, and comes to where he stands now. */
  private takeUp(traveller: Traveller) {
    const { map, player, tile, seen } = traveller;
    traveller.isReady = false;
    seen.clear();
    traveller.stand(tile);
    map.tellWalk(traveller);
    player.common.point = create(SpritePointSchema, tile);
  }

  private advance() {
    const now = this._game.now();
    // The machine's clock may have been set back.
    const ms = Math.max(0, now - this._time);
    this._time = now;
    for (const map of new Set(Array.from(this._travellers.values(), ({ map }) => map))) map.advance(ms);
    for (const traveller of this._travellers.values())
      traveller.player.common.point = create(SpritePointSchema, traveller.tile);
  }

  /** The player as a sprite, with his `map` and `tile`; nothing while he is away. */
  travellerOf(player: Player): Traveller | undefined {
    return this._travellers.get(player);
  }

  instanceOf(player: Player): Instance | undefined {
    const map = this._travellers.get(player)?.map;
    return map instanceof Instance ? map : undefined;
  }

  /** The client has built its map: everything in view is announced, also what it may know already. */
  show(player: Player) {
    const traveller = this._travellers.get(player)!;
    const { map, isReady, seen } = traveller;
    const known = [...seen];
    traveller.isReady = traveller.hasArrived = true;
    seen.clear();
    map.look(traveller);
    const gone = known.filter((one) => !seen.has(one));
    if (gone.length) player.send(SC173_NoticeMultipleToLeaveSchema, { id: gone.map(({ id }) => id) });
    // An answer, also when nobody is there.
    if (!seen.size) player.send(SC4_BroadcastSpriteSchema, {});
    if (isReady) return;
    this._game.callHooks('arrived', (arrived) => arrived(player, map));
    if (map instanceof Instance) map.rules.arrived?.(player, map);
  }

  /** A piece of the player's walk, which the player goes on with. What can't be gone is set right. */
  walk(player: Player, mapId: string, piece: readonly Place[]) {
    const traveller = this._travellers.get(player)!;
    if (mapId !== traveller.mapId) return;
    const { map } = traveller;
    const isHeld = player.common.death || !map.mayMove(traveller);
    if (isHeld || !traveller.follow(piece, map.ground) || isBarred(traveller)) this.correct(traveller);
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

  /** The player leaps from a jump point. For the realm he has landed at once; the clients show the flight. */
  jump(player: Player, mapId: string, start: Place) {
    const traveller = this._travellers.get(player)!;
    if (mapId !== traveller.mapId) return;
    const { map } = traveller;
    const jump = map.facts.jumps?.find(({ from }) =>
      isDeepStrictEqual(tileOf(from), { x: start.x, y: start.y }),
    );
    if (!jump || player.common.death || !map.mayMove(traveller) || !traveller.mayBeAt(start, map.ground)) {
      this.correct(traveller);
      map.tellWalk(traveller);
      return;
    }
    traveller.stand(tileOf(jump.to));
    player.common.point = create(SpritePointSchema, traveller.tile);
    const leap = { result: ResultTypeEnum.SUCCESS, id: player.id, point: traveller.tile };
    for (const one of [traveller, ...map.watchers(traveller)])
      one.player.send(SC166_BroadcastPointJumpSchema, leap);
  }

  /** Takes the player through a teleport that he stands at. */
  teleport(player: Player, id: string) {
    const traveller = this._travellers.get(player)!;
    const teleport = rowsOf(sharedTables.tbTeleportData)[id];
    if (teleport?.mapId !== traveller.mapId) return;
    if (tilesBetween(traveller.tile, teleport) <= GATE_REACH && !player.common.death)
      this.switchMap(player, teleport.targetMapId, { x: teleport.targetx, y: teleport.targetY });
    else this.correct(traveller);
  }

  /**
   * Sends the player to a tile, or to where one arrives on that map. In an instance, its own map's id means the
   * instance. False for an unknown map, and for who is away.
   */
  switchMap(player: Player, mapId: string, tile?: Place): boolean {
    const own = this._travellers.get(player)?.map;
    const map = own?.facts.id === mapId ? own : this.map(mapId);
    return !!map && this.send(player, map, tile);
  }

  /** Sends the player onto a map or into an instance. */
  send(player: Player, map: SceneMap, tile?: Place): boolean {
    const traveller = this._travellers.get(player);
    if (!traveller || !map.isOpen) return false;
    const last = traveller.map;
    if (!(last instanceof Instance)) wayBackOf(player).from = { mapId: last.facts.id, tile: traveller.tile };
    traveller.isReady = traveller.hasArrived = false;
    traveller.seen.clear();
    this._game.callHooks('departed', (departed) => departed(player));
    if (last === map) map.conceal(traveller);
    this.put(traveller, map, tile);
    player.send(SC158_SwitchMapSchema, { mapId: map.facts.id, point: traveller.tile });
    if (last !== map) last.dismiss(traveller);
    return true;
  }

  /** A copy of a map: a new one, or the one that is open under the rules' `key`. `send` takes players in. */
  open(mapId: string, rules: InstanceRules = {}): Instance {
    const facts = factsOf(mapId);
    if (!facts) throw new Error(`There is no map ${mapId}`);
    const key = rules.key === undefined ? undefined : `${mapId} ${rules.key}`;
    let instance = key ? this._shared.get(key) : undefined;
    if (instance) return instance;
    instance = new Instance(facts, rules, {
      game: this._game,
      sendBack: (player) => this.goBack(player),
      forget: () => key && this._shared.delete(key),
    });
    if (key) this._shared.set(key, instance);
    rules.opened?.(instance);
    return instance;
  }

  /** Leads out of an instance, to where the player stood before it. False outside of one. */
  goBack(player: Player): boolean {
    if (!this.instanceOf(player)) return false;
    const { from } = wayBackOf(player);
    const map = from && this.map(from.mapId);
    return this.send(player, map ?? this.home, map && from?.tile);
  }

  /** The player, and all who see him; also of the realm's own people, who only stroll. */
  witnessesOf(player: Player): Player[] {
    const traveller = this._travellers.get(player);
    const map = traveller?.map ?? this._maps.get(player.common.mapId);
    const sprite = traveller ?? map?.sprites.get(player.id);
    const watchers = map && sprite ? [...map.watchers(sprite)] : [];
    return [player, ...watchers.map((one) => one.player)];
  }

  /** New values of a player's properties, for him and for all who see him: how he looks, how fast he is. */
  change(player: Player, properties: Properties) {
    setProperties(player, properties);
    const [, ...others] = this.witnessesOf(player);
    if (!others.length) return;
    const news = propertyInfo(properties);
    for (const one of others) one.send(SC353_UpdateAttributeSchema, { id: player.id, propertyInfo: news });
  }

  /** The map that all share; nothing for an unknown id. */
  map(id: string): SceneMap | undefined {
    let map = this._maps.get(id);
    if (map) return map;
    const facts = factsOf(id);
    if (!facts) return undefined;
    map = new SceneMap(facts, this._game);
    this._maps.set(id, map);
    for (const resident of residentsOf(this._game)) {
      if (resident.common.mapId === id) map.add(new Wanderer(resident, map));
    }
    return map;
  }

  private get home(): SceneMap {
    return this.map(maps[0].id)!;
  }

  private put(traveller: Traveller, map: SceneMap, tile: Place = tileOf(map.facts.spawn)) {
    traveller.map = map;
    traveller.stand(map.freeTile(tile, traveller));
    const { player } = traveller;
    player.common.mapId = map.facts.id;
    player.common.point = create(SpritePointSchema, traveller.tile);
    if (!(map instanceof Instance)) delete wayBackOf(player).from;
    map.welcome(traveller);
  }
}

const sceneOfGame = onePer((game: GameServer) => new Scene(game));

/** Of a player's realm: `sceneOf(player).change(player, { [PropertyType.avatorBodyId]: 3 })`. */
export function sceneOf(owner: Player | GameServer): Scene {
  return sceneOfGame('game' in owner ? owner.game : owner);
}

/** A trap lies across his way. */
const isBarred = (traveller: Traveller) => beforeTraps(traveller, traveller.path) !== traveller.path;
