// Whom the realm's own guilds send to a siege, so that nobody storms an empty palace.
import { GameEnum } from '../../../../src/core/GameEnum';
import { MINUTE } from '../../../../src/core/timeUnits';
import { copySpots } from '../../../content/maps/copyMaps';
import type { GameServer } from '../../GameServer';
import { onePer } from '../../onePer';
import type { Player } from '../../Player';
import { type Guild, guildById, guildsOf, leaderOf, membersOf } from '../../rules/guilds';
import { isResident } from '../../rules/residents';
import { sceneOf } from '../../scene/Scene';
import type { SceneMap } from '../../scene/SceneMap';
import { Combatant } from './Combatant';

/** The strongest of a guild fight in the palace, the next before its gate. */
const FIELDS: readonly string[] = [GameEnum.MAP_ID_SHOBAK_PALACE, GameEnum.MAP_ID_SHOBAK];
/** So many of a guild fight on each at most, and so many beside the players. */
const [MOST, FRIENDS] = [3, 2];
/** Levels by which the first of a guild is above the players, and those between one and the next. */
const [LEAD, STEP] = [4, 5];
/** Milliseconds after which who has fallen comes back. */
const REST = MINUTE;

export interface Sides {
  /** The players' guild, and how many of them have come. */
  own: string;
  players: number;
  foes: Guild;
  holderId: string;
  level: number;
}

/** When each has fallen last, by id. */
const fallsIn = onePer((_game: GameServer) => new Map<string, number>());

export const combatantsOn = (map: SceneMap) =>
  [...map.sprites.values()].filter((one) => one instanceof Combatant);

export const combatantsIn = (game: GameServer, mapId: string) => combatantsOn(sceneOf(game).map(mapId)!);

export const hasFallen = ({ id, map: { game } }: Combatant) => fallsIn(game).set(id, game.now());

/** The holders, if they are the realm's own, else the most powerful of its guilds. */
export function foesOf(game: GameServer, own: string, holderId = ''): Guild | undefined {
  const isOurs = (guild: Guild) => {
    const leader = leaderOf(game, guild);
    return guild.id !== own && !!leader && isResident(leader);
  };
  const guilds = guildsOf(game).filter(isOurs);
  return guilds.find(({ id }) => id === holderId) ?? guilds.sort((a, b) => b.lv - a.lv)[0];
}

/** Fills up the ranks; without sides, all go home. */
export function muster(game: GameServer, sides?: Sides) {
  for (const mapId of FIELDS) {
    const map = sceneOf(game).map(mapId)!;
    if (!sides) for (const one of combatantsOn(map)) map.remove(one);
    // Nobody storms the palace behind the backs of those who hold it.
    else if (map.travellers.size || sides.holderId !== sides.own) {
      const friends = ranksOf(game, guildById(game, sides.own), mapId).slice(0, FRIENDS);
      const foes = ranksOf(game, sides.foes, mapId).slice(0, sides.players + friends.length);
      for (const rank of [friends, foes])
        rank.forEach((one, place) => join(map, one, { ...sides, level: sides.level + LEAD - place * STEP }));
    }
  }
}

function ranksOf(game: GameServer, guild: Guild | undefined, mapId: string): Player[] {
  const members = guild ? membersOf(game, guild).filter(isResident) : [];
  const first = FIELDS.indexOf(mapId) * MOST;
  return members.sort((a, b) => b.common.lv - a.common.lv).slice(first, first + MOST);
}

function join(map: SceneMap, resident: Player, { own, holderId, level }: Sides) {
  const { game, sprites } = map;
  const isRested = game.now() >= (fallsIn(game).get(resident.id) ?? -Infinity) + REST;
  if (!isRested || sprites.has(resident.id)) return;
  // Who holds the palace stands before its gate, and at its far end.
  const post = resident.common.familyId === holderId ? copySpots.far : copySpots.entrance;
  // Whoever has lost the palace to the players comes to take it back.
  const storms = holderId === own && resident.common.familyId !== own;
  map.add(new Combatant(resident, map, post, level, storms));
}
