import type { Place } from '../../../core/helpers/tiles';
import { Trace } from '../../../core/Trace';
import { timer } from '../../../kit/time/Timer';
import type { GameEntity } from '../../entity/GameEntity';
import { BulletUtils } from '../bullet/BulletUtils';
import type { ParLists } from '../skills/SkillClientPar';
import type { SkillVO } from '../skills/SkillVO';

/** Shoots the bullets of one attack, each lot at its time. */
export class CastBullets {
  /** `areSecondOnlySeen`: the skill's second bullets hit nobody. A chain keeps the times and second bullets of its `first`. */
  constructor(
    private readonly _caster: GameEntity,
    private readonly _skill: SkillVO,
    private readonly _tp: Place,
    private readonly _areSecondOnlySeen = true,
    private readonly _first = _skill,
  ) {}

  /** The attack begins. */
  start() {
    const { bulletTime, disBulletTime } = this._first;
    if (bulletTime > 0) timer.once(bulletTime, this, this.shootBullet);
    if (disBulletTime > 0) timer.once(disBulletTime, this, this.shootDisBullet);
  }

  /** Its display has ended: those without a time fly now, those whose time has not come never. */
  finish() {
    this.cancel();
    if (!(this._skill.bulletTime > 0)) this.shootBullet();
    if (!(this._first.disBulletTime > 0)) this.shootDisBullet();
  }

  cancel() {
    timer.clearAll(this);
  }

  private shootBullet() {
    const pars = this._skill.bulletPars;
    if (pars && pars.length > 1) this.shoot(pars, false);
  }

  private shootDisBullet() {
    const pars = this._first.disBulletPar;
    if (pars?.length && this._skill.disBulletPar?.length) this.shoot(pars, this._areSecondOnlySeen);
  }

  private shoot(pars: ParLists, dis: boolean) {
    const { _caster: caster, _skill: skill, _tp: tp } = this;
    if (caster.isDestroy()) return;
    const halfBody = caster.renderComponent.meshMiddleHeight;
    try {
      BulletUtils.shootBulletByPars(pars, caster.getCurrent2DPoint(), tp, caster, { halfBody, dis, skill });
    } catch (error) {
      // A bullet that the table lacks must not keep the cast from its end.
      Trace.error(`The skill ${skill.id} cannot shoot`, error);
    }
  }
}
