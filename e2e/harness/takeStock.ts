// Counts what a page holds, in its whole heap: also what is no longer on the stage but was never let go.
import type * as display from '../../src/kit/display/Node';
import type * as events from '../../src/kit/events/EventDispatcher';
import type * as load from '../../src/kit/load/Loader';
import type * as kit from '../../src/kit/stage/Stage';
import type * as time from '../../src/kit/time/Timer';
import type * as placed from '../../src/kv3d/base/Object3D';
import type * as counted from '../../src/kv3d/base/ResCount';
import type * as cache from '../../src/kv3d/base/ResGC';
import type * as clock from '../../src/kv3d/base/TimeUtil';
import type * as world from '../../src/world/entity/GameEntity';
import type { Player } from '../Player';

export interface Counts {
  /** Textures, buffers, programs and the like that have not been deleted. */
  glObjects: number;
  /** On the event bus, on every node and on the document. */
  listeners: number;
  /** The stage's and the 3D engine's. */
  timers: number;
  nodes: number;
  entities: number;
  objects3d: number;
}

export interface Stock {
  counts: Counts;
  /** Bytes of objects and compiled code, and of array buffers. */
  heap: number;
  buffers: number;
  /** How many objects each class has; and for the rare ones, how long their lists are: "EntityMgr.list". */
  census: Record<string, number>;
}

/** Caches are swept first, as they would be within minutes: what is counted is what would stay. */
export async function takeStock({ page }: Player): Promise<Stock> {
  const devTools = await page.context().newCDPSession(page);
  /** The search collects the garbage first. */
  const withAllObjects = async <T>(work: (all: object[]) => Promise<T>): Promise<T> => {
    const objectGroup = 'stock';
    const root = await devTools.send('Runtime.evaluate', { expression: 'Object.prototype', objectGroup });
    const { objects } = await devTools.send('Runtime.queryObjects', {
      prototypeObjectId: root.result.objectId!,
      objectGroup,
    });
    const { result, exceptionDetails } = await devTools.send('Runtime.callFunctionOn', {
      objectId: objects.objectId,
      functionDeclaration: `function () { return (${work})(this); }`,
      awaitPromise: true,
      returnByValue: true,
    });
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
    await devTools.send('Runtime.releaseObjectGroup', { objectGroup });
    return result.value;
  };
  await withAllObjects(sweep);
  const { counts, census } = await withAllObjects(count);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize, backingStorageSize } = await devTools.send('Runtime.getHeapUsage');
  counts.listeners += (await devTools.send('Memory.getDOMCounters')).jsEventListeners;
  await devTools.detach();
  return { counts, census, heap: usedSize, buffers: backingStorageSize };
}

/** Runs in the page. */
async function sweep(all: object[]) {
  const { ResGC } = await eyes.load<typeof cache>('/src/kv3d/base/ResGC.ts');
  const { ResCount } = await eyes.load<typeof counted>('/src/kv3d/base/ResCount.ts');
  const { loader } = await eyes.load<typeof load>('/src/kit/load/Loader.ts');
  const { stage } = await eyes.load<typeof kit>('/src/kit/stage/Stage.ts');
  const caches = all.filter((one) => one instanceof ResGC).filter((one) => one._dic);
  // What one cache destroys may have been the last user of something in another.
  for (let pass = 0; pass < ResCount.GCTime * caches.length; pass++) for (const one of caches) one.gc();
  loader.releaseUnused();
  const { gc } = stage.renderer;
  const { maxUnusedTime } = gc;
  // All that the next frame does not draw.
  const since = performance.now();
  await eyes.picture();
  gc.maxUnusedTime = performance.now() - since + 1;
  gc.run();
  gc.maxUnusedTime = maxUnusedTime;
}

/** Runs in the page. */
async function count(all: object[]) {
  const { EventDispatcher } = await eyes.load<typeof events>('/src/kit/events/EventDispatcher.ts');
  const { Node } = await eyes.load<typeof display>('/src/kit/display/Node.ts');
  const { stage } = await eyes.load<typeof kit>('/src/kit/stage/Stage.ts');
  const { timer } = await eyes.load<typeof time>('/src/kit/time/Timer.ts');
  const { countWaiting } = await eyes.load<typeof clock>('/src/kv3d/base/TimeUtil.ts');
  const { Object3D } = await eyes.load<typeof placed>('/src/kv3d/base/Object3D.ts');
  const { GameEntity } = await eyes.load<typeof world>('/src/world/entity/GameEntity.ts');
  const { gl } = stage.renderer;
  const isInGl = (one: object) =>
    (one instanceof WebGLTexture && gl.isTexture(one)) ||
    (one instanceof WebGLBuffer && gl.isBuffer(one)) ||
    (one instanceof WebGLVertexArrayObject && gl.isVertexArray(one)) ||
    (one instanceof WebGLProgram && gl.isProgram(one)) ||
    (one instanceof WebGLShader && gl.isShader(one)) ||
    (one instanceof WebGLFramebuffer && gl.isFramebuffer(one)) ||
    (one instanceof WebGLRenderbuffer && gl.isRenderbuffer(one));
  // The search also finds the prototypes of classes.
  const made = all.filter((one) => !Object.hasOwn(one, 'constructor'));
  const census: Record<string, number> = {};
  const add = (name: string, count: number) => (census[name] = (census[name] ?? 0) + count);
  const classOf = (one: object) => `${Object.getPrototypeOf(one)?.constructor?.name}`;
  for (const one of made) add(classOf(one), 1);
  const RARE = 20;
  for (const one of made) {
    const isClass = typeof one === 'function' && Object.hasOwn(one, 'prototype');
    if (!isClass && (census[classOf(one)] > RARE || ArrayBuffer.isView(one) || one === window)) continue;
    for (const [field, { value }] of Object.entries(Object.getOwnPropertyDescriptors(one))) {
      if (!value || typeof value !== 'object') continue;
      const isRecord = ['Object', 'undefined'].includes(classOf(value));
      const size =
        value instanceof Map || value instanceof Set
          ? value.size
          : Array.isArray(value)
            ? value.length
            : isRecord
              ? Object.keys(value).length
              : 0;
      if (size) add(`${isClass ? one.name : classOf(one)}.${field}`, size);
    }
  }
  const lists = made.flatMap((one) => (one instanceof EventDispatcher ? [...one.listeners.values()] : []));
  const counts: Counts = {
    glObjects: made.filter(isInGl).length,
    listeners: lists.flat().length,
    timers: timer.entries.length + countWaiting(),
    nodes: made.filter((one) => one instanceof Node).length,
    entities: made.filter((one) => one instanceof GameEntity).length,
    objects3d: made.filter((one) => one instanceof Object3D).length,
  };
  return { counts, census };
}
