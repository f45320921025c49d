import { AttackResultEnum } from '#proto/common';
import type { Fighter } from './Fighter';

/** Of a blow, the share that no defence stops. */
const LEAST_SHARE = 0.25;
const MOST_REDUCTION = 0.8;
const CRIT_FACTOR = 1.6;
/** Players are made to fell monsters in a few blows; among each other that would be too quick. */
const DUEL_FACTOR = 0.5;

const between = (least: number, most: number) => least + Math.random() * Math.max(0, most - least);

/**
 * What a blow of `ratio` percent of the attack does. It is at least 1: no change would show as a miss. Of a player it
 * takes `crush` percent of all his health or more, however well he is armed.
 */
export function rollDamage(caster: Fighter, target: Fighter, ratio: number, crush = 0) {
  const [own, other] = [caster.statsAgainst(target), target.statsAgainst(caster)];
  const attack = between(own.minAttack, own.maxAttack);
  const defense = between(other.minDefense, other.maxDefense) * (1 - (own.piercing ?? 0));
  const through = Math.max(attack - defense, attack * LEAST_SHARE);
  let amount = (through * ratio) / 100;
  if (target.player) amount = Math.max(amount, (target.maxHp * crush) / 100);
  const isCrit = Math.random() < (own.critChance ?? 0);
  if (isCrit) {
    amount = Math.max(amount, amount * CRIT_FACTOR + (own.critDamage ?? 0) - (other.critDefense ?? 0));
  }
  amount += own.extraDamage ?? 0;
  amount *= (1 + (own.bonus ?? 0)) * (1 - Math.min(other.reduction ?? 0, MOST_REDUCTION));
  if (caster.player && target.player) amount *= DUEL_FACTOR;
  return {
    amount: Math.max(1, Math.round(amount)),
    kind: isCrit ? AttackResultEnum.CRIT : AttackResultEnum.HIT,
  };
}
