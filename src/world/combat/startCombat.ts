import type { SC2_PlayerLogin } from '#proto/login';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { provideModels } from '../../core/ModelFacade';
import { ComponentConst } from '../entity/ComponentConst';
import { ComponentFactory } from '../entity/ComponentFactory';
import { afterOthers } from '../entity/figure/heroFirst';
import type { GameEntity } from '../entity/GameEntity';
import { SkillDataConst } from '../entity/SkillDataConst';
import { BuffCfgMgr } from './buff/BuffCfgMgr';
import { BuffComponent } from './buff/BuffComponent';
import { BuffSystem } from './buff/BuffSystem';
import { BuffUtils } from './buff/BuffUtils';
import { BulletConfigManager } from './bullet/BulletConfigManager';
import { BulletSystem } from './bullet/BulletSystem';
import { CastRequests } from './cast/CastRequests';
import { ActionChantBeginCommand, ActionChantEndCommand } from './cast/chantCommands';
import { BattleCommandKeys, CommandManager } from './cast/CommandManager';
import { CritterSKillLogicComponent } from './cast/CritterSKillLogicComponent';
import { FightProxy } from './cast/FightProxy';
import { SkillComponent } from './cast/SkillComponent';
import { endGlide } from './display/bodyMoves';
import { EFFECT_FOLDER, SkillDisplayUtils } from './display/SkillDisplayUtils';
import { EffectConstant, SkillEffect } from './display/SkillEffect';
import { FightClock } from './FightClock';
import { BloodEffect } from './results/BloodEffect';
import { DeathCommand } from './results/DeathCommand';
import { FightResultPool } from './results/FightResultPool';
import { SkillResult351Command } from './results/SkillResult351Command';
import { SkillConfigManager } from './skills/SkillConfigManager';
import { SkillManager, SkillTemplates } from './skills/SkillManager';
import { PkRelations } from './targets/PKRelationManager';
import { SelectSpriteMouseManager } from './targets/SelectSpriteMouseManager';
import { TrapComponent } from './trap/TrapComponent';
import { TrapConfigManager } from './trap/TrapConfigManager';

/** With the world: combat's classes, its commands, and what listens to the server. */
export function startCombat() {
  provideModels({
    skillConfig: SkillTemplates,
    selection: SelectSpriteMouseManager,
    fightClock: FightClock,
    pkRelation: PkRelations,
    buffSystem: BuffSystem,
    buffConfig: BuffCfgMgr,
  });
  ComponentFactory.register(ComponentConst.BUFF, BuffComponent);
  ComponentFactory.register(ComponentConst.CRITTER_TRAP, TrapComponent);
  ComponentFactory.register(ComponentConst.SKILL, SkillComponent);
  ComponentFactory.register(ComponentConst.CRITTER_SKILL, CritterSKillLogicComponent);
  CommandManager.register(BattleCommandKeys.DEATH, DeathCommand);
  CommandManager.register(BattleCommandKeys.SKILL_RESULT_351, SkillResult351Command);
  CommandManager.register(BattleCommandKeys.ACTION_CHANT_BEGIN, ActionChantBeginCommand);
  CommandManager.register(BattleCommandKeys.ACTION_CHANT_END, ActionChantEndCommand);
  void FightProxy.instance;
  void FightClock.instance;
  MessageManager.on(EventEnum.SWITCH_MAP, null, leaveFight);
  // A level comes from whoever has a task for him, or from a fight.
  MessageManager.once(EventEnum.SELECTED_NPC, null, () => preloadEffects([], [EffectConstant.LEVEL_UP]));
  MessageManager.on(EventEnum.MONSTER_CAME, null, preloadWarnings);
  for (const event of [EventEnum.MAP_SEEN, EventEnum.ROLE_SKILL_UPDATE] as const)
    MessageManager.on(event, null, preloadOwn);
}

/** At the first login, before the player's character is made. A reconnect keeps all of it. */
export function setUpCombat({ learnedSkillData }: SC2_PlayerLogin) {
  SkillConfigManager.init();
  SkillManager.init(learnedSkillData);
  TrapConfigManager.init();
  BulletConfigManager.init();
  BuffCfgMgr.singleton.parseConfig();
  CastRequests.clearAll();
}

/**
 * At every login, and at once: the end of a buff may be told while the map still loads, or may have been missed while
 * the connection was lost.
 */
export function takeLoginBuffs(player: GameEntity, { buffs }: SC2_PlayerLogin) {
  player.getComponent(ComponentConst.BUFF)?.clearBuff();
  Global.model.buffSystem.clearSelfPrivateBuffs();
  BuffUtils.doBuffArray(buffs, player);
}

/** Nothing of a fight comes along to another map. */
function leaveFight() {
  FightResultPool.Instance.clear();
  CastRequests.clearAll();
  const player = Global.model.entityMgr.getMainChar();
  if (player) {
    player.breakCurAction();
    endGlide(player);
    player.infoComponent.posture = SkillDataConst.Posture_NORMAL;
  }
  BulletSystem.instance.clear();
  SkillEffect.removeAll();
  BloodEffect.removeAll();
}

const preloaded = new Set<string>();

/** The effects of the skills that the player can use: everywhere but in the town, where he begins and nobody fights. */
function preloadOwn() {
  const { scene, skill, tabBase, user } = Global.model;
  if (scene.currentMapID === scene.mainMapId) return;
  const attack = skill.getAttackSkillid(user.data.vocation);
  const ids = Object.keys(tabBase.tbSkillData).filter((id) => id === attack || !!SkillManager.getSkillVo(id));
  if (ids.length)
    afterOthers(() => preloadEffects(ids, [EffectConstant.HIT_EFFECT, EffectConstant.LEVEL_UP]));
}

/** Those of the blows for which somebody who has come into view marks the ground: a late warning is none. */
function preloadWarnings(monster: string) {
  const { entityMgr, scene, tabBase } = Global.model;
  const kind = scene.monsterTemps[entityMgr.getEntity(monster)?.dataInfo?.templateId ?? ''];
  const ids = kind?.skills.split(';').filter((id) => (tabBase.tbSkillData[id]?.chantTime ?? 0) > 0);
  if (ids?.length) preloadEffects(ids);
}

/** An effect's time runs while its file loads. */
function preloadEffects(skillIds: readonly string[], others: readonly string[] = []) {
  if (!Global.showParticle) return;
  const below = SkillDisplayUtils.getAllEffect(skillIds);
  const names = new Set(others);
  for (const id of skillIds) {
    const bulletId = SkillManager.findSkillTemplate(id)?.bulletPars?.[1]?.[0] ?? '';
    const shows = BulletConfigManager.getBulletPropertyProxy(bulletId)?.clientPar;
    if (!shows) continue;
    below.push(...(shows.effects ?? []));
    const { hitEffect, hitEffectTop, finishEffect, finishEffectTop } = shows;
    for (const name of [hitEffect, hitEffectTop, finishEffect, finishEffectTop]) if (name) names.add(name);
  }
  for (const name of below) names.add(EFFECT_FOLDER + name);
  for (const name of names) if (!preloaded.has(name)) SkillEffect.preload(name);
  for (const name of names) preloaded.add(name);
}
