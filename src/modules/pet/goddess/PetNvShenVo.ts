import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { Global } from '../../../core/Global';
import { checkIdEnoughByStr } from '../../../core/helpers/requirements';
import type { TbNvShenBase } from './TbNvShenBase';

const rows = () => Global.model.tabBase.tbNvShenBaseData;

/** The goddess. */
export class PetNvShenVo {
  /** Her current row, and the one whose grade the page shows. */
  ID = 1;
  curSelID = 1;
  /** Ids of her active skills' rows. */
  addList: readonly number[] = [];
  /** Summons that are left today. */
  remainCount = 0;
  private _gradeIds: number[] | undefined;

  /** A server may name no row for who has not begun to raise her. */
  get baseData(): TbNvShenBase {
    return rows()[this.ID] ?? rows()[1];
  }

  get nextData(): TbNvShenBase | undefined {
    return rows()[this.ID + 1];
  }

  get curSelData(): TbNvShenBase {
    return rows()[this.curSelID] ?? rows()[1];
  }

  get curPower(): number {
    return AttributeModel.instance.getPowerByAttarr(this.baseData.propertys);
  }

  get isCanUp(): boolean {
    return !!this.nextData && checkIdEnoughByStr(this.baseData.costType, this.baseData.costValue);
  }

  get isCanEquip(): boolean {
    return Global.model.pet.nvShenEquipList.some((set) => set.isCanUp);
  }

  /** The first row of each grade. */
  get petGradeIds(): readonly number[] {
    if (this._gradeIds) return this._gradeIds;
    const ids: number[] = [];
    for (let id = 1, highest = 0; rows()[id]; id++) {
      if (rows()[id].grade <= highest) continue;
      highest = rows()[id].grade;
      ids.push(id);
    }
    return (this._gradeIds = ids);
  }
}
