import type { WindowSample, WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { FamilyEditNameMediator } from './running/FamilyEditNameMediator';
import { FamilyEventMediator } from './running/FamilyEventMediator';
import { FamilyManageMediator } from './running/FamilyManageMediator';
import { FamilyUpgradeMediator } from './running/FamilyUpgradeMediator';
import { FamilyShareMediator } from './share/FamilyShareMediator';
import { FAMILY_HONGBAO_DETAIL, FAMILY_NOTICE, FAMILY_WELCOME, HongbaoDetail, MdrEnum } from './terms';
import { FamilySalaryMediator } from './welfare/FamilySalaryMediator';

const asLeader: WindowSample = {
  commands: ['@guild 天下第一剑宗', '@guildPacket 88', '@guildShare 30'],
  veteranOnly: true,
};

/** Without a realm, the player has no guild unless he is given one. */
function pretendMembership() {
  Global.model.user.data.commonData.familyId ||= 'sample';
}

export const windowSamples: WindowSamples = {
  [UIEnum.FAMILY]: { ...asLeader, params: pretendMembership },
  [UIEnum.FAMILYNOIN]: { commands: ['@guild'] },
  FamilyFounding: { of: UIEnum.FAMILYNOIN, commands: ['@guild'], clicks: ['btn_create'] },
  [FAMILY_WELCOME]: asLeader,
  [FAMILY_NOTICE]: asLeader,
  [MdrEnum.FamilyHongbaoMediator]: asLeader,
  [FAMILY_HONGBAO_DETAIL]: { params: () => [HongbaoDetail.JUST_TAKEN, 18] },
  FamilyManage: { ...asLeader, type: FamilyManageMediator },
  FamilyUpgrade: { ...asLeader, type: FamilyUpgradeMediator },
  FamilyEvent: { ...asLeader, type: FamilyEventMediator },
  FamilyEditName: { ...asLeader, type: FamilyEditNameMediator },
  FamilySalary: { ...asLeader, type: FamilySalaryMediator },
  FamilySalaries: { ...asLeader, type: FamilySalaryMediator, clicks: ['lb_more'] },
  FamilyShare: { ...asLeader, type: FamilyShareMediator },
};
