import type { SC2501_ShenJianLv, ShenJianMsgData, ShenJianPosData } from '#proto/shenjian';
import { Global } from '../../core/Global';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { UIManager } from '../../ui/UIManager';
import { baseSwords, itemKinds, swordPositions, swordStepKey, swordTables, type SwordUpVo } from './tables';
import { openSlots, SWORD_RATE_UP, SWORD_TIP } from './terms';

/** The red dot knows costs of so many entries. */
const MOST_ENTRIES = 2;

/** An entry is "I1,5"; the empty one of the top level is never covered. */
export function isCovered(entry: string): boolean {
  const [id, count] = entry.split(',');
  return !!id && Global.model.props.checkItemEnough(id, Number(count));
}

/** The soul slots of the player's six swords. The swords themselves are worn pieces. */
export class SwordModel extends readLater(swordTables) {
  static get instance(): SwordModel {
    return single(SwordModel);
  }

  readonly firstEquipPos = swordPositions[0];
  readonly baseEquipId = baseSwords;
  /** Of the last activation; -1 before any. */
  curUnlockPos = -1;

  // The last reply to a raise, or to the purchase of a sure one.
  curEquipPos: number | undefined;
  curSwordUp: ShenJianPosData | undefined;
  /** One of `SwordOutcome`. */
  success = 0;

  private _souls = new Map<number, readonly ShenJianPosData[]>();
  private readonly _activated = new Set<number>();

  takeInfo(data: readonly ShenJianMsgData[]) {
    this._souls = new Map(data.map((one) => [one.pos, one.data]));
    for (const { pos } of data) this._activated.add(pos);
    this.applyResult();
  }

  takeActivation(equipPos: number) {
    this._activated.add(equipPos);
    this.curUnlockPos = equipPos;
  }

  takeResult({ equipPos, posData, status }: SC2501_ShenJianLv) {
    // As its info would say: whose soul has grown has no need to unlock it.
    this._activated.add(equipPos);
    this.curEquipPos = equipPos;
    this.curSwordUp = posData;
    this.success = status;
    this.applyResult();
  }

  private applyResult() {
    const { curEquipPos, curSwordUp: result } = this;
    if (curEquipPos === undefined || !result) return;
    const slots = [...(this.curSoulData(curEquipPos) ?? [])];
    const known = slots.findIndex(({ pos }) => pos === result.pos);
    slots[known < 0 ? slots.length : known] = result;
    this._souls.set(curEquipPos, slots);
  }

  curSoulData(equipPos: number): readonly ShenJianPosData[] | undefined {
    return this._souls.get(equipPos);
  }

  curActivation(equipPos: number): boolean {
    return this._activated.has(equipPos);
  }

  getUnlockCost(equipPos: number): { kinds: string; params: string } | undefined {
    const params: string | undefined = this.swordUnlockVos[equipPos]?.attributeParam;
    return params === undefined ? undefined : { kinds: itemKinds(params), params };
  }

  /** The slots that are open on a sword of that quality. */
  openSlots(quality: number): number[] {
    return openSlots(this.swordPosOpenVos, quality);
  }

  stepOf(equipPos: number, slot: number, level: number): SwordUpVo | undefined {
    return this.swordUpVos[swordStepKey(equipPos, slot, level)];
  }

  /** For a red dot. */
  swordItemCanUp(equipPos: number, slot: number, level: number): boolean {
    const entries = this.stepOf(equipPos, slot, level)?.consumParamsArr ?? [];
    return entries.length <= MOST_ENTRIES && this.swordItemUp(equipPos, slot, level);
  }

  swordItemUp(equipPos: number, slot: number, level: number): boolean {
    return !!this.stepOf(equipPos, slot, level)?.consumParamsArr.every(isCovered);
  }

  swordUnlock(position: number) {
    const cost = this.getUnlockCost(position);
    if (cost && !UIManager.isShow(SWORD_TIP)) UIManager.show(SWORD_TIP, { position, ...cost });
  }

  /** Sells a sure success for the next level of a sword's slot. */
  swordRateUp(equipPos: number, pos: number, lv: number) {
    const level = this.swordUpVos[swordStepKey(equipPos, pos, lv)];
    if (level && !UIManager.isShow(SWORD_RATE_UP)) UIManager.show(SWORD_RATE_UP, { equipPos, pos, level });
  }
}
