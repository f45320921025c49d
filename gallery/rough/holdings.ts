// What he has, and whether it has changed as a page said.
import { Global } from '../../src/core/Global';
import { standIns } from '../../src/core/helpers/goods';
import { currencyOf } from '../../src/ui/widgets/currency';
import { type Counts, sum } from './beside';
import type { Offer } from './offers';
import { COINS } from './wordedGoods';

/** They work at once: nobody holds them. */
const UNHELD: readonly string[] = [standIns.activity, standIns.expBonus];

export function holdings(): Counts {
  const { props, user } = Global.model;
  const money = Object.values(standIns).map((id) => [id, currencyOf(id).held] as const);
  // What he puts on is still his.
  const worn = Object.values(props.allEquips).flatMap((pieces) => Object.values(pieces));
  const held = [...props.allBags.values, ...worn].flatMap((one) =>
    one ? [[one.id, one.count] as const] : [],
  );
  // At the highest level experience only adds up.
  const { bindMoney, currentExp, money: unbound } = user.userData!;
  return sum([...held, ...money, [COINS, unbound + bindMoney], [standIns.exp, currentExp]]);
}

export const piecesHeld = () =>
  new Set(Global.model.props.allBags.values.flatMap((one) => one?.realId ?? []));

export const say = (counts: Counts) =>
  Array.from(counts, ([id, count]) => `${count} ${Global.model.props.getPropVoByID(id)?.name ?? id}`).join(
    ', ',
  );

/** Where holdings differ otherwise than promised. */
export function brokenWord({ costs, gains, isPriceOnly }: Offer, before: Counts, after: Counts): string[] {
  const others = isPriceOnly ? [] : [...before.keys(), ...after.keys()].filter((id) => id !== COINS);
  const ids = new Set([...others, ...costs.keys(), ...(gains?.keys() ?? [])]);
  const changes = new Map(
    [...ids]
      .filter((id) => !UNHELD.includes(id))
      .map((id) => [id, (after.get(id) ?? 0) - (before.get(id) ?? 0)]),
  );
  const isWrong = [...changes].some(([id, change]) => {
    const due = (gains?.get(id) ?? 0) - (costs.get(id) ?? 0);
    // What he melts may stand there, too.
    if (isPriceOnly && gains && !costs.size && change < 0) return false;
    // More may come: points for what was spent, a task that this has done.
    return change < due || (change > due && due < 0 && !gains && id !== COINS);
  });
  return isWrong
    ? [
        `promises ${say(gains ?? new Map())} for ${say(costs)}; it was ${say(new Map([...changes].filter(([, change]) => change)))}`,
      ]
    : [];
}
