import { PropertyType } from '#proto/property';
import type { Counted, Money } from '../../../src/core/helpers/goods';
import { propertyOf, setAmounts, setProperties } from '../amounts';
import type { Player } from '../Player';
import { gainExp } from './growth';

/** Where a player has something that is only counted. */
export interface Purse {
  held(player: Player): number;
  /** Takes away for a count below 0; never more than is held. */
  add(player: Player, count: number): void;
}

declare module '../feature' {
  interface Feature {
    /** What is counted in a feature's own data, such as a guild's funds. */
    purses?: Partial<Record<Counted, Purse>>;
  }
}

const inState = (money: Money): Purse => ({
  held: ({ state }) => state[money],
  add: (player, count) => setAmounts(player, { [money]: player.state[money] + count }),
});

const inProperty = (type: PropertyType): Purse => ({
  held: (player) => propertyOf(player, type),
  add: (player, count) => setProperties(player, { [type]: propertyOf(player, type) + count }),
});

const purses: Partial<Record<Counted, Purse>> = {
  gold: inState('gold'),
  bindMoney: inState('bindMoney'),
  money: inState('money'),
  heavenlyCoin: inState('heavenlyCoin'),
  familyMoney: inState('familyMoney'),
  points: inState('points'),
  lotteryScore: inProperty(PropertyType.lotteryScore),
  // Experience is never a price.
  exp: { held: () => 0, add: (player, count) => gainExp(player, count) },
};

export const purseOf = ({ game }: Player, of: Counted): Purse | undefined =>
  game.named('purses', of) ?? purses[of];
