import type { GameEntity } from '../entity/GameEntity';

export const Status = { SUCCESS: 1, FAILURE: 2, RUNNING: 3 } as const;
export type Status = (typeof Status)[keyof typeof Status];
export const { SUCCESS, FAILURE, RUNNING } = Status;

/** One pass through a tree. */
export interface Tick {
  /** Whose tree it is. */
  readonly target: GameEntity;
  /** Counts the passes. */
  readonly count: number;
  /** Milliseconds of server time. */
  readonly time: number;
}

/** A question or a step of work. No status counts as failure. */
export type BehaviorNode = (tick: Tick) => Status | undefined;

/** Nodes keep their state in their closures, so each entity needs a tree of its own. */
export class BehaviorTree {
  private _tick: { -readonly [K in keyof Tick]: Tick[K] } | undefined;

  constructor(private readonly _root: BehaviorNode) {}

  tick(target: GameEntity, time: number): Status {
    const tick = (this._tick ??= { target, count: 0, time });
    tick.count++;
    tick.time = time;
    return this._root(tick) ?? FAILURE;
  }
}

export const statusOf = (holds: unknown): Status => (holds ? SUCCESS : FAILURE);

/** Goes from child to child while they answer `goOn`. */
function composite(goOn: Status, remembers: boolean, children: readonly BehaviorNode[]): BehaviorNode {
  let running = 0;
  let runningAt = -1;
  return (tick) => {
    // Left out of a pass, it was interrupted and begins anew.
    const first = remembers && runningAt === tick.count - 1 ? running : 0;
    for (let i = first; i < children.length; i++) {
      const status = children[i](tick) ?? FAILURE;
      if (status === goOn) continue;
      running = i;
      runningAt = status === RUNNING ? tick.count : -1;
      return status;
    }
    return goOn;
  };
}

/** All in turn, until one does not succeed. Each pass begins with the first. */
export const sequence = (...children: BehaviorNode[]) => composite(SUCCESS, false, children);
/** The first that does not fail. Each pass begins with the first, so an earlier one interrupts a later one. */
export const priority = (...children: BehaviorNode[]) => composite(FAILURE, false, children);
/** Like `sequence`, but it goes on with the child that was running. */
export const memSequence = (...children: BehaviorNode[]) => composite(SUCCESS, true, children);

export function inverter(child: BehaviorNode): BehaviorNode {
  return (tick) => {
    const status = child(tick);
    return status === RUNNING ? RUNNING : statusOf(status !== SUCCESS);
  };
}

/** For what searches a way or sends a message: after a success, it succeeds for a while without asking its child. */
export function atMostEvery(period: number, child: BehaviorNode): BehaviorNode {
  let last = -Infinity;
  return (tick) => {
    if (Math.abs(tick.time - last) < period) return SUCCESS;
    const status = child(tick);
    if (status === SUCCESS) last = tick.time;
    return status;
  };
}
