/*
 * Supplies made-up guild data for showing the guild's windows. `windowSamples` lists, for each
 * window, the commands, parameters and clicks that go with it, and `told` builds a set of server
 * replies that describe one small guild. Both rely on `pretendMembership`, because the guild
 * window hides itself from a player without a family id. The replies refer to each other by id and
 * number, so a change in one often calls for a change in another.
 */
import { create } from '@bufbuild/protobuf';
import {
  SC853_FamilyInfoSchema,
  SC856_FamilySalaryInfoSchema,
  SC857_FamilyMemberSchema,
  SC867_FamilyApplyListSchema,
  SC871_FamilyListSchema,
  SC872_FamilyTaskInfoSchema,
  SC910_FamilyGongXiangPrizeListSchema,
  SC911_FamilyGongXiangRankSchema,
} from '#proto/family';
import { TaskStatusEnum } from '#proto/task';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSample, WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { FamilyListMediator } from './lists/FamilyListMediator';
import { FamilyMemberMediator } from './lists/FamilyMemberMediator';
import { FamilyEditNameMediator } from './running/FamilyEditNameMediator';
import { FamilyEventMediator } from './running/FamilyEventMediator';
import { FamilyManageMediator } from './running/FamilyManageMediator';
import { FamilyUpgradeMediator } from './running/FamilyUpgradeMediator';
import { FamilyShareMediator } from './share/FamilyShareMediator';
import { FAMILY_HONGBAO_DETAIL, FAMILY_NOTICE, FAMILY_WELCOME, HongbaoDetail, MdrEnum } from './terms';
import { FamilySalaryMediator } from './welfare/FamilySalaryMediator';

/**
 * The common base of most entries. They spread it first, so whatever they name after it is added
 * or takes its place.
 */
const asLeader: WindowSample = {
  commands: ['@guild 天下第一剑宗', '@guildPacket 88', '@guildShare 30'],
  veteranOnly: true,
};

/** Without a realm, the player has no guild unless he is given one. */
function pretendMembership() {
  // `||=` keeps an id that is already there and fills in 'sample' only where there is none. The
  // same id stands in the replies of `told`, which makes that guild the player's own.
  Global.model.user.data.commonData.familyId ||= 'sample';
}

/**
 * A computed key is itself the window to show. A plain key is just a label, and its entry names
 * the window by `type` or `of`; in this way one window can appear twice, as the salary window does
 * with and without a click.
 */
export const windowSamples: WindowSamples = {
  [UIEnum.FAMILY]: { ...asLeader, params: pretendMembership },
  [UIEnum.FAMILYNOIN]: { commands: ['@guild'] },
  FamilyFounding: { of: UIEnum.FAMILYNOIN, commands: ['@guild'], clicks: ['btn_create'] },
  [FAMILY_WELCOME]: asLeader,
  [FAMILY_NOTICE]: asLeader,
  [MdrEnum.FamilyHongbaoMediator]: asLeader,
  [FAMILY_HONGBAO_DETAIL]: {
    ...asLeader,
    // Being a function, this reads the model when it is called and not while the module loads. If
    // no red packet is held there, 18 is used instead.
    params: () => [HongbaoDetail.JUST_TAKEN, Global.model.family.hasRewardHongbao || 18],
  },
  FamilyManage: { ...asLeader, type: FamilyManageMediator },
  FamilyUpgrade: {
    ...asLeader,
    commands: [...asLeader.commands!, '@guildFunds 5000'],
    type: FamilyUpgradeMediator,
  },
  FamilyEvent: { ...asLeader, type: FamilyEventMediator },
  FamilyEditName: { ...asLeader, type: FamilyEditNameMediator },
  FamilySalary: { ...asLeader, type: FamilySalaryMediator },
  FamilySalaries: { ...asLeader, type: FamilySalaryMediator, clicks: ['lb_more'] },
  FamilyMembers: { type: FamilyMemberMediator, withoutRealm: true, params: pretendMembership },
  FamilyGuilds: { type: FamilyListMediator, withoutRealm: true, params: pretendMembership },
  FamilyShare: { ...asLeader, type: FamilyShareMediator },
};

/**
 * Serves both as the player's office and as the rank of the guild's leader in the member list, so
 * the two cannot drift apart.
 */
const LEADER = 1;

export const told: Told = () => {
  pretendMembership();
  // Set in the user's data because `receive853_familyInfo` takes `myOffice` from there and not
  // from the reply.
  Global.model.user.data.commonData.familyOffice = LEADER;
  // At most five ids are taken. The running task below is `familyTaskIds[1]`, the second, which
  // has to agree with a `familyTaskIndex` of 1.
  const familyTaskIds = Object.keys(Global.model.family.familyTask).slice(0, 5);
  // The share value below is read from the second entry, so this table must hold at least two.
  const shares = Object.values(Global.model.family.familyShare);
  // The guild's data stands before the member list, since `takeOwn` ignores members until
  // `myFamily` exists. The numbers agree as well: three members make the count of 3, and their
  // powers, 9000 + 128400 + 128600, make the 266000 given to the guild in the list. The members
  // are deliberately not in order of rank here, as the handler sorts them, and all have a rank
  // above 0, so none is filtered out.
  return [
    create(SC856_FamilySalaryInfoSchema, { huoyuedu: 130 }),
    // The second of his tasks runs.
    create(SC872_FamilyTaskInfoSchema, {
      familyTaskIds,
      familyTaskIndex: 1,
      taskData: { id: familyTaskIds[1], status: TaskStatusEnum.ACCEPTED, completedCount: 1 },
      familyTaskCount: 3,
      familyTaskRefreshCount: 1,
    }),
    create(SC911_FamilyGongXiangRankSchema, {
      myRank: { id: '1001', name: '沈青崖', counter: 30 },
      rankList: [
        { id: 'here', name: '风清扬', counter: 52 },
        { id: '1001', name: '沈青崖', counter: 30 },
      ],
    }),
    // Two rewards are reached.
    create(SC910_FamilyGongXiangPrizeListSchema, {
      myVal: shares[1].shareValue,
      rewardVo: shares.map(({ id }) => ({ id })),
    }),
    create(SC853_FamilyInfoSchema, {
      familyInfo: {
        familyId: 'sample',
        familyname: '华山剑宗',
        name: '沈青崖',
        lv: 3,
        count: 3,
        familyMoney: 5000,
      },
    }),
    create(SC857_FamilyMemberSchema, {
      familyData: [
        { id: 'away', name: '令狐冲', lv: 76, vocation: 1, sex: 1, power: 9000, status: 90, rank: 6 },
        { id: 'here', name: '风清扬', lv: 76, vocation: 1, sex: 1, power: 128_400, rank: 2 },
        { id: '1001', name: '沈青崖', lv: 86, vocation: 1, sex: 1, power: 128_600, rank: LEADER },
      ],
    }),
    create(SC871_FamilyListSchema, {
      familyInfo: [
        { familyId: 'sample', familyname: '华山剑宗', name: '沈青崖', lv: 3, count: 3, zhandouli: 266_000 },
        {
          familyId: 'open',
          familyname: '青云宗',
          name: '柳眠',
          lv: 1,
          count: 1,
          zhandouli: 9000,
          autoJoin: true,
        },
        {
          familyId: 'asked',
          familyname: '听雨楼',
          name: '苏听雨',
          lv: 2,
          count: 9,
          applyLevel: 120,
          apply: true,
        },
      ],
    }),
    create(SC867_FamilyApplyListSchema, {
      familyList: [
        { id: 'new', name: '仪琳', lv: 30, vocation: 1, sex: 0, power: 2100 },
        { id: 'strong', name: '任盈盈', lv: 71, vocation: 1, sex: 0, vip: 4, power: 99_000 },
      ],
    }),
  ];
};
