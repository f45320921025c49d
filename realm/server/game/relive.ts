import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import { PropertyType } from '#proto/property';
import { CS359_PlayerRebirthSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { RevivePlace } from '../../../src/core/RevivePlace';
import { ReviveType } from '../../../src/modules/relive/terms';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { setProperties, tell } from '../amounts';
import type { Fighter } from '../combat/Fighter';
import { Monster } from '../combat/Monster';
import { fighterOf, PlayerFighter } from '../combat/PlayerFighter';
import { revive, takeFreeRevival } from '../combat/revival';
import { runOf } from '../copies/CopyRun';
import { on } from '../feature';
import type { Player } from '../Player';
import { type Terms, trade } from '../rules/trade';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { leaveCopy } from './copy';

declare module '../feature' {
  interface Feature {
    /** For a map with rules of its own: its revive point, and what reviving on the spot costs there, always. */
    revival?(player: Player): { tile?: Place; cost?: Terms } | undefined;
  }
}

const TIP_FELL_AWAY = 13_009;

/** Who struck him down; nothing once he has been told. */
const fallOf = (player: Player) => player.keep<{ killer?: string }>('fall', () => ({}));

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
  fallOf(victim.player).killer = name;
}

export const revived = (player: Player) => delete fallOf(player).killer;

/** Who has left dead, or has died while his connection was lost, comes back at the revive point. */
export function enter(player: Player) {
  const { common } = player;
  if (!common.death) return;
  if (sceneOf(player).travellerOf(player)) {
    const { killer } = fallOf(player);
    relive(player, RevivePlace.point);
    fallOf(player).killer = killer;
    return;
  }
  const { maxHp, maxMp } = fighterOf(player);
  const { spawn } = maps.find(({ id }) => id === common.mapId) ?? maps[0];
  common.death = false;
  common.point = create(SpritePointSchema, tileOf(spawn));
  setProperties(player, { [PropertyType.nowHp]: maxHp, [PropertyType.nowMp]: maxMp });
}

/** He may not have seen it happen. */
export function ready(player: Player) {
  const fall = fallOf(player);
  if (fall.killer) tell(player, TIP_FELL_AWAY, fall.killer);
  delete fall.killer;
}

/** So does who was put out of an instance: a map switch closes the revive window. */
export const arrived = (player: Player) => revive(player);

export const messages = [on(CS359_PlayerRebirthSchema, (player, { type }) => relive(player, type))];
