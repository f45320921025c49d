import { Scene_data } from '../base/Scene_data';
import { LoaderThread } from './LoaderThread';
import { BYTE_TYPE, IMG_TYPE, XML_TYPE, type LoadInfo } from './LoadInfo';

type Answer<T> = (data: T | null, info?: unknown) => void;

let instance: LoadManager | undefined;

/** Fetches the engine's files, five at a time and in the order asked. It keeps none of them. */
export class LoadManager {
  static readonly BYTE_TYPE = BYTE_TYPE;
  static readonly XML_TYPE = XML_TYPE;
  static readonly IMG_TYPE = IMG_TYPE;

  /** By address below the engine root: the address to fetch instead. */
  _versions: Record<string, string> | null = null;
  readonly _loadThreadList = Array.from({ length: 5 }, () => new LoaderThread(() => this.loadWaitList()));
  readonly _waitLoadList: LoadInfo[] = [];

  static getInstance() {
    return (instance ??= new LoadManager());
  }

  getVersion(key: string) {
    return this._versions?.[key] || key;
  }

  /** Answers with nothing when the file can't be had; asking again tries again. */
  load(
    url: string,
    type: typeof BYTE_TYPE,
    fun: Answer<ArrayBuffer>,
    info?: unknown,
    progress?: LoadInfo['progressFun'],
  ): void;
  load(
    url: string,
    type: typeof XML_TYPE,
    fun: Answer<string>,
    info?: unknown,
    progress?: LoadInfo['progressFun'],
  ): void;
  load(url: string, type: typeof IMG_TYPE, fun: Answer<ImageBitmap>, info?: unknown): void;
  load(
    url: string,
    type: number,
    fun: LoadInfo['fun'],
    info?: unknown,
    progressFun?: LoadInfo['progressFun'],
  ) {
    const root = Scene_data.fileRoot;
    const address = root ? root + this.getVersion(url.replace(root, '')) : url;
    this._waitLoadList.push({ url: address, type, fun, info, progressFun });
    this.loadWaitList();
  }

  /** Whether a file that is asked for now is fetched at once. */
  get isFree(): boolean {
    return this._loadThreadList.some(({ idle }) => idle);
  }

  /** Hands the oldest waiting file to the first idle slot. */
  loadWaitList() {
    const slot = this._loadThreadList.find(({ idle }) => idle);
    const next = slot && this._waitLoadList.shift();
    if (next) slot.load(next);
  }
}
