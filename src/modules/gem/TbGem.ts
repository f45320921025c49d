import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { i8, list, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A place for a gem. */
export class TbGem extends record({
  /** The group of places. */
  id: i8,
  place: i8,
  /** Requirements, with their values. */
  openProperty: list(';'),
  openPropertyPar: list(';'),
  /** Kinds of gems that fit. */
  mosaicSubType: list(';'),
  icon: str,
  name: str,
}) {
  /** The gem that is set; the gem model tells. */
  insetItem: string | undefined = undefined;

  get isOpen() {
    return checkIsEnough(this.openProperty, this.openPropertyPar);
  }

  /** The gems of the bag that fit. */
  get canInsetitemList(): ItemInfo[] {
    const { props } = Global.model;
    return this.mosaicSubType.flatMap((subType) => props.getItemInfoBySubType(subType));
  }

  get isCanInset(): boolean {
    return this.isOpen && !this.insetItem && this.canInsetitemList.length > 0;
  }

  /** There is enough in the bag to mix the gem into the next one. */
  get isCanUp(): boolean {
    const { gem } = Global.model;
    const next = this.insetItem && gem.gemUpgrade.get(this.insetItem);
    return this.isOpen && !!next && gem.getitem(next, 1, 1).boo;
  }

  /** The bag holds a better gem. */
  get isCanReplace(): boolean {
    const { insetItem } = this;
    return !!insetItem && this.canInsetitemList.some(({ id }) => gemLevel(id) > gemLevel(insetItem));
  }

  get isRedPoint(): boolean {
    return this.isCanInset || this.isCanUp || this.isCanReplace;
  }
}

export function gemLevel(gemId: string): number {
  return Number(Global.model.props.itemVos[gemId]?.useMagicPropar ?? 0);
}
