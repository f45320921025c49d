import { Global } from '../../../core/Global';
import { Trace } from '../../../core/Trace';
import { Component } from '../Component';
import type { SceneEntityData } from '../data/SceneEntityData';
import { SkillDataConst } from '../SkillDataConst';

/** Holds what is known of the entity. */
export class InfoComponent extends Component {
  data: SceneEntityData | undefined;
  /** Friend or enemy of the player. Only monsters and things have one. */
  pkRelation: number | undefined;
  private _posture: number = SkillDataConst.Posture_NORMAL;

  /** Only the player's own character has another than the normal one. */
  get posture(): number {
    return this._posture;
  }
  set posture(value: number) {
    if (!this.entity.isMain || value === this._posture) return;
    this._posture = value;
    Trace.log('主角技能', `姿态:${value}`);
  }

  get hitOffsetX(): number {
    return this.data?.hitOffsetX ?? 1;
  }
  get hitOffsetY(): number {
    return this.data?.hitOffsetY ?? 1;
  }
  get hitOffsetMin(): number {
    return Math.min(this.hitOffsetX, this.hitOffsetY);
  }

  /** The plain attack of its job. */
  getDefaultSkillId(): string | undefined {
    return this.data && Global.model.skill.getAttackSkillid(this.data.vocation);
  }
}
