// The page's clock, which moves only when it is told to: a busy machine plays as an idle one. Nothing is drawn.
import { EventEnum } from '../../src/core/EventEnum';
import { Global } from '../../src/core/Global';
import { MessageManager } from '../../src/core/MessageManager';
import { loader } from '../../src/kit/load/Loader';
import { stage } from '../../src/kit/stage/Stage';
import { timer } from '../../src/kit/time/Timer';
import { ClientSocket } from '../../src/net/ClientSocket';
import { AutoReloadLogic } from '../../src/net/login/AutoReloadLogic';
import { MapProxy } from '../../src/world/scene/MapProxy';
import { echo, isVisiting, overhear, pause } from './line';

// Milliseconds
const LONGEST_STEP = 500;
const RECONNECT_STEP = 1;
const LONGEST_WAIT = 120_000;
/** Answers lead to further requests; who fights or walks never stops asking. */
const MOST_ROUNDS = 4;

const realNow = performance.now.bind(performance);
let now = realNow();
let windowsLoading = 0;
let isReconnecting = false;

performance.now = () => now;
stage.stop();
MessageManager.on(EventEnum.WINDOWS_LOADING, null, (waiting) => (windowsLoading = waiting));
MessageManager.on(EventEnum.RESUMED, null, () => (isReconnecting = false));

/** Lets so many milliseconds go by at once. What is under way would be given up: wait for `quiet` first. */
export function pass(time: number) {
  for (let left = time; left > 0; left -= LONGEST_STEP) {
    now += Math.min(left, LONGEST_STEP);
    timer.update(now);
  }
}

/** The connection is about to be cut: there is no quiet until the player is back. */
export function expectReconnect() {
  isReconnecting = true;
  // As if the last cut were long ago: of a server that drops again and again the client asks ever more rarely.
  AutoReloadLogic['_drops'] = 0;
}

export function waitsFor(): string | undefined {
  if (isReconnecting || !Global.isSocketConnect) return 'the connection';
  if (MapProxy.instance.isLoadMap) return 'the map';
  return windowsLoading || loader.isBusy || isVisiting() ? 'files' : undefined;
}

/** Waits until nothing loads, and the realm has answered all. */
export async function quiet() {
  let hasAsked = true;
  const stop = overhear(() => (hasAsked = true));
  const end = realNow() + LONGEST_WAIT;
  for (let round = 0; (hasAsked && round < MOST_ROUNDS) || waitsFor(); round++) {
    for (; waitsFor(); await pause()) {
      if (realNow() > end) throw new Error(`Waited for ${waitsFor()} in vain`);
      // Between two attempts the client waits for its own clock.
      if (!ClientSocket.websocket.connected) pass(RECONNECT_STEP);
    }
    hasAsked = false;
    await echo();
    pass(1);
  }
  stop();
}

/** Lets time pass, with nothing under way before and after. */
export async function wait(time: number) {
  await quiet();
  pass(time);
  await quiet();
}
