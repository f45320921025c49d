import { AttackResultEnum } from '#proto/common';
import { SC392_UpdateBuffSchema } from '#proto/skill';
import type { Attribute } from '../../../src/core/attributes/AttributeModel';
import { numbers } from '../../../src/core/tables/derived';
import { buffTable } from '../../../src/world/combat/buff/BufferConfigPropertyProxy';
import { BuffEffect, OF_A_FIGHT } from '../../content/tables/buffRows';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { type Buff, buffsOf, buffsOfPlayer, ENDLESS, hasRunOut, infoOf } from './carriedBuffs';
import type { Fighter } from './Fighter';
import type { Hit } from './hooks';
import { PlayerFighter } from './PlayerFighter';
import { breakChant, strike } from './strike';

export interface BuffOptions {
  /** Whose attack a poison strikes with, and who earns its kills; else its carrier's. */
  caster?: Fighter;
  /** By how much the caster's skill branches strengthen it: a poison strikes so many times as hard. */
  power?: number;
  /** Its stacks, each of which gives its attributes. */
  count?: number;
  /** Milliseconds or `ENDLESS`, in place of its row's. */
  lasts?: number;
}

const sources = new WeakMap<Buff, { caster: Fighter; power: number }>();
/** What works again and again, and not all the time. */
const TICKING: readonly string[] = [BuffEffect.POISON, BuffEffect.HEAL];

export const buffRow = (id: string) => rowsOf(buffTable)[id];
export const hasBuff = (fighter: Fighter, id: string) => id in buffsOf(fighter);

/** How the buffs of a fighter show, and what they forbid. */
export const rulesOf = (fighter: Fighter) =>
  Object.keys(buffsOf(fighter)).map((id) => buffRow(id).displayPar);

/** Puts a buff on a fighter, or renews the one that he has. False where it takes no hold: nothing holds a boss. */
export function giveBuff(
  fighter: Fighter,
  id: string,
  { caster, power = 1, count = 1, lasts }: BuffOptions = {},
): boolean {
  const row = buffRow(id);
  if (!row) throw new Error(`There is no buff ${id}`);
  const { canMove, canSkill } = row.displayPar;
  if (fighter.isDead && row.skillBuffType === OF_A_FIGHT) return false;
  if (fighter.isBoss && !(canMove && canSkill)) return false;

  const usual = Number(row.lasttime);
  const duration = lasts ?? usual;
  // A client gives a renewed buff its row's time, whatever it is told: one with another time has to come anew.
  const uuid = `${fighter.id}_${id}_${duration}`;
  if (duration !== usual || buffsOf(fighter)[id]?.uuid !== uuid) takeBuff(fighter, id);

  const now = gameOf(fighter).now();
  const buff: Buff = { ...buffsOf(fighter)[id], id, uuid, count };
  const [first, second] = numbers(row.effectFirstMagicParam, ';');
  if (duration !== ENDLESS) buff.endsAt = now + duration;
  if (row.effectFirstMagic === BuffEffect.SHIELD) buff.holds = Math.round(fighter.maxHp * first);
  if (TICKING.includes(row.effectFirstMagic)) buff.ticksAt ??= now + second;
  buffsOf(fighter)[id] = buff;
  if (caster) sources.set(buff, { caster, power });
  tell(fighter, buff);
  if (!canMove) hold(fighter);
  if (!canSkill) breakChant(fighter);
  return true;
}

export function takeBuff(fighter: Fighter, id: string) {
  const buff = buffsOf(fighter)[id];
  if (!buff) return;
  delete buffsOf(fighter)[id];
  tell(fighter, { ...buff, count: 0 });
}

/** Lets poisons and heals work, and ends what has run out. */
export function stepBuffs(fighter: Fighter, now: number) {
  for (const buff of Object.values(buffsOf(fighter))) {
    if (buff.ticksAt !== undefined && buff.ticksAt <= Math.min(now, buff.endsAt ?? now))
      tick(fighter, buff, now);
    if (hasRunOut(buff, now)) takeBuff(fighter, buff.id);
  }
}

/** Shields take their share of a blow, and break when they have had enough. */
export function absorb(hit: Hit) {
  for (const buff of Object.values(buffsOf(hit.target))) {
    if (buff.holds === undefined) continue;
    const [, share] = numbers(buffRow(buff.id).effectFirstMagicParam, ';');
    // Rounded down, so that something comes through: no change would show as a miss.
    const taken = Math.min(Math.floor(hit.amount * share), buff.holds);
    hit.amount -= taken;
    buff.holds -= taken;
    if (buff.holds <= 0) takeBuff(hit.target, buff.id);
  }
}

export function boostsOf(player: Player): Attribute[] {
  return Object.values(buffsOfPlayer(player)).flatMap(({ id, count }) => {
    const { effectFirstMagic = '', effectFirstMagicParam = '' } = buffRow(id) ?? {};
    if (!effectFirstMagic || Object.values<string>(BuffEffect).includes(effectFirstMagic)) return [];
    const values = numbers(effectFirstMagicParam, ';');
    return effectFirstMagic.split(';').map((key, i) => ({ key, value: values[i] * count }));
  });
}

function tick(fighter: Fighter, buff: Buff, now: number) {
  const { effectFirstMagic, effectFirstMagicParam } = buffRow(buff.id);
  const [percent, gap, skillId] = numbers(effectFirstMagicParam, ';');
  const { caster = fighter, power = 1 } = sources.get(buff) ?? {};
  const strength = percent * buff.count;
  // Blows that fell due while nobody was on the map are lost.
  buff.ticksAt = Math.max(buff.ticksAt! + gap, now + gap / 2);
  const isHeal = effectFirstMagic === BuffEffect.HEAL;
  if (isHeal && fighter.hp >= fighter.maxHp) return;
  strike(caster, [fighter], {
    skillId: String(skillId),
    buffId: buff.id,
    ...(isHeal
      ? { amount: (-fighter.maxHp * strength) / 100 }
      : { ratio: strength * power, kind: AttackResultEnum.POISONING }),
  });
}

const gameOf = (fighter: Fighter) => fighter.player?.game ?? fighter.map.game;
const isAway = (fighter: Fighter) =>
  fighter instanceof PlayerFighter && !sceneOf(fighter.player).travellerOf(fighter.player);

function hold(fighter: Fighter) {
  if (isAway(fighter) || !fighter.sprite.path.length) return;
  fighter.sprite.stand(fighter.sprite.tile);
  fighter.map.tellWalk(fighter.sprite);
}

function tell(fighter: Fighter, buff: Buff) {
  const { player } = fighter;
  const game = gameOf(fighter);
  const news = { id: fighter.id, info: infoOf(buff, game.now()), chrId: sources.get(buff)?.caster.id };
  game.turn.run(() => {
    // Also on his way to a map: his client would hold him for ever by a stun whose end it has missed.
    player?.send(SC392_UpdateBuffSchema, news);
    if (isAway(fighter)) return;
    for (const watcher of fighter.map.watchers(fighter.sprite))
      watcher.player.send(SC392_UpdateBuffSchema, news);
    player?.changed();
  });
}
