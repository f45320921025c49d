import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import { PropertyType } from '#proto/property';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { RevivePlace } from '../../../src/core/RevivePlace';
import { ReviveType } from '../../../src/modules/relive/terms';
import { userTables } from '../../../src/modules/user/tables';
import { isDungeon } from '../../../src/world/scene/mapKinds';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { setProperties, tell } from '../amounts';
import type { Fighter } from '../combat/Fighter';
import { Monster } from '../combat/Monster';
import { fighterOf, PlayerFighter } from '../combat/PlayerFighter';
import { revive, takeFreeRevival } from '../combat/revival';
import { nextFoe, recover } from '../combat/think';
import { runOf } from '../copies/CopyRun';
import { on } from '../feature';
import type { Player } from '../Player';
import { type Terms, trade } from '../rules/trade';
import { tileOf } from '../scene/places';
import type { SceneMap } from '../scene/SceneMap';
import { rowsOf } from '../tables';
import { leaveCopy } from './copy';

declare module '../feature' {
  interface Feature {
    /** For a map with rules of its own: its revive point, and what reviving on the spot costs there, always. */
    revival?(player: Player): { tile?: Place; cost?: Terms } | undefined;
  }
}

const TIP_FELL_AWAY = 13_009;
/** Before he chooses how to get up; takes the boss. */
const TIP_RECOVERS = 13_010;

/**
 * Of what it has just lost, a boss has so much back when somebody whom it has felled gets up, unless he pays for that or another
 * fights it then. Who only walks away finds it as it was.
 */
const RECOVERED = 0.5;

/** Who struck him down, by name until he has been told, and as a sprite; and on which map. */
const fallOf = (player: Player) =>
  player.keep<{ killer?: string; killerId?: string; mapId?: string }>('fall', () => ({}));

const usualCost = (): Terms => [{ of: 'gold', count: Number(rowsOf(userTables.gameSet).reBirthGold.value) }];

/** Who may not stay, or cannot pay, goes to the revive point: his window has closed, and he must not lie for ever. */
function relive(player: Player, type: number) {
  const { isDead, map } = fighterOf(player);
  if (!isDead) return;
  const rules = player.game.firstAnswer('revival', (rulesFor) => rulesFor(player));
  const { reviveType } = rowsOf(sceneTables.mapCfgClient)[map.facts.id];
  // There the window of the failure asks only for his revival. To stay is worth nothing, and costs nothing.
  const hasLost = () => runOf(player)?.outcome === 'lost';
  const mayStay = type === RevivePlace.spot && reviveType !== ReviveType.pointOnly && !hasLost();
  const isFree = mayStay && !rules?.cost && takeFreeRevival(player);
  const hasPaid = mayStay && !isFree && trade(player, rules?.cost ?? usualCost());
  if (!hasPaid) letKillerRecover(player);
  revive(player, isFree || hasPaid ? undefined : (rules?.tile ?? tileOf(map.facts.spawn)));
  if (hasLost()) leaveCopy(player);
}

export function died(victim: Fighter, killer: Fighter) {
  if (!(victim instanceof PlayerFighter)) return;
  const name = killer instanceof Monster ? killer.template.name : killer.player?.common.name;
  Object.assign(fallOf(victim.player), { killer: name, killerId: killer.id, mapId: victim.map.facts.id });
  if (mayRecover(killer)) tell(victim.player, TIP_RECOVERS, killer.template.name);
}

export function revived(player: Player) {
  delete fallOf(player).killer;
}

/** Who has just got up is spared for a moment, and fights on then. */
const isBackAtIt = ({ ledger, map }: Monster) =>
  [...ledger.keys()].some((one) => !one.common.death && map.game.now() < fighterOf(one).sparedUntil);

/** Not those of the halls and dungeons: they may take many lives to fell. */
const mayRecover = (killer: unknown): killer is Monster =>
  killer instanceof Monster &&
  killer.isBoss &&
  !killer.template.subType &&
  !isDungeon(killer.map.facts.config);

/** Not while another fights it. */
function letKillerRecover(player: Player) {
  const killer = fighterOf(player).map.sprites.get(fallOf(player).killerId ?? '');
  if (mayRecover(killer) && !killer.isDead && !nextFoe(killer) && !isBackAtIt(killer))
    recover(killer, RECOVERED);
}

/** Nobody asks him where: it is the revive point, with all that follows from that. He is told when he is back. */
function reliveUnasked(player: Player) {
  const { killer } = fallOf(player);
  relive(player, RevivePlace.point);
  fallOf(player).killer = killer;
}

/** Who leaves dead, or has died while his connection was lost, does not escape what a revival brings with it. */
export function leave(player: Player) {
  if (player.common.death) reliveUnasked(player);
}

/** The realm broke off while he lay dead. */
export function enter(player: Player) {
  const { common } = player;
  if (!common.death) return;
  const { maxHp, maxMp } = fighterOf(player);
  const { spawn } = maps.find(({ id }) => id === common.mapId) ?? maps[0];
  common.death = false;
  common.point = create(SpritePointSchema, tileOf(spawn));
  setProperties(player, { [PropertyType.nowHp]: maxHp, [PropertyType.nowMp]: maxMp });
}

/** He may not have seen it happen. */
function tellFall(player: Player) {
  const fall = fallOf(player);
  if (fall.killer) tell(player, TIP_FELL_AWAY, fall.killer);
  delete fall.killer;
}

export const ready = tellFall;

/** The dead arrive, too: who fell while his client loaded this map, and has seen no window; and who was led here from elsewhere. */
export function arrived(player: Player, { facts }: SceneMap) {
  if (!player.common.death) return;
  if (fallOf(player).mapId !== facts.id) return revive(player, fighterOf(player).sprite.tile);
  // It may lead to another map: not before all have dealt with his arrival on this one.
  player.game.turn.later(() => {
    reliveUnasked(player);
    tellFall(player);
  });
}

export const messages = [on(CS359_PlayerRebirthSchema, (player, { type }) => relive(player, type))];
