import { i32, list, names, numeric, str } from '../../../core/tables/fieldTypes';
import { byKey } from '../../../core/tables/readLater';
import { record } from '../../../core/tables/record';
import { type BuffRes, buffResColumn } from './BuffRes';

/** A kind of buff. */
export class BufferConfigPropertyProxy extends record(
  {
    id: str,
    /** Milliseconds. */
    lasttime: str,
    /** What it does: attributes or the name of an effect, and their values between ";". */
    effectFirstMagic: str,
    effectFirstMagicParam: str,
    /** `breakChant` and `lead`. */
    chantFlags: list(';'),
    /** The player's own list shows it when this is not 0, and `showType` is 0 or 1. */
    needShow: i32,
    displayParStr: str,
    icon: str,
    /** Under a target's health bar: 0 never, 1 always, 2 from its second stack on. */
    showToOther: numeric,
    showType: numeric,
    hcBuffIds: names('buff', list(';')),
    skillBuffType: i32,
    onAddedDo: list(';'),
    onAddedDoPar: list(';'),
    onDeledDo: list(';'),
    onDeledDoPar: list(';'),
    lastMusic: str,
    /** Rich text. */
    des: str,
    buffName: str,
  },
  {
    breakChant: (row) => row.chantFlags[0] === '1',
    lead: (row) => row.chantFlags[1] === '1',
  },
) {
  private _displayPar: BuffRes | undefined;

  /** Unpacked when it is first asked for. */
  get displayPar(): BuffRes {
    return (this._displayPar ??= {
      ...buffResColumn.read(this.displayParStr),
      cfg: this,
      effectFirstMagic: this.effectFirstMagic,
      effectFirstMagicParam: this.effectFirstMagicParam,
    });
  }
}

export const buffTable = byKey('skill_buff_1', BufferConfigPropertyProxy);
