import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { type AttackResultData, type AttackResultDataSchema, AttackResultEnum } from '#proto/common';
import { PropertyType } from '#proto/property';
import { SC351_UseSkillSchema, SC352_StopUseSkillSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { setProperties } from '../amounts';
import type { Player } from '../Player';
import { middleOf, tileAt } from '../scene/places';
import { rollDamage } from './damage';
import { fall, mourn } from './deaths';
import type { Fighter } from './Fighter';
import type { Hit } from './hooks';
import { Monster } from './Monster';
import { fighterOf, PlayerFighter } from './PlayerFighter';

/** How a hit moves its target, as the clients number it. */
export const Knock = { repel: 3, hitFly: 4, pull: 5 } as const;
/** Milliseconds for which a monster reels after that. */
const REELING = 900;
const TOOK_EFFECT = 1;

type Element = Exclude<MessageInitShape<typeof AttackResultDataSchema>, AttackResultData>;

export interface Blow extends Pick<Hit, 'skillId' | 'buffId' | 'trapId'> {
  /** Damage in percent of the caster's attack. */
  ratio?: number;
  /** Percent of a player's whole health, which it takes at least. */
  crush?: number;
  /** Or health as it stands, whatever the defence; below 0 it heals. */
  amount?: number;
  /** The look of its number, where that is not the usual one. */
  kind?: AttackResultEnum;
  /** Where it throws a target, in map pixels. Bosses stand firm. */
  knock?: { type: number; to(target: Fighter): Place };
  /** For a cast: what the clients need to show it. */
  shown?: Pick<
    MessageInitShape<typeof SC351_UseSkillSchema> & object,
    'realId' | 'currentPoint' | 'targetPoint' | 'angle' | 'index' | 'animIndex'
  >;
}

/**
 * Hurts or heals the living among the targets, and tells all who see it. Health changes by no other road in a fight:
 * a client that has heard of the new health before takes the hit for a miss.
 */
export function strike(caster: Fighter, targets: readonly Fighter[], blow: Blow): Hit[] {
  const { skillId, buffId, trapId, shown } = blow;
  const { game, facts } = (targets[0] ?? caster).map;
  return game.turn.run(() => {
    const hits = targets.filter(({ isDead }) => !isDead).map((target) => land(caster, target, blow));
    const fallen = hits.map(({ target }) => target).filter(({ hp }) => hp <= 0);
    for (const victim of fallen) fall(victim, caster);

    const elements = hits.map((hit) => ({ ...elementOf(hit), ...knockBack(hit.target, blow) }));
    // It carries his mana; and a result without elements would start no display.
    if (shown && !targets.includes(caster)) elements.unshift(stateOf(caster));
    const concerned = shown ? new Set([caster, ...targets]) : targets;
    tellAround(concerned, SC351_UseSkillSchema, {
      currentPoint: caster.sprite.tile,
      ...shown,
      mapId: facts.id,
      id: caster.id,
      skillId,
      buffId,
      trapId,
      result: TOOK_EFFECT,
      attackResultData: elements,
    });

    for (const one of concerned) {
      if (!(one instanceof PlayerFighter)) continue;
      one.foughtAt = game.now();
      setProperties(one.player, { [PropertyType.nowHp]: one.hp, [PropertyType.nowMp]: one.mp });
    }
    for (const hit of hits) game.callHooks('struck', (struck) => struck(hit));
    for (const victim of fallen) mourn(victim, caster);
    return hits;
  });
}

/** Sends a message to the players among some fighters, and to all who see one of them. Who still loads his map sees none. */
export function tellAround<T extends DescMessage>(
  fighters: Iterable<Fighter>,
  schema: T,
  fields: MessageInitShape<T>,
) {
  const hearers = new Set<Player>();
  for (const { player, map, sprite } of fighters) {
    if (player && fighterOf(player).sprite.isReady) hearers.add(player);
    for (const watcher of map.watchers(sprite)) hearers.add(watcher.player);
  }
  for (const player of hearers) player.send(schema, fields);
}

/** Ends a chant without its skill. */
export function breakChant(fighter: Fighter) {
  if (!fighter.chant) return;
  tellAround([fighter], SC352_StopUseSkillSchema, { id: fighter.id, skillId: fighter.chant.skill.id });
  fighter.chant = undefined;
}

function land(caster: Fighter, target: Fighter, { skillId, buffId, trapId, ...blow }: Blow): Hit {
  const { amount = 0, ratio, crush } = blow;
  const usual = amount < 0 ? AttackResultEnum.RESTOREHP : AttackResultEnum.HIT;
  const rolled = ratio ? rollDamage(caster, target, ratio, crush) : { amount, kind: usual };
  const hit: Hit = { caster, target, skillId, buffId, trapId, ...rolled, lost: 0 };
  hit.kind = blow.kind ?? hit.kind;
  if (hit.amount > 0) for (const softens of target.map.game.hooks('softens')) softens(hit);
  if (hit.amount > 0 && target instanceof Monster) hit.amount = target.measure(hit);

  const before = target.hp;
  target.hp = Math.min(Math.max(before - Math.round(hit.amount), 0), target.maxHp);
  hit.lost = before - target.hp;
  if (target instanceof Monster && rolled.amount > 0) provoke(target, hit);
  return hit;
}

function provoke(monster: Monster, { caster, lost }: Hit) {
  const { player } = caster;
  if (player) monster.ledger.add(player, lost);
  if (!monster.isReturning) monster.foe ??= player ? fighterOf(player) : caster;
}

function stateOf({ id, hp, mp, isDead }: Fighter): Element {
  return { id, curHp: hp, curMp: mp, death: isDead };
}

function elementOf({ caster, target, kind, amount, lost }: Hit): Element {
  return {
    ...stateOf(target),
    resultType: kind,
    // Who is healed, or casts upon himself, does not flinch.
    status: target === caster || kind === AttackResultEnum.RESTOREHP ? 0 : 1,
    // A killing blow shows in full, though less was left to take.
    shuxingHp: amount < 0 ? -lost : Math.round(amount),
  };
}

function knockBack(target: Fighter, { knock }: Blow): Element | undefined {
  if (!knock || target.isDead || target.isBoss) return undefined;
  const { sprite, map } = target;
  sprite.stand(map.ground.furthest(sprite.tile, tileAt(knock.to(target))));
  // No blow ends the chant in a player's client: he would see his whole skill, and hurt nobody.
  if (target instanceof Monster) {
    breakChant(target);
    target.busyUntil = map.game.now() + REELING;
  }
  return { type: knock.type, point: middleOf(sprite.tile) };
}
