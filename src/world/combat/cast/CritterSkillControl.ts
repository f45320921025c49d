/*
 * Runs the display of one cast or chant and, for a cast, its bullets beside it. `doSkill` or
 * `enterChant` starts it, and `run` has to be called each frame to move the display on. A display
 * that finishes releases the remaining bullets before the end is reported; one that breaks goes
 * straight to that report. Both then lead to `dispose`, which works only once.
 */
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import type { DisplayContext } from '../display/actions/SkillDisplayActionBase';
import { SkillDisplayControl } from '../display/SkillDisplayControl';
import { FightResultManager } from '../results/FightResultManager';
import type { SkillVO } from '../skills/SkillVO';
import { SkillUtils } from '../targets/SkillUtils';
import { breakObject, isBreakable } from './breakObject';
import { CastBullets } from './CastBullets';

/** One cast or chant of somebody whom the server plays or tells of. */
export class CritterSkillControl implements DisplayContext {
  /** It has ended by itself. */
  skillFinish: (() => void) | undefined;
  /** Its receiver. */
  owner: unknown;
  private _display: SkillDisplayControl | undefined;
  private _bullets: CastBullets | undefined;

  /** Where the caster stands now. */
  readonly sp: Place;

  constructor(
    readonly skill: SkillVO,
    readonly caster: GameEntity,
    readonly targets: readonly GameEntity[],
    readonly tp: Place,
    readonly realId?: string,
  ) {
    this.sp = caster.getCurrent2DPoint();
  }

  get sm() {
    return this.skill;
  }

  doSkill() {
    const { caster, skill, sp, tp } = this;
    // With `false` the second bullets can strike too.
    this._bullets = new CastBullets(caster, skill, tp, false);
    this._bullets.start();
    this.show(SkillDisplayControl.TYPE_ATTACK_CONTROL);
    // Only breakable things are struck here, so without one the area need not be searched.
    if (!skill.rangeType || !Global.model.entityMgr.list.some(isBreakable)) return;
    // Where its caster's own client has laid the area.
    const origin = skill.spRole === SkillDataConst.SP_ROLE_0 ? tp : sp;
    for (const entity of SkillUtils.getRangeTarget(skill, { caster, aim: tp, origin, from: sp })) {
      if (isBreakable(entity)) breakObject(entity);
    }
  }

  /** A skill without a chant shows nothing. */
  enterChant() {
    if (this.skill.hasChant) this.show(SkillDisplayControl.TYPE_CHANT_CONTROL);
  }

  private show(kind: number) {
    // Kept before `play`, so that a callback during it finds a display to dispose of.
    const display = (this._display = new SkillDisplayControl(kind));
    display.reset(this);
    display.owner = this;
    display.onBreak = this.end;
    display.onFinish = this.finish;
    display.play();
  }

  run() {
    this._display?.run();
  }

  private finish() {
    this._bullets?.finish();
    this.end();
  }

  private end() {
    // Must come before `dispose`, which forgets the receiver.
    this.skillFinish?.call(this.owner);
    this.dispose();
  }

  /**
   * The receiver is not told: whoever breaks it has to drop it himself.
   */
  breakControl() {
    if (this.skill.targetChooseRole === SkillDataConst.TARGET_ROLE_10) this.caster.stopTurn();
    this.dispose();
  }

  /** Hits that wait are played; bullets that have not flown never do. */
  dispose() {
    const display = this._display;
    // Both are emptied first, so that a callback from `clear` neither reports an end nor disposes
    // again.
    this._display = this.skillFinish = undefined;
    if (!display) return;
    this._bullets?.cancel();
    display.clear();
    if (this.realId) FightResultManager.checkSkill(this.realId);
  }
}
