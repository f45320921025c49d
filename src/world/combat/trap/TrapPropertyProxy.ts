import { StringUtils2 } from '../../../core/helpers/StringUtils2';
import { numbers } from '../../../core/tables/derived';
import type { TRAP_CONFIG } from './TRAP_CONFIG';

/** A trap's row with its texts cut up; an empty text gives no list. The realm reads it too. */
export class TrapPropertyProxy {
  readonly rangePars: string[][] | null;
  readonly initMagicProPars: string[][] | null;
  readonly dealTypePar: string[] | null;
  readonly hitCount: number | undefined;
  readonly hitGap: number | undefined;
  readonly hitDelay: number | undefined;

  constructor(readonly row: TRAP_CONFIG) {
    this.rangePars = StringUtils2.splitBySemic(row.rangePars, true);
    this.initMagicProPars = StringUtils2.splitBySemic(row.onAddMagicPars, true);
    this.dealTypePar = row.dealType > 0 ? StringUtils2.splitBySemic(row.dealTypePar) : null;
    if (row.hitpars) [this.hitCount, this.hitGap, this.hitDelay] = numbers(row.hitpars);
  }

  /** Tiles from its middle to the ring that it blocks. */
  get ring(): number {
    return Number(this.initMagicProPars?.[0][0] ?? 0);
  }
}
