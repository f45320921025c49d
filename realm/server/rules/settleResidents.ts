import { PropertyType } from '#proto/property';
import { rebornLevel } from '../../../src/core/helpers/rebornLevel';
import { maps } from '../../content/maps';
import { rebirthCap } from '../../content/tables/rebirths';
import type { GameServer } from '../GameServer';
import { dress } from '../items/looks';
import { bestGear } from '../items/starterBag';
import { newCharacter } from '../newCharacter';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { servers } from '../servers';
import { randomName } from '../web/names';
import { serverDay } from './calendar';
import { highestLevel } from './growth';
import { RESIDENTS } from './residents';

declare module '../feature' {
  interface Feature {
    /**
     * Gives one of the realm's own people what he is to have, each night anew. His `place` among them is from 0 for the last
     * to 1 for the first: what he holds of a ladder is such a share of it, so that each player finds somebody above him,
     * and few at its top, on whatever day he comes.
     */
    matures?(resident: Player, place: number): void;
  }
}

/** How many stroll about each map, in the order of the maps. */
const CROWDS = [18, 8, 4];
/** Their levels are spread evenly from the first to the last, so that each player has one just ahead of him. */
const FIRST_LEVEL = 4;
/** The last on the first day. Whoever plays every evening comes close to him, and he grows as fast: most in the first week. */
const LEADER = { level: 130, perDay: 19, week: 7, perLaterDay: 3 };
/** Shares no factor with their number: counting in such steps mixes the levels over the maps. */
const SHUFFLE = 7;
const JOBS = 3;
const BODIES = [2, 1];
/** A weapon's number is one of these and the number of its job. */
const WEAPONS = [0, 10];
/** In the order in which they find gear of a rebirth: the weapon, which is worth most, comes last. */
const SLOTS = [10, 9, 8, 7, 6, 5, 4, 3, 2, 1];
/** Behind a rebirth, for each piece of its own that they wear. */
const LEVELS_FOR_A_PIECE = 9;

/** Of the strongest of them, on a day of the realm. */
export const leadersLevel = (day: number) =>
  Math.min(
    LEADER.level +
      LEADER.perDay * Math.min(day - 1, LEADER.week) +
      LEADER.perLaterDay * Math.max(day - 1 - LEADER.week, 0),
    highestLevel(),
  );

/** Makes those who are not there yet. The others grow at midnight. */
export const admitResidents = (game: GameServer) => settle(game, false);

/** Brings all to the level that they have on the realm's day. */
export const settleResidents = (game: GameServer) => settle(game, true);

function settle(game: GameServer, growsAll: boolean) {
  const { characters } = game.store;
  const last = leadersLevel(serverDay(game));
  const homes = CROWDS.flatMap((count, map) => Array.from({ length: count }, () => maps[map].id));
  const names = new Set(Array.from(characters.values(), ({ name }) => name));
  homes.forEach((mapId, i) => {
    const id = `resident${i + 1}`;
    const place = ((i * SHUFFLE) % homes.length) / (homes.length - 1);
    const lv = Math.round(FIRST_LEVEL + place * (last - FIRST_LEVEL));
    if (characters.has(id)) {
      if (growsAll) grow(game.character(id)!, lv, i, place);
      return;
    }
    const gender = 1 + (i % 2);
    let name = randomName(String(gender));
    while (names.has(name)) name = randomName(String(gender));
    names.add(name);
    const choice = { account: RESIDENTS, serverId: servers[0].sid, name, vocation: 1 + (i % JOBS), gender };
    characters.set(id, newCharacter(id, choice));
    const resident = game.character(id)!;
    resident.common.mapId = mapId;
    grow(resident, lv, i, place);
  });
}

/** With all that a level brings: rebirths and gear. */
function grow(resident: Player, lv: number, index: number, place: number) {
  if (lv > resident.common.lv) {
    const { rebirths } = rebornLevel(lv, rebirthCap);
    resident.common.lv = lv;
    resident.state.zhuanshengLv = rebirths;
    for (let rebirth = 0; rebirth <= rebirths; rebirth++) {
      const risen = rebirth ? lv - rebirthCap(rebirth - 1) : Infinity;
      dress(resident, bestGear(resident, SLOTS.slice(0, risen / LEVELS_FOR_A_PIECE), rebirth), rebirth);
    }
    const looks = looksOf(index, resident.data.vocation);
    sceneOf(resident).change(resident, { [PropertyType.lv]: lv, ...looks });
  }
  resident.game.callHooks('matures', (matures) => matures(resident, place));
  resident.changed();
}

/** Those of the same job and sex take turns in what they wear; none wears body 0, as every new player does. */
function looksOf(index: number, vocation: number) {
  const turn = Math.floor(index / (JOBS * 2));
  return {
    [PropertyType.avatorBodyId]: BODIES[turn % BODIES.length],
    [PropertyType.avatorWeaponId]: WEAPONS[(turn + index) % WEAPONS.length] + vocation,
  };
}
