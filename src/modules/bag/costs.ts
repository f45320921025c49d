// Whether the player can pay what a table asks. Reached as members of `Global.model.props`.

import { Global } from '../../core/Global';
import {
  costKinds,
  idOf,
  type Kinds,
  type Params,
  readEntries,
  readGoods,
  standIns,
} from '../../core/helpers/goods';
import { currencyOf, type Hidable } from '../../ui/widgets/currency';

const TIP_BOUND_MONEY_SHORT = 659;

/** An id and a count, as the tables write them. */
export type Pair = readonly (string | number)[];

const checkedKinds = ['consumItem', 'consumMoney', 'consumBindMoney', 'consumGold'];
const kindsWithIcon = ['consumNoBindMoney', 'consumBindMoney', 'consumGold', 'consumHeavenlyCoin'];

const isHeld = ([id, count]: Pair) => Global.model.props.checkItemEnough(String(id), Number(count));

/** Empty when none is held often enough. */
export function getFirstHavePropId(pairs?: readonly Pair[] | null): string {
  return String(pairs?.find(isHeld)?.[0] ?? '');
}

/**
 * Whether the player has the items, the bound money and the gold of a cost; other kinds are left to the server.
 * `showTip` leads him to the first thing that is short, and `window` closes if he goes to top up.
 */
export function checkConsumeAllByMagic(
  kinds: Kinds,
  params: Params,
  showTip = false,
  window?: Hidable,
): boolean {
  return readEntries(kinds, params).every((entry) => {
    const goods = checkedKinds.includes(entry.kind) && readGoods(entry, costKinds);
    if (!goods) return true;
    const currency = currencyOf(idOf(goods));
    return showTip ? currency.check(goods.count, window) : currency.held >= goods.count;
  });
}

/** The same for one amount of bound money or gold, with a word for the first. Any other kind is not met. */
export function checkConsumeByMagic(
  kind: string,
  amount: number | string,
  showTip = false,
  window?: Hidable,
): boolean {
  if (kind !== 'consumBindMoney' && kind !== 'consumGold') return false;
  const currency = currencyOf(kind);
  if (currency.held >= Number(amount)) return true;
  if (!showTip) return false;
  if (kind === 'consumBindMoney') Global.model.tips.showTip(TIP_BOUND_MONEY_SHORT);
  currency.tellShort(Number(amount), window);
  return false;
}

/** The template that shows the currency of an exchange. */
export function getItemIdByMagic(kind: string): string {
  return kind === 'consumBindMoney' ? standIns.bindMoney : standIns.heavenlyCoin;
}

export function getConsumeIcon(kind: string): string | undefined {
  return kindsWithIcon.includes(kind) ? currencyOf(kind).icon : undefined;
}
