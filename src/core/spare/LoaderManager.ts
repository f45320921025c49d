import type { ByteStream } from '../../kit/bytes/ByteStream';
import { loader, type LoadItem, type LoadOptions } from '../../kit/load/Loader';
import { Global } from '../Global';
import { LoaderManager as Used } from '../load/LoaderManager';

export interface KeepOptions extends LoadOptions<never> {
  /** Gives its pictures' memory back a minute after the last use. */
  clearLater?: boolean;
}

/** Milliseconds between two looks for pictures whose time is over. */
const SWEEP_PAUSE = 10_000;

/** Shown all the time. */
const NEVER_CLEARED = 'bigImage/GameMain/SubmenuBg.png';

/** `LoaderManager` with those that the game doesn't call. */
export class LoaderManager extends Used {
  private static _prevClearTime = 0;

  static load(
    what: string | readonly (string | LoadItem)[],
    { clearLater, ...options }: KeepOptions = {},
  ): Promise<unknown> {
    const items = typeof what === 'string' ? [what] : what;
    if (clearLater) for (const item of items) this.setCleanTime(typeof item === 'string' ? item : item.url);
    return typeof what === 'string'
      ? loader.load(what, options as LoadOptions<unknown>)
      : loader.load(what, options as LoadOptions<unknown[]>);
  }

  /** Now and then puts what is over, and shown by nobody, into the queue of `checkGC`. */
  static checkCanClear(now: number) {
    if (now - this._prevClearTime < SWEEP_PAUSE) return;
    this._prevClearTime = now;
    for (const [url, time] of this.times) {
      if (time >= Global.currentTime || loader.users(url) > 0) continue;
      this.times.delete(url);
      this.delayClearUrl.push(url);
    }
  }

  /** One address per call, so that no frame has to free much. */
  static checkGC() {
    const url = this.delayClearUrl.shift();
    if (url) this.clearTextureRes(url);
  }

  static clearByHide(url: string) {
    if (url === NEVER_CLEARED) return;
    this.times.delete(url);
    this.clearTextureRes(url);
  }

  static getRes(url: string): unknown {
    return loader.get(url);
  }

  /** Forgets a file; pictures that nobody shows only give their memory back. */
  static clearRes(url: string) {
    const type = loader.loaded.get(url)?.type;
    if ((type === 'image' || type === 'atlas') && !loader.users(url)) this.clearTextureRes(url);
    else loader.clear(url);
  }

  /** Gives the memory of a picture or an atlas back. */
  static clearTextureRes(url: string) {
    loader.releaseTextures(url);
  }

  static cancelLoadByUrl(url: string) {
    loader.cancel(url);
  }

  /** Reads a plain list of versions: the default one, then pairs of file and version. */
  static initVersion(bytes: ByteStream) {
    Global.version = bytes.readString();
    while (bytes.bytesAvailable > 0) {
      const file = bytes.readString();
      Global.versions[file] = Number(bytes.readString());
    }
  }
}
