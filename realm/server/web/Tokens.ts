import { randomBytes } from 'node:crypto';
import { MINUTE } from '../../../src/core/timeUnits';

/** Milliseconds. */
const LIFE = MINUTE;

interface Admission {
  account: string;
  serverId: string;
  until: number;
}

/** What the login web server hands out and the game server asks for: each admits its account once. */
export class Tokens {
  private readonly given = new Map<string, Admission>();

  give(account: string, serverId: string): string {
    for (const [token, { until }] of this.given) if (until < Date.now()) this.given.delete(token);
    const token = randomBytes(16).toString('hex');
    this.given.set(token, { account, serverId, until: Date.now() + LIFE });
    return token;
  }

  take(token: string): Admission | undefined {
    const admission = this.given.get(token);
    this.given.delete(token);
    return admission && admission.until >= Date.now() ? admission : undefined;
  }
}
