import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { PetMbSkillTipMediator } from './tips/PetMbSkillTipMediator';
import { PetSkillTipModule } from './tips/PetSkillTipModule';

export const windowSamples: WindowSamples = {
  [UIEnum.PET_SKILL_TIP]: { params: () => Global.model.tabBase.tbElvesSkillData[2] },
  PetFreezeTip: { type: PetMbSkillTipMediator, params: () => 1024 },
  PetSkillDescription: { type: PetSkillTipModule, params: () => Global.model.pet.petList.values[0] },
  [UIEnum.RED_PACKET_DROP]: {
    params: () =>
      void Object.assign(Global.model.pet, {
        nvShenDrop: ['I2310008,3', 'I0102004,1'],
        curNvShenBossID: '23101',
      }),
  },
};
