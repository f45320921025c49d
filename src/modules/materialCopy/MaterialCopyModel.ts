import type { SC1996_MaterialCopyInsideInfo } from '#proto/copymap';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { CopyUIVo } from './CopyUIVo';
import type { TbMaterialCopy } from './tables';
import { currentLevel } from './terms';

/** The material dungeons: the day's counts, their levels, and the last result. */
export class MaterialCopyModel {
  /** Of the dungeon that the player is in. */
  materialInfo: SC1996_MaterialCopyInsideInfo | undefined;

  /** A level's map, a material dungeon, or `ALL_COPIES`. */
  settleMapID = '';
  isSweepIng = false;
  curSweepID = '';
  /** False: the hall stays closed once, after the next material dungeon. */
  isShowMaterialCopyForOutCopy = true;

  private readonly _records = new Map<string, CopyUIVo>();
  private _levels: Map<string, TbMaterialCopy[]> | undefined;
  private _materialList: CopyUIVo[] | undefined;

  getCopyUIDataByID(id: string): CopyUIVo {
    let record = this._records.get(id);
    if (!record) this._records.set(id, (record = new CopyUIVo(id)));
    return record;
  }

  /** The player is old enough for it. */
  isOpen(id: string): boolean {
    return this.getCopyUIDataByID(id).limitLevel <= Global.model.user.lv;
  }

  /** The levels of each. */
  get materialCopyTypeMap(): ReadonlyMap<string, readonly TbMaterialCopy[]> {
    return (this._levels ??= groupBy(
      Object.values(Global.model.tabBase.tbMaterialCopyData),
      (level) => level.id,
    ));
  }

  getCurMaterialCopyByType(id: string): TbMaterialCopy | undefined {
    return currentLevel(this.materialCopyTypeMap.get(id) ?? [], (level) =>
      checkIdEnoughByStr(level.condition, level.conditionParam),
    );
  }

  getMaterialCopyInfos(ids: readonly string[]): TbMaterialCopy[] {
    return ids.flatMap((id) => this.getCurMaterialCopyByType(id) ?? []);
  }

  getNextMaterialCopyByType(id: string, index: number): TbMaterialCopy | undefined {
    return this.materialCopyTypeMap.get(id)?.find((level) => level.index === index + 1);
  }

  /** In the order that they had when it was last forced. */
  getMaterialCopyList(force = false): readonly CopyUIVo[] {
    if (force || !this._materialList) {
      const records = [...this.materialCopyTypeMap.keys()].map((id) => this.getCopyUIDataByID(id));
      this._materialList = records.sort((a, b) => a.sort - b.sort);
    }
    return this._materialList;
  }
}
