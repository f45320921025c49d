// The page's side of the rough runs, `e2e/rough….test.ts`. Loading it takes over the page's clock and sockets.
import { Global } from '../../src/core/Global';
import { Trace } from '../../src/core/Trace';
import { stage } from '../../src/kit/stage/Stage';
import { LoginProxy } from '../../src/net/login/LoginProxy';
import { Turns } from '../../src/ui/Turns';
import { UIBase } from '../../src/ui/UIBase';
import { UIEnum } from '../../src/ui/UIEnum';
import { UIManager } from '../../src/ui/UIManager';
import { stops } from '../tourGuide';
import { type Place, windowOf } from './desk';
import { lookAt } from './look';
import { trail } from './randomTaps';

export { clear, open, turnTo } from './desk';
export { closeEarly, leftWaiting, openUnheard, pressNext } from './lostRequests';
export { tap } from './finger';
export { brokenGrowth } from './growth';
export { keepWord, silenceOf } from './keptWord';
export { tapAbout } from './randomTaps';
export { expectReconnect, quiet, wait } from './time';
export { saidEarly } from './early';
export { begin, findStale, goOn } from './underWay';

// Taps find the buttons that leave the page, too.
Global.reloadGame = Global.reloadPage = () => {};
window.open = () => null;
Trace.isLocal = false;
// Between two taps the clock stands still.
stage.pointer.isTooEarly = () => false;
// A busy machine is no lost connection.
LoginProxy.instance['_heartbeat']['beat'] = () => {};

/** A character is made once, before there is a game. */
export const allStops = () => stops.filter(({ name }) => name !== UIEnum.CREATE_ROLE);

export const draw = () => stage.draw();

export const note = (what: string) => trail.push(what);
export const takeTrail = () => trail.splice(0);

export const areOpen = (places: Place[]) => places.map((place) => !!windowOf(place));

export const lookAtAll = (places: Place[]) => places.map(lookAt);

/** From now on no window takes the place of another, nor waits for one. */
export function allowCrowds() {
  Object.defineProperty(UIBase.prototype, 'canBack', { value: false });
  Turns.take = UIManager.mainParts.whenUncovered = (_popup, show) => show();
}
