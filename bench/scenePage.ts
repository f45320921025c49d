// What the pages share that draw one scene with the client's engine and with another.

const WARM_UP = 60;
const MEASURED = 240;
export const [width, height] = [1280, 720];

/** A page may have put a clock of its own in the place of `performance.now`. */
export const realNow = () => Performance.prototype.now.call(performance);

export interface Scene {
  gl: WebGL2RenderingContext;
  frame(number: number): void;
}

export function canvas() {
  const element = Object.assign(document.createElement('canvas'), { width, height });
  document.body.replaceChildren(element);
  return element;
}

export const nextFrame = () => new Promise(requestAnimationFrame);

/** Counts the calls of one frame, and then takes all wrappers off the context. */
export function glCalls({ gl, frame }: Scene) {
  let calls = 0;
  const prototype = Object.getPrototypeOf(gl) as Record<string, unknown>;
  for (const name of Object.getOwnPropertyNames(prototype)) {
    const { value } = Object.getOwnPropertyDescriptor(prototype, name)!;
    if (typeof value !== 'function') continue;
    Object.assign(gl, {
      [name]: (...args: unknown[]) => {
        calls++;
        return value.apply(gl, args);
      },
    });
  }
  frame(0);
  for (const name of Object.keys(gl)) Reflect.deleteProperty(gl, name);
  return calls;
}

/** The middle of many frames' script times. */
export async function scriptTime(scene: Scene) {
  const times: number[] = [];
  for (let i = 0; i < WARM_UP + MEASURED; i++) {
    await nextFrame();
    const start = realNow();
    scene.frame(i);
    if (i >= WARM_UP) times.push(realNow() - start);
  }
  return times.sort((a, b) => a - b)[MEASURED / 2]!;
}
