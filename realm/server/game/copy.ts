import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema } from '#proto/common';
import { CS1056_YeWaiBossOutMapSchema, SC1070_CopyChallengeResultSchema } from '#proto/copymap';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { mapEnterTables } from '../../../src/modules/mapEnter/tables';
import { isDungeon } from '../../../src/world/scene/mapKinds';
import { fieldBosses } from '../../content/bosses';
import { maps } from '../../content/maps';
import { tell } from '../amounts';
import type { Fighter } from '../combat/Fighter';
import { fighterOf } from '../combat/PlayerFighter';
import { revive } from '../combat/revival';
import { runOf } from '../copies/CopyRun';
import { on } from '../feature';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import { demandAlive, demandEntry, demandUnbarred } from '../rules/entering';
import { mapRow } from '../scene/mapRow';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { rowsOf } from '../tables';

/** The player lives and meets the terms of the map's public row. It takes him in, or tells him why not. */
type Entrance = (player: Player, request: { mapId: string; param: string }) => void;

declare module '../feature' {
  interface Feature {
    /** By map. */
    entrances?: Record<string, Entrance>;
    /** By `MAP_COPY_TYPE_…`, for the maps without an entrance of their own. */
    copyEntrances?: Record<number, Entrance>;
  }
}

const TIP_LEFT_AWAY = 20_104;
const copyTypeOf = (mapId: string) => maps.find(({ id }) => id === mapId)?.config?.copyType ?? 0;
/** The dungeon that he has asked to leave, until he has arrived outside. */
const departure = (player: Player) => player.visit<{ from?: string }>('copyLeft', () => ({}));

/** An open map that is offered with a count-down. */
const walkIn: Entrance = (player, { mapId }) => void sceneOf(player).switchMap(player, mapId);

function entranceOf({ game }: Player, mapId: string): Entrance | undefined {
  if (!maps.some(({ id }) => id === mapId)) return undefined;
  const isOffered = Object.values(rowsOf(mapEnterTables.mapEnterLgfVos)).some((row) => row.mapId === mapId);
  const own = game.named('entrances', mapId) ?? game.named('copyEntrances', String(copyTypeOf(mapId)));
  return own ?? (isOffered ? walkIn : undefined);
}

/**
 * Who is there stays where he stands, unless his run is over: then he may go on to the next. From a fight that nobody has
 * ended, as from the lair of a boss that all share, one leaves by its own way out.
 */
function enterCopy(player: Player, mapId: string, param: string) {
  const run = runOf(player);
  const entrance = entranceOf(player, mapId);
  if (!entrance) return;
  if (player.common.mapId === mapId && !run?.outcome) {
    // While he still comes there it is only a second press.
    if (run && fighterOf(player).sprite.isReady) tell(player, TIP_LEAVE_FIRST);
    return;
  }
  // Whom poison or a late blow has felled after his victory.
  if (run?.outcome === 'won') revive(player);
  if (!demandAlive(player)) return;
  if (run ? !run.outcome : isDungeon(mapRow(player))) return tell(player, TIP_LEAVE_FIRST);
  if (demandUnbarred(player) && demandEntry(player, mapId)) entrance(player, { mapId, param });
}

/** From an instance to where it was entered, from a dungeon that all share to the town. The dead revive on arrival. */
export function leaveCopy(player: Player) {
  const scene = sceneOf(player);
  const { mapId } = player.common;
  if (scene.goBack(player) || (copyTypeOf(mapId) && scene.switchMap(player, maps[0].id)))
    departure(player).from = mapId;
}

/** The map that his client has shown last. */
const shownTo = onePer(({ common }: Player) => ({ mapId: common.mapId }));

/** Who comes back too late would not know why he stands outside. */
export function ready(player: Player) {
  const left = maps.find(({ id }) => id === shownTo(player).mapId);
  if (left && left.id !== player.common.mapId) tell(player, TIP_LEFT_AWAY, left.name);
}

export const messages = [
  on(CS160_InCopyMapSchema, (player, { mapId, param }) => enterCopy(player, mapId, param)),
  on(CS161_OutCopyMapSchema, (player, { mapId }) => {
    if (!mapId || mapId === player.common.mapId) leaveCopy(player);
  }),
  on(CS1056_YeWaiBossOutMapSchema, leaveCopy),
];

/** Only now: a window that opens while a map loads would not stay. */
export function arrived(player: Player) {
  shownTo(player).mapId = player.common.mapId;
  const { from } = departure(player);
  delete departure(player).from;
  // Behind a boss that all share, which is back only much later, the list of bosses would stand in his way.
  const isAgain = !fieldBosses.some(({ copyType }) => copyType === copyTypeOf(from ?? ''));
  if (from && isAgain && !copyTypeOf(player.common.mapId))
    player.send(SC1070_CopyChallengeResultSchema, { status: true, mapId: from });
}

export const stoodStill = (map: SceneMap, ms: number) => runOf(map)?.standStill(ms);
export const died = (victim: Fighter) => runOf(victim.map)?.mourn(victim);
