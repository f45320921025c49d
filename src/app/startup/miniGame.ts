import { pageFunction } from '../../core/page';
import { LoaderThread } from '../../kv3d/res/LoaderThread';
import { IMG_TYPE, type LoadInfo } from '../../kv3d/res/LoadInfo';
import { LoginLan } from '../../net/login/LoginLan';
import { offerRetryOrRestart } from '../../net/login/tellPlayer';

/** The chat app's runtime, when it hosts the game: the game's files lie in packages, not on a server. */
export interface MiniGame {
  loadSubpackage(options: { name: string; success: () => void; fail: () => void }): void;
  readFile(options: {
    path: string;
    success: (bytes: ArrayBuffer) => void;
    fail: (reason: unknown) => void;
  }): void;
}

/** Lets the 3D engine read its files from the package. Addresses with a web scheme still go to the network. */
export function adaptEngine(runtime: MiniGame) {
  const { load } = LoaderThread.prototype;
  LoaderThread.prototype.load = function (this: LoaderThread, info: LoadInfo) {
    if (/https?:/.test(info.url)) {
      load.call(this, info);
      return;
    }
    this.idle = false;
    this._loadInfo = info;
    this._url = info.url;
    runtime.readFile({
      path: info.url,
      success: (bytes) => {
        if (info.type === IMG_TYPE) void this.decode(new Blob([bytes]));
        else this.complete(bytes);
      },
      fail: (reason) => this.loadError(reason),
    });
  };
}

/** Loads the game's own package; its start code and ours enter the game when both are ready. */
export function enterSubpackage(runtime: MiniGame) {
  const page = globalThis as { canEnter?: boolean };
  page.canEnter = false;
  runtime.loadSubpackage({
    name: 'subpackage',
    success: () => {
      if (page.canEnter) pageFunction('GameInit')?.();
      page.canEnter = true;
    },
    fail: () => offerRetryOrRestart(LoginLan.DATA_FAILED, () => enterSubpackage(runtime)),
  });
}
