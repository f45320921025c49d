import { Global } from '../../../core/Global';
import { FamilyModel as Used } from '../FamilyModel';

/** `FamilyModel` with the rule for an entry of the guild task on the main screen. */
export class FamilyModel extends Used {
  /** Whether a guild task is due on the main screen. */
  isShowOnMain(): boolean {
    if (!Global.model.user.data.commonData.familyId) return false;
    return !!this.curTaskData || (!!this.isCompleteOnceTask && this.tasksLeft > 0);
  }
}
