import { HOUR } from '../../../src/core/timeUnits';
import { battleBossTabBase } from '../../../src/modules/battleBoss/tables';
import { valueForType } from '../../../src/modules/battleBoss/terms';
import type { Player } from '../Player';
import { rowsOf } from '../tables';

/** Milliseconds after which one challenge comes back, and how often a day it does. */
export const RECOVERY = 2 * HOUR;
const RECOVERIES = 2;

export const fieldSetting = (key: string) => rowsOf(battleBossTabBase.tbFieldBossConfigData)[key].value;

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
    this.today.left += count;
  }

  take(): boolean {
    const { today } = this;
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
    const today = this._player.daily(`boss challenges ${this.type}`, () => ({
      left: limit,
      recovered: 0,
      nextAt: 0,
      enterAt: 0,
    }));
    const recovers = () => today.left < limit && today.recovered < RECOVERIES;
    while (recovers() && today.nextAt <= this._player.game.now()) {
      today.left++;
      today.recovered++;
      today.nextAt += RECOVERY;
    }
    if (!recovers()) today.nextAt = 0;
    return today;
  }
}
