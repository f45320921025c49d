import type { Place } from '../../../src/core/helpers/tiles';
import { tileAt } from '../scene/places';
import { giveBuff, takeBuff } from './buffs';
import type { Fighter } from './Fighter';
import type { Cast } from './hooks';
import { Monster } from './Monster';

/** Milliseconds for which a helper stays at most: whoever lets it stand gets nowhere meanwhile. */
const STAY = 40_000;
/** Its life, as a share of what its master's kind has. */
const LIFE = 0.03;
/**
 * Map pixels from the foe, who stands in the middle of his screen: above him, or else beside him, lies neither the chat nor a
 * button over a phone's ground.
 */
const PLACES = [
  [-250, -90],
  [250, -90],
  [-250, 0],
  [250, 0],
] as const;

interface Service {
  master: Monster;
  /** What the master has of it while it lives. */
  buffs: readonly string[];
}

const services = new Map<Monster, Service>();

/** Where the foe sees it, and can tap it. */
function placeFor({ map: { ground } }: Fighter, { x, y }: Place): Place {
  const from = ground.nearest(tileAt({ x, y }));
  const places = PLACES.map(([dx, dy]) => tileAt({ x: x + dx, y: y + dy }));
  return places.find((place) => ground.isWay([from, place])) ?? ground.furthest(from, places[0]);
}

/**
 * The effect "summon" names a kind that helps its master. Both have the "selfBuff" of that skill, and he loses it with
 * its death.
 */
export function summonHelper({ caster, skill, point }: Cast) {
  const [id] = skill.effects.get('summon') ?? [];
  if (!id || !(caster instanceof Monster)) return;
  const { map, template, options } = caster;
  const helper = map.spawn(id, placeFor(caster, point), 0, { sight: 0, group: options.group });
  helper.hp = helper.maxHp = Math.round(Number(template.hp) * LIFE);
  const buffs = skill.effects.get('selfBuff') ?? [];
  for (const buff of buffs) giveBuff(helper, buff);
  services.set(helper, { master: caster, buffs });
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
