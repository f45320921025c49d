// Page and realm live on one clock, which runs as fast as the machine allows: the realm follows the time that each of the
// page's messages carries (`e2e/harness/followPage.ts`).
import { Global } from '../../../core/Global';
import { LoginProxy } from '../../../net/login/LoginProxy';
import { echo, pause } from '../rough/line';
import { pass, waitsFor } from '../rough/time';

/** Milliseconds of a frame. */
export const FRAME = 100;
/** So many milliseconds a message takes to the realm and back, at most. */
const LAG = 200;
/** So many pauses of the machine's make a frame without a line: it takes a while to bring that back, which would be minutes. */
const PAUSES = 10;
let unheard = 0;

// It asks by the machine's clock, for which the realm is always slow.
LoginProxy.instance['_heartbeat']['beat'] = () => {};

/** Lets both live through some milliseconds. Files cost no time. */
export async function live(time: number) {
  for (let left = time; left > 0; left -= FRAME) {
    while (Global.isSocketConnect && waitsFor()) await pause();
    pass(FRAME);
    unheard += FRAME;
    // Without a line the page lives on alone; the realm catches up with the first message.
    if (!Global.isSocketConnect) for (let i = 0; i < PAUSES; i++) await pause();
    else if (unheard >= LAG) {
      unheard = 0;
      await echo();
    }
  }
}
