import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';

/** What the player has chosen for a kind of drop. */
export interface DropChoice {
  readonly pick: boolean;
  readonly name: boolean;
}

/** A row of the pickup page of the settings. */
interface PickupRow {
  readonly subType: number;
  readonly itemId: string;
  readonly itemsSection: string;
}

const EVERYTHING: DropChoice = { pick: true, name: true };

/** Which drops are picked up automatically, and which show their names. What no row names, does both. */
export class DropSet {
  /** By quality and range of slots, in the order of their making. */
  private readonly _equipQuality = new Map<
    string,
    DropChoice & { quality: number; min: number; max: number }
  >();
  private readonly _itemSubType = new Map<number, DropChoice>();
  private readonly _itemQuality = new Map<number, DropChoice>();
  private readonly _byId = new Map<string, DropChoice>();
  private readonly _byPhase = new Map<number, DropChoice & { subType: number }>();

  /** Takes a row's value, as "1;0": pick it up; show its name. */
  write({ subType, itemId, itemsSection }: PickupRow, value: string) {
    const [pick, name] = value.split(';').map((flag) => flag === SetType.state.on);
    const choice = { pick, name: !!name };
    const [first, second, third] = itemsSection.split(';').map(Number);
    const kinds = SetType.subType;
    if (subType === kinds.item) this._byId.set(itemId, choice);
    else if (subType === kinds.itemSubType) this._itemSubType.set(first, choice);
    else if (subType === kinds.itemQuality) this._itemQuality.set(first, choice);
    else if (subType === kinds.equipQuality) {
      this._equipQuality.set(`${first};${second};${third}`, {
        ...choice,
        quality: first,
        min: second,
        max: third,
      });
    } else if (subType === kinds.equip) {
      for (let phase = first; phase <= second; phase++)
        this._byPhase.set(phase, { ...choice, subType: third });
    }
  }

  choiceFor(templateId: string): DropChoice {
    const { props } = Global.model;
    const own = this._byId.get(templateId);
    const item = props.getItemVoById(templateId);
    if (item)
      return this._itemSubType.get(item.subType) ?? this._itemQuality.get(item.quality) ?? own ?? EVERYTHING;
    const piece = props.getEquipVoById(templateId);
    if (!piece) return own ?? EVERYTHING;
    const [slot] = piece.poss;
    const ofQuality = [...this._equipQuality.values()].find(
      ({ quality, min, max }) => quality === piece.quality && min <= slot && slot <= max,
    );
    const ofPhase = this._byPhase.get(piece.phase);
    return ofQuality ?? own ?? (ofPhase?.subType === Number(piece.subType) ? ofPhase : EVERYTHING);
  }
}
