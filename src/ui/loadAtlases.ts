import { EventEnum } from '../core/EventEnum';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { Trace } from '../core/Trace';
import { loader } from '../kit/load/Loader';
import type { AtlasFile } from '../kit/stage/AtlasFile';
import { UiModel } from './UiModel';

/** Tells the player that something could not be loaded. The next try loads it again. */
export function tellLoadFailed() {
  Global.model.tips.showCommonTip('资源加载失败，请检查网络后重试');
}

/** Lets the player see that something is on its way: tells how much, whenever that changes. */
function telling(event: 'WINDOWS_LOADING' | 'WINDOWS_ASKING') {
  let waiting = 0;
  return async <T>(work: Promise<T>): Promise<T> => {
    MessageManager.event(event, ++waiting);
    try {
      return await work;
    } finally {
      MessageManager.event(event, --waiting);
    }
  };
}

const whileLoading = telling(EventEnum.WINDOWS_LOADING);
/** For what the server is to tell. */
export const whileAsking = telling(EventEnum.WINDOWS_ASKING);

/**
 * Loads atlases and answers whether all are there; the player is told when one is missing. Nothing when there is
 * nothing to wait for.
 */
export function loadAtlases(addresses: readonly string[]): Promise<boolean> | undefined {
  const missing = addresses.flatMap((one) => [one, ...restOf(one)]).filter((address) => !loader.has(address));
  if (!missing.length) return undefined;
  return whileLoading(loader.load(missing, { type: 'atlas' })).then((atlases) => {
    const complete = atlases.every((atlas) => atlas);
    if (!complete) tellLoadFailed();
    return complete;
  });
}

/** The atlas with what another keeps apart for later, once that one is there: those that load with the game have one. */
export function restOf(address: string): string[] {
  const atlas = loader.get(address) as AtlasFile | undefined;
  return atlas?.rest ? [UiModel.UI_PATH + atlas.rest] : [];
}

/** Fetches code that comes on first use. When it does not arrive, the player is told and there is nothing. */
export function loadCode<T>(load: () => Promise<T>, what: string): Promise<T | undefined> {
  return whileLoading(load()).catch((error: unknown) => {
    Trace.error(`The code of ${what} did not arrive`, error);
    tellLoadFailed();
    return undefined;
  });
}
