import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import { PropertyType } from '#proto/property';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { RevivePlace } from '../../../src/core/RevivePlace';
import { mayRecover, RECOVERED, ReviveType } from '../../../src/modules/relive/terms';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { setProperties, tell } from '../amounts';
import type { Fighter } from '../combat/Fighter';
import { Monster } from '../combat/Monster';
import { fighterOf, PlayerFighter } from '../combat/PlayerFighter';
import { revive, takeFreeRevival } from '../combat/revival';
import { recover } from '../combat/think';
import { runOf } from '../copies/CopyRun';
import { on } from '../feature';
import type { Player } from '../Player';
import { type Terms, trade } from '../rules/trade';
import { mapRow } from '../scene/mapRow';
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

/** Who struck him down, nothing once he has been told; and on which map. */
const fallOf = (player: Player) => player.keep<{ killer?: string; mapId?: string }>('fall', () => ({}));

function payForSpot(player: Player, cost: Terms | undefined): boolean {
  if (cost) return trade(player, cost);
  const count = Number(rowsOf(userTables.gameSet).reBirthGold.value);
  return takeFreeRevival(player) || trade(player, [{ of: 'gold', count }]);
}

/** Who may not stay, or cannot pay, goes to the revive point: his window has closed, and he must not lie for ever. */
function relive(player: Player, type: number) {
  const { isDead, map } = fighterOf(player);
  if (!isDead) return;
  const rules = player.game.firstAnswer('revival', (rulesFor) => rulesFor(player));
  const { reviveType } = rowsOf(sceneTables.mapCfgClient)[map.facts.id];
  // There the window of the failure asks only for his revival. To stay is worth nothing, and costs nothing.
  const hasLost = () => runOf(player)?.outcome === 'lost';
  const mayStay = type === RevivePlace.spot && reviveType !== ReviveType.pointOnly && !hasLost();
  const stays = mayStay && payForSpot(player, rules?.cost);
  revive(player, stays ? undefined : (rules?.tile ?? tileOf(map.facts.spawn)));
  if (hasLost()) leaveCopy(player);
}

export function died(victim: Fighter, killer: Fighter) {
  if (!(victim instanceof PlayerFighter)) return;
  const name = killer instanceof Monster ? killer.template.name : killer.player?.common.name;
  Object.assign(fallOf(victim.player), { killer: name, mapId: victim.map.facts.id });
}

export function revived(player: Player, isWhereHeFell: boolean) {
  delete fallOf(player).killer;
  if (!isWhereHeFell && fallOf(player).mapId === player.common.mapId) letBossesRecover(player);
}

function letBossesRecover(player: Player) {
  const { map } = fighterOf(player);
  for (const one of map.sprites.values()) {
    if (!(one instanceof Monster) || !one.isBoss || one.isDead) continue;
    if (!mayRecover(one.template, mapRow(player)) || !one.ledger.has(player)) continue;
    const isAlone = map.players.every((other) => other === player || !one.ledger.has(other));
    if (isAlone) recover(one, RECOVERED.share);
  }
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
