// Runs in the game's page, for battle.ts. It is sent there as text, so it imports only types.
import type * as log from '../src/core/Trace';
import type * as kit from '../src/kit/stage/Stage';
import type * as time from '../src/kit/time/Timer';
import type * as engine from '../src/kv3d/scene/StageView';
import type * as net from '../src/net/ClientSocket';
import type * as world from '../src/world/SystemMgr';
import type { Script } from './battleScript';

export interface Battle {
  /** Plays on. Times are milliseconds: of each frame, and of each part in all of them. */
  play(frames: number): Promise<{ times: number[]; parts: Record<string, number>; drawCalls: number }>;
  /** The same without looking at the clock, which takes memory itself. */
  playUntimed(frames: number): Promise<void>;
}

/** Takes over the page's frames and its clock: a frame is a 60th of a second, however long it takes. */
export async function joinBattle(script: Script) {
  const FRAME = 1000 / 60;
  const { stage } = await eyes.load<typeof kit>('/src/kit/stage/Stage.ts');
  const { timer } = await eyes.load<typeof time>('/src/kit/time/Timer.ts');
  const { StageView } = await eyes.load<typeof engine>('/src/kv3d/scene/StageView.ts');
  const { ClientSocket } = await eyes.load<typeof net>('/src/net/ClientSocket.ts');
  const { SystemMgr } = await eyes.load<typeof world>('/src/world/SystemMgr.ts');
  const { Trace } = await eyes.load<typeof log>('/src/core/Trace.ts');
  // As for players: only a developer's page logs every message.
  Trace.isLocal = false;
  stage.stop();
  // The harness counts frames to see that the page lives, and each takes memory.
  eyes.pass = (frames) => new Promise((done) => setTimeout(done, frames * FRAME));
  const realNow = performance.now.bind(performance);
  let now = realNow();
  let frameBegan = now;
  let isTimed = true;
  // A slow frame must not run into the next: the clock would go back. Where memory is weighed, it stands still during a
  // frame: two numbers for each look would be twice what the real one takes.
  performance.now = () => (isTimed ? now + Math.min(realNow() - frameBegan, FRAME) : now);

  // Every call is made, but with nothing to fill in: without a graphics card the same processor would draw.
  const { gl } = stage.renderer;
  // The harness has functions of its own in their places, which take time and memory: those of a new page are clean.
  const clean = document.body.appendChild(document.createElement('iframe'));
  clean.hidden = true;
  const { clear, drawElements, drawElementsInstanced } = (clean.contentWindow as typeof globalThis & Window)
    .WebGL2RenderingContext.prototype;
  gl.clear = clear;
  let drawCalls = 0;
  gl.drawElements = (mode, _count, type, offset) => (
    drawCalls++,
    drawElements.call(gl, mode, 0, type, offset)
  );
  gl.drawElementsInstanced = (mode, _count, type, offset, instances) => (
    drawCalls++,
    drawElementsInstanced.call(gl, mode, 0, type, offset, instances)
  );

  const spent = { messages: 0, timers: 0, systems: 0, drawing: 0, scene3d: 0 };
  function clock(owner: object, method: string, part: keyof typeof spent) {
    const call: (argument: unknown) => void = Reflect.get(owner, method);
    Reflect.set(owner, method, function (this: unknown, argument: unknown) {
      if (!isTimed) return call.call(this, argument);
      const start = realNow();
      call.call(this, argument);
      spent[part] += realNow() - start;
    });
  }
  clock(timer, 'update', 'timers');
  clock(SystemMgr.prototype, 'run', 'systems');
  clock(stage, 'draw', 'drawing');
  clock(StageView.prototype, 'renderSubmit', 'scene3d');

  const messages = script.map((list) => list.map(([id, body]) => ({ id, body: Uint8Array.from(body) })));
  let next = 0;
  let times: number[] = [];
  function frame() {
    now += FRAME;
    frameBegan = realNow();
    const due = messages[next++];
    for (let i = 0; i < due.length; i++) ClientSocket.websocket['handle'](due[i].id, due[i].body);
    if (isTimed) spent.messages += realNow() - frameBegan;
    stage.frame(now);
    if (isTimed) times.push(realNow() - frameBegan);
  }
  const playFrames = (frames: number) =>
    new Promise<void>((done) => {
      const turn = () => {
        frame();
        if (--frames) requestAnimationFrame(turn);
        else done();
      };
      requestAnimationFrame(turn);
    });

  const battle: Battle = {
    async play(frames) {
      drawCalls = spent.messages = spent.timers = spent.systems = spent.drawing = spent.scene3d = 0;
      [isTimed, times] = [true, []];
      await playFrames(frames);
      const parts = {
        messages: spent.messages,
        'entities, casts and bullets': spent.systems,
        'timers, tweens and numbers': spent.timers - spent.systems,
        '2D stage': spent.drawing - spent.scene3d,
        '3D scene': spent.scene3d,
      };
      return { times, parts, drawCalls };
    },
    playUntimed(frames) {
      isTimed = false;
      return playFrames(frames);
    },
  };
  Object.assign(window, { battle });
}
