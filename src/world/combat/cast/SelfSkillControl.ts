import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import type { Place } from '../../../core/helpers/tiles';
import { MessageManager } from '../../../core/MessageManager';
import { Trace } from '../../../core/Trace';
import { timer } from '../../../kit/time/Timer';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { PosMoveProxy } from '../../entity/PosMoveProxy';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { BulletSystem } from '../bullet/BulletSystem';
import { halt } from '../display/bodyMoves';
import { SkillDisplayControl } from '../display/SkillDisplayControl';
import { FightResultManager } from '../results/FightResultManager';
import { coolDownOf } from '../skills/coolDownOf';
import { SkillManager } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';
import { SkillUtils } from '../targets/SkillUtils';
import {
  aimPoint,
  type CastPoints,
  chooseTargets,
  confirmTargetPoint,
  followTarget,
  targetsAfterChant,
  wayIntoRange,
} from './aiming';
import { CastBullets } from './CastBullets';
import { BattleCommandKeys, CommandManager } from './CommandManager';
import { FightProxy } from './FightProxy';

/** One cast of the player, from the request to the end of its display, with the skills that a buff lets follow. */
export class SelfSkillControl {
  /** It has run to its end, or was broken; neither after `dispose`. */
  onfinish: (() => void) | undefined;
  onbreak: (() => void) | undefined;
  /** The skill that is being cast: the one asked for, later one that follows. */
  curSm: SkillVO;
  /** Its results wait under this id, while an attack is shown. */
  skillRealId = '';

  private _aim!: Place;
  private _points!: CastPoints;
  private _targets: GameEntity[] = [];
  private _display: SkillDisplayControl | undefined;
  private _bullets: CastBullets | undefined;
  private _isDisposed = false;

  constructor(
    private readonly _caster: GameEntity,
    private readonly _skill: SkillVO,
  ) {
    this.curSm = _skill;
  }

  /** Not while a chant or an attack is shown. */
  get canBreak(): boolean {
    return !this._display;
  }

  get isChanting(): boolean {
    return !!this._display && !this.skillRealId;
  }

  /**
   * With `useDir` it aims along the caster's facing, else at the pointer. A target out of range ends it with a walk,
   * or for nothing while the player steers himself.
   */
  begin(useDir = false) {
    const { _caster: caster, _skill: skill } = this;
    this._aim = aimPoint(caster, skill, useDir);
    const way = wayIntoRange({ caster, skill, aim: this._aim });
    // Who steers himself past his reach runs on, also for the server.
    const runsOn = way && Global.model.scene.isRockerMoving;
    if (!runsOn && caster.getComponent(ComponentConst.MOVE)?.isMoving) PosMoveProxy.instance.send156(false);
    if (!way) {
      this.confirmTargetPoint();
      return;
    }
    this.breakControl();
    if (!Global.model.scene.isRockerMoving) followTarget(caster, way.to, way.reach);
  }

  run() {
    this._display?.run();
  }

  private confirmTargetPoint(before?: Place) {
    halt(this._caster);
    // Whoever hears of the stop may have ended the cast.
    if (this._isDisposed) return;
    const aiming = { caster: this._caster, skill: this.curSm, aim: this._aim };
    const points = confirmTargetPoint(aiming, before);
    if (!points) {
      Trace.warn(`未知的目标规则:${this.curSm.id}`);
      this.breakControl();
      return;
    }
    this._points = points;
    this._targets = chooseTargets(aiming, points);
    this.enterChant();
  }

  // The chant

  private enterChant() {
    if (this._isDisposed) return;
    if (!this.curSm.hasChant) {
      this.doSkill();
      return;
    }
    this._caster.infoComponent.posture = SkillDataConst.Posture_CHANT;
    this.show(SkillDisplayControl.TYPE_CHANT_CONTROL, () => this.onChantFinish());
    const chant = { sId: this.curSm.id, tp: this._points.cp, targets: this._targets };
    CommandManager.call(BattleCommandKeys.ACTION_CHANT_BEGIN, chant);
  }

  private onChantFinish() {
    this._caster.infoComponent.posture = SkillDataConst.Posture_NORMAL;
    CommandManager.call(BattleCommandKeys.ACTION_CHANT_END, { sId: this._skill.id });
    this._targets = targetsAfterChant({ caster: this._caster, skill: this.curSm }, this._points);
    this.doSkill();
  }

  // The attack

  private doSkill() {
    const { _caster: caster, curSm: skill, _targets: targets } = this;
    const { tp, sp } = this._points;
    const realId = (this.skillRealId = SkillUtils.getUniqueId());
    // Before the request, so that no answer can come too soon.
    FightResultManager.addSkillId(realId);
    const doPoint = skill.spRole === SkillDataConst.SP_ROLE_0 ? sp : caster.getCurrent2DPoint();
    // A blow into the air costs nothing: the server never hears of it.
    if (
      skill.bulletdoSkill ||
      FightProxy.instance.send351({ skillId: skill.id, tp, doPoint, targets, realId })
    )
      CDManager.setCD(
        skill.id,
        Global.serverTime + coolDownOf(skill.cdTime, skill.levelRow?.mod, caster.dataInfo?.attackSpeed),
      );
    MessageManager.event(EventEnum.SKILL_CD_UPDATE, skill.id);
    this._bullets = new CastBullets(caster, skill, tp);
    this._bullets.start();
    this.show(SkillDisplayControl.TYPE_ATTACK_CONTROL, () => this.onSkillDisFinish());
  }

  private show(kind: number, onFinish: () => void) {
    const { _caster: caster, curSm: skill, _targets: targets, skillRealId: realId } = this;
    const { sp, tp } = this._points;
    const display = (this._display = new SkillDisplayControl(kind));
    display.reset({ skill, caster, targets, sp, tp, realId });
    display.onFinish = onFinish;
    display.onBreak = () => this.breakControl();
    display.play();
  }

  private onSkillDisFinish() {
    this._display = undefined;
    timer.frameOnce(1, this, this.skillDoFinish);
    this.releaseResults();
  }

  private releaseResults() {
    const realId = this.skillRealId;
    this.skillRealId = '';
    if (realId) FightResultManager.checkSkill(realId);
  }

  /** A skill that a buff lets follow is cast without any check, for as long as the buff grants one. */
  private skillDoFinish() {
    this._bullets?.finish();
    const next = this._caster.getComponent(ComponentConst.BUFF)?.getAddSkillID();
    if (!next) {
      this.onfinish?.();
      return;
    }
    this.curSm = next;
    if (next.bulletdoSkill) this.bulletDoSkill();
    else this.confirmTargetPoint(this._points.tp);
  }

  /** Waits for a bullet that is to cast the skill; points and targets stay those of the cast before. */
  private bulletDoSkill() {
    const { id } = this.curSm;
    const keys = SkillManager.delDoSkillBullet(id) ?? [];
    const bullet = keys.map((key) => BulletSystem.instance.get(key)).find(Boolean);
    if (!bullet) return this.enterChant();
    bullet.onFinish.add(this, () => this._isDisposed || this.enterChant());
  }

  // Its end

  breakControl() {
    const { onbreak } = this;
    this.dispose();
    onbreak?.();
  }

  /** Hits that wait are played; bullets that have not flown never do. */
  dispose() {
    this._isDisposed = true;
    this.onfinish = this.onbreak = undefined;
    timer.clearAll(this);
    this._bullets?.cancel();
    this._display?.clear();
    this._display = undefined;
    const info = this._caster.getComponent(ComponentConst.INFO);
    if (info?.posture === SkillDataConst.Posture_CHANT) info.posture = SkillDataConst.Posture_NORMAL;
    this.releaseResults();
  }
}
