import type { AttackResultEnum } from '#proto/common';
import { PropertyType } from '#proto/property';
import { SC368_YinchangSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { manaFor } from '../../../src/modules/skill/terms';
import { coolDownOf } from '../../../src/world/combat/skills/coolDownOf';
import { bulkOf } from '../../../src/world/combat/targets/bodies';
import { directionOf, HitArea } from '../../../src/world/combat/targets/HitArea';
import { covers } from '../../../src/world/combat/targets/wayOut';
import { SkillDataConst } from '../../../src/world/entity/SkillDataConst';
import { monsterSkill } from '../../content/tables/skills/monsterSkills';
import { propertyOf } from '../amounts';
import { groundDistance, tileAt, towards } from '../scene/places';
import type { Sprite } from '../scene/Sprite';
import { buffRow, rulesOf } from './buffs';
import type { Fighter } from './Fighter';
import type { Cast } from './hooks';
import { markFor } from './marks';
import { Monster } from './Monster';
import { preyOf } from './relations';
import { Skill } from './Skill';
import { type Blow, Knock, strike, tellAround } from './strike';

/** Map pixels by which a client may see somebody elsewhere than the realm does. */
export const LEEWAY = 90;

/** The effects of a blow that break what a monster gathers, and the buff that it has then. */
const UNSETTLING = ['buff', 'repel', 'hitFly', 'pull'];
const REELING = 'reeling';

/** What a caster asks for. Places are map pixels. */
export interface Order {
  origin: Place;
  point: Place;
  /** Whom he has selected, and whom his client saw in the area. They are only a wish. */
  chosenId?: string;
  wishedIds?: readonly string[];
  /** By how much the skill is stronger, and the share of its mana that it takes. */
  power?: number;
  costShare?: number;
  kind?: AttackResultEnum;
  /** What his client has made up for this cast, and the others need too. */
  echo?: { realId: string; index: string; animIndex: number };
}

/** `early` milliseconds before the end of the cool-down are forgiven, and added to the next one. */
export function isReady({ cooldowns, map }: Fighter, skill: Skill, early = 0): boolean {
  return map.game.now() + early >= (cooldowns.get(skill.id) ?? 0);
}

/** Alive, and hindered by nothing. */
export function mayCast(fighter: Fighter, skill: Skill): boolean {
  return !fighter.isDead && fighter.map.game.hooks('mayCast').every((allows) => allows(fighter, skill));
}

/** Map pixels over the ground: a large body reaches further, and is reached from further off. */
export function reachOf(caster: Fighter, { reach }: Skill, target?: Fighter | Sprite): number {
  const bulk = (one?: Fighter | Sprite) => (one instanceof Monster ? bulkOf(one.template.monsterScale) : 0);
  return reach + bulk(caster) + bulk(target);
}

export function beginChant(fighter: Fighter, skill: Skill, { x, y }: Place, receiveId: string[]) {
  const { map, sprite } = fighter;
  const from = { x: sprite.x, y: sprite.y };
  fighter.chant = { skill, since: map.game.now(), from, point: { x, y } };
  tellAround([fighter], SC368_YinchangSchema, { ...chantOf(fighter), receiveId });
}

/** As the messages have it. */
export const chantOf = ({ id, chant }: Fighter) => ({ skillId: chant?.skill.id, id, point: chant?.point });

/** Lets a skill go, without asking whether the caster may. Bullets are judged now too: no client reports them. */
export function cast(caster: Fighter, skill: Skill, order: Order): Cast {
  const { game } = caster.map;
  const { point, chosenId, power = 1, costShare = 1 } = order;
  const origin = { x: order.origin.x, y: order.origin.y };
  const targets = targetsOf(caster, skill, order);
  const done: Cast = { caster, skill, origin, point, chosenId, power, targets };
  caster.chant = undefined;
  caster.mp = Math.max(0, caster.mp - manaFor(skill.mana, { costShare }));
  const speed = caster.player && propertyOf(caster.player, PropertyType.attackSpeed);
  caster.cooldowns.set(
    skill.id,
    Math.max(game.now(), caster.cooldowns.get(skill.id) ?? 0) +
      coolDownOf(skill.row.cdTime, skill.level.mod, speed),
  );

  const angle = directionOf(point.x - origin.x, point.y - origin.y);
  const shown = { ...order.echo, currentPoint: tileAt(origin), targetPoint: point, angle };
  game.turn.run(() => {
    if (skill.effects.has('dash'))
      caster.sprite.stand(caster.map.ground.furthest(tileAt(origin), tileAt(point)));
    strike(caster, done.targets, { skillId: skill.id, shown, ...blowOf(done, order.kind) });
    if (unsettles(skill)) done.targets.forEach(unsettle);
    game.callHooks('cast', (follow) => follow(done));
  });
  return done;
}

export const unsettles = ({ effects }: Skill) => UNSETTLING.some((effect) => effects.has(effect));
/** It takes time, and a blow that stuns, throws or poisons ends it. */
export const isGathering = ({ row }: Skill) => !!row.chantTime && !row.chantBreakDisable;

/** Nothing holds a boss, but what he gathers can be lost to him, and then he reels. */
function unsettle(target: Fighter) {
  const { chant, map, isDead } = target;
  if (!(target instanceof Monster) || isDead || !chant || !isGathering(chant.skill)) return;
  const now = map.game.now();
  target.cooldowns.set(chant.skill.id, now + chant.skill.row.cdTime);
  target.busyUntil = now + Number(buffRow(REELING).lasttime);
  // The clients show a chant until its caster does something else.
  cast(target, Skill.of(String(monsterSkill.reel))!, { origin: target, point: target });
}

/** The chosen one first, then those wished for, then the nearest. */
function targetsOf(
  caster: Fighter,
  skill: Skill,
  { origin, point, chosenId, wishedIds = [] }: Order,
): Fighter[] {
  if (skill.isOnSelf) return [caster];
  const centre = skill.isAtAim ? point : origin;
  const area = HitArea.of(skill.rangePars, { origin: centre, caster: origin, aim: point });
  // Who stands beside marked ground, as the clients see it, is spared.
  const mark = markFor(caster, skill, origin, point);
  const rank = ({ id }: Fighter) => (id === chosenId ? 0 : wishedIds.includes(id) ? 1 : 2);
  const isHit = (one: Fighter) => {
    if (mark) return covers(mark, one.sprite);
    const half = SkillDataConst.Default_HitOffsetMin + (wishedIds.includes(one.id) ? LEEWAY / 2 : 0);
    if (area?.meets(one.sprite, !!one.player, half)) return true;
    // An area reaches less far upwards than a cast does. A chant gives the time to run out of it.
    const isAimed = one.id === chosenId && !skill.row.chantTime;
    return isAimed && groundDistance(origin, one.sprite) <= reachOf(caster, skill, one) + LEEWAY;
  };
  const isProof = (one: Fighter) =>
    rulesOf(one)
      .find(({ affectSkillIds }) => affectSkillIds?.length)
      ?.affectSkillIds?.includes(skill.id) === false;
  return preyOf(caster, chosenId)
    .filter((one) => isHit(one) && !isProof(one))
    .sort((a, b) => rank(a) - rank(b) || groundDistance(centre, a.sprite) - groundDistance(centre, b.sprite))
    .slice(0, skill.mostTargets);
}

function blowOf({ caster, skill, origin, power }: Cast, kind?: AttackResultEnum): Partial<Blow> {
  const { effects, level } = skill;
  const of = (effect: string) => Number(effects.get(effect)?.[0] ?? 0);
  if (skill.isOnSelf) return { amount: (-caster.maxHp * of('heal') * power) / 100 };
  const blow = { ratio: level.hurtRatio * power, crush: of('crush'), kind };
  const knock = (['repel', 'hitFly', 'pull'] as const).find((name) => effects.has(name));
  if (!knock) return blow;
  const to = ({ sprite }: Fighter) => {
    const distance = groundDistance(origin, sprite);
    return towards(origin, sprite, knock === 'pull' ? Math.min(distance, of(knock)) : distance + of(knock));
  };
  return { ...blow, knock: { type: Knock[knock], to } };
}
