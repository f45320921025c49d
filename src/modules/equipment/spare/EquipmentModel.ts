import { create } from '@bufbuild/protobuf';
import { SC210_ZhuanShengInfoSchema, type ZhuanShengTaskData } from '#proto/zhuansheng';
import { EquipmentModel as Used } from '../EquipmentModel';

/** `EquipmentModel` with a look at the tasks of a rebirth. */
export class EquipmentModel extends Used {
  /** A record of a run towards a rebirth; the player's own run is in `Global.model.zhuansheng`. */
  zhuanshengInfo = create(SC210_ZhuanShengInfoSchema, { taskStage: 1 });

  getZhuanshengTaskDataById(id: number): ZhuanShengTaskData | undefined {
    return this.zhuanshengInfo.taskList.find((task) => task.id === id);
  }
}
