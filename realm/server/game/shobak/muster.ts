// Whom the realm's own guilds send to a siege, so that nobody storms an empty palace.
import { GameEnum } from '../../../../src/core/GameEnum';
import { MINUTE, SECOND } from '../../../../src/core/timeUnits';
import { ShobakTip } from '../../../../src/modules/shobak/terms';
import { siegeMaps } from '../../../../src/world/scene/mapKinds';
import { copySpots } from '../../../content/maps/copyMaps';
import { tell } from '../../amounts';
import type { GameServer } from '../../GameServer';
import { onePer } from '../../onePer';
import type { Player } from '../../Player';
import { type Guild, guildById, guildsOf, leaderOf, membersOf } from '../../rules/guilds';
import { isResident } from '../../rules/residents';
import { sceneOf } from '../../scene/Scene';
import type { SceneMap } from '../../scene/SceneMap';
import { Combatant } from './Combatant';

/** Those of a guild who are nearest to the players' level fight in the palace, the next before its gate. */
const FIELDS = siegeMaps;
/** So many of a guild fight on each of these maps at most, and so many of the players' own guild beside them. */
const [MOST, FRIENDS] = [3, 2];
/**
 * Whatever his own level, he fights as somebody of so many times the players': at least, and at most. A few of a guild stand on
 * each field, and there may be nobody near it among them.
 */
const LEVELS = [0.85, 1.1];
/** Milliseconds after which a fallen friend comes back, and after the last foe's fall the next wave of them. */
const [REST, LULL] = [MINUTE, 15 * SECOND];
/** By such a share of the first's their level rises with each wave that storms the palace. */
const RISE = 0.1;

export interface Sides {
  /** The players' guild, and those of them who have come. */
  own: string;
  players: readonly Player[];
  foes: Guild;
  holderId: string;
}

const courseOf = onePer((_game: GameServer) => ({
  /** When each has fallen last, by id. */
  falls: new Map<string, number>(),
  /** How many have stormed the palace in this siege since the players hold it. */
  waves: 0,
}));

export const combatantsOn = (map: SceneMap) =>
  [...map.sprites.values()].filter((one) => one instanceof Combatant);

export const combatantsIn = (game: GameServer, mapId: string) => combatantsOn(sceneOf(game).map(mapId)!);

export const hasFallen = ({ id, map: { game } }: Combatant) => courseOf(game).falls.set(id, game.now());

/** Once the palace has changed hands, the waves that storm it begin again with the weakest. */
export const forgetWaves = (game: GameServer) => (courseOf(game).waves = 0);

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
    for (const one of combatantsOn(map)) if (!sides || isTorn(one.resident, sides)) map.remove(one);
    // Nobody storms the palace behind the backs of those who hold it.
    if (sides && (map.travellers.size || sides.holderId !== sides.own)) {
      const friends = ranksOf(game, guildById(game, sides.own), mapId, sides).slice(0, FRIENDS);
      const foes = ranksOf(game, sides.foes, mapId, sides).slice(0, sides.players.length + friends.length);
      const isHere = (one: Player) => map.sprites.has(one.id);
      for (const one of friends) if (!isHere(one) && isRested(one, REST)) join(map, one, sides);
      if (!foes.length || foes.some(isHere) || !foes.every((one) => isRested(one, LULL))) continue;
      countWave(map, sides);
      for (const one of foes) join(map, one, sides);
    }
  }
}

/** Who is in a team with one of the players doesn't fight for the others. */
const isTorn = ({ common, data }: Player, { own, players }: Sides) =>
  common.familyId !== own && !!data.teamId && players.some((one) => one.data.teamId === data.teamId);

const isRested = ({ id, game }: Player, rest: number) =>
  game.now() >= (courseOf(game).falls.get(id) ?? -Infinity) + rest;

function countWave({ game, facts, players }: SceneMap, { own, holderId, foes }: Sides) {
  if (holderId !== own || facts.id !== GameEnum.MAP_ID_SHOBAK_PALACE) return;
  const wave = ++courseOf(game).waves;
  for (const player of players) tell(player, ShobakTip.STORMED, foes.name, wave);
}

/** The weakest of the players is to stand a chance. */
const weakestOf = ({ players }: Sides) => players.toSorted((a, b) => a.state.power - b.state.power)[0];

/** The field on which he fights now. */
const fieldOf = ({ id, game }: Player) =>
  FIELDS.find((field) => {
    const one = sceneOf(game).map(field)!.sprites.get(id);
    return one instanceof Combatant && !one.isDead;
  });

/** Who already fights on a field stays there. */
function ranksOf(game: GameServer, guild: Guild | undefined, mapId: string, sides: Sides): Player[] {
  const { lv } = weakestOf(sides).common;
  const rank = (one: Player) => (fieldOf(one) === mapId ? -1 : Math.abs(one.common.lv - lv));
  return (guild ? membersOf(game, guild) : [])
    .filter((one) => isResident(one) && !isTorn(one, sides) && (fieldOf(one) ?? mapId) === mapId)
    .sort((a, b) => rank(a) - rank(b))
    .slice(0, MOST);
}

function join(map: SceneMap, resident: Player, sides: Sides) {
  const { own, holderId } = sides;
  // He may have fallen on the other field.
  for (const one of FIELDS.flatMap((id) => combatantsIn(map.game, id)))
    if (one.resident === resident) one.map.remove(one);
  const matches = weakestOf(sides);
  const [least, most] = LEVELS.map((share) => Math.round(matches.common.lv * share));
  // Who holds the palace stands before its gate, and at its far end.
  const post = resident.common.familyId === holderId ? copySpots.far : copySpots.entrance;
  // Whoever has lost the palace to the players comes to take it back.
  const storms = holderId === own && resident.common.familyId !== own;
  const rise = storms ? 1 + (courseOf(map.game).waves - 1) * RISE : 1;
  const level = Math.round(Math.max(least, Math.min(resident.common.lv, most)) * rise);
  map.add(new Combatant(resident, map, post, level, { storms, matches }));
}
