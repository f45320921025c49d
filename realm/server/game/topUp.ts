// No money changes hands here: a top-up is paid with vouchers.
import { readEntries, TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { type TopUpVo, userTables } from '../../../src/modules/user/tables';
import { refuse, setAmounts, tell } from '../amounts';
import type { Feature } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { TIP_INVALID } from '../rules/tips';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

/** Nobody should wonder what he has paid with. */
const TIP_PAID = 1105;

const LOOPBACK = /^(::1|(::ffff:)?127\.\d+\.\d+\.\d+)$/;

/** Buys a row of the top-up table. */
export function topUp(player: Player, giftId: string): boolean {
  const { game, state } = player;
  const row: TopUpVo | undefined = rowsOf(userTables.topUpVo)[giftId];
  if (!row) return refuse(player, TIP_INVALID);
  return game.turn.run(() => {
    const extras = readEntries(row.doSomethingMagicName, row.doSomethingMagicParam);
    if (!trade(player, [items(TOPUP_ITEM, row.id)], [{ of: 'gold', count: row.diamondNum }, ...extras]))
      return false;
    // An offer without gold counts as much as gold of the same price.
    const gold = row.id * Number(rowsOf(userTables.gameSet).chargeRatio.value);
    setAmounts(player, {
      allRecharge: state.allRecharge + gold,
      everyDayRecharge: state.everyDayRecharge + gold,
    });
    did(player, { kind: 'topUp', giftId, gold });
    tell(player, TIP_PAID, row.id);
    return true;
  });
}

export const web: Feature['web'] = {
  /** The page asks in place of a payment service. Nothing is signed, so only this machine may; the row names the price. */
  gmPay(game, { openId, sid, name, giftId = '' }, remote) {
    const player = [...game.players.values()].find(
      ({ character, common }) =>
        character.account === openId && character.serverId === sid && common.name === name,
    );
    return { success: LOOPBACK.test(remote) && !!player && topUp(player, giftId) };
  },
};
