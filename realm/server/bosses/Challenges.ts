import { HOUR } from '../../../src/core/timeUnits';
import { battleBossTabBase } from '../../../src/modules/battleBoss/tables';
import { valueForType } from '../../../src/modules/battleBoss/terms';
import type { Player } from '../Player';
import { DailyChallenges } from '../rules/DailyChallenges';
import { rowsOf } from '../tables';

/** Milliseconds after which one challenge comes back, and how often a day it does. */
const RECOVERY = 2 * HOUR;
const RECOVERIES = 2;

export const fieldSetting = (key: string) => rowsOf(battleBossTabBase.tbFieldBossConfigData)[key].value;

/** A player's challenges of one type of shared bosses. */
export class Challenges extends DailyChallenges<{ enterAt: number }> {
  constructor(
    player: Player,
    readonly type: number,
  ) {
    const free = Number(valueForType(fieldSetting('NumberLimit'), type));
    super(player, `boss challenges ${type}`, { free, recovery: RECOVERY, recoveries: RECOVERIES });
  }

  get itemId(): string {
    return valueForType(fieldSetting('itemId'), this.type);
  }

  /** As the messages have it. */
  get state() {
    const { recovered = 0, nextAt = 0, enterAt = 0 } = this.today;
    return {
      leftCount: this.left,
      resetCd: nextAt,
      isResetCountMax: recovered >= RECOVERIES,
      enterCd: enterAt,
    };
  }

  /** He has left one of them, and must wait before he visits another. */
  coolDown() {
    this.today.enterAt = this._player.game.now() + Number(fieldSetting('CoolingTime')) * 1000;
  }
}
