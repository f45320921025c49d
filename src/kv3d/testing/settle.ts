/*
 * Lets tests wait for asynchronous loading and then empty the shared caches. One helper yields to
 * the event loop by turns and advances the engine's clock; the other runs gc over the singletons,
 * looked up afresh in each round.
 */
import { ResCount } from '../base/ResCount';
import * as TimeUtil from '../base/TimeUtil';
import { MeshDataManager } from '../char/MeshDataManager';
import { EffectFiles } from '../effect/EffectFiles';
import { ProgramManager } from '../gl/ProgramManager';
import { GroupDataManager } from '../res/GroupDataManager';
import { MaterialManager } from '../res/MaterialManager';
import { ObjDataManager } from '../res/ObjDataManager';
import { TextureManager } from '../res/TextureManager';

/** Lets files arrive and be read. */
export async function settle(turns = 40) {
  for (let i = 0; i < turns; i++) {
    // A timer rather than a resolved promise, so that pending promise callbacks run before the
    // clock moves on.
    await new Promise((done) => setTimeout(done));
    TimeUtil.update();
  }
}

export const caches = () => [
  GroupDataManager.getInstance(),
  MeshDataManager.getInstance(),
  EffectFiles.getInstance(),
  ObjDataManager.getInstance(),
  MaterialManager.getInstance(),
  TextureManager.getInstance(),
  ProgramManager.getInstance(),
];

/** As many collection passes as it takes until nothing unused is left. */
export function collect() {
  for (let i = 0; i < ResCount.GCTime * 4; i++) for (const cache of caches()) cache.gc();
}
