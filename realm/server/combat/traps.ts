/*
 * Lays traps on a map, steps them and takes them away. Laying places the trap, works out its foes
 * and replaces monsters' paths that it changes. A step works the foes out afresh, strikes when a
 * blow is due, and lifts the trap once its blows are spent or its owner is off the map.
 */
import { SC4_BroadcastSpriteSchema, SC159_NoticeToLeaveSchema } from '#proto/common';
import { GameMathUtils } from '../../../src/core/helpers/GameMathUtils';
import { HitArea } from '../../../src/world/combat/targets/HitArea';
import { trapTable } from '../../../src/world/combat/trap/TRAP_CONFIG';
import { TrapPropertyProxy } from '../../../src/world/combat/trap/TrapPropertyProxy';
import { tileAt } from '../scene/places';
import { rowsOf } from '../tables';
import type { Cast } from './hooks';
import { Monster } from './Monster';
import { isOn, preyOf } from './relations';
import { strike } from './strike';
import { beforeTraps, Trap } from './Trap';

/** At the point that a cast aims at. */
export function layTrap(templateId: string, { caster, skill, origin, point, chosenId, power }: Cast): Trap {
  const row = rowsOf(trapTable)[templateId];
  if (!row) throw new Error(`There is no trap ${templateId}`);
  const { map } = caster;
  const trap = map.add(new Trap(new TrapPropertyProxy(row), caster, skill.id, chosenId, power));
  trap.stand(map.ground.nearest(tileAt(point)));
  trap.direction = GameMathUtils.getTowPointsAngle2(origin.x, origin.y, point.x, point.y);
  findFoes(trap);
  for (const one of map.travellers) map.look(one);
  for (const one of map.sprites.values()) {
    const open = one instanceof Monster ? beforeTraps(one, one.path) : one.path;
    // Compared by identity: the same array means an unchanged way, so no walk is told. Sprites
    // other than monsters end here too.
    if (open === one.path) continue;
    one.path = open;
    map.tellWalk(one);
  }
  return trap;
}

/** Safe areas and PK modes change whom it strikes and bars: a client that still took the ring for open would be thrown back. */
function findFoes(trap: Trap) {
  // `barred` is the old set, read before the new one replaces it; the loop below tells only
  // watchers whose own state has changed.
  const { map, owner, chosenId, hasRing, barred } = trap;
  trap.foes = preyOf(owner, chosenId);
  const stopped = hasRing ? trap.foes.filter(({ sprite }) => trap.sideOf(sprite.tile)) : [];
  trap.barred = new Set(stopped.map(({ id }) => id));
  for (const one of map.watchers(trap))
    if (barred.has(one.id) !== trap.barred.has(one.id))
      one.player.send(SC4_BroadcastSpriteSchema, { list: [trap.describe(one)] });
}

/** A trap goes with its owner, too. */
export function stepTrap(trap: Trap, now: number) {
  const { kind, owner, map } = trap;
  if (!isOn(map, owner)) return lift(trap);
  findFoes(trap);
  if (now < trap.strikesAt) return;
  // Counted from the due time, not from now: due at 1000 with a gap of 500, a step at 1030 leaves
  // 1500.
  trap.strikesAt += kind.hitGap ?? 0;
  const area = HitArea.of(kind.rangePars ?? undefined, {
    origin: trap,
    caster: trap,
    aim: GameMathUtils.getPostionByAngleDistance(trap, trap.direction, 1),
  });
  // Without a parameter this is NaN, which strikes nobody, as 0 does.
  const ratio = Number(kind.dealTypePar?.[0]) * trap.power;
  const targets = ratio ? trap.foes.filter((one) => area?.meets(one.sprite, !!one.player)) : [];
  if (targets.length) strike(owner, targets, { skillId: trap.skillId, trapId: kind.row.id, ratio });
  // A blow is spent even when it meets nobody.
  if (--trap.blowsLeft <= 0) lift(trap);
}

function lift(trap: Trap) {
  const { map, id } = trap;
  for (const { player, seen } of map.watchers(trap)) {
    player.send(SC159_NoticeToLeaveSchema, { id });
    seen.delete(trap);
  }
  map.remove(trap);
}
