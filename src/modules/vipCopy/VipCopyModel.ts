import type { VipTrialData } from '#proto/vip';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { checkIsEnough } from '../../core/helpers/requirements';
import { inOrderOfVip, type TbVipCopyGuanqiaVo } from './tables';

/** The floors of the VIP trial. */
export class VipCopyModel {
  /** The server has told how far he has come. */
  isTold = false;
  private readonly _floors = new Map<number, VipTrialData>();
  private _stages: Record<number, TbVipCopyGuanqiaVo[]> | undefined;

  get vipCopyCengs(): number[] {
    return inOrderOfVip(Global.model.tabBase.vipCopyVos).map((floor) => floor.id);
  }

  /** As players count the floors, from 1. */
  placeOf(ceng: number): number {
    return this.vipCopyCengs.indexOf(ceng) + 1;
  }

  /** The stages by floor. */
  get vipCopyLevelVos(): Record<number, TbVipCopyGuanqiaVo[] | undefined> {
    const { vipCopyStages } = Global.model.tabBase;
    return (this._stages ??= Object.fromEntries(groupBy(vipCopyStages, ({ ceng }) => ceng)));
  }

  /** The open floors and the first closed one. */
  get canEnterVipCengs(): number[] {
    const floors = inOrderOfVip(Global.model.tabBase.vipCopyVos);
    const closed = floors.findIndex(
      ({ openMagic, openParam }) => !checkIsEnough(openMagic.split(';'), openParam.split(';')),
    );
    return (closed < 0 ? floors : floors.slice(0, closed + 1)).map((floor) => floor.id);
  }

  updateVipTrialInfo(list: readonly VipTrialData[]) {
    this.isTold = true;
    for (const floor of list) this._floors.set(floor.ceng, floor);
  }

  getVipTrialInfo(ceng: number): VipTrialData | undefined {
    return this._floors.get(ceng);
  }

  /** Stages cleared on all floors. */
  getVipTotalLv(): number {
    return this.vipCopyCengs.reduce((sum, ceng) => sum + (this._floors.get(ceng)?.guanka ?? 0), 0);
  }
}
