import { PkModeEnum, ResultTypeEnum } from '#proto/base';
import { AttackResultEnum, SC155_CorrectPositionSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import {
  type CS351_UseSkill,
  CS351_UseSkillSchema,
  CS352_StopUseSkillSchema,
  CS360_ChangePkModeSchema,
  type CS368_Yinchang,
  CS368_YinchangSchema,
  CS400_ChangePostureSchema,
  SC368_YinchangSchema,
  SC351_UseSkillSchema,
  SC360_ChangePkModeSchema,
  SC369_CearCDSchema,
  SC373_SkillJueXueShowSceneSchema,
  SC401_UpdateSkillCdSchema,
} from '#proto/skill';
import { BuffType } from '../../../src/core/BuffType';
import type { Place } from '../../../src/core/helpers/tiles';
import { Branch, manaFor } from '../../../src/modules/skill/terms';
import { sceneTables } from '../../../src/world/scene/tables';
import { tell } from '../amounts';
import { rollBranches } from '../combat/branches';
import { buffRow, giveBuff } from '../combat/buffs';
import { buffsOf } from '../combat/carriedBuffs';
import { beginChant, cast as letGo, chantOf, isReady, LEEWAY, mayCast, reachOf } from '../combat/casts';
import type { Fighter } from '../combat/Fighter';
import { mournHelper, summonHelper } from '../combat/helpers';
import type { Hit } from '../combat/hooks';
import { Monster } from '../combat/Monster';
import { fighterOf, PlayerFighter } from '../combat/PlayerFighter';
import { fightersOn, isSafe, rulingOn } from '../combat/relations';
import type { Skill } from '../combat/Skill';
import { breakChant } from '../combat/strike';
import { think } from '../combat/think';
import { on, onFleeting } from '../feature';
import type { Player } from '../Player';
import { groundDistance, tileAt } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { rowsOf } from '../tables';

const TIP_SAFE_AREA = 13_001;
const TIP_NO_SUCH_MODE = 13002;

/** Milliseconds by which two messages may come closer together than they were sent: casts, and a chant with its skill. */
const EARLY = 1000;
const JITTER = 300;
/** What a client makes up, and the realm passes on to others: so many characters, and so many targets. */
const LONGEST_ECHO = 20;
const MOST_WISHES = 30;
/** Where the map's row names none. */
const USUAL_MODES = [
  PkModeEnum.PEACE,
  PkModeEnum.TEAM,
  PkModeEnum.FAMILY,
  PkModeEnum.NOLIMIT,
  PkModeEnum.SERVER,
];

/** From a fight until he is whole, a player gains these shares each period: health only after a rest. */
const RECOVERY = { period: 3000, mp: 0.04, hp: 0.08, rest: 6000 };

// ---------------------------------------------------------------- casts

function casterOf(player: Player, id: string): Fighter | undefined {
  if (id === player.id) return fighterOf(player);
  return player.game.firstAnswer('casters', (find) => find(player, id));
}

/** Where the client says that the caster stands, if that can be; the realm's sprite is a little behind it. */
function originOf(caster: Fighter, claimed: Place | undefined): Place {
  const { sprite, map } = caster;
  if (!claimed) return sprite;
  const canBe =
    caster instanceof PlayerFighter
      ? caster.sprite.mayBeAt(tileAt(claimed), map.ground)
      : groundDistance(sprite, claimed) <= LEEWAY * 2;
  return canBe ? claimed : sprite;
}

function hasChanted({ chant, map }: Fighter, skill: Skill): boolean {
  const { chantTime } = skill.row;
  return !chantTime || (chant?.skill === skill && map.game.now() + JITTER >= chant.since + chantTime);
}

function useSkill(player: Player, request: CS351_UseSkill) {
  const { id, skillId, mapId, chooseTargetId } = request;
  const realId = request.realId.slice(0, LONGEST_ECHO);
  const refuse = () => player.send(SC351_UseSkillSchema, { id, skillId, realId, result: 0 });
  const caster = casterOf(player, id);
  const skill = caster?.skill(skillId);
  if (!caster || !skill) return refuse();
  if (!isReady(caster, skill, EARLY)) {
    refuse();
    return tellCoolDown(player, caster, skillId);
  }

  const origin = originOf(caster, request.currentPoint);
  const { x, y } = (skill.reach && request.mousePoint) || origin;
  const reach = reachOf(caster, skill, caster.map.sprites.get(chooseTargetId));
  // Whoever runs out of a boss's circle while he chants has aimed from where he stood.
  const aimedFrom = caster.chant?.skill === skill ? caster.chant.from : origin;
  const { isMasterStroke, ...branches } = rollBranches(player, skillId);
  const isAllowed =
    mapId === player.common.mapId &&
    !player.common.death &&
    mayCast(caster, skill) &&
    hasChanted(caster, skill) &&
    caster.mp >= manaFor(skill.mana, branches) &&
    groundDistance(aimedFrom, { x, y }) <= reach + LEEWAY;
  if (!isAllowed) {
    refuse();
    breakChant(caster);
    // The client has begun the cool-down of a cast that never was.
    return player.send(SC369_CearCDSchema, { skillId });
  }

  if (caster instanceof PlayerFighter) explainSparing(player, chooseTargetId, skill);
  const { targets } = letGo(caster, skill, {
    ...branches,
    origin,
    point: { x, y },
    chosenId: chooseTargetId,
    wishedIds: request.targetId.slice(0, MOST_WISHES),
    kind: isMasterStroke ? AttackResultEnum.ZHONGJI : undefined,
    echo: { realId, index: request.index.slice(0, LONGEST_ECHO), animIndex: request.animIndex },
  });
  if (isMasterStroke) player.send(SC373_SkillJueXueShowSceneSchema, { skillId, jueXueType: Branch.mastery });
  if (skill.reach && !targets.length) setRight(player, caster.map, [chooseTargetId, ...request.targetId]);
}

/** A client that strikes at a monster where it is not would do so for ever, in automatic fight: it is told better. */
function setRight(player: Player, map: SceneMap, aimedAt: readonly string[]) {
  for (const id of new Set(aimedAt.slice(0, MOST_WISHES))) {
    const monster = map.sprites.get(id);
    if (!(monster instanceof Monster) || monster.isDead) continue;
    player.send(SC155_CorrectPositionSchema, { id, mapId: map.facts.id, point: monster.tile });
    map.tellWalk(monster);
  }
}

/** Who means to fight another player is told when a safe area is in his way. */
function explainSparing(player: Player, chosenId: string, skill: Skill) {
  const other = player.game.players.get(chosenId);
  if (!other || other === player || skill.isOnSelf || player.data.attackMode === PkModeEnum.PEACE) return;
  const [own, his] = [fighterOf(player), fighterOf(other)];
  if (rulingOn(own, his) !== undefined || own.map !== his.map) return;
  if (isSafe(own) || isSafe(his)) tell(player, TIP_SAFE_AREA);
}

function chant(player: Player, { skillId, point, receiveId }: CS368_Yinchang) {
  const fighter = fighterOf(player);
  const skill = fighter.skill(skillId);
  if (!skill || !mayCast(fighter, skill)) return;
  const targets = receiveId.slice(0, MOST_WISHES).map((id) => id.slice(0, LONGEST_ECHO));
  beginChant(fighter, skill, point ?? fighter.sprite, targets);
}

/** Two players who fight are marked as such, until neither has struck for a while. */
export function struck({ caster: { player: attacker }, target: { player: victim }, amount }: Hit) {
  if (!attacker || !victim || attacker === victim || amount <= 0) return;
  const { IN_PK } = BuffType.PLAYER_BUFF;
  for (const fighter of [fighterOf(attacker), fighterOf(victim)]) {
    const { endsAt = 0 } = buffsOf(fighter)[IN_PK] ?? {};
    // Not with every blow: all around are told of it.
    if (endsAt < attacker.game.now() + Number(buffRow(IN_PK).lasttime) / 2) giveBuff(fighter, IN_PK);
  }
}

export const cast = summonHelper;
export const died = mournHelper;

// ---------------------------------------------------------------- PK modes

function modesAt(mapId: string): PkModeEnum[] {
  const listed = rowsOf(sceneTables.mapCfgClient)[mapId]?.pkmodes;
  return listed ? listed.split(/[;,]/).map(Number) : USUAL_MODES;
}

function setMode(player: Player, type: PkModeEnum) {
  player.data.attackMode = type;
  player.send(SC360_ChangePkModeSchema, { result: ResultTypeEnum.SUCCESS, type });
}

/** What he chose himself, while a map has him in another mode. */
const chosenMode = (player: Player) => player.keep<{ type?: PkModeEnum }>('chosenMode', () => ({}));

function changeMode(player: Player, type: PkModeEnum) {
  if (modesAt(player.common.mapId).includes(type)) {
    // Who is in it already, because the map has him in it, has chosen nothing.
    if (type !== player.data.attackMode) chosenMode(player).type = undefined;
    return setMode(player, type);
  }
  tell(player, TIP_NO_SUCH_MODE);
  player.send(SC360_ChangePkModeSchema, { result: ResultTypeEnum.FAILURE, type: player.data.attackMode });
}

/** A map that forbids his mode gives him the first of its own, until he leaves: else he would strike at strangers. */
export function arrived(player: Player, map: SceneMap) {
  fighterOf(player).chant = undefined;
  // What has begun without him is marked for him, too.
  for (const one of fightersOn(map))
    if (one instanceof Monster && one.chant) player.send(SC368_YinchangSchema, chantOf(one));
  const modes = modesAt(map.facts.id);
  const { attackMode } = player.data;
  const chosen = chosenMode(player).type ?? attackMode;
  const mode = modes.includes(chosen) ? chosen : modes[0];
  chosenMode(player).type = mode === chosen ? undefined : chosen;
  if (mode !== attackMode) setMode(player, mode);
}

// ---------------------------------------------------------------- time

/** Whatever his client takes it for. */
function tellCoolDown(player: Player, { cooldowns }: Fighter, skillId: string) {
  const leftTime = Math.max((cooldowns.get(skillId) ?? 0) - player.game.now(), 0);
  player.send(SC401_UpdateSkillCdSchema, { skillId, leftTime });
}

/** A client that was loaded anew takes all skills for ready; one that has lost its line, those that it cast into the void for spent. */
export function ready(player: Player) {
  for (const { id } of player.state.learnedSkillData) tellCoolDown(player, fighterOf(player), id);
}

export function stepped(map: SceneMap, ms: number) {
  for (const sprite of map.sprites.values()) if (sprite instanceof Monster) think(sprite);
  const now = map.game.now();
  if (now % RECOVERY.period < ms) for (const player of map.players) recover(fighterOf(player), now);
}

/** Else a closed page would refresh all skills. What somebody gathers for begins anew: a new page hasn't seen it. */
export function stoodStill(map: SceneMap, ms: number) {
  for (const fighter of fightersOn(map)) {
    for (const [skillId, until] of fighter.cooldowns) fighter.cooldowns.set(skillId, until + ms);
    fighter.chant = undefined;
    if (fighter instanceof Monster) fighter.busyUntil += ms;
    if (fighter instanceof PlayerFighter && fighter.foughtAt) fighter.foughtAt += ms;
  }
}

function recover(fighter: PlayerFighter, now: number) {
  const { player, foughtAt, hp, mp, maxHp, maxMp } = fighter;
  if (foughtAt === undefined || fighter.isDead) return;
  if (hp >= maxHp && mp >= maxMp) return void (fighter.foughtAt = undefined);
  const raised = (value: number, most: number, share: number) =>
    Math.min(most, value + Math.ceil(most * share));
  sceneOf(player).change(player, {
    [PropertyType.nowMp]: raised(mp, maxMp, RECOVERY.mp),
    ...(now >= foughtAt + RECOVERY.rest && { [PropertyType.nowHp]: raised(hp, maxHp, RECOVERY.hp) }),
  });
}

export const messages = [
  onFleeting(CS351_UseSkillSchema, useSkill),
  onFleeting(CS368_YinchangSchema, chant),
  onFleeting(CS352_StopUseSkillSchema, (player) => breakChant(fighterOf(player))),
  // No rule of the realm asks for a posture.
  onFleeting(CS400_ChangePostureSchema, () => {}),
  on(CS360_ChangePkModeSchema, (player, { type }) => changeMode(player, type)),
];
