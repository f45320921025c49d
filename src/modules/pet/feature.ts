import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { OpenType } from '../../core/tables/TbSysOpen';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { PetModel } from './PetModel';
import { PetProxy } from './PetProxy';
import { petTables } from './tables';
import { TIP_NO_ELVES, RED_PACKET_DROP, PET, PET_INVALID } from './terms';

export const models = { pet: PetModel, petProxy: PetProxy };
export const tables = petTables;

export const windows = {
  [PET]: async () => (await import('./PetModule')).PetModule,
  [UIEnum.PET_SKILL_TIP]: async () => (await import('./tips/PetSkillTipMediator')).PetSkillTipMediator,
  [PET_INVALID]: async () => (await import('./elves/PetInvalidModule')).PetInvalidModule,
  [RED_PACKET_DROP]: async () => (await import('./goddess/RedPacketDropModule')).RedPacketDropModule,
};

export const requirements: Contributions['requirements'] = {
  checkPetLevel: { isMet: (level) => Global.model.pet.curPetVo.ID >= Number(level) },
};

export const entryConditions: Contributions['entryConditions'] = {
  checkElves: { refuse: () => Global.model.tips.showTip(TIP_NO_ELVES) },
};

export const entityFacts: Contributions['entityFacts'] = {
  pet: (kind) => Global.model.pet.petList.get(kind),
};

export function start() {
  const proxy = PetProxy.instance;
  proxy.init();
  MessageManager.on(EventEnum.MAIN_CHAR_PLACED, proxy, () => {
    const { petOut, elfOut } = Global.model.user.data;
    if (petOut) proxy.petOutBroadcast();
    if (elfOut) proxy.sendElf();
  });
}

/** The system whose opening is told by the first pet. */
const isSummoned = () =>
  Object.values(Global.model.tabBase.tbSysOpenData).some(
    ({ id, openType }) => openType === OpenType.PET && Global.model.systemPrem.checkSysOpen(id),
  );

export const dues: Contributions['dues'] = [
  // The first is a gift.
  {
    isDue: () => !Global.model.pet.checkHasActivePet() && isSummoned(),
    offer: () => PetProxy.instance.sendPetOut(),
  },
  // The elves' trial, told by its window as they open; once it is over its end stays known.
  {
    system: GameEnum.ID_ELVES,
    isDue: () => !Global.model.pet.curElves.isActivation && !Global.model.pet.ElvesTrialTime,
    offer(isEntering) {
      const proxy = PetProxy.instance;
      if (isEntering) proxy.sendElvesShowOut();
      // A server may forget a trial that is over: with each new level he would be offered it again.
      else if (!proxy.hasAskedTrial) UIManager.jumpPage(PET_INVALID, GameEnum.ID_ELVES);
    },
  },
];

const ELF_TRIAL = 'I27010001';
const TIP_ELF_TRIAL_RUNS = 755;

export const itemUses: Contributions['itemUses'] = {
  [ELF_TRIAL]: {
    use(record) {
      const { pet, tips, propsProxy } = Global.model;
      if (pet.ElvesTrialTime > 0) tips.showTip(TIP_ELF_TRIAL_RUNS);
      else propsProxy.useProp(record);
    },
  },
};

export const enter = () => PetProxy.instance.sendPetUpDate();

export const noticeClocks: Contributions['noticeClocks'] = {
  [GameEnum.NOTICE_BUTTON_9]: { end: () => Global.model.pet.ElvesTrialTime },
};

export const grades: Contributions['grades'] = {
  pet: (id) => Global.model.tabBase.tbPetBaseData[id]?.grade,
  goddess: (id) => Global.model.tabBase.tbNvShenBaseData[id]?.grade,
};

export const guideGoals: Contributions['guideGoals'] = {
  pet: (id) => Global.model.pet.curPetVo.ID >= id,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    PET_CHANGE_ATTACK_MODE: [];
    PET_NV_SHEN_EQUIP: [];
    PET_NV_SHEN_SWITCH_GRADE: [];
    PET_NV_SHEN_UPDATE: [kind: number];
  }
}
