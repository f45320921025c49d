import { secretStore } from '../../kit/host/SecretStore';
import { storage } from '../../kit/host/Storage';

const KEY = 'rungameinfo';

interface StoredInfo {
  uid?: string;
  sid?: string;
  /** The password under the browser's own key. */
  secret?: string;
  /** In the clear: records of earlier versions have it. */
  password?: string;
}

/** The account, password and server of the last visit. */
export class RunGameInfo {
  uid?: string;
  password?: string;
  sid?: string;

  private static saving = Promise.resolve();

  /** A browser that cannot protect the password does not keep it. Saves finish in the order they began. */
  static Save({ uid, password, sid }: RunGameInfo): Promise<void> {
    const protecting = password ? secretStore.protect(password) : undefined;
    this.saving = this.saving.then(async () => {
      const stored: StoredInfo = { uid, sid, secret: await protecting };
      storage.set(KEY, JSON.stringify(stored));
    });
    return this.saving;
  }

  /** Whether a page that is loaded anew can log this account in: the browser knows only the one that was used last. */
  static admits(account: string): boolean {
    const { uid, secret, password } = parse(storage.get(KEY));
    return text(uid) === account && !!(secret || password);
  }

  /** An empty record when nothing readable is stored. */
  static async Read(): Promise<RunGameInfo> {
    const info = new RunGameInfo();
    const stored = parse(storage.get(KEY));
    info.uid = text(stored.uid);
    info.sid = text(stored.sid);
    info.password = stored.secret ? await secretStore.reveal(stored.secret) : text(stored.password);
    return info;
  }
}

function parse(json: string | undefined): StoredInfo {
  try {
    return (JSON.parse(json || '{}') as StoredInfo | null) ?? {};
  } catch {
    return {};
  }
}

/** Earlier versions also wrote numbers. */
function text(value: unknown): string | undefined {
  return value == null ? undefined : String(value);
}
