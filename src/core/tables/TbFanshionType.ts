import { Global } from '../Global';
import { i32, i8, str } from './fieldTypes';
import { record } from './record';

/** An appearance: clothes, a weapon, a title and so on. */
export class TbFanshionType extends record({
  /** Also its item. */
  id: str,
  mainType: i8,
  /** Whether it has stars. */
  strength: i8,
  /** Clothes have one for men and one for women. */
  modelId: str,
  /** Above 0: it lasts for a time. */
  LimitTime: i32,
}) {
  getModelIdBySex(sex = Global.model.user.userData?.playerData?.sex ?? 0): string | null {
    const ids = this.modelId.split(';');
    return ids[sex] || ids[0] || null;
  }
}
