import { createStage, type Stage } from '../stage/Stage';
import { timer } from '../time/Timer';

/** In milliseconds; no test file runs that long. */
const AHEAD = 1e6;

let shared: Promise<Stage> | undefined;

/** One stage for all tests of a file, at its design size. Frames run only when a test says so. */
export function testStage(): Promise<Stage> {
  shared ??= (async () => {
    // The timer takes the later of frame time and page time. So a busy machine's pauses never count.
    timer.update(AHEAD);
    document.body.style.margin = '0';
    const canvas = document.body.appendChild(document.createElement('canvas'));
    const stage = await createStage({ canvas, designWidth: 1280, designHeight: 720 });
    // A test presses what it has just opened.
    stage.pointer.isTooEarly = () => false;
    return stage;
  })();
  return shared;
}

interface Press {
  x: number;
  y: number;
  finger?: number;
  touch?: boolean;
}

/** Sends pointer events as the browser would, at stage coordinates. */
export function pointer(stage: Stage) {
  const send = (
    type: string,
    { x, y, finger = 0, touch = false }: Press,
    buttons = Number(!/up|cancel/.test(type)),
    time = performance.now(),
  ) => {
    const scale = parseFloat(stage.canvas.style.width) / stage.width;
    const event = new PointerEvent(type, {
      pointerId: finger + 1,
      pointerType: touch ? 'touch' : 'mouse',
      clientX: x * scale,
      clientY: y * scale,
      buttons,
      bubbles: true,
    });
    Object.defineProperty(event, 'timeStamp', { value: time });
    stage.canvas.dispatchEvent(event);
  };
  return {
    down: (press: Press) => send('pointerdown', press),
    move: (press: Press) => send('pointermove', press),
    /** Moves with no button held. */
    hover: (place: Press) => send('pointermove', place, 0),
    up: (press: Press) => send('pointerup', press),
    /** The system takes the finger away: for a gesture of its own, or a call. */
    cancel: (press: Press) => send('pointercancel', press),
    /** A click by itself, however fast the test is. */
    click(press: Press) {
      stage.pointer['_lastClick'] = undefined;
      send('pointerdown', press);
      send('pointerup', press);
    },
    /** The second half follows after so many milliseconds, however slow the machine. */
    doubleClick(first: Press, second = first, pause = 0) {
      const now = performance.now();
      [first, second].forEach((press, i) => {
        send('pointerdown', press, 1, now + i * pause);
        send('pointerup', press, 0, now + i * pause);
      });
    },
    drag(from: Press, to: Press, steps = 5) {
      send('pointerdown', from);
      for (let i = 1; i <= steps; i++) {
        const x = from.x + ((to.x - from.x) * i) / steps;
        const y = from.y + ((to.y - from.y) * i) / steps;
        send('pointermove', { ...to, x, y });
      }
      send('pointerup', to);
    },
  };
}
