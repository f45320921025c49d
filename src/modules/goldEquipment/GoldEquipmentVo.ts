/*
 * Holds one gold-body set and answers what it can do next: which piece of the bag would raise a
 * slot, whether its level can rise and whether its system is open. Only the level id and the
 * pieces are stored, and both are written from outside; almost everything else is worked out from
 * the tables and the bag at each reading. Levels are neighbouring rows, so the last and the next
 * are found by id - 1 and id + 1.
 */
import type { ItemInfo } from '#proto/item';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { Lang } from '../../core/Lang';
import type { TbGoldEquipmentUpLevel } from './tables';
import type { TbGoldEquipmentType } from './tables';
import { slotsRaisedBy } from './terms';

const VIP_TERM = 'checkVipLevel';

/** A gold-body set of the player: its level, and the pieces in its slots. */
export class GoldEquipmentVo {
  /** The row of its level; the server raises it. */
  id: number;
  readonly type: number;
  readonly sysID: number;
  /** By slot. */
  readonly equip: Record<number, ItemInfo | undefined> = {};
  /**
   * Kept once found, since raising the level does not move the top.
   */
  private _maxLevel: TbGoldEquipmentUpLevel | undefined;

  constructor(private readonly _kind: TbGoldEquipmentType) {
    this.id = _kind.startID;
    this.type = _kind.id;
    this.sysID = _kind.sysID;
  }

  get typeName(): string {
    return this._kind.name;
  }

  get levelData() {
    return levelOf(this.id);
  }

  get lastLevel() {
    return levelOf(this.id - 1);
  }

  get nextLevel() {
    return levelOf(this.id + 1);
  }

  get maxLevel(): TbGoldEquipmentUpLevel | undefined {
    // Walks a copy of the id upwards until a row is missing. With rows 101 to 103 and none at 104,
    // a set at 101 ends on 103. This needs the rows of a kind to be numbered without gaps and the
    // number after its last row to stay free.
    if (!this._maxLevel) for (let { id } = this; levelOf(id); id++) this._maxLevel = levelOf(id);
    return this._maxLevel;
  }

  /** The bag's strongest piece that would raise a slot. */
  betterFor(slot: number, spared: readonly ItemInfo[] = []): ItemInfo | undefined {
    const { levelData, equip } = this;
    if (!levelData) return undefined;
    const { gradeArr } = levelData;
    // A piece counts if it isn't spared for another place and this slot is among those it would
    // raise, judged by the power of what each slot holds now.
    const isWanted = (piece: ItemInfo) =>
      !spared.includes(piece) &&
      slotsRaisedBy(gearOf(piece), gradeArr, (place) => powerOf(equip[place])).includes(slot);
    return Global.model.props.getEquipItemByPos(slot, gradeArr, true, isWanted);
  }

  /** The bag has a piece for one of its places. */
  get canBeFilled(): boolean {
    // betterFor doesn't ask whether the set is open, so it is checked here.
    return this.isOpen && EquipPosEnum.COMMON_EQUIP_POS_LIST.some((slot) => this.betterFor(slot));
  }

  get isShow(): boolean {
    return Global.model.systemPrem.checkIsShowBtn(this.sysID);
  }

  get isOpen(): boolean {
    return Global.model.systemPrem.checkSysOpen(this.sysID);
  }

  /** What opens it; empty when it is open. */
  get openInfo(): string {
    if (this.isOpen) return '';
    // Read after the check for an open set, as the term matters just for closed ones.
    const { termType, termValue } = Global.model.tabBase.tbSysOpenData[this.sysID];
    return Lang.get(termType === VIP_TERM ? 3433 : 3633, termValue);
  }

  /** Tells the player what opens it. */
  get tipId(): number {
    return Global.model.tabBase.tbSysOpenData[this.sysID]?.termType === VIP_TERM ? 754 : 13;
  }

  get isCanLevelUp(): boolean {
    const { levelData } = this;
    // Refuses at the top level and for sets that are hidden or closed, before any cost is looked
    // at.
    if (!levelData || !this.nextLevel || !this.isShow || !this.isOpen) return false;
    // Types and values are lists split by semicolons, matched by their order.
    return checkIsEnough(levelData.costType.split(';'), levelData.costValue.split(';'));
  }
}

const templateOf = ({ id }: ItemInfo) => Global.model.props.equipVos[id];
/**
 * An empty slot, or a piece without a template, has power 0, so a piece with any power beats it.
 */
const powerOf = (piece?: ItemInfo) => (piece && templateOf(piece)?.starFight(piece.star)) ?? 0;
const gearOf = (piece: ItemInfo) => ({
  template: templateOf(piece),
  power: powerOf(piece),
  expires: piece.dispearTime,
});

/**
 * Gives undefined past either end of the table, which the getters above pass on to their callers.
 */
function levelOf(id: number): TbGoldEquipmentUpLevel | undefined {
  return Global.model.tabBase.tbGoldEquipmentUpLevelData[id];
}
