import { Global } from '../Global';
import { str, u32 } from './fieldTypes';
import { record } from './record';

/** A skill of a mount. */
export class TbhorseSkill extends record({
  id: u32,
  /** The mount. */
  type: u32,
  skillID: str,
  costType: str,
  /** The step of the mount that activates it. */
  costValue: str,
}) {
  get skillVO() {
    return Global.model.skillConfig.getSkillTemplate(this.skillID);
  }

  get isActivite(): boolean {
    const { tabBase, horse } = Global.model;
    const step = tabBase.tbHorseBaseData[this.costValue];
    const mount = step && horse.horseList.get(step.horseId);
    return !!mount && mount.curId >= Number(this.costValue);
  }
}
