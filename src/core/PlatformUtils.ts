import { pageValue } from './page';

/** What the client knows of the host it runs in. */
export class PlatformUtils {
  /** Every host, desktop browsers included, gets the phone's layout and windows. */
  static readonly onPC = false;

  /** The native app shell that hosts the page puts its bridge there. */
  static get nativeShell(): unknown {
    return pageValue('nativeShell');
  }

  static get isNative(): boolean {
    return this.nativeShell != null;
  }

  static get onIos(): boolean {
    const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
    // An iPad calls itself a Macintosh; no Macintosh has a touch screen.
    return /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && maxTouchPoints > 1);
  }

  /** A page opened from the disk or from the developer's own machine by name. */
  static get isDevelop(): boolean {
    const { protocol, hostname } = globalThis.location ?? {};
    return protocol === 'file:' || hostname === 'localhost';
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
