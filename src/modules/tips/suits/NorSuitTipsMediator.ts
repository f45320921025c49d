/*
 * Fills a tooltip with one row for each suit and sizes the window to fit them. `fill` turns ids
 * into suits, asks `stateOf` for the progress of each, drops active suits that another covers, and
 * gives the rest to the list. Subclasses change only how progress is counted, by overriding
 * `stateOf`.
 */
import { Global } from '../../../core/Global';
import type { SuitVo } from '../../../core/tables/SuitVo';
import { TipDialog } from '../../../ui/TipDialog';
import { SUIT_ROW } from './SuitRow';
import { type SuitState, suitState } from './suitState';
import { SUITS_APART, SUITS_RIM, SuitTipsUI } from './SuitTipsUI';

/** More suits than these scroll. */
const MOST_SEEN = 3;

type Params = [suitIds: readonly number[], isOther: boolean];

/** Lists suits: how much of each is worn, and what it gives. A click beside it closes it. */
export class NorSuitTipsMediator extends TipDialog<InstanceType<typeof SuitTipsUI>, Params> {
  override get mdrName() {
    return 'NorSuitTipsMediator';
  }

  protected override initMdr() {
    this._view = new SuitTipsUI();
  }

  protected stateOf(suit: SuitVo, isOther: boolean): SuitState {
    return suitState(suit, isOther);
  }

  protected fill([suitIds, isOther]: Params) {
    const { list } = this._view;
    const { props } = Global.model;
    // An id without a suit is left out.
    const all = suitIds
      .flatMap((id) => props.getSuitvoById(id) ?? [])
      .map((suit) => ({ id: Number(suit.id), state: this.stateOf(suit, isOther) }));
    const active = all.flatMap(({ id, state }) => (state.isActive ? id : []));
    // An active suit gives nothing beside one that supersedes it.
    const giving = props.filtCoverSuitId([...active]);
    // Only active suits can drop out here; an unfinished one stays listed.
    const suits = all.flatMap(({ id, state }) => (state.isActive && !giving.includes(id) ? [] : state));
    const seen = Math.min(suits.length, MOST_SEEN);
    // Three rows of 112 with 10 between them make 3 * 122 - 10 = 356. Without rows the sum would
    // be -10, hence the floor of 0.
    list.height = Math.max(seen * (SUIT_ROW.height + SUITS_APART) - SUITS_APART, 0);
    list.scrollBarSkin = suits.length > MOST_SEEN ? 'Common/vscroll.png' : '';
    list.renderHandler = (row, index) => row.show(suits[index], index === suits.length - 1);
    list.array = suits;
    list.scrollTo(0);
    this._view.height = SUITS_RIM + list.height;
  }
}
