import { SC392_UpdateBuffSchema } from '#proto/skill';
import { forbidsSkill } from '../../../src/world/combat/buff/BuffRes';
import { OF_A_FIGHT } from '../../content/tables/buffRows';
import { absorb, boostsOf, buffRow, giveBuff, rulesOf, stepBuffs, takeBuff } from '../combat/buffs';
import { buffsOf, buffsOfPlayer, hasRunOut, infoOf, infosOf } from '../combat/carriedBuffs';
import type { Fighter } from '../combat/Fighter';
import type { Cast } from '../combat/hooks';
import { Monster } from '../combat/Monster';
import { fighterOf } from '../combat/PlayerFighter';
import { fightersOn } from '../combat/relations';
import type { Skill } from '../combat/Skill';
import { Trap } from '../combat/Trap';
import { layTrap, stepTrap } from '../combat/traps';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import { Instance } from '../scene/Instance';
import type { SceneMap } from '../scene/SceneMap';
import type { Sprite } from '../scene/Sprite';
import { Traveller } from '../scene/Traveller';

// Buffs and traps take part in fights by the hooks below; `combat/README.md` tells how to give one.

export function enter(player: Player) {
  const [buffs, now] = [buffsOfPlayer(player), player.game.now()];
  for (const buff of Object.values(buffs))
    if (hasRunOut(buff, now) || !buffRow(buff.id)) delete buffs[buff.id];
}

/** A skill's effects "buff" (on its targets), "selfBuff" and "trap" name rows. */
export function cast(done: Cast) {
  const { caster, targets, power } = done;
  const named = (effect: string) => done.skill.effects.get(effect) ?? [];
  for (const id of named('buff')) for (const target of targets) giveBuff(target, id, { caster, power });
  // A stronger cast makes the caster's own buff last longer.
  for (const id of named('selfBuff'))
    giveBuff(caster, id, { caster, lasts: Math.round(Number(buffRow(id).lasttime) * power) });
  for (const id of named('trap')) layTrap(id, done);
}

/** A client reads the buffs that a monster comes with, but not a player's: those are told one by one. */
export function sighted(player: Player, sprite: Sprite) {
  if (!(sprite instanceof Traveller)) return;
  for (const info of infosOf(buffsOfPlayer(sprite.player), player.game.now()))
    player.send(SC392_UpdateBuffSchema, { id: sprite.id, info });
}

/**
 * While a client loaded the page anew, its fight stood still, and the times that it was told at its login with it. It gives a buff
 * that it knows the whole time again: each has to come as a new one.
 */
export function arrived(player: Player, map: SceneMap) {
  if (!(map instanceof Instance)) return;
  const now = player.game.now();
  for (const buff of Object.values(buffsOfPlayer(player)))
    for (const count of buff.endsAt ? [0, buff.count] : [])
      player.send(SC392_UpdateBuffSchema, { id: player.id, info: infoOf({ ...buff, count }, now) });
}

export function stepped(map: SceneMap) {
  const now = map.game.now();
  for (const fighter of fightersOn(map)) stepBuffs(fighter, now);
  for (const sprite of map.sprites.values()) if (sprite instanceof Trap) stepTrap(sprite, now);
}

/** What a player has eaten wears off all the same. */
export function stoodStill(map: SceneMap, ms: number) {
  for (const fighter of fightersOn(map))
    for (const buff of Object.values(buffsOf(fighter))) {
      if (buffRow(buff.id).skillBuffType !== OF_A_FIGHT) continue;
      if (buff.endsAt) buff.endsAt += ms;
      if (buff.ticksAt) buff.ticksAt += ms;
    }
  for (const sprite of map.sprites.values()) if (sprite instanceof Trap) sprite.strikesAt += ms;
}

export function died(victim: Fighter) {
  for (const id of Object.keys(buffsOf(victim)))
    if (buffRow(id).skillBuffType === OF_A_FIGHT) takeBuff(victim, id);
}

export function mayMove(sprite: Sprite): boolean {
  const fighter =
    sprite instanceof Traveller ? fighterOf(sprite.player) : sprite instanceof Monster && sprite;
  return !fighter || rulesOf(fighter).every(({ canMove }) => canMove);
}

/** By the rules of the client. */
export function mayCast(fighter: Fighter, { id }: Skill): boolean {
  const rules = rulesOf(fighter);
  const only = rules.find(({ onlyUseSkillIds }) => onlyUseSkillIds?.length)?.onlyUseSkillIds;
  if (only && !only.includes(id)) return false;
  return !rules.some((rule) => forbidsSkill(rule, id, fighter.attackId));
}

export const softens = absorb;
export const boosts = boostsOf;

export const commands: Record<string, Command> = {
  /** "@buff shield"; "@buff poison 3" gives three stacks, "@buff poison 0" takes it. */
  buff(player, id, stacks = '1') {
    const count = Number(stacks);
    if (!buffRow(id) || !Number.isInteger(count) || count < 0) return false;
    if (count) return giveBuff(fighterOf(player), id, { count });
    takeBuff(fighterOf(player), id);
    return true;
  },
};
