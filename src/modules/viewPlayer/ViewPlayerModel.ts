/*
 * Keeps one viewed player's record and what is derived from it. Setting a record files its pieces
 * by container and slot at once, while the gold sets are built only when first read. Each new
 * record replaces both, so nothing of two players mixes.
 */
import type { ItemInfo } from '#proto/item';
import type { PlayerInfo } from '#proto/player';
import { Global } from '../../core/Global';
import { itemInfo, RecordType } from '../../core/helpers/itemInfo';
import type { GoldEquipmentVo } from '../goldEquipment/GoldEquipmentVo';

/** Pieces by their slots. */
type Worn = Record<number, (ItemInfo & { isOther: boolean }) | undefined>;

const LOWEST_OFFICE = 5;

/**
 * Changes the piece itself and returns it, so the record's own items carry the mark too.
 */
const marked = (piece: ItemInfo) => Object.assign(piece, { isOther: true });

/** The player whose record was asked for last. */
export class ViewPlayerModel {
  /** By container. */
  allEquips: Record<number, Worn | undefined> = {};
  /**
   * Undefined until somebody reads the sets of the current record.
   */
  private _goldSets: GoldEquipmentVo[] | undefined;
  private _sourceData: PlayerInfo | undefined;

  viewPlayerInfoResult(player: PlayerInfo) {
    // Offices run from 1 to 5; a 9, say, becomes 0 in the record itself.
    if (player.familyOffice < 1 || player.familyOffice > LOWEST_OFFICE) player.familyOffice = 0;
    this.sourceData = player;
  }

  get sourceData(): PlayerInfo | undefined {
    return this._sourceData;
  }
  set sourceData(player: PlayerInfo) {
    this._sourceData = player;
    this.allEquips = {};
    for (const piece of player.heroEquip1.map(marked))
      this.getEquipsByZs(piece.itemContainerType)[piece.position] = piece;
    this._goldSets = undefined;
  }

  get otherGoldEquipmentArr(): GoldEquipmentVo[] {
    return this._sourceData ? (this._goldSets ??= goldSetsOf(this._sourceData)) : [];
  }

  /**
   * Creates the container when it is missing, which lets the setter above write slots straight
   * into it.
   */
  getEquipsByZs(container: number): Worn {
    return (this.allEquips[container] ??= {});
  }

  /** How many of a pill for the wings he has eaten. */
  getDanYaoValue(key: string): number {
    return this._sourceData?.danYaoData.find((pill) => pill.key === key)?.value ?? 0;
  }
}

function goldSetsOf({ jsEquipInfo, ids }: PlayerInfo): GoldEquipmentVo[] {
  const sets = Global.model.goldEquipment.makeGoldSets();
  for (const { type, pos, equipID, star } of jsEquipInfo) {
    const set = sets.find((one) => one.type === type);
    // A piece whose type has no set is dropped. The spread makes a new object, so the mark does
    // not land on what `itemInfo` returned.
    if (set)
      set.equip[pos] = marked({ ...itemInfo(equipID), type: RecordType.EQUIPMENT, star, position: pos });
  }
  // Ids go by index, not by type; 0 or an index beyond the sets changes nothing.
  ids.forEach((id, i) => {
    if (id > 0 && sets[i]) sets[i].id = id;
  });
  return sets;
}
