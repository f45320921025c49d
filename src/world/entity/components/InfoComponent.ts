import { Component } from '../Component';
import type { SceneEntityData } from '../data/SceneEntityData';

/** Holds what is known of the entity. */
export class InfoComponent extends Component {
  data: SceneEntityData | undefined;
  /** Changed into another shape, or flying: no skills then. */
  transfromStatus = false;
  transFly = false;

  updateHp(curHp: number) {
    if (this.data) this.data.curHp = curHp;
  }
}
