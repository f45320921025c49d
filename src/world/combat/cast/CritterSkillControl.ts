import { Global } from '../../../core/Global';
import { SkillDataConst } from '../../entity/SkillDataConst';
import type { DisplayContext } from '../display/actions/SkillDisplayActionBase';
import { SkillDisplayControl } from '../display/SkillDisplayControl';
import { FightResultManager } from '../results/FightResultManager';
import { SkillUtils } from '../targets/SkillUtils';
import { breakObject, isBreakable } from './breakObject';
import { CastBullets } from './CastBullets';

/** One cast or chant of somebody whom the server plays or tells of. */
export class CritterSkillControl {
  /** It has ended by itself. */
  skillFinish: (() => void) | undefined;
  /** Its receiver. */
  owner: unknown;
  private _display: SkillDisplayControl | undefined;
  private _bullets: CastBullets | undefined;

  constructor(private readonly _cast: DisplayContext) {}

  get sm() {
    return this._cast.skill;
  }

  doSkill() {
    const { caster, skill, sp, tp } = this._cast;
    this._bullets = new CastBullets(caster, skill, tp, false);
    this._bullets.start();
    this.show(SkillDisplayControl.TYPE_ATTACK_CONTROL);
    if (!skill.rangeType || !Global.model.entityMgr.list.some(isBreakable)) return;
    // Where its caster's own client has laid the area.
    const origin = skill.spRole === SkillDataConst.SP_ROLE_0 ? tp : sp;
    for (const entity of SkillUtils.getRangeTarget(skill, { caster, aim: tp, origin, from: sp })) {
      if (isBreakable(entity)) breakObject(entity);
    }
  }

  /** A skill without a chant shows nothing. */
  enterChant() {
    if (this.sm.hasChant) this.show(SkillDisplayControl.TYPE_CHANT_CONTROL);
  }

  private show(kind: number) {
    const display = (this._display = new SkillDisplayControl(kind));
    display.reset(this._cast);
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
    this.skillFinish?.call(this.owner);
    this.dispose();
  }

  breakControl() {
    if (this.sm.targetChooseRole === SkillDataConst.TARGET_ROLE_10) this._cast.caster.stopTurn();
    this.dispose();
  }

  /** Hits that wait are played; bullets that have not flown never do. */
  dispose() {
    const display = this._display;
    this._display = this.skillFinish = undefined;
    if (!display) return;
    this._bullets?.cancel();
    display.clear();
    if (this._cast.realId) FightResultManager.checkSkill(this._cast.realId);
  }
}
