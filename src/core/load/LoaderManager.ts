import { Global } from '../Global';
import { removeFrom } from '../helpers/lists';
import { pageSetting } from '../page';

export const ALL_DATA = 'assets/data/all.data';

/** Loads files in their present version, and gives the memory of pictures back at a set time. */
export class LoaderManager {
  /** When the pictures of an address may go, in server time. */
  static readonly times = new Map<string, number>();
  /** Addresses whose pictures go next, the oldest first. */
  static readonly delayClearUrl: string[] = [];

  static setCleanTime(url: string, keep = 60_000) {
    removeFrom(this.delayClearUrl, url);
    this.times.set(url, Global.currentTime + keep);
  }

  /** The address with the version of its file; the kit's loader asks for every file through it. */
  static getVersion(this: void, url: string): string {
    const version = Global.versions[`/${url.toLowerCase()}`];
    if (!version) return `${url}?v=${Global.version}`;
    // Some hosts keep files by name alone.
    if (url === ALL_DATA && pageSetting('allDataLoadType') === '1') {
      return `assets/data/all${version}.data?v=${Global.version}`;
    }
    return `${url}?v=${version}`;
  }
}
