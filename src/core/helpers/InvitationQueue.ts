import { Global } from '../Global';
import { showNotice, hideNotice } from '../notices';

export interface InvitationKind<T> {
  /** The kind of the notice button that shows while some wait. */
  readonly notice: number;
  /** Of the invitations with one key only the first is kept. */
  keyOf(invitation: T): string;
  /** The tip that asks, and what fills it. */
  question(invitation: T): [tip: number, ...values: string[]];
  /** Sends the answer. What he agrees to may still come to nothing, so the others wait on, until `clear`. */
  answer(invitation: T, yes: boolean): void;
}

/** Invitations that wait behind a notice button, and are asked one after another. They never expire. */
export class InvitationQueue<T> {
  private _waiting: T[] = [];

  constructor(private readonly kind: InvitationKind<T>) {}

  add(invitation: T) {
    const key = this.kind.keyOf(invitation);
    if (!this._waiting.some((other) => this.kind.keyOf(other) === key)) this._waiting.push(invitation);
    this.updateButton();
  }

  ask() {
    const [first] = this._waiting;
    if (!first) return;
    const [tip, ...values] = this.kind.question(first);
    Global.model.tips.showTip(tip, (yes) => this.answered(first, yes), ...values);
  }

  /** He is spoken for. */
  clear() {
    this._waiting = [];
    this.updateButton();
  }

  /** Forgets, without an answer, what he doesn't want to be asked. */
  drop(isUnwanted: (invitation: T) => boolean) {
    const left = this._waiting.filter((one) => !isUnwanted(one));
    if (left.length === this._waiting.length) return;
    this._waiting = left;
    this.updateButton();
  }

  private updateButton() {
    if (this._waiting.length) showNotice(this.kind.notice);
    else hideNotice(this.kind.notice);
  }

  private answered(invitation: T, yes: boolean) {
    this._waiting = this._waiting.filter((one) => one !== invitation);
    this.kind.answer(invitation, yes);
    this.updateButton();
    if (!yes) this.ask();
  }
}
