import { LoaderThread } from '../res/LoaderThread';
import type { LoadInfo } from '../res/LoadInfo';

type File = Uint8Array | (() => unknown);

/** Serves the engine's files out of memory; a function makes the file anew each time. Returns what was asked for. */
export function serveFiles(files: Record<string, File | undefined>) {
  const asked: string[] = [];
  LoaderThread.prototype.load = function (this: LoaderThread, info: LoadInfo) {
    this.idle = false;
    this._loadInfo = info;
    this._url = info.url;
    asked.push(info.url);
    void Promise.resolve().then(async () => {
      const file = files[info.url];
      if (!file) this.loadError('missing');
      else this.complete(typeof file === 'function' ? await file() : file.slice().buffer);
    });
  };
  return asked;
}

/** A picture of one colour with some stripes. */
export function picture(colour: string, size = 64) {
  return () => {
    const canvas = new OffscreenCanvas(size, size);
    const ctx = canvas.getContext('2d')!;
    ctx.fillStyle = colour;
    ctx.fillRect(0, 0, size, size);
    ctx.fillStyle = '#00000030';
    for (let y = 0; y < size; y += 8) ctx.fillRect(0, y, size, 4);
    return createImageBitmap(canvas);
  };
}
