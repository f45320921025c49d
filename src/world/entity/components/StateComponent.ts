import { Component } from '../Component';

/** Tells whether the entity is in the air. */
export class StateComponent extends Component {
  /** Run once when the jump ends. */
  jumpEndFunc: (() => void)[] = [];
  private _isJumping = false;

  get isJumping(): boolean {
    return this._isJumping;
  }
  set isJumping(value: boolean) {
    const hasLanded = this._isJumping && !value;
    this._isJumping = value;
    if (!hasLanded) return;
    const waiting = this.jumpEndFunc;
    this.jumpEndFunc = [];
    for (const run of waiting) run();
  }

  canMove(): boolean {
    return true;
  }
}
