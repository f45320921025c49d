import type { Connection } from '../Connection';
import type { Player } from '../Player';
import { Snapshot } from './Snapshot';

/** Deeds may lead to deeds, but not without end. */
const MOST_ROUNDS = 100;

interface Duties {
  /** Works out what follows from a player's changes. */
  settle(player: Player): void;
  /** Done when all is on the disk; at once, without an answer. */
  save(): Promise<void> | undefined;
  report(error: unknown): void;
}

/**
 * One piece of the realm's work: a client's message, a timer, a call from outside. At its end deeds are told and
 * players settled; then the realm is written, if items or money have changed; and only then do the messages leave.
 */
export class Turn {
  private _isRunning = false;
  private _mustSave = false;
  private _outbox: { to: Connection; frame: Uint8Array; isSure: boolean }[] = [];
  private _isSure = false;
  private readonly _later: (() => void)[] = [];
  private readonly _changed = new Set<Player>();
  /** Of the attempts under way, the innermost last. */
  private readonly _snapshots: Snapshot[] = [];

  constructor(private readonly _duties: Duties) {}

  /** Does work as a turn, or as part of the one under way. */
  run<T>(work: () => T): T {
    if (this._isRunning) return work();
    this._isRunning = true;
    try {
      return work();
    } finally {
      this.finish();
    }
  }

  /** As `run`, but what it throws is reported and stops nobody else. */
  safely(work: () => void) {
    this.run(() => {
      try {
        work();
      } catch (error) {
        this._duties.report(error);
      }
    });
  }

  /** One of several requests of a turn: the next finds it settled. */
  step(work: () => void) {
    this.safely(work);
    this.settle();
  }

  /** Work whose changes wait for the next saving of the period. */
  fleeting(work: () => void) {
    const mustSave = this._mustSave;
    work();
    this.settle();
    this._mustSave = mustSave;
  }

  /** All of a change or none: when it answers false or throws, the data, its messages and its deeds are taken back. */
  attempt(data: readonly object[], change: () => boolean): boolean {
    return this.run(() => {
      const snapshot = new Snapshot();
      for (const part of data) snapshot.note(part);
      const [sent, waiting, mustSave] = [this._outbox.length, this._later.length, this._mustSave];
      this._snapshots.push(snapshot);
      let isDone = false;
      try {
        return (isDone = change());
      } finally {
        this._snapshots.pop();
        if (isDone) this._snapshots.at(-1)?.include(snapshot);
        else {
          snapshot.restore();
          this._outbox = this._outbox.filter(({ isSure }, i) => i < sent || isSure);
          this._later.length = waiting;
          this._mustSave = mustSave;
        }
      }
    });
  }

  /** Data that is about to change becomes part of the attempt under way. */
  guard(data: unknown) {
    this._snapshots.at(-1)?.note(data);
  }

  send(to: Connection, frame: Uint8Array) {
    if (this._isSure && this.isSaid(to, frame)) return;
    if (this._isRunning) this._outbox.push({ to, frame, isSure: this._isSure });
    else to.write(frame);
  }

  /** What `send` is asked for here is not taken back with an attempt. Of several that fail alike, one tells why. */
  regardless(send: () => void) {
    this._isSure = true;
    try {
      send();
    } finally {
      this._isSure = false;
    }
  }

  private isSaid(to: Connection, frame: Uint8Array): boolean {
    return this._outbox.some((one) => one.isSure && one.to === to && Buffer.compare(one.frame, frame) === 0);
  }

  /** Work for when the request under way is done; never, if it was asked for in an attempt that fails. */
  later(work: () => void) {
    this.run(() => this._later.push(work));
  }

  changed(player: Player) {
    this.run(() => this._changed.add(player));
  }

  /** The realm is written before any message of this turn leaves. */
  mustSave() {
    this.run(() => (this._mustSave = true));
  }

  private settle() {
    for (let round = 0; this._later.length || this._changed.size; round++) {
      const later = this._later.splice(0);
      const changed = [...this._changed];
      this._changed.clear();
      if (round === MOST_ROUNDS)
        return this._duties.report(new Error('Deeds lead to each other without end'));
      for (const work of later) this.safely(work);
      for (const player of changed) this.safely(() => this._duties.settle(player));
    }
  }

  private finish() {
    try {
      this.settle();
      // When this fails, now or later, nothing is confirmed.
      const saved = this._mustSave ? this._duties.save() : undefined;
      if (saved) {
        saved.catch(this._duties.report);
        for (const to of new Set(this._outbox.map((one) => one.to))) to.waitFor(saved);
      }
      for (const { to, frame } of this._outbox) to.write(frame);
    } catch (error) {
      for (const { to } of this._outbox) to.close();
      this._duties.report(error);
    } finally {
      this._outbox = [];
      this._mustSave = this._isRunning = false;
    }
  }
}
