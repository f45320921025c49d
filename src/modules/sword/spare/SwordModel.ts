import type { ShenJianPosData } from '#proto/shenjian';
import { isCovered, SwordModel as Used } from '../SwordModel';
import { baseSwords, swordPositions } from '../tables';

export interface SwordBaseVo {
  readonly equipPos: number;
  /** It has been activated; or it could be now. */
  readonly isOpen: boolean;
  readonly hasOpen: boolean;
  readonly soulData: readonly ShenJianPosData[];
  readonly baseEquipId: string;
}

/** `SwordModel` with the state of all swords, and of one slot. */
export class SwordModel extends Used {
  readonly jianLingNum = swordPositions.length;

  soulActivated(equipPos: number, slot: number): boolean {
    return !!this.curSoulData(equipPos)?.some(({ pos }) => pos === slot);
  }

  get sword(): SwordBaseVo[] {
    return swordPositions.map((equipPos, i) => {
      const isOpen = this.curActivation(equipPos);
      const hasOpen = !isOpen && this.equipPosOpen(equipPos);
      return {
        equipPos,
        isOpen,
        hasOpen,
        soulData: this.curSoulData(equipPos) ?? [],
        baseEquipId: baseSwords[i],
      };
    });
  }

  /** Whether the bag covers the activation. */
  equipPosOpen(equipPos: number): boolean {
    return !!this.getUnlockCost(equipPos)?.params.split(';').every(isCovered);
  }
}
