/*
 * Plays lost, refused and dropped connections on a fake WebSocket, and checks when the next
 * attempt begins and what the player is asked. Game time moves only through `wait`, and each
 * socket begun is counted by `attempts`. The tips are mocks, so a test presses a button by calling
 * the callback that the tip was given. Login state and reconnect state outlive a test, so
 * `afterEach` has to bring them to rest.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { HttpError } from '../../kit/net/httpGet';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../ClientSocket';
import { FakeWebSocket } from '../testing/FakeWebSocket';
import { AutoReloadLogic } from './AutoReloadLogic';
import { LoginProxy } from './LoginProxy';
import { loginWebServer } from './loginWebServer';

const showLoginTip = vi.fn<(text: string, confirm: () => void, cancel?: () => void) => void>();
const showCommonTip = vi.fn();
const hideLoginTip = vi.fn();
const reload = vi.spyOn(Global, 'reloadGame').mockImplementation(() => {});
/**
 * Not set back between tests: the timer is shared, and its time must not run backwards.
 */
let now = 0;
const STEADY = 60_000;

function wait(ms: number) {
  timer.update((now += ms));
}

/** Connections begun since the start of the test. */
function attempts(): number {
  return FakeWebSocket.all.length;
}

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeWebSocket);
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  giveModels({ tips: { showLoginTip, hideLoginTip, showCommonTip } });
  // Emptied before connecting, so the first connection counts as attempt 1.
  FakeWebSocket.all = [];
  // The first connection.
  LoginProxy.instance.connectToServer();
});

afterEach(() => {
  // With this status a drop starts no reconnect, so the line can be closed quietly. The order
  // matters: set back before the drop, the status would let a new attempt begin.
  Global.abnormalStatus = 1;
  FakeWebSocket.last.drop();
  Global.abnormalStatus = 0;
  AutoReloadLogic.reloadSuccess();
  // Long enough for a connection to count as lasting, so pauses that grew in one test don't carry
  // over into the next.
  wait(STEADY);
  // Forgets the calls but keeps the implementations: `reloadGame` must stay replaced for the whole
  // file.
  vi.clearAllMocks();
});

test('a lost connection gets three attempts, one more on request, and then a fresh start', () => {
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  // The first attempt after a loss comes at once; the two after it wait 500 ms each.
  expect(attempts()).toBe(2);
  for (const expected of [3, 4]) {
    FakeWebSocket.last.fail();
    wait(499);
    expect(attempts()).toBe(expected - 1);
    wait(1);
    expect(attempts()).toBe(expected);
  }
  FakeWebSocket.last.fail();
  expect(attempts()).toBe(4);

  const [, confirm, cancel] = showLoginTip.mock.lastCall!;
  expect(cancel).toBeDefined();
  confirm();
  expect(attempts()).toBe(5);
  // Once the player has confirmed, nothing is tried in the background. The 5 s are also less than
  // the 10 s after which ClientSocket itself gives up an attempt.
  wait(5000);
  expect(attempts()).toBe(5);
  FakeWebSocket.last.fail();
  // This time there is no second button: a fresh start is the only choice left, and it waits for
  // the press.
  const [, restart, none] = showLoginTip.mock.lastCall!;
  expect(none).toBeUndefined();
  expect(reload).not.toHaveBeenCalled();
  restart();
  expect(reload).toHaveBeenCalledOnce();
});

test('while it asks it tries on, and a server that answers ends the question', () => {
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  // The third failure brings up the question at four attempts. The wait after it begins no fifth,
  // because while the question is open the attempts are 5 s apart.
  for (let i = 0; i < 3; i++, wait(500)) FakeWebSocket.last.fail();
  const tries = Array.from({ length: 3 }, () => {
    wait(5000);
    FakeWebSocket.last.fail();
    return attempts();
  });
  expect(tries).toEqual([5, 6, 7]);
  wait(5000);
  expect([showLoginTip.mock.calls.length, hideLoginTip.mock.calls]).toEqual([1, []]);
  FakeWebSocket.last.open();
  AutoReloadLogic.reloadSuccess();
  // The tip is taken away by its text, which must be the one it was shown with.
  expect(hideLoginTip.mock.calls).toEqual([[showLoginTip.mock.lastCall![0]]]);
});

test('a first connection that is refused is tried again', () => {
  FakeWebSocket.last.fail();
  // Unlike a lost line, a refused one is not retried at once. It counts as the first of the three
  // attempts, so the question comes after the third socket, not the fourth.
  expect(attempts()).toBe(1);
  wait(500);
  expect(attempts()).toBe(2);
  FakeWebSocket.last.fail();
  wait(500);
  FakeWebSocket.last.fail();
  expect(attempts()).toBe(3);
  expect(showLoginTip).toHaveBeenCalledOnce();
});

test('an attempt that opens and is closed again has failed', () => {
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  // Opening alone is no success. Without a passed login check the drop counts as a failure, and
  // the pause applies.
  expect(attempts()).toBe(2);
  wait(500);
  expect(attempts()).toBe(3);
});

test('a token that fails too late does not end the next attempt', async () => {
  const failures: (() => void)[] = [];
  vi.spyOn(loginWebServer, 'token').mockImplementation(
    () => new Promise((_, reject) => failures.push(() => reject(new HttpError('time', '', '')))),
  );
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  wait(500);
  FakeWebSocket.last.open();
  // The newest request belongs to the line that is open now; those left in the list belong to
  // lines already dropped.
  const newest = failures.pop()!;
  for (const fail of failures) fail();
  // A rejection is handled only after the current code has finished. Without this real pause the
  // check would come too early and prove nothing.
  await new Promise((done) => setTimeout(done, 5));
  expect(ClientSocket.websocket.connected).toBe(true);
  newest();
  await vi.waitFor(() => expect(ClientSocket.websocket.connected).toBe(false));
});

test('a passed login check ends the reconnect, also while the next attempt is waiting', () => {
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  FakeWebSocket.last.fail();
  AutoReloadLogic.reloadSuccess();
  wait(5000);
  expect(attempts()).toBe(2);
});

test('a server that admits and then drops is asked after growing pauses, until a connection has lasted', () => {
  const pauseAfterDrop = () => {
    const before = attempts();
    FakeWebSocket.last.open();
    AutoReloadLogic.reloadSuccess();
    FakeWebSocket.last.drop();
    // Looks before it waits, so an attempt made at once would give 0, and pauses are measured in
    // steps of 500 ms. It has no limit: if no attempt ever came, the test would hang.
    for (let ms = 0; ; ms += 500, wait(500)) if (attempts() > before) return ms;
  };
  FakeWebSocket.last.open();
  FakeWebSocket.last.drop();
  expect(attempts()).toBe(2);
  const pauses = Array.from({ length: 8 }, pauseAfterDrop);
  // Each pause doubles the last, but 16 s is followed by 30 s, not 32, and it stays there. The tip
  // appears from 2 s on, so the first two pauses go unannounced and six texts remain of eight.
  expect(pauses).toEqual([500, 1000, 2000, 4000, 8000, 16_000, 30_000, 30_000]);
  expect(showCommonTip.mock.calls.flat()).toEqual(
    [2, 4, 8, 16, 30, 30].map((seconds) => `连接不稳定，${seconds}秒后重新连接`),
  );
  FakeWebSocket.last.open();
  AutoReloadLogic.reloadSuccess();
  wait(STEADY);
  const steady = attempts();
  FakeWebSocket.last.drop();
  // After a minute of steady connection a loss is again answered at once, as at the start.
  expect(attempts()).toBe(steady + 1);
});

test('after a login elsewhere nothing is tried', () => {
  FakeWebSocket.last.open();
  // Set before the drop, since the close is handled while `drop` runs.
  Global.abnormalStatus = 1;
  FakeWebSocket.last.drop();
  FakeWebSocket.last.fail();
  wait(5000);
  expect(attempts()).toBe(1);
  expect(showLoginTip).not.toHaveBeenCalled();
});
