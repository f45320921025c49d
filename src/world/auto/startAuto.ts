/*
 * Wires automatic play into the game when the world starts. It first provides the shared models
 * and registers the component classes under their keys, then subscribes to input and game events.
 * The small handlers hold no state of their own: each passes what happened on to the shared
 * autoPlay model.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { provideModels } from '../../core/ModelFacade';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { EnmityManager } from '../combat/enmity/EnmityManager';
import { SelfPetSkillComponent } from '../combat/pet/SelfPetSkillComponent';
import { DropManager } from '../drops/DropManager';
import { DropProxy } from '../drops/DropProxy';
import { ComponentConst } from '../entity/ComponentConst';
import { ComponentFactory } from '../entity/ComponentFactory';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { AIComponent } from './AIComponent';
import { AutoFight } from './AutoFight';
import { AutoPlay } from './AutoPlay';
import { BiaoCheComponent } from './BiaoCheComponent';

const notePress = () => (Global.model.autoPlay.touchedAt = timer.currTimer);
const fall = () => Global.model.autoPlay.fall();
/**
 * Only another player's key is kept; a monster as target leaves the last company as it was.
 */
function noteCompany({ entityType, key }: GameEntity) {
  if (entityType === EntityType.PLAYER) Global.model.autoPlay.company = key;
}

/** With the world: automatic play, the companions' minds, and the drops. */
export function startAuto() {
  // Comes before the subscriptions, since the handlers reach for autoPlay as soon as an event
  // arrives.
  provideModels({
    autoPlay: AutoPlay,
    autoFight: AutoFight,
    enmity: EnmityManager,
    drops: DropManager,
  });
  ComponentFactory.register(ComponentConst.AI, AIComponent);
  ComponentFactory.register(ComponentConst.BIAO_CHE, BiaoCheComponent);
  ComponentFactory.register(ComponentConst.BEAUTY_SKILL, SelfPetSkillComponent);
  // Only the access counts here; the value itself is dropped.
  void DropProxy.instance;
  stage.on('down', null, notePress);
  stage.on('keydown', null, notePress);
  MessageManager.on(EventEnum.MAIN_CHAR_DIED, null, fall);
  MessageManager.on(EventEnum.TARGET_TAKEN, null, noteCompany);
}
