/*
 * Sets up the windows of the pet feature to be shown as samples, each with the data it would
 * otherwise get from its caller. An entry either names a window by its key or gives the class to
 * open as `type`. Where a window reads its state from the model instead of its params, the entry
 * changes `Global.model.pet` first.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MINUTE } from '../../core/timeUnits';
import { UIEnum } from '../../ui/UIEnum';
import { PetElvesActivationMediator } from './elves/PetElvesActivationMediator';
import { PetInvalidModule } from './elves/PetInvalidModule';
import { PetNvShenEquipMediator } from './goddess/PetNvShenEquipMediator';
import { PetNvShenUpGradeMediator } from './goddess/PetNvShenUpGradeMediator';
import { RED_PACKET_DROP, PET_INVALID } from './terms';
import { PetMbSkillTipMediator } from './tips/PetMbSkillTipMediator';
import { PetSkillTipModule } from './tips/PetSkillTipModule';

/** The elves' trial runs, but only for this window. */
class SampleTrial extends PetInvalidModule {
  /**
   * `super.opened()` sees a trial that ends 30 minutes from now. The former value is put back
   * right after it, so the shared model doesn't stay on trial for the other samples.
   */
  protected override opened() {
    const { pet } = Global.model;
    const { ElvesTrialTime } = pet;
    pet.ElvesTrialTime = Global.serverTime + 30 * MINUTE;
    super.opened();
    pet.ElvesTrialTime = ElvesTrialTime;
  }
}

export const windowSamples: WindowSamples = {
  [UIEnum.PET_SKILL_TIP]: { params: () => Global.model.tabBase.tbElvesSkillData[2] },
  GoddessSkillTip: {
    withoutRealm: true,
    of: UIEnum.PET_SKILL_TIP,
    params: () => Object.values(Global.model.tabBase.tbNvShenSkillData)[0],
  },
  PetSkillTip: {
    withoutRealm: true,
    of: UIEnum.PET_SKILL_TIP,
    params: () => Object.values(Global.model.tabBase.tbPetSkillData)[0],
  },
  [PET_INVALID]: { type: SampleTrial },
  ElvesPact: { type: PetElvesActivationMediator, withoutRealm: true },
  GoddessClothes: { type: PetNvShenEquipMediator, withoutRealm: true },
  GoddessRaised: {
    type: PetNvShenUpGradeMediator,
    withoutRealm: true,
    // Selects the goddess's third grade by writing its id to both fields. It returns nothing, so
    // the window opens without params and finds the choice in the model; the change stays there
    // afterwards.
    params() {
      const { curNvShen } = Global.model.pet;
      const [, , third] = curNvShen.petGradeIds;
      Object.assign(curNvShen, { ID: third, curSelID: third });
    },
  },
  PetFreezeTip: { type: PetMbSkillTipMediator, params: () => 1024 },
  PetSkillDescription: { type: PetSkillTipModule, params: () => Global.model.pet.petList.values[0] },
  [RED_PACKET_DROP]: {
    // `void` drops the model that `Object.assign` returns, which would otherwise be handed to the
    // window as its params.
    params: () =>
      void Object.assign(Global.model.pet, {
        nvShenDrop: ['I2310008,3', 'I0102004,1'],
        curNvShenBossID: '23101',
      }),
  },
};
