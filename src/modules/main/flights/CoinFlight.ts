import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { Image } from '../../../kit/display/Image';
import type { Point } from '../../../kit/display/Node';
import { pool } from '../../../kit/events/Pool';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { gainPoint } from '../../../ui/effects/gainPoint';
import { ImageFlyToTarget } from '../../../ui/effects/ImageFlyToTarget';
import { layers } from '../../../ui/layers';

// Milliseconds
const DURATION = 1200;
const BETWEEN_COINS = 50;
const STEP = 150;
const TAKE_OFF = 700;

const FEWEST = 5;
const SCATTER = 50;
const SWOLLEN = 1.2;
const WIDEST_BEND = 500;
const WAITING = 'waitingCoin';

const upTo = (limit: number) => Math.floor(Math.random() * limit);

/**
 * A handful of coins that appear with a gain, and fly to the player's portrait: below the main screen and its windows,
 * and unseen behind full ones.
 */
export class CoinFlight {
  /** Where the player's portrait is, in stage pixels. */
  static portrait?: Point;

  private _isChange = false;

  static watch() {
    const gold = new CoinFlight('Common/Main_Money02.png', () => MessageManager.event(EventEnum.UPDATE_GOLD));
    const money = new CoinFlight('Common/Main_Money01.png');
    MessageManager.on(EventEnum.CHANGE_GOLD, gold, gold.play);
    MessageManager.on(EventEnum.UPDATE_BINDMONEY, money, money.play);
  }

  /** `_onEnd` runs when the amount is to be shown: after the flight, and at once for a loss. */
  constructor(
    private readonly _skin: string,
    private readonly _onEnd?: () => void,
  ) {}

  /** What changes during a flight has none of its own. */
  play(change: number) {
    if (this._isChange) return;
    if (change <= 0) return this._onEnd?.();
    this._isChange = true;
    timer.once(DURATION, this, this.end);
    const { portrait } = CoinFlight;
    if (!portrait || Global.moduleIsShow) return;
    const count = FEWEST + upTo(FEWEST);
    for (let i = 1; i <= count; i++) timer.once(i * BETWEEN_COINS, this, () => this.appear(portrait));
  }

  private end() {
    this._isChange = false;
    this._onEnd?.();
  }

  private appear(portrait: Point) {
    const start = gainPoint();
    const [x, y] = [start.x + upTo(2 * SCATTER) - SCATTER, start.y + upTo(2 * SCATTER) - SCATTER];
    const coin = pool.take<Image>(WAITING) ?? new Image();
    Object.assign(coin, { name: 'coin', skin: this._skin, anchorX: 0.5, anchorY: 0.5, alpha: 0, scale: 0 });
    layers.lowContainer.addChild(coin.pos(x - 10, y - 20));
    Tween.to(coin, { x, y, alpha: 1, scale: SWOLLEN }, STEP);
    Tween.to(coin, { scale: 1 }, STEP, { delay: 2 * STEP });
    timer.once(TAKE_OFF, coin, () => this.fly(coin, portrait));
  }

  private fly(coin: Image, portrait: Point) {
    const from = { x: coin.x, y: coin.y };
    const to = { x: portrait.x + coin.width / 2, y: portrait.y + coin.height / 2 };
    Tween.stopAll(coin);
    pool.put(WAITING, coin.removeSelf());
    const control = {
      x: from.x + upTo(Math.min(WIDEST_BEND, (from.x - to.x) / 2)),
      y: from.y + upTo((from.y - to.y) / 2),
    };
    ImageFlyToTarget.create().start(layers.lowContainer, this._skin, from, to, {
      control,
      speed: 0.005,
    }).gravitation = 1.1;
  }
}
