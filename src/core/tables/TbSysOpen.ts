import { DateUtils } from '../helpers/DateUtils';
import { i32, i8, names, str } from './fieldTypes';
import { record } from './record';

/** Values of `showType` that are no requirements. */
export const ShowType = { WHEN_OPEN: '0', ALWAYS: '1', WHEN_TOLD: '2' } as const;

/** Values of `openType`: the popup that announces an opening. */
export const OpenType = { SILENT: 0, ICON: 1, AVATAR: 2, PET: 3 } as const;

/** These open a system for good: whoever has had it keeps it, also when a later table asks for more. */
const LASTING = ['checkLevel', 'checkLv', 'checkTask'];

export interface OpeningTerms {
  readonly terms: readonly string[];
  readonly termValues: readonly string[];
}

const termsThat =
  (last: boolean) =>
  ({ termType, termValue }: { termType: string; termValue: string }): OpeningTerms => {
    const terms = termType.split(';');
    const isSuch = (_: string, i: number) => LASTING.includes(terms[i]) === last;
    return { terms: terms.filter(isSuch), termValues: termValue.split(';').filter(isSuch) };
  };

/** When a system of the game unlocks, and when its button shows. */
export class TbSysOpen extends record(
  {
    id: i32,
    name: str,
    /** The entry of the main menu that carries it; its own id for an entry itself. */
    mainID: names('menuButton', i32),
    /** Requirements, with their values. */
    termType: str,
    termValue: str,
    /** "0": only when open, "1": always, "2": hidden until told to show; otherwise requirements. */
    showType: str,
    showValue: str,
    icon: str,
    /** Effect of the popup that announces it; empty for its icon. */
    act: str,
    /** Kind of the opening effect; 0 for none. */
    openType: i8,
    /** Not empty: afterwards the link of its menu entry is followed. */
    uishow: str,
  },
  {
    terms: (row) => row.termType.split(';'),
    termValues: (row) => row.termValue.split(';'),
    lasting: termsThat(true),
    passing: termsThat(false),
  },
) {
  /** What a player has to meet, by the systems that have been open to him. */
  termsFor(openedSystems: readonly number[] = []): OpeningTerms {
    return openedSystems.includes(this.id) ? this.passing : this;
  }

  /** At which it opens; 0 without one. */
  get level(): number {
    const index = this.terms.findIndex((term) => term === 'checkLevel' || term === 'checkLv');
    return Number(this.termValues[index]) || 0;
  }

  /** When a system that is open for some days only closes, at the midnight after the last; 0 for the others. */
  get closeTime(): number {
    const index = this.terms.lastIndexOf('checkOpenTime');
    if (index < 0) return 0;
    const lastDay = Number(this.termValues[index].split(',').at(-1));
    return lastDay > 0 ? DateUtils.getTimeByOpenserver(lastDay + 1) : 0;
  }
}
