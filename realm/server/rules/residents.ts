import { PropertyType } from '#proto/property';
import { maps } from '../../content/maps';
import { setProperties } from '../amounts';
import type { GameServer } from '../GameServer';
import { dress } from '../items/looks';
import { bestGear } from '../items/starterBag';
import { newCharacter } from '../newCharacter';
import type { Player } from '../Player';
import { servers } from '../servers';
import { randomName } from '../web/names';

/** Nobody can register it, so nobody logs in as one of them. */
const ACCOUNT = '*residents';
/** How many stroll about each map, in the order of the maps. */
const CROWDS = [18, 8, 4];
/** Their levels are spread evenly from the first to the last, so that a player has one to pass for more than an evening. */
const LEVELS = [4, 100] as const;
/** Shares no factor with their number: counting in such steps mixes the levels over the maps. */
const SHUFFLE = 7;
const JOBS = 3;
const BODIES = [2, 1];
/** A weapon's number is one of these and the number of its job. */
const WEAPONS = [0, 10];
const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

export const isResident = ({ character }: Player) => character.account === ACCOUNT;

/** The realm's own people: characters like others, who fill its streets, ranks, guilds and market. */
export const residentsOf = (game: GameServer): Player[] =>
  game.store.charactersOf(ACCOUNT).map(({ id }) => game.character(id)!);

/** Makes those who are not there yet. */
export function settleResidents(game: GameServer) {
  const { characters } = game.store;
  const homes = CROWDS.flatMap((count, map) => Array.from({ length: count }, () => maps[map].id));
  const names = new Set(Array.from(characters.values(), ({ name }) => name));
  homes.forEach((mapId, i) => {
    const id = `resident${i + 1}`;
    if (characters.has(id)) return game.character(id)!.changed();
    const gender = 1 + (i % 2);
    let name = randomName(String(gender));
    while (names.has(name)) name = randomName(String(gender));
    names.add(name);
    const choice = { account: ACCOUNT, serverId: servers[0].sid, name, vocation: 1 + (i % JOBS), gender };
    characters.set(id, newCharacter(id, choice));
    const resident = game.character(id)!;
    const rank = ((i * SHUFFLE) % homes.length) / (homes.length - 1);
    Object.assign(resident.common, { mapId, lv: Math.round(LEVELS[0] + rank * (LEVELS[1] - LEVELS[0])) });
    dress(resident, bestGear(resident, SLOTS));
    setProperties(resident, looksOf(i, choice.vocation));
  });
}

/** Those of the same job and sex take turns in what they wear; none wears body 0, as every new player does. */
function looksOf(index: number, vocation: number) {
  const turn = Math.floor(index / (JOBS * 2));
  return {
    [PropertyType.avatorBodyId]: BODIES[turn % BODIES.length],
    [PropertyType.avatorWeaponId]: WEAPONS[(turn + index) % WEAPONS.length] + vocation,
  };
}
