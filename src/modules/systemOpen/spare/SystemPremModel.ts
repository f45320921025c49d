import { Global } from '../../../core/Global';
import { SystemPremModel as Used } from '../SystemPremModel';

/** `SystemPremModel` with what nobody asks of the tables. */
export class SystemPremModel extends Used {
  /** The place in the main line of the task that opens it; 0 when no task does. */
  getTargetTaskRank(id: number): number {
    const { terms = [], termValues = [] } = Global.model.tabBase.tbSysOpenData[id] ?? {};
    return Global.model.user.taskVos[termValues[terms.indexOf('checkTask')]]?.sortID ?? 0;
  }

  /** The systems behind the tabs of a window. */
  getSubIDS(window: string): readonly number[] {
    return Global.model.tabBase.tbSysRelevancyData[window]?.subIDSArr ?? [];
  }
}
