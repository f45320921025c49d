/*
 * Runs queued start-up steps one at a time: a step's COMPLETE calls `next`, which destroys it and
 * starts the following one with the same parameters. When the queue is empty, the queue reports
 * its own COMPLETE. Steps have to be added before `startup`, which fixes the total that progress
 * is divided by.
 */
import { Trace } from '../../core/Trace';
import { BaseInitiator, InitiatorEvent } from './BaseInitiator';

/** Runs the steps of the start-up strictly one after another. */
export class FQApp extends BaseInitiator {
  private readonly _waiting: BaseInitiator[] = [];
  private _current: BaseInitiator | undefined;
  private _total = 0;

  override get name() {
    return 'FQApp';
  }

  addInitiator(initiator: BaseInitiator) {
    if (this._waiting.includes(initiator)) throw '重复添加Initiator';
    initiator.on(InitiatorEvent.COMPLETE, this, this.next);
    initiator.on(InitiatorEvent.PROGRESS, this, this.progressed);
    initiator.on(InitiatorEvent.ERROR, this, this.failed);
    this._waiting.push(initiator);
  }

  override startup(parameters: readonly unknown[]) {
    super.startup(parameters);
    this._total = this._waiting.length;
    this.next();
  }

  override destroy() {
    this._waiting.length = 0;
    super.destroy();
  }

  private next() {
    const done = this._current;
    if (done) {
      Trace.log(`${done.name}Complete`);
      done.destroy();
    }
    this._current = this._waiting.shift();
    if (this._current) this._current.startup(this.parameters ?? []);
    else this._allComplete();
  }

  private progressed(fraction: number) {
    // With three steps and one still waiting, 3 - 1 - 1 = 1 is finished; the running step's 0.5 is
    // passed on as (1 + 0.5) / 3 = 0.5.
    const finished = this._total - this._waiting.length - 1;
    this.event(InitiatorEvent.PROGRESS, (finished + fraction) / this._total);
  }

  private failed(message: string) {
    this.event(InitiatorEvent.ERROR, `启动时发生错误：${this._current?.name}-${message}`);
  }
}
