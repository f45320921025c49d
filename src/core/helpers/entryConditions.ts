import { Global } from '../Global';
import { Lang } from '../Lang';
import { NumberUtils } from './NumberUtils';

const TEXT_NEEDS_MONTH_CARD = 3585;
const TEXT_NEEDS_PRIVILEGE = 3741;
const BOSS_PRIVILEGE = 16;

/** One of the named conditions that guard maps, dungeons and bosses. Its texts are a row of their own table. */
export interface EntryCondition {
  isMet(param: string): boolean;
  /** Fill the text of what is needed and that of a group, and the refusal's unless `tipArgs` do. */
  viewArgs?(param: string): unknown[];
  tipArgs?(param: string): unknown[];
  /** What is needed, when it is no text of the table. */
  view?(param: string): string;
  /** Takes the place of the refusal. */
  refuse?(param: string): void;
  hasNoTip?: boolean;
}

const { model } = Global;

/** The player's value must not be below the parameter; one that is no number demands nothing. */
function atLeast(value: () => number | undefined): EntryCondition {
  return {
    isMet: (param) => !((value() ?? 0) < Number(param)),
    viewArgs: (param) => [param],
  };
}

const userData = () => model.user.userData;
const player = () => userData()?.playerData;
const itemName = (id: string) => model.props.getPropVoByID(id)?.name ?? '';

export const entryConditions: Record<string, EntryCondition | undefined> = {
  checkLv: {
    ...atLeast(() => player()?.commonData?.lv),
    view: (param) => model.user.getRoleLvStrByLv(Number(param)),
  },
  checkLv2: {
    isMet(param) {
      const [min, max] = param.split(',');
      const lv = player()?.commonData?.lv ?? 0;
      return !(lv < Number(min)) && !(max && lv > Number(max));
    },
    viewArgs(param) {
      const [min, max = ''] = param.split(',');
      return [min, max];
    },
  },
  checkFengHao: {
    isMet: () => true,
    viewArgs: (param) => [model.equipment.fenghaoLvs[param]?.name ?? ''],
  },
  checkSuit: {
    isMet: (param) => model.props.checkSuitActivation(param.split(',')[1]),
    viewArgs: (param) => [suitName(param)],
    view: suitName,
  },
  checkZhuanShengLv: atLeast(() => userData()?.zhuanshengLv),
  checkLotteryCount: atLeast(() => model.treasure.myCount),
  checkItem: {
    isMet(param) {
      const [id, count] = param.split(',');
      return !(model.props.getPropCount(id) < Number(count));
    },
    viewArgs: (param) => [itemText(param)],
    tipArgs: (param) => [itemName(param.split(',')[0])],
    view: itemText,
    refuse: (param) => model.tips.showFastBuy(param.split(',')[0]),
  },
  checkUseItem: {
    isMet: (param) => !!model.user.UseItemInfoMap?.includes(param),
    viewArgs: (param) => [itemName(param)],
  },
  checkWingLv: {
    ...atLeast(() => model.wing.role1Winginfo.ID),
    viewArgs: (param) => [String(model.wing.wingBaseData[param]?.grade ?? '')],
    tipArgs: (param) => [param],
  },
  checkGoldIntoRule: {
    isMet: (param) => model.user.checkGoldEnough(Number(param)),
    viewArgs: (param) => [param],
  },
  checkEveryDayRecharge2: {
    ...atLeast(() => userData()?.everyDayRecharge),
    viewArgs: (param) => [NumberUtils.getRmbByGold(Number(param))],
  },
  checkVip: atLeast(() => player()?.vipLv),
  checkActivity: {
    isMet: (param) => !!model.daily.huodongVos[param]?.isOpen,
    viewArgs: (param) => [model.daily.huodongVos[param]?.huodongName ?? ''],
    tipArgs: () => [],
  },
  checkEnterSandCityMine: {
    isMet() {
      const familyId = player()?.commonData?.familyId;
      return !!familyId && familyId !== '0' && familyId === model.shobak.familyId;
    },
  },
  checkZhandouli: atLeast(() => userData()?.power),
  checkIsHefu: { isMet: () => !!userData()?.hefuTime },
  checkGuanZhi: {
    isMet: atLeast(() => player()?.huoyueduId).isMet,
    tipArgs(param) {
      const name = model.redPacket.redPacketVo[param]?.name ?? '';
      return [name.slice(name.indexOf('·') + 1)];
    },
  },
  checkFireBossOpenTime: atLeast(() => model.npcEnter.fireBossFireCount),
  checkMonthCard: {
    isMet: () => model.weekMonthCard.hasMonthCard,
    view: () => Lang.get(TEXT_NEEDS_MONTH_CARD),
    hasNoTip: true,
  },
  checkPrivilegesBoss: {
    isMet: () => model.rewardCard.isPrevilegeValid(BOSS_PRIVILEGE),
    view: () => Lang.get(TEXT_NEEDS_PRIVILEGE),
  },
  checkNobleLv: atLeast(() => model.noble.NobleLv),
  checkCourseId: atLeast(() => player()?.courseId),
};

function suitName(param: string): string {
  return model.props.getSuitvoById(param.split(',')[1])?.name ?? '';
}

function itemText(param: string): string {
  const [id, count] = param.split(',');
  return `${itemName(id)}x${count}`;
}
