import { TIP_LEVEL } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { MaterialCopyModel as Used } from '../MaterialCopyModel';
import type { TbMaterialCopy } from '../tables';

const TIP_NOTHING_TO_SWEEP = 512;

/** `MaterialCopyModel` with the choice for a sweep without the page. */
export class MaterialCopyModel extends Used {
  /** Numbers the table's own rows. */
  getCopyChildList(id: string): readonly TbMaterialCopy[] {
    const levels = this.materialCopyTypeMap.get(id) ?? [];
    levels.forEach((level, i) => (level.index = i + 1));
    return levels;
  }

  /** Empty when the first with a challenge left is too high, or there is none. */
  getFirstCanSweepID(isShowTip = false): string {
    const { tips, user } = Global.model;
    const first = this.getMaterialCopyList().find(({ leftChallengeCount = 1 }) => leftChallengeCount > 0);
    if (first && first.limitLevel <= user.lv) return first.id;
    if (isShowTip && first) tips.showTip(TIP_LEVEL, null, first.limitLevel);
    else if (isShowTip) tips.showTip(TIP_NOTHING_TO_SWEEP);
    return '';
  }
}
