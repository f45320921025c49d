import { type ZhuanShengTaskData } from '#proto/zhuansheng';
import { EquipmentModel as Used } from '../EquipmentModel';

/** `EquipmentModel` with a look at the tasks of a rebirth. */
export class EquipmentModel extends Used {
  getZhuanshengTaskDataById(id: number): ZhuanShengTaskData | undefined {
    return this.zhuanshengInfo.taskList.find((task) => task.id === id);
  }
}
