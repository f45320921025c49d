import { midnightOf } from '../../../src/core/helpers/days';
import { HOUR } from '../../../src/core/timeUnits';
import { battleBossTabBase } from '../../../src/modules/battleBoss/tables';
import { valueForType } from '../../../src/modules/battleBoss/terms';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** Milliseconds after which one challenge comes back, and how often a day it does. */
const RECOVERY = 2 * HOUR;
const RECOVERIES = 2;

export const fieldSetting = (key: string) => rowsOf(battleBossTabBase.tbFieldBossConfigData)[key].value;

interface Day {
  left: number;
  /** What the day before has left over. */
  spare: number;
  recovered: number;
  /** They come on top: none of the day's own comes back less for them. */
  bought?: number;
  nextAt: number;
  enterAt: number;
}

/** A player's challenges of one type of shared bosses. Each day begins with all. It holds nothing itself. */
export class Challenges {
  constructor(
    private readonly _player: Player,
    readonly type: number,
  ) {}

  get itemId(): string {
    return valueForType(fieldSetting('itemId'), this.type);
  }

  get left(): number {
    return this.today.left;
  }

  /** As the messages have it. */
  get state() {
    const { left, recovered, nextAt, enterAt } = this.today;
    return { leftCount: left, resetCd: nextAt, isResetCountMax: recovered >= RECOVERIES, enterCd: enterAt };
  }

  add(count: number) {
    const { today } = this;
    today.left += count;
    today.bought = (today.bought ?? 0) + count;
  }

  /** For a fight to which he came at that time. Over midnight he pays with what the day before has left over. */
  take(cameAt = this._player.game.now()): boolean {
    const { today } = this;
    if (today.spare > 0 && cameAt < midnightOf(this._player.game.now())) {
      today.spare--;
      return true;
    }
    if (today.left <= 0) return false;
    today.left--;
    today.nextAt ||= this._player.game.now() + RECOVERY;
    return true;
  }

  /** He has left one of them, and must wait before he visits another. */
  coolDown() {
    this.today.enterAt = this._player.game.now() + Number(fieldSetting('CoolingTime')) * 1000;
  }

  /** With all that has come back by now. */
  private get today() {
    const limit = Number(valueForType(fieldSetting('NumberLimit'), this.type));
    const today = this._player.daily<Day>(`boss challenges ${this.type}`, (last) => ({
      left: limit,
      spare: last?.left ?? 0,
      recovered: 0,
      nextAt: 0,
      enterAt: 0,
    }));
    const recovers = () => today.left < limit + (today.bought ?? 0) && today.recovered < RECOVERIES;
    while (recovers() && today.nextAt <= this._player.game.now()) {
      today.left++;
      today.recovered++;
      today.nextAt += RECOVERY;
    }
    if (!recovers()) today.nextAt = 0;
    return today;
  }
}
