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
  /** Runs in the page with all objects that have that prototype. The search collects the garbage first. */
  const withAll = async <A, T>(prototype: () => Promise<A>, work: (all: A[]) => Promise<T>): Promise<T> => {
    const objectGroup = 'stock';
    const expression = `(${prototype})()`;
    const root = await devTools.send('Runtime.evaluate', { expression, awaitPromise: true, objectGroup });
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
  await withAll(cachePrototype, sweep);
  const { counts, census } = await withAll<object, Pick<Stock, 'counts' | 'census'>>(
    async () => Object.prototype,
    count,
  );
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize, backingStorageSize } = await devTools.send('Runtime.getHeapUsage');
  counts.listeners += (await devTools.send('Memory.getDOMCounters')).jsEventListeners;
  await devTools.detach();
  return { counts, census, heap: usedSize, buffers: backingStorageSize };
}

// These run in the page.

type Cache = cache.ResGC<counted.ResCount>;

async function cachePrototype(): Promise<Cache> {
  return (await eyes.load<typeof cache>('/src/kv3d/base/ResGC.ts')).ResGC.prototype;
}

async function sweep(all: Cache[]) {
  const { ResCount } = await eyes.load<typeof counted>('/src/kv3d/base/ResCount.ts');
  const { loader } = await eyes.load<typeof load>('/src/kit/load/Loader.ts');
  const { stage } = await eyes.load<typeof kit>('/src/kit/stage/Stage.ts');
  const caches = all.filter((one) => one._dic);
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

async function count(all: object[]) {
  const { EventDispatcher } = await eyes.load<typeof events>('/src/kit/events/EventDispatcher.ts');
  const { Node } = await eyes.load<typeof display>('/src/kit/display/Node.ts');
  const { stage } = await eyes.load<typeof kit>('/src/kit/stage/Stage.ts');
  const { timer } = await eyes.load<typeof time>('/src/kit/time/Timer.ts');
  const { countWaiting } = await eyes.load<typeof clock>('/src/kv3d/base/TimeUtil.ts');
  const { Object3D } = await eyes.load<typeof placed>('/src/kv3d/base/Object3D.ts');
  const { GameEntity } = await eyes.load<typeof world>('/src/world/entity/GameEntity.ts');
  const { gl } = stage.renderer;
  const kinds = new Map<object, object[]>();
  for (const one of all) {
    // The search also finds the prototypes of classes.
    if (Object.hasOwn(one, 'constructor')) continue;
    const prototype = Object.getPrototypeOf(one);
    if (!kinds.get(prototype)?.push(one)) kinds.set(prototype, [one]);
  }
  const allOf = <T>(type: abstract new (...values: never[]) => T) =>
    [...kinds.values()].flatMap((list) => (list[0] instanceof type ? (list as T[]) : []));
  const glObjects = [
    allOf(WebGLTexture).filter(gl.isTexture, gl),
    allOf(WebGLBuffer).filter(gl.isBuffer, gl),
    allOf(WebGLVertexArrayObject).filter(gl.isVertexArray, gl),
    allOf(WebGLProgram).filter(gl.isProgram, gl),
    allOf(WebGLShader).filter(gl.isShader, gl),
    allOf(WebGLFramebuffer).filter(gl.isFramebuffer, gl),
    allOf(WebGLRenderbuffer).filter(gl.isRenderbuffer, gl),
  ];
  const counts: Counts = {
    glObjects: glObjects.flat().length,
    listeners: allOf(EventDispatcher).flatMap(({ listeners }) => [...listeners.values()].flat()).length,
    timers: timer.entries.length + countWaiting(),
    nodes: allOf(Node).length,
    entities: allOf(GameEntity).length,
    objects3d: allOf(Object3D).length,
  };

  const RARE = 20;
  const census: Record<string, number> = {};
  const add = (name: string, count: number) => count && (census[name] = (census[name] ?? 0) + count);
  const lengthOf = (value: unknown) => {
    if (value instanceof Map || value instanceof Set) return value.size;
    if (Array.isArray(value)) return value.length;
    return value instanceof Object && value.constructor === Object ? Object.keys(value).length : 0;
  };
  const addLists = (name: string, owner: object) => {
    for (const [field, { value }] of Object.entries(Object.getOwnPropertyDescriptors(owner)))
      add(`${name}.${field}`, lengthOf(value));
  };
  for (const [{ constructor: type }, list] of kinds) {
    add(type.name, list.length);
    if (list.length > RARE || list[0] === window || ArrayBuffer.isView(list[0])) continue;
    for (const one of list) addLists(type.name, one);
  }
  for (const type of allOf(Function)) if (Object.hasOwn(type, 'prototype')) addLists(type.name, type);
  return { counts, census };
}
