import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import { SkillUtils } from '../targets/SkillUtils';
import { BulletBaseDisplay } from './BulletBaseDisplay';

/** Milliseconds, whatever its speed. */
const WAY_BACK = 500;

/** A bullet that comes back: its first end turns it towards its caster, unless he has gone. */
export class BulletJuJianDisplay extends BulletBaseDisplay {
  private _hasTurned = false;

  override doFinish(isForce = false) {
    const { caster, effect } = this._launch;
    if (this._hasTurned || caster.isDestroy()) {
      super.doFinish(isForce);
      return;
    }
    const home = caster.positionComponent;
    this._hasTurned = true;
    this._mayBlink = false;
    this._totalTime = WAY_BACK;
    this.beginTime = 0;
    this.startPoint = this.getMiddlePoint();
    this.model.distance = GameMathUtils.get3dDistanceFromTowPixelPoint(home, this);
    this.radian = Math.atan2(home.y - this.y, home.x - this.x);
    this.fix = SkillUtils.pixFixer(this, home);
    // It is drawn back, and goes on pointing away from him.
    effect?.turn(0, GameMathUtils.getTowPointsAngle2(home.x, home.y, this.x, this.y) + 90, 0);
  }
}
