import { Global } from '../../core/Global';
import { Picker, PickupManager } from '../drops/PickupManager';
import { Component } from '../entity/Component';
import type { BehaviorTree } from './BehaviorTree';

/** Milliseconds between two passes through a tree. */
const PERIOD = 100;

/** What one of the player's own does by itself. */
export class AIComponent extends Component {
  tree: BehaviorTree | undefined;
  private _lastTime = 0;

  initTree(tree: BehaviorTree) {
    this.tree = tree;
  }

  onUpdate() {
    const now = Global.serverTime;
    // The server may set the clock back.
    if (!this.tree || Math.abs(now - this._lastTime) < PERIOD) return;
    this._lastTime = now;
    this.tree.tick(this.entity, now);
  }

  /** The next pass comes with the next frame. */
  hurry() {
    this._lastTime = 0;
  }

  override step() {
    this.onUpdate();
  }

  /** The drop that it was going for is left to the other. */
  override destroy() {
    if (this.entity.isMain) PickupManager.instace.release(Picker.PLAYER);
    else if (this.entity.isMainElve) PickupManager.instace.release(Picker.ELF);
  }
}
