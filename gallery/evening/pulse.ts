// Page and realm live on one clock, which runs as fast as the machine allows: the realm follows the time that each of the
// page's messages carries (`e2e/harness/followPage.ts`).
import { Global } from '../../src/core/Global';
import { ClientSocket } from '../../src/net/ClientSocket';
import { AutoReloadLogic } from '../../src/net/login/AutoReloadLogic';
import { LoginProxy } from '../../src/net/login/LoginProxy';
import { echo, pause } from '../rough/line';
import { pass, waitsFor } from '../rough/time';

/** Milliseconds of a frame. */
export const FRAME = 100;
/** So many milliseconds a message takes to the realm and back, at most. */
const LAG = 200;
let unheard = 0;

// It asks by the machine's clock, for which the realm is always slow.
LoginProxy.instance['_heartbeat']['beat'] = () => {};

/**
 * The page hears of the end of its line, of a new one, or of its files only in a pause. Without one, minutes would go by on a
 * line that is dead already.
 */
function isChanging() {
  if (!Global.isSocketConnect) return AutoReloadLogic['isTrying'];
  return !ClientSocket.websocket.connected || !!waitsFor();
}

/**
 * Lets both live through some milliseconds. Files cost no time, nor does an attempt to bring a lost line back: on a busy machine
 * it would last for minutes.
 */
export async function live(time: number) {
  for (let left = time; left > 0; left -= FRAME) {
    while (isChanging()) await pause();
    pass(FRAME);
    unheard += FRAME;
    // Without a line the page lives on alone; the realm catches up with the first message.
    if (!Global.isSocketConnect) await pause();
    else if (unheard >= LAG) {
      unheard = 0;
      await echo();
    }
  }
}
