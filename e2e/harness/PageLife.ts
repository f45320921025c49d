import { setTimeout as pause } from 'node:timers/promises';
import type { Page, Request } from 'playwright';
import { CS6_PingSchema } from '#proto/common';
import { readFrames } from '../../realm/server/frames';
import { messageId } from '../../src/net/messageId';
import { type Living, living } from '../../tools/persist';

/** They take a second, where nothing is in the way. A busy machine holds up the realm more than an unseen page. */
const FRAMES = 60;
/** Milliseconds that they count for. While something goes on that may still bring what a story waits for, it is less. */
const [IDLE, BUSY] = [500, 50];

/** The kinds of requests that a story may wait for. */
const AWAITED = new Set(['document', 'script', 'xhr', 'fetch']);

/** Counts the time that a page really has: frames that it has drawn, with a turn for the realm between them. */
export class PageLife implements Living {
  lived = 0;
  private readonly _requests = new Set<Request>();
  private _isBusy = false;
  private _isOver = false;

  constructor(private readonly _page: Page) {
    _page.on('request', (request) => {
      // Music comes as it is heard: its file would always be on its way.
      if (!AWAITED.has(request.resourceType())) return;
      this._requests.add(request);
      this._isBusy = true;
    });
    // Not its end: who reads no answer leaves it open.
    _page.on('response', (response) => this._requests.delete(response.request()));
    _page.on('requestfailed', (request) => this._requests.delete(request));
    _page.on('websocket', (socket) =>
      socket.on('framesent', ({ payload }) => {
        // Who walks or fights asks the realm for something all the time; who only stands there sends pings.
        if (typeof payload !== 'string')
          readFrames(payload, (id) => (this._isBusy ||= id !== messageId(CS6_PingSchema)));
      }),
    );
    void this.live();
  }

  end() {
    this._isOver = true;
    living.delete(this);
  }

  private async live() {
    living.add(this);
    while (!this._isOver && !this._page.isClosed()) {
      this._isBusy = false;
      const hasRun = await this._page
        .evaluate((frames) => eyes.pass(frames), FRAMES)
        .then(
          () => true,
          // Nothing answers while the page loads anew.
          () => pause(IDLE / FRAMES, false),
        );
      if (hasRun) this.lived += this._isBusy || this._requests.size ? BUSY : IDLE;
    }
    living.delete(this);
  }
}
