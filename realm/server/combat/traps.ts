import { SC159_NoticeToLeaveSchema } from '#proto/common';
import { GameMathUtils } from '../../../src/core/helpers/GameMathUtils';
import { HitArea } from '../../../src/world/combat/targets/HitArea';
import { trapTable } from '../../../src/world/combat/trap/TRAP_CONFIG';
import { TrapPropertyProxy } from '../../../src/world/combat/trap/TrapPropertyProxy';
import { tileAt } from '../scene/places';
import { rowsOf } from '../tables';
import type { Cast } from './hooks';
import { Monster } from './Monster';
import { enemiesOf, isOn } from './relations';
import { strike } from './strike';
import { beforeTraps, Trap } from './Trap';

/** At the point that a cast aims at. */
export function layTrap(templateId: string, { caster, skill, origin, point, power }: Cast): Trap {
  const row = rowsOf(trapTable)[templateId];
  if (!row) throw new Error(`There is no trap ${templateId}`);
  const { map } = caster;
  const trap = map.add(new Trap(new TrapPropertyProxy(row), caster, skill.id, power));
  trap.stand(map.ground.nearest(tileAt(point)));
  trap.direction = GameMathUtils.getTowPointsAngle2(origin.x, origin.y, point.x, point.y);
  for (const one of map.travellers) map.look(one);
  for (const one of map.sprites.values()) {
    const open = one instanceof Monster ? beforeTraps(map, one.tile, one.path) : one.path;
    if (open === one.path) continue;
    one.path = open;
    map.tellWalk(one);
  }
  return trap;
}

/** A trap goes with its owner, too. */
export function stepTrap(trap: Trap, now: number) {
  const { kind, owner, map } = trap;
  if (!isOn(map, owner)) return lift(trap);
  if (now < trap.strikesAt) return;
  trap.strikesAt += kind.hitGap ?? 0;
  const area = HitArea.of(kind.rangePars ?? undefined, {
    origin: trap,
    caster: trap,
    aim: GameMathUtils.getPostionByAngleDistance(trap, trap.direction, 1),
  });
  const ratio = Number(kind.dealTypePar?.[0]) * trap.power;
  const targets = ratio ? enemiesOf(owner).filter((one) => area?.meets(one.sprite, !!one.player)) : [];
  if (targets.length) strike(owner, targets, { skillId: trap.skillId, trapId: kind.row.id, ratio });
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
