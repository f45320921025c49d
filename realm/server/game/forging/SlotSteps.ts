import { forgingSystems } from '../../../../src/modules/forging/terms';
import { refuse } from '../../amounts';
import type { Player } from '../../Player';
import { isOpen } from '../../rules/systems';
import { canPay, type Terms, trade } from '../../rules/trade';
import { mayForge, type Place, raise, TIP_AT_TOP, wornPlaces } from './slots';

/** An art that raises a slot step by step, each for a price. */
export abstract class SlotSteps {
  constructor(protected readonly art: 'strengthen' | 'castingSoul' | 'luck') {}

  /** Of the slot's next step; nothing at the top. */
  protected abstract priceOf(player: Player, place: Place): Terms | undefined;

  /** Answers the new level. Every refusal is told: the page waits for one or the other. */
  raise(player: Player, place: Place): number | false {
    if (!mayForge(player, forgingSystems[this.art], place)) return false;
    const price = this.priceOf(player, place);
    if (!price) return refuse(player, TIP_AT_TOP);
    return trade(player, price) && raise(player, this.art, place);
  }

  isReady(player: Player): boolean {
    return (
      isOpen(player, forgingSystems[this.art]) &&
      wornPlaces(player).some((place) => {
        const price = this.priceOf(player, place);
        return price && canPay(player, price);
      })
    );
  }
}
