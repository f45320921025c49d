import { Global } from '../../../../core/Global';
import { rememberText } from '../../../../core/helpers/rememberText';
import { SetType } from '../../../../core/SetType';
import { ComponentConst } from '../../../entity/ComponentConst';
import { EntityType } from '../../../entity/EntityType';
import type { GameEntity } from '../../../entity/GameEntity';
import { FightResultManager } from '../../results/FightResultManager';
import { getGhostInfo, numberOf, textOf } from '../displayInfo';
import { SkillDisplayUtils } from '../SkillDisplayUtils';
import { SkillEffect } from '../SkillEffect';
import { type DisplayContext, ShortAction } from './SkillDisplayActionBase';

const soundNamed = rememberText((name) => `sound/skill/${name}`);
/** Milliseconds within which the same sound is not started again. */
const SOUND_GUARD = 100;

/** The moment of the blow. Each hit is shown once, whatever count and time its parameters name. */
export class SkillDisplayCheckResultAction extends ShortAction {
  protected act() {
    if (this.cast.realId) FightResultManager.checkSkill(this.cast.realId);
  }
}

/** An action that takes something away; also when the display ends before its turn. */
abstract class RemovingAction extends ShortAction {
  /** Kept: a caster that is destroyed has none. */
  protected readonly casterKey = this.cast.caster.key;
  /** The first parameter names what goes. */
  protected readonly id = textOf(this.model.pars[0]);

  protected override destory() {
    this.act();
  }
}

/** Parameter: the effect's real id. */
export class SkillDisplayRemoveEffectAction extends RemovingAction {
  protected act() {
    SkillEffect.find(this.casterKey, this.id)?.remove();
  }
}

/** Parameters: `getGhostInfo`. */
export class SkillDisplayAddShadowAction extends ShortAction {
  protected act() {
    const { caster } = this.cast;
    const { ghostID, positionType } = getGhostInfo(this.model.pars);
    if (!ghostID) return;
    const { x, y } = SkillDisplayUtils.getShadowStartPosition(caster, positionType, this.cast);
    SkillDisplayUtils.cloneMonster(caster.key + ghostID, caster).positionComponent.moveTo(x, y);
  }
}

/** Parameter: the clone's id. */
export class SkillDisplayRemoveShadowAction extends RemovingAction {
  protected act() {
    const { entityMgr } = Global.model;
    const key = this.casterKey + this.id;
    if (entityMgr.getEntity(key)?.entityType === EntityType.SHADOW) entityMgr.removeEntity(key);
  }
}

/** Parameter: the buff's resource id. */
export class SkillDisplayRemoveBufferAction extends ShortAction {
  protected act() {
    this.cast.caster.getComponent(ComponentConst.BUFF)?.removeBuffByResId(textOf(this.model.pars[0]));
  }
}

/** Other players cast in silence. */
const isHeard = ({ entityType, isMain }: GameEntity) => entityType !== EntityType.PLAYER || isMain;

/** Parameter: the sound's name. */
export class SkillDisplayPlaySoundAction extends ShortAction {
  protected act() {
    if (!isHeard(this.cast.caster)) return;
    Global.model.music.playSound(soundNamed(textOf(this.model.pars[0])), 1, '', SOUND_GUARD);
  }
}

/** Parameter: the sound's name. It also ends when the display does so before this entry's turn. */
export class SkillDisplayStopSoundAction extends ShortAction {
  protected act() {
    if (isHeard(this.cast.caster)) Global.model.music.stopSound(soundNamed(textOf(this.model.pars[0])));
  }

  override finallyClear() {
    this.act();
    super.finallyClear();
  }
}

/** Only the player's own casts and those that take him jolt what he sees. */
function joltsView({ caster, targets }: DisplayContext): boolean {
  const isBlocked = Global.model.settings.isOn(SetType.keys.BLOCK_SHAKE);
  return !isBlocked && (caster.isMain || targets.some(({ isMain }) => isMain));
}

/** Parameters: pixels, milliseconds, how often. */
export class SkillDisplayShakeAction extends ShortAction {
  protected act() {
    if (!joltsView(this.cast)) return;
    const [offset, time, count] = this.model.pars.map(numberOf);
    Global.model.world.shake(offset, time, count);
  }
}

/** Parameters: the share of its way to the target point by which each pixel is smeared, and milliseconds. */
export class SkillDisplayRadiaBlur extends ShortAction {
  protected act() {
    // It fills the whole screen: too much for who has switched effects off.
    if (!Global.showParticle || !joltsView(this.cast)) return;
    const [strength, time] = this.model.pars.map(numberOf);
    Global.model.world.blur(this.cast.tp, strength, time);
  }
}

/** Parameters: whom. */
export class SkillDisplayHideTargetAction extends ShortAction {
  protected act() {
    for (const { renderComponent } of this.choose()) renderComponent.visible = false;
  }
}

/** Parameters: whom. They also show again when the display ends before its turn. */
export class SkillDisplayShowTargetAction extends RemovingAction {
  protected act() {
    for (const entity of this.choose()) entity.renderComponent.visible = entity.shieldBoo;
  }
}

/** Parameter: the model that the caster holds from now on; none for his own again. */
export class SkillDisplayChageWeaponAction extends ShortAction {
  private readonly _model = numberOf(this.model.pars[0]);

  protected act() {
    const { caster } = this.cast;
    if (this._model) caster.renderComponent.char.setWeapon(this._model);
    else Global.model.sceneCharUtil.updateWeapon(caster.key);
  }

  protected override destory() {
    if (!this._model) this.act();
  }
}
