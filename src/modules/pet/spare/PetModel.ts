import { numbers } from '../../../core/tables/derived';
import { PetModel as Used } from '../PetModel';

/** `PetModel` with the power of the elves alone. */
export class PetModel extends Used {
  /** The power of their own attributes; elves on trial have none. */
  getElvesPower(): number {
    const { isActivation, baseData } = this.curElves;
    return isActivation && !this.ElvesTrialTime
      ? numbers(baseData.power, ';').reduce((all, one) => all + one, 0)
      : 0;
  }
}
