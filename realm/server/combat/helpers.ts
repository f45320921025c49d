import { groundDistance, tileAt, towards } from '../scene/places';
import { takeBuff } from './buffs';
import type { Fighter } from './Fighter';
import type { Cast } from './hooks';
import { Monster } from './Monster';

/** Milliseconds for which a helper stays at most: who never fells it loses some time, and no more. */
const STAY = 15_000;
/** Its life, as a share of what its master's kind has. */
const LIFE = 0.03;
/** Map pixels behind its master, as the foe sees it: no blow at one of them takes both. */
const BEHIND = 230;

interface Service {
  master: Monster;
  /** What the master has of it while it lives. */
  buffs: readonly string[];
}

const services = new Map<Monster, Service>();

/** The effect "summon" names a kind that stands behind its master. With its death he loses the "selfBuff" of that skill. */
export function summonHelper({ caster, skill, point }: Cast) {
  const [id] = skill.effects.get('summon') ?? [];
  if (!id || !(caster instanceof Monster)) return;
  const { map, template, options } = caster;
  const place = towards(point, caster, groundDistance(point, caster) + BEHIND);
  const helper = map.spawn(id, map.ground.furthest(caster.tile, tileAt(place)), 0, {
    sight: 0,
    group: options.group,
  });
  helper.hp = helper.maxHp = Math.round(Number(template.hp) * LIFE);
  services.set(helper, { master: caster, buffs: skill.effects.get('selfBuff') ?? [] });
  map.game.clock.after(STAY, () => dismiss(helper));
}

function dismiss(helper: Monster) {
  if (services.delete(helper) && !helper.isDead) helper.map.remove(helper);
}

/** A helper doesn't outlive its master. */
export function mournHelper(victim: Fighter) {
  for (const [helper, { master, buffs }] of services) {
    if (master === victim) dismiss(helper);
    if (helper !== victim) continue;
    services.delete(helper);
    for (const id of buffs) takeBuff(master, id);
  }
}
