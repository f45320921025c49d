import { TEXT_HUNDRED_MILLION, TEXT_TEN_THOUSAND } from '../commonWords';
import { Lang } from '../Lang';

/** At most six signs: 99999, 12.3万, 1234万, 1.2亿. Never rounded up, so that too little doesn't look like enough. */
export function amountText(amount: number): string {
  if (amount < 1e5) return String(amount);
  const [unit, text] = amount < 1e8 ? [1e4, TEXT_TEN_THOUSAND] : [1e8, TEXT_HUNDRED_MILLION];
  const tenths = Math.floor(amount / (unit / 10));
  return (tenths < 10_000 ? tenths / 10 : Math.floor(tenths / 10)) + Lang.get(text);
}
