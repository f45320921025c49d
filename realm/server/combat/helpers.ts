import type { Place } from '../../../src/core/helpers/tiles';
import { Scene_data } from '../../../src/kv3d/base/Scene_data';
import { groundDistance, tileAt, tilesBetween } from '../scene/places';
import { giveBuff, takeBuff } from './buffs';
import type { Fighter } from './Fighter';
import type { Cast } from './hooks';
import { Monster } from './Monster';

const { SCALE_Z } = Scene_data;

/** Milliseconds for which a helper stays at most: whoever lets it stand gets nowhere meanwhile. */
const STAY = 40_000;
/** Its life, as a share of what its master's kind has. */
const LIFE = 0.03;
/** Map pixels beside its master, as the foe sees them: on a phone, too, it stands beside the buttons. */
const ASIDE = 220;

interface Service {
  master: Monster;
  /** What the master has of it while it lives. */
  buffs: readonly string[];
}

const services = new Map<Monster, Service>();

/** On the side where there is more room; where both have it, where less of the screen lies over the ground. */
function placeBeside({ sprite: { x, y, tile }, map }: Fighter, foe: Place): Place {
  const share = ASIDE / (groundDistance({ x, y }, foe) || Infinity);
  const [dx, dy] = [(y - foe.y) * SCALE_Z * share, ((foe.x - x) / SCALE_Z) * share];
  const sides = [1, -1]
    .map((side) => map.ground.furthest(tile, tileAt({ x: x + dx * side, y: y + dy * side })))
    .sort((a, b) => a.y - b.y || b.x - a.x);
  const [first, second] = sides.map((one) => tilesBetween(one, tile));
  return sides[second > first ? 1 : 0];
}

/**
 * The effect "summon" names a kind that stands beside its master. Both have the "selfBuff" of that skill, and he loses it with
 * its death.
 */
export function summonHelper({ caster, skill, point }: Cast) {
  const [id] = skill.effects.get('summon') ?? [];
  if (!id || !(caster instanceof Monster)) return;
  const { map, template, options } = caster;
  const helper = map.spawn(id, placeBeside(caster, point), 0, { sight: 0, group: options.group });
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
