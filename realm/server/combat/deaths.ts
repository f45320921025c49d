import { PropertyType } from '#proto/property';
import { SC355_PlayerDeathSchema } from '#proto/skill';
import { levelTable } from '../../../src/modules/user/LevelVo';
import { propertyOf } from '../amounts';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { gainExp, highestLevel } from '../rules/growth';
import type { SceneMap } from '../scene/SceneMap';
import { rowsOf } from '../tables';
import type { Fighter } from './Fighter';
import { Monster } from './Monster';
import { PlayerFighter } from './PlayerFighter';
import { freeRevivalsOf } from './revival';

declare module '../feature' {
  interface Feature {
    /** What a map adds to the experience of his kills there: 0.5 is half as much again. */
    killBonus?(player: Player, map: SceneMap): number;
  }
}

/** The kills of a player's own level that the first level takes; each level adds one. */
const FIRST_KILLS = 5;
/** A boss is worth so many monsters. */
const BOSS_WORTH = 20;

/** Somebody dies. It comes before the clients hear of the blow: the revive window opens with that, and names the killer. */
export function fall(victim: Fighter, killer: Fighter) {
  victim.sprite.path = [];
  victim.chant = undefined;
  if (victim instanceof Monster) victim.diedAt = victim.map.game.now();
  if (!(victim instanceof PlayerFighter)) return;
  const { player } = victim;
  player.common.death = true;
  // Who still loads his map has no window for it, and stands up when he arrives.
  if (!victim.sprite.isReady) return;
  const name = killer instanceof Monster ? killer.template.id : killer.player?.common.name;
  player.send(SC355_PlayerDeathSchema, { id: killer.id, name, count: freeRevivalsOf(player) });
}

/** What follows from a death that the clients have heard of. */
export function mourn(victim: Fighter, killer: Fighter) {
  const { game } = victim.map;
  if (victim instanceof Monster) reward(victim);
  game.callHooks('died', (died) => died(victim, killer));
}

/** All who have hurt it and are still there count the kill, and share its experience by their damage. */
function reward(monster: Monster) {
  const { map, ledger, template } = monster;
  const { game, players } = map;
  const slayers = ledger.ranking((player) => players.includes(player));
  const total = slayers.reduce((sum, { damage }) => sum + damage, 0);
  for (const { player, damage } of slayers) {
    const bonuses = game.hooks('killBonus').map((bonusOf) => bonusOf(player, map));
    const rate = bonuses.reduce((sum, bonus) => sum + bonus, propertyOf(player, PropertyType.expRate));
    gainExp(player, Math.ceil(worthOf(monster, player) * (damage / (total || 1)) * (1 + rate)), rate);
    did(player, { kind: 'kill', monsterId: template.id, mapId: map.facts.id });
  }
  if (slayers.length) game.callHooks('slain', (slain) => slain(monster, slayers[0].player));
}

/** In experience. */
function worthOf(monster: Monster, player: Player): number {
  const lv = Math.min(Math.max(monster.metBy({ player }).lv, 1), highestLevel());
  return (rowsOf(levelTable)[lv].needExp / (FIRST_KILLS + lv)) * (monster.isBoss ? BOSS_WORTH : 1);
}
