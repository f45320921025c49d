import { guard, logProblem } from '../base/log';
import { IMG_TYPE, XML_TYPE, type LoadInfo } from './LoadInfo';

/**
 * Milliseconds before each further attempt at a file that the network has lost. Together they outlast a phone's way from
 * one network to the next: what is given up here is missing until somebody asks for it anew.
 */
const PAUSES = [500, 1000, 2000, 4000, 8000];
/** Milliseconds of silence after which an attempt counts as lost: it would hold its slot for minutes. */
const SILENCE = 30_000;

/**
 * Fetches one file at a time. A host without HTTP requests puts its own `load` into the prototype, which
 * sets `idle`, `_loadInfo` and `_url` as this one does and ends with `complete` or `loadError`.
 */
export class LoaderThread {
  idle = true;
  _loadInfo: LoadInfo | null = null;
  _url = '';

  /** `free` runs whenever the slot can take the next file. */
  constructor(private _free: () => void) {}

  load(info: LoadInfo) {
    this.idle = false;
    this._loadInfo = info;
    this._url = info.url;
    this.attempt(info);
  }

  private attempt(info: LoadInfo, losses = 0) {
    const request = new XMLHttpRequest();
    request.open('GET', info.url);
    request.responseType = info.type === XML_TYPE ? 'text' : info.type === IMG_TYPE ? 'blob' : 'arraybuffer';
    let silence: ReturnType<typeof setTimeout> | undefined;
    const listen = () => {
      clearTimeout(silence);
      silence = setTimeout(() => request.abort(), SILENCE);
    };
    const lost = (reason: string) => {
      if (losses < PAUSES.length) setTimeout(() => this.attempt(info, losses + 1), PAUSES[losses]);
      else this.loadError(reason);
    };
    request.onload = () => {
      const { status } = request;
      if (status >= 500) lost(`status ${status}`);
      // Files of a native shell come with the status 0.
      else if (status !== 200 && status !== 0) this.loadError(`status ${status}`);
      else if (info.type === IMG_TYPE) void this.decode(request.response as Blob);
      else this.complete(request.response);
    };
    request.onerror = () => lost('no connection');
    request.onabort = () => lost('no answer');
    request.onloadend = () => clearTimeout(silence);
    request.onprogress = ({ loaded, total }) => {
      listen();
      info.progressFun?.(total ? loaded / total : 0);
    };
    listen();
    request.send();
  }

  /** Answers with nothing, and frees the slot. */
  loadError(reason: unknown = 'not loaded') {
    logProblem(this._url, reason);
    this.complete(null);
  }

  async decode(file: Blob) {
    let picture: ImageBitmap;
    try {
      // Exactly as painted: the shaders do their own multiplying by alpha.
      const options = { premultiplyAlpha: 'none', colorSpaceConversion: 'none' } as const;
      picture = await createImageBitmap(file, options);
    } catch (error) {
      this.loadError(error);
      return;
    }
    this.complete(picture);
  }

  /** Hands the file over, and frees the slot. */
  complete(data: unknown) {
    const { fun, info } = this._loadInfo!;
    guard(this._url, fun, data as never, info);
    this.idle = true;
    this._loadInfo = null;
    this._free();
  }
}
