import { BuffType } from '../../../../src/core/BuffType';
import { sumOfBonuses } from '../../../../src/modules/expCopy/terms';
import { levelTable } from '../../../../src/modules/user/LevelVo';
import { buffRow, giveBuff, hasBuff } from '../../combat/buffs';
import { buffsOfPlayer } from '../../combat/carriedBuffs';
import { fighterOf } from '../../combat/PlayerFighter';
import type { Player } from '../../Player';
import { trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import { hasPrivilege } from '../privilege';

const { SK_expRate2, SK_expRate3 } = BuffType.PLAYER_BUFF;
/** What the gold card grants. */
const LEVEL_EFFICIENCY = 11;

const needExp = (lv: number) => rowsOf(levelTable)[lv]?.needExp ?? 0;
const hasToppedUp = (player: Player) => player.state.allRecharge > 0;

export const hasGiftBonus = (player: Player) => hasBuff(fighterOf(player), SK_expRate3);

/** A week more, as what is left of the last one was paid for, too. Not before the purchase that gives it is settled. */
export const addGiftBonus = (player: Player) =>
  player.game.turn.later(() => {
    const now = player.game.now();
    const { endsAt = now } = buffsOfPlayer(player)[SK_expRate3] ?? {};
    const lasts = Math.max(endsAt - now, 0) + Number(buffRow(SK_expRate3).lasttime);
    giveBuff(fighterOf(player), SK_expRate3, { lasts });
  });

const bonuses = {
  firstTopUp: hasToppedUp,
  goldCard: (player: Player) => hasPrivilege(player, LEVEL_EFFICIENCY),
  weeklyGift: hasGiftBonus,
};

/** His bonuses on both roads: 0.5 is half as much again. */
export const expBonus = (player: Player) => sumOfBonuses((source) => bonuses[source](player)) / 100;

/** So much of the player's level as experience, with all his bonuses. */
export const expWorth = (player: Player, partOfLevel: number) =>
  Math.ceil(needExp(player.common.lv) * partOfLevel * (1 + expBonus(player)));

/** The client knows of the first top-up's bonus by a buff. */
export function showTopUpBonus(player: Player) {
  const fighter = fighterOf(player);
  if (hasToppedUp(player) && !hasBuff(fighter, SK_expRate2)) giveBuff(fighter, SK_expRate2);
}

/** What a player gains from his entry on, in whichever way. */
export class ExpStay {
  readonly firstLv: number;
  private readonly _firstExp: number;

  constructor(private readonly _player: Player) {
    this.firstLv = _player.common.lv;
    this._firstExp = _player.state.currentExp;
  }

  get gained(): number {
    const { common, state } = this._player;
    let sum = state.currentExp - this._firstExp;
    for (let lv = this.firstLv; lv < common.lv; lv++) sum += needExp(lv);
    return Math.max(sum, 0);
  }

  give(partOfLevel: number) {
    trade(this._player, [], [{ of: 'exp', count: expWorth(this._player, partOfLevel) }]);
  }
}
