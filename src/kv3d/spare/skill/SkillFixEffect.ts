import { BaseEvent } from '../../base/EventDispatcher';
import type { BindTarget } from '../../effect/EffectPlace';
import { Matrix3D } from '../../math/Matrix3D';
import { Vector3D } from '../../math/Vector3D';
import { besideCaster, type Caster, type Target } from './actors';
import { SkillKey, takeAway } from './SkillKey';
import type { SkillFixEffectKeyVo } from './SkillVo';

/** Holds an effect at one place, whatever socket it asks for. */
export class SkillBugBind implements BindTarget {
  readonly visible = true;
  readonly inView = true;
  readonly bindMatrix = new Matrix3D();

  getSocket(_socketName: string, target: Matrix3D) {
    this.bindMatrix.copyTo(target);
  }

  getIsShadow() {
    return false;
  }
}

/** A key whose effect stays at a given place, on a socket or beside the caster, until it is complete. */
export class SkillFixEffect extends SkillKey<SkillFixEffectKeyVo> {
  /** A given place goes before what the file says. */
  outPos: Target | null = null;

  override addToRender() {
    super.addToRender();
    this.particle.addEventListener(BaseEvent.COMPLETE, this.onPlayCom, this);
    if (this.active) this.place(this.active);
  }

  private place(caster: Caster) {
    const { particle, outPos } = this;
    const { hasSocket, socket, pos, rotation } = this.data;
    if (outPos) {
      particle.bindTarget = null;
      particle.setPos(outPos.x, outPos.y, outPos.z);
      particle.rotationX = rotation.x;
      particle.rotationY = rotation.y + caster.rotationY;
      particle.rotationZ = rotation.z;
    } else if (hasSocket) {
      particle.bindTarget = caster;
      particle.bindSocket = socket;
    } else {
      const { x, y, z } = besideCaster(caster, pos);
      const bind = new SkillBugBind();
      bind.bindMatrix.compose(new Vector3D(), rotation, new Vector3D(1, 1, 1));
      bind.bindMatrix.appendRotation(caster.rotationY, Vector3D.Y_AXIS);
      bind.bindMatrix.appendTranslation(x, y, z);
      particle.bindTarget = bind;
    }
    particle.updateBind();
  }

  private onPlayCom() {
    this.particle.removeEventListener(BaseEvent.COMPLETE, this.onPlayCom, this);
    takeAway(this.particle);
    this.removeCallFun?.(this);
  }
}
