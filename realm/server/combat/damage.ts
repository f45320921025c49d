import { AttackResultEnum } from '#proto/common';
import type { Fighter, Stats } from './Fighter';

/** Of a blow, the share that no defence stops. */
const LEAST_SHARE = 0.25;
const MOST_REDUCTION = 0.8;
const CRIT_FACTOR = 1.6;
/** Players are made to fell monsters in a few blows; among each other that would be too quick. */
const DUEL_FACTOR = 0.5;

const between = (least: number, most: number) => least + Math.random() * Math.max(0, most - least);

const mean = (least: number, most: number) => (least + Math.max(least, most)) / 2;

/** Of that attack, what the defence lets through. */
const through = (attack: number, defense: number) => Math.max(attack - defense, attack * LEAST_SHARE);

const critical = (amount: number, own: Stats, other: Stats) =>
  Math.max(amount, amount * CRIT_FACTOR + (own.critDamage ?? 0) - (other.critDefense ?? 0));

const altogether = (amount: number, own: Stats, other: Stats) =>
  (amount + (own.extraDamage ?? 0)) *
  (1 + (own.bonus ?? 0)) *
  (1 - Math.min(other.reduction ?? 0, MOST_REDUCTION));

/**
 * What a blow of `ratio` percent of the attack does. It is at least 1: no change would show as a miss. Of a player it
 * takes `crush` percent of all his health or more, however well he is armed.
 */
export function rollDamage(caster: Fighter, target: Fighter, ratio: number, crush = 0) {
  const [own, other] = [caster.statsAgainst(target), target.statsAgainst(caster)];
  const attack = between(own.minAttack, own.maxAttack);
  const defense = between(other.minDefense, other.maxDefense) * (1 - (own.piercing ?? 0));
  let amount = (through(attack, defense) * ratio) / 100;
  if (target.player) amount = Math.max(amount, (target.maxHp * crush) / 100);
  const isCrit = Math.random() < (own.critChance ?? 0);
  if (isCrit) amount = critical(amount, own, other);
  amount = altogether(amount, own, other);
  if (caster.player && target.player) amount *= DUEL_FACTOR;
  return {
    amount: Math.max(1, Math.round(amount)),
    kind: isCrit ? AttackResultEnum.CRIT : AttackResultEnum.HIT,
  };
}

/** What such a blow does on average, where one of them is no player. */
export function meanDamage(own: Stats, other: Stats, ratio: number): number {
  const defense = mean(other.minDefense, other.maxDefense) * (1 - (own.piercing ?? 0));
  const plain = (through(mean(own.minAttack, own.maxAttack), defense) * ratio) / 100;
  const chance = own.critChance ?? 0;
  const amount = plain * (1 - chance) + critical(plain, own, other) * chance;
  return Math.max(1, altogether(amount, own, other));
}
