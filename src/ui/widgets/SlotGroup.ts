import { control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { getCommonEquipPropsViews } from '../flightTargets';
import { keepChoice } from '../frame/fillAnew';
import { myself, type Wearer } from '../Wearer';
import { EquipSlot } from './EquipSlot';

export interface SlotGroupProps extends NodeProps {
  /** A kind of equipment of `GameEnum`. With it, the player's own slots get add marks where a click wears a piece. */
  kind?: string;
  /** A click chooses a slot, and only a click on the chosen one shows its tooltip. */
  selectable?: boolean;
}

/** Worn pieces: the `equipSlot`s that the layout gives it as children. */
export class SlotGroup extends Node {
  kind: string | undefined;
  selectable = false;
  /** A slot was clicked, unless on its add mark. */
  onPick: ((slot: number) => void) | undefined;
  private _slots: EquipSlot[] | undefined;
  private _selected = 0;

  constructor() {
    super();
    this.mouseThrough = true;
    keepChoice(this, () => {
      const { selected } = this;
      return () => selected !== this.selected && this.pick(selected);
    });
  }

  get slots(): readonly EquipSlot[] {
    return (this._slots ??= this.children
      .filter((child) => child instanceof EquipSlot)
      .map((place) => this.connect(place)));
  }

  at(slot: number): EquipSlot | undefined {
    return this.slots.find((place) => place.slot === slot);
  }

  /** The slot with the frame around it; 0 for none. */
  get selected(): number {
    return this._selected;
  }
  set selected(slot: number) {
    this._selected = slot;
    for (const place of this.slots) place.selected = place.slot === slot;
  }

  /** Call it again when the bag or the worn pieces change. */
  show(wearer: Wearer = myself, rebirthLevel = 0) {
    const worn = wearer.worn(rebirthLevel);
    const kind = wearer.isOther ? undefined : this.kind;
    for (const place of this.slots) place.show(worn[place.slot], kind, rebirthLevel);
  }

  showDots(isRed: (slot: number) => boolean) {
    for (const place of this.slots) place.red = isRed(place.slot);
  }

  /** Pieces that are put on fly into these slots while the page of that name shows. */
  receiveFlights(mdrName: string) {
    const targets = getCommonEquipPropsViews(mdrName);
    for (const { slot, cell } of this.slots) targets[slot] = cell;
  }

  private connect(place: EquipSlot): EquipSlot {
    place.cell.onPick = () => {
      const showsTip = !this.selectable || place.selected;
      this.pick(place.slot);
      return showsTip;
    };
    return place;
  }

  private pick(slot: number) {
    if (this.selectable) this.selected = slot;
    this.onPick?.(slot);
  }
}

export const slotGroup = control<SlotGroup, SlotGroupProps>(SlotGroup);
