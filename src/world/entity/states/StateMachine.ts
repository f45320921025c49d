import { EntityState } from '../EntityState';
import type { IState } from './IState';

interface Transition {
  readonly from: '*' | readonly EntityState[];
  /** The last word, when everything else allows the change. */
  readonly guard?: (to: IState) => boolean;
}

/** Does one thing at a time, and changes only as its transitions allow. */
export class StateMachine {
  currState: IState | undefined;
  private readonly _states = new Map<EntityState, IState>();
  private readonly _transitions = new Map<EntityState, Transition>();

  get currStateName(): EntityState {
    return this.currState?.stateName ?? EntityState.NO;
  }

  /** The first one is current from the beginning, without being entered. */
  addState<T extends IState>(state: T, isInit = false): T {
    this._states.set(state.stateName, state);
    if (isInit) this.currState = state;
    return state;
  }

  /** Without one a state is never entered. */
  addTransition(to: EntityState, transition: Transition) {
    this._transitions.set(to, transition);
  }

  canSwitch(to: EntityState): boolean {
    const from = this._transitions.get(to)?.from;
    return this._states.has(to) && (from === '*' || !!from?.includes(this.currStateName));
  }

  /** Answers whether another state is current now. */
  switchState(to: EntityState): boolean {
    if (this.currStateName === to || !this.canSwitch(to)) return false;
    this.currState?.clearTime();
    const next = this._states.get(to)!;
    if (this._transitions.get(to)!.guard?.(next) === false) return false;
    this.currState?.exit();
    this.currState = next;
    next.enter();
    return true;
  }

  update() {
    this.currState?.udpate();
  }
}
