import { FamilyActiveModel as Used } from '../FamilyActiveModel';
import { type FamilyFengmoVo } from '../tables';

/** `FamilyActiveModel` with the layer of fengmo that the player is in. */
export class FamilyActiveModel extends Used {
  get curFengmoVo(): FamilyFengmoVo | undefined {
    return this.familyFengmoVos[this.fengmoGrade];
  }
}
