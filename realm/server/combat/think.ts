import { SC353_UpdateAttributeSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { SC354_DeathSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { circleOf, covers, isInHole } from '../../../src/world/combat/targets/wayOut';
import { OUT_OF_REACH } from '../../../src/world/entity/spares';
import { propertyInfo } from '../amounts';
import { standingOf } from '../rules/conditions';
import { Instance } from '../scene/Instance';
import { groundDistance, middleOf, tilesBetween } from '../scene/places';
import { beginChant, cast, isReady, mayCast, reachOf } from './casts';
import type { Fighter } from './Fighter';
import { escapeFrom, markOf } from './marks';
import type { Monster } from './Monster';
import { hasRoom, isContent, isTooNear, roomOf, takePlace } from './packs';
import { fighterOf, PlayerFighter } from './PlayerFighter';
import { enemiesOf, isNoneOfHis, isSafe, mayAttack } from './relations';
import type { Skill } from './Skill';
import { breakChant, tellAround } from './strike';
import { beforeTraps } from './Trap';

/** Map pixels within which a monster notices players, in the open and in an instance; and a boss, who strikes his people. */
const SIGHT = { open: 220, instance: 600, fight: 450 };
/** In the open, only monsters of this level attack unprovoked, and nobody so many levels above or `OUT_OF_REACH` below them. */
const FIERCE_FROM = 10;
const AWE = 10;
/** Tiles from somebody within which one talks to him. */
const VISIT = 5;
/** Milliseconds after a blow in which a player counts as being in a fight. */
const BUSY = 3000;
/** Map pixels beyond its ground. */
const LEASH = 700;
const AT_HOME = 150;
/** Of its reach, how near it goes; and the map pixels by which its foe may move before it seeks a new way. */
const CLOSING = 0.7;
const STRAY = 40;
/** Map pixels from a marked circle within which his way back would lead into it. */
const BESIDE = 60;
/** Milliseconds of a fight before it gathers for its first great blow: whoever is led to it has got there, and sees its mark. */
const APPROACH = 3000;
/** Milliseconds: of a swing, and of its end, after the blow. */
const SWING = 1200;
const RECOVERY = 600;
/** Milliseconds: of a corpse whose template names no time, and in which the clients fade it. */
const CORPSE_TIME = 2000;
const FADING = 1000;
/** Milliseconds until it is asked again whether one may come back. */
const LOOK_AGAIN = 5000;

/** One step in the life of a monster: it notices, chases, strikes, gives up, or is taken away and comes back. */
export function think(monster: Monster) {
  const now = monster.map.game.now();
  if (monster.isDead) return decay(monster, now);
  if (monster.isReturning) return monster.path.length ? undefined : comeHome(monster);
  if (monster.chant) return finishChant(monster, monster.chant, now);
  if (now < monster.busyUntil) return endSwing(monster, now);

  const wasFighting = !!monster.foe;
  if (!monster.foe || !mayChase(monster, monster.foe)) monster.foe = nextFoe(monster);
  if (monster.foe) fight(monster, monster.foe);
  else if (wasFighting) giveUp(monster);
}

function fight(monster: Monster, foe: Fighter) {
  if (monster.stepsAside && isSteppingAside(monster, foe)) return;
  const { skills, path, overreach } = monster;
  monster.meet(foe);
  const distance = groundDistance(monster, foe.sprite) - (path.length ? 0 : overreach);
  if (!skills.length) return;
  // The last of its skills are its strongest. Who strikes from afar comes near enough to mark a circle.
  const skill =
    skills.findLast((one) => one.row.chantTime && isDue(monster, one, foe)) ??
    skills.findLast(
      (one) => (one.isOnSelf || distance <= reachOf(monster, one, foe)) && isDue(monster, one, foe),
    );
  const reach = reachOf(monster, skill ?? skills[0], foe);
  if (!skill?.isOnSelf && distance > reach)
    return chase(monster, foe, Math.min(Math.max(reach * CLOSING, roomOf(monster)), reach));
  if (!(skill && monster.hasMadeRoom) && makesRoom(monster, foe)) return;
  if (isTakingPlace(monster, foe, reach + overreach)) return;
  if (!skill) return halt(monster);
  if (!mayCast(monster, skill)) return;
  halt(monster);
  if (skill.row.chantTime) return beginChant(monster, skill, foe.sprite, [foe.id]);
  swing(monster, skill, foe.sprite);
}

/** One of the realm's own people runs out of what a boss marks, as players do, and waits beside it. */
function isSteppingAside(monster: Monster, foe: Fighter): boolean {
  const mark = markOf(foe);
  if (!mark || !covers(mark, monster, BESIDE)) return false;
  const refuge = monster.path.length ? undefined : escapeFrom(mark, monster, monster.map);
  if (refuge) walk(monster, refuge);
  return true;
}

/** Some things it does only later in a fight, or when it is near its end, and none that would spare its foe. */
function isDue(monster: Monster, skill: Skill, foe: Fighter): boolean {
  const rage = skill.effects.get('rage');
  const circle = !skill.isAtAim && circleOf(skill.rangePars, monster);
  const isTooSoon = !!skill.row.chantTime && monster.map.game.now() < monster.metAt! + APPROACH;
  return (
    !isTooSoon &&
    isReady(monster, skill) &&
    (!rage || monster.hp * 100 <= monster.maxHp * Number(rage[0])) &&
    !(circle && isInHole(circle, foe.sprite))
  );
}

/** Of two on one spot only one is seen: it steps back from its foe, or aside from its pack, once before each blow. */
function makesRoom(monster: Monster, foe: Fighter): boolean {
  if (monster.path.length || !monster.skills.length || isContent(monster, foe)) return false;
  monster.hasMadeRoom = true;
  chase(monster, foe, Math.max(groundDistance(monster, foe.sprite), roomOf(monster)));
  return true;
}

/** It makes room while its swing ends, or who keeps running into it would be struck less often. */
function endSwing(monster: Monster, now: number) {
  const { foe, hasMadeRoom, busyUntil } = monster;
  if (foe && !hasMadeRoom && now >= busyUntil - RECOVERY) makesRoom(monster, foe);
}

/** In a throng it first goes where it has found room, unless the foe has left that behind. */
function isTakingPlace(monster: Monster, foe: Fighter, reach: number): boolean {
  const goal = monster.path.at(-1);
  return !!goal && groundDistance(middleOf(goal), foe.sprite) <= reach && !hasRoom(monster, foe);
}

function swing(monster: Monster, skill: Skill, { x, y }: Place) {
  monster.busyUntil = monster.map.game.now() + SWING;
  monster.hasMadeRoom = false;
  cast(monster, skill, { origin: monster, point: { x, y }, chosenId: monster.foe?.id });
}

function finishChant(monster: Monster, { skill, since, point }: NonNullable<Fighter['chant']>, now: number) {
  if (!mayCast(monster, skill)) breakChant(monster);
  else if (now >= since + skill.row.chantTime) swing(monster, skill, point);
}

function mayChase(monster: Monster, foe: Fighter): boolean {
  const { home, options, map } = monster;
  const leash = options.leash ?? (map instanceof Instance ? Infinity : LEASH);
  return mayAttack(monster, foe) && groundDistance(middleOf(home.tile), foe.sprite) <= home.radius + leash;
}

/** Another who has hurt it, else the nearest whom it notices. */
export function nextFoe(monster: Monster): Fighter | undefined {
  for (const player of monster.ledger.keys()) {
    if (mayChase(monster, fighterOf(player))) return fighterOf(player);
  }
  const { map, options, template, group } = monster;
  const isInside = map instanceof Instance;
  const usual = isInside ? SIGHT.instance : template.lv >= FIERCE_FROM ? SIGHT.open : 0;
  const sight = options.sight ?? usual;
  if (!sight) return undefined;
  const joinsIn = monster.isBoss && !isInside && options.sight === undefined;
  const sightOf = (one: Fighter) => (joinsIn && isBusy(one) ? SIGHT.fight : sight);
  const overlooks = (one: Fighter) => !isInside && isOverlooked(monster, one);
  let nearest = Infinity;
  let foe: Fighter | undefined;
  for (const one of group ? enemiesOf(monster) : map.players.map(fighterOf)) {
    const distance = groundDistance(monster, one.sprite);
    if (distance <= Math.min(nearest, sightOf(one)) && !overlooks(one) && mayChase(monster, one))
      [foe, nearest] = [one, distance];
  }
  return foe;
}

const isBusy = (one: Fighter) =>
  one instanceof PlayerFighter && one.foughtAt !== undefined && one.map.game.now() < one.foughtAt + BUSY;

/**
 * In the open a monster spares the safe, the mighty, the weak, and who talks to somebody or gathers; and only a boss falls upon
 * who is in a fight already.
 */
function isOverlooked(monster: Monster, one: Fighter): boolean {
  const { template, isBoss, map, options } = monster;
  if (!(one instanceof PlayerFighter)) return false;
  if (isNoneOfHis(monster, one.player)) return true;
  // A boss to whom he is sent is his match, whatever their levels.
  const isMeant = isBoss && options.sight === undefined;
  const lead = isMeant ? 0 : template.lv - one.player.common.lv;
  if (isSafe(one) || lead <= -AWE || lead >= OUT_OF_REACH || (isBusy(one) && !isBoss)) return true;
  if (map.game.hooks('gathers').some((gathers) => gathers(one.player))) return true;
  const isDone = (task: string) => standingOf(one.player).isTaskComplete(task);
  return map.people.some(
    (npc) => tilesBetween(npc.commonData.point, one.sprite.tile) <= VISIT && npc.isThereAfter(isDone),
  );
}

/** Goes to where it stands at that distance from its foe. */
function chase(monster: Monster, foe: Fighter, distance: number) {
  const { map, path } = monster;
  if (!map.mayMove(monster)) return halt(monster);
  const last = path.at(-1);
  const goal = last && middleOf(last);
  const most = distance + monster.overreach + STRAY;
  if (goal && groundDistance(goal, foe.sprite) <= most && !isTooNear(monster, goal, foe)) return;
  const place = takePlace(monster, foe, distance);
  if (!tilesBetween(place, monster.tile)) halt(monster);
  else if (!walk(monster, place)) giveUp(monster);
}

function walk(monster: Monster, goal: Place): boolean {
  const { map, tile } = monster;
  const way = map.ground.isWay([tile, goal]) ? [goal] : map.ground.route(tile, goal).slice(1);
  const open = beforeTraps(monster, way);
  // Before a trap it waits.
  if (open.length) {
    monster.path = open;
    map.tellWalk(monster);
  } else halt(monster);
  return way.length > 0;
}

function halt(monster: Monster) {
  if (!monster.path.length) return;
  monster.stand(monster.tile);
  monster.map.tellWalk(monster);
}

function giveUp(monster: Monster) {
  monster.foe = monster.metAt = undefined;
  monster.isReturning = true;
  if (monster.map.mayMove(monster)) walk(monster, monster.somewhere());
}

/** A blow may have ended its walk half way: it sets out again. */
function comeHome(monster: Monster) {
  const { home, map } = monster;
  if (groundDistance(middleOf(home.tile), monster) > home.radius + AT_HOME) {
    if (!map.mayMove(monster)) return;
    if (walk(monster, monster.somewhere())) return;
  }
  rest(monster);
}

/** At home it forgets the fight; but not a boss, who recovers only from whom it has beaten. */
function rest(monster: Monster) {
  monster.isReturning = false;
  if (monster.isBoss) return;
  monster.forget();
  recover(monster);
}

/** It has a share of what it has lost back. The rest stays for good: who comes again and again fells it one day. */
export function recover(monster: Monster, share = 1) {
  const fresh = monster.maxHp - monster.hp - monster.scars;
  if (fresh <= 0) return;
  monster.hp += Math.round(fresh * share);
  monster.scars = monster.maxHp - monster.hp;
  const news = propertyInfo({ [PropertyType.nowHp]: monster.hp });
  tellAround([monster], SC353_UpdateAttributeSchema, { id: monster.id, propertyInfo: news });
}

function decay(monster: Monster, now: number) {
  const { map, template, home, options, diedAt } = monster;
  if (now < diedAt + (template.corpseLastTime || CORPSE_TIME) + FADING) return;
  tellAround([monster], SC354_DeathSchema, { id: monster.id });
  map.remove(monster);
  if (options.respawn === undefined) return;
  const { clock } = map.game;
  const comeBack = () => {
    if (!map.isOpen || map.isDecided) return;
    if (monster.mayReturn(map.game.now() - diedAt)) map.spawn(template.id, home.tile, home.radius, options);
    else clock.at(map.game.now() + LOOK_AGAIN, comeBack);
  };
  clock.at(diedAt + options.respawn, comeBack);
}
