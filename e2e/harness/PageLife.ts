import { setTimeout as pause } from 'node:timers/promises';
import type { Page, Request } from 'playwright';
import { CS6_PingSchema } from '#proto/common';
import { readFrames } from '../../realm/server/frames';
import { messageId } from '../../src/net/messageId';
import { type Living, living } from '../../tools/persist';
import { discard } from './browser';

/** They take a second, where nothing is in the way. A busy machine holds up the realm more than an unseen page. */
const FRAMES = 60;
/** Milliseconds that they count for. While something goes on that may still bring what a story waits for, it is less. */
const [IDLE, BUSY] = [500, 50];

/**
 * A page that has given no sign of life for so many turns of the harness hangs for good. They are five minutes where the
 * harness itself runs, and more where it has to wait for a busy machine.
 */
const SILENT_TURNS = 60;
const TURN = 5000;
const HANGS = 'The page hangs: for minutes it has given no sign of life';

/** The kinds of requests that a story may wait for. */
const AWAITED = new Set(['document', 'script', 'xhr', 'fetch']);

/** Bytes */
const SHORT = 1000;

/** Counts the time that a page really has: frames that it has drawn, with a turn for the realm between them. */
export class PageLife implements Living {
  lived = 0;
  private readonly _requests = new Set<Request>();
  private _isBusy = false;
  private _isOver = false;
  private _silentTurns = 0;

  /** A page that has died is thrown away, and whatever waits for it fails with the reason that `onDeath` gets. */
  constructor(
    private readonly _page: Page,
    private readonly _onDeath: (reason: string) => void,
  ) {
    _page.on('crash', () => this.bury('The page has crashed'));
    _page.on('request', (request) => {
      this._silentTurns = 0;
      // Music comes as it is heard: its file would always be on its way.
      if (!AWAITED.has(request.resourceType())) return;
      this._requests.add(request);
      this._isBusy = true;
    });
    _page.on('response', (response) => {
      this._silentTurns = 0;
      // Such an answer comes in one piece, and may stay without an end: nobody reads what the server says to a note.
      if (!(Number(response.headers()['content-length']) > SHORT)) this._requests.delete(response.request());
    });
    _page.on('requestfinished', (request) => this._requests.delete(request));
    _page.on('requestfailed', (request) => this._requests.delete(request));
    _page.on('websocket', (socket) =>
      socket.on('framesent', ({ payload }) => {
        this._silentTurns = 0;
        // Who walks or fights asks the realm for something all the time; who only stands there sends pings.
        if (typeof payload !== 'string')
          readFrames(payload, (id) => (this._isBusy ||= id !== messageId(CS6_PingSchema)));
      }),
    );
    void this.live();
  }

  get isLoading(): boolean {
    return this._requests.size > 0;
  }

  end() {
    this._isOver = true;
    living.delete(this);
  }

  private bury(reason: string) {
    this._onDeath(reason);
    void discard(this._page, reason);
  }

  private async live() {
    living.add(this);
    const watch = setInterval(() => {
      if (++this._silentTurns === SILENT_TURNS) this.bury(HANGS);
    }, TURN);
    while (!this._isOver && !this._page.isClosed()) {
      this._isBusy = false;
      const hasRun = await this._page
        .evaluate((frames) => eyes.pass(frames), FRAMES)
        .then(
          () => true,
          // Nothing answers while the page loads anew.
          () => pause(IDLE / FRAMES, false),
        );
      if (!hasRun) continue;
      this._silentTurns = 0;
      this.lived += this._isBusy || this._requests.size ? BUSY : IDLE;
    }
    clearInterval(watch);
    living.delete(this);
  }
}
