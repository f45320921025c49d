import { Browser } from '../kit/host/Browser';

/** What the client knows of the host it runs in. */
export class PlatformUtils {
  /** Every host, desktop browsers included, gets the phone's layout and windows. */
  static readonly onPC = false;

  /** The native app shell that hosts the page puts its bridge there. */
  static get nativeShell(): unknown {
    return Browser.nativeShell;
  }

  static get isNative(): boolean {
    return this.nativeShell != null;
  }

  static get onIos(): boolean {
    return Browser.onIOS;
  }

  /** A page opened from the disk or from the developer's own machine by name. */
  static get isDevelop(): boolean {
    const { protocol, hostname } = globalThis.location ?? {};
    return protocol === 'file:' || hostname === 'localhost';
  }

  /**
   * Browsers on a real server get the version of every file from "vs.tbl": without it they keep the old ones after an
   * update. The native shell has its files with it.
   */
  static get needLoadVsTbl(): boolean {
    return !this.isNative && !this.isDevelop;
  }

  /** Where the native shell found the page. */
  static get presetUrl(): string {
    return (this.nativeShell as { presetUrl?: string } | undefined)?.presetUrl ?? '';
  }

  /** This machine or one in the same private network, by the host name of an address. */
  static isLocalHost(hostname: string): boolean {
    return (
      this.isLoopback(hostname) ||
      /^(10(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})$/.test(hostname)
    );
  }

  static isLoopback(hostname: string): boolean {
    return /^(localhost|127(\.\d+){3}|\[::1\])$/.test(hostname);
  }
}
