/*
 * Loads single clips by address and keeps the decoded ones in a map that the whole module shares,
 * until they are cleared.
 */
import { attempt } from '../../base/log';
import { AnimData } from '../../char/AnimData';
import { LoadManager } from '../../res/LoadManager';
import { decodeClip } from '../files/ClipFile';

const clips = new Map<string, AnimData>();

// Clips from files of their own. Those of a role belong to its mesh.

export function getAnimData(url: string, fun: (clip: AnimData | null) => void) {
  // A cached clip reaches the callback before this function returns; otherwise the callback waits
  // for the loader.
  const cached = clips.get(url);
  if (cached) return fun(cached);
  LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (data) => {
    const clip = data && attempt(url, () => new AnimData(decodeClip(data)));
    // Failures are not kept, so the next request tries again.
    if (clip) clips.set(url, clip);
    fun(clip);
  });
}

export function getAnimDataImmediate(url: string) {
  return clips.get(url);
}

export function clearAnim(url: string) {
  clips.delete(url);
}
