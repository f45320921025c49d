import { Global } from '../Global';
import { Lang } from '../Lang';
import { DateUtils } from './DateUtils';

// The codes by which tables say what the player must have, reach or pay ("checkLevel", "consumGold"), each with
// a parameter at the same place of the list beside it.

type Param = string | number;

const { model } = Global;
const userData = () => model.user.userData;
const player = () => userData()?.playerData;

/** A parameter that is no number is never reached. */
const atLeast = (value: () => Param | undefined) => (param: Param) => Number(value() ?? 0) >= Number(param);

/** From a first to a last; the last may be missing. */
const within = (value: () => number) => (param: Param) => {
  const [first, last] = String(param).split(',');
  return value() >= Number(first) && (!last || value() <= Number(last));
};

/** A single number is the last day, "3,5" the days 3 to 5 and "3," all from 3 on. */
const untilDay = (day: () => number) => (param: Param) =>
  String(param).includes(',') ? within(day)(param) : day() <= Number(param);

const held = (id: string) => model.props.getPropCount(id);
const lv = () => player()?.commonData?.lv ?? 0;
const boughtOnce = (gift: { readonly overBuyNum: number } | undefined) => (gift?.overBuyNum ?? 0) > 0;

const tests: Record<string, ((param: Param) => boolean) | undefined> = {
  checkLv: atLeast(lv),
  checkLevel: atLeast(lv),
  checkLv2: within(lv),
  checkTask: (param) => model.user.checkTaskIsComplete(String(param)),
  checkNobleLevel: atLeast(() => player()?.nobleLv),
  checkPetLevel: atLeast(() => model.pet?.curPetVo.ID),
  consumItem(param) {
    const [id, count] = String(param).split(',');
    return held(id) >= Number(count);
  },
  consumItemWear(param) {
    const [id, count] = String(param).split(',');
    return held(id) + model.props.isInwear(id) >= Number(count);
  },
  consumMoney: atLeast(() => model.user.money),
  consumBindMoney: atLeast(() => model.user.money),
  consumNoBindMoney: atLeast(() => model.user.unBoundMoney),
  consumGold: atLeast(() => model.user.gold),
  consumGoldCondition: atLeast(() => model.user.gold),
  consumHeavenlyCoin: atLeast(() => model.user.heavenlyCoin),
  consumLotteryScore: atLeast(() => model.treasure?.integral),
  checkFamily: () => !!player()?.commonData?.familyId,
  checkVipLevel: atLeast(() => player()?.vipLv),
  checkSpecialOpenTime: (param) => (userData()?.serverOpenTime ?? 0) < Number(param),
  checkOpenTime: untilDay(() => DateUtils.getOpenServerDay()),
  checkHeFuTime: untilDay(() => DateUtils.getHefuServerDay()),
  // Unlike "checkOpenTime", a single number is the first day here.
  checkOpenServerDay: within(() => DateUtils.getOpenServerDay()),
  checkHasTeam: () => !!model.team?.myTeamList.length,
  checkPower: atLeast(() => userData()?.power),
  checkYaoTaLv: atLeast(() => userData()?.fuwentaMaxIndex),
  checkGuanZhi: atLeast(() => player()?.huoyueduId),
  checkGuanZhiLv: atLeast(() => player()?.huoyueduId),
  // Any text asks for being there, also "0"; the empty one for not being there.
  checkIsInCrossServer: (param) => model.login.isInCrossServer === !!param,
  checkPlatform: (param) => checkPlatformAct(String(param)),
  checkLilian: atLeast(() => model.user.lilianValue),
  checkTreasureID: (param) => model.treasure?.curID === Number(param),
  checkRecharge: atLeast(() => userData()?.allRecharge),
  checkAlreadyFirstRecharge: () => (userData()?.allRecharge ?? 0) > 0,
  checkVipTrialNum: atLeast(() => model.copy?.getVipTotalLv()),
  checkBuyeveryDayGift: (param) => boughtOnce(model.fuli?.everyDayRewardArr[param]),
  checkBuyeveryWeekGift: (param) => boughtOnce(model.fuli?.everyWeekRewardArr[param]),
};

/** Whether all requirements are met, or any one of them. No codes ask for nothing; an unknown code is not met. */
export function checkIsEnough(
  codes: readonly string[] | null | undefined,
  params: readonly Param[],
  isAnd = true,
): boolean {
  if (!codes?.length || (codes.length === 1 && codes[0] === '')) return true;
  // A missing parameter is no number either.
  const isMet = (code: string, i: number) => tests[code]?.(params[i]) ?? false;
  return isAnd ? codes.every(isMet) : codes.some(isMet);
}

/** The same for two texts with ";" between their entries. */
export function checkIdEnoughByStr(codes: string, params: string): boolean {
  return checkIsEnough(codes.split(';'), params.split(';'));
}

/** Whether the page's platform takes part in that activity. */
export function checkPlatformAct(id: string): boolean {
  return model.tabBase.platFormActIds.includes(id);
}

/** What the player has of a requirement, as shown beside it. */
export function getCurValueByMagicType(code: string): string | number {
  switch (code) {
    case 'checkLv':
    case 'checkLevel':
      return model.user.roleLvStr;
    case 'checkGuanZhiLv':
      return rankName(player()?.huoyueduId ?? 0);
    case 'checkVipLevel':
      return String(player()?.vipLv ?? 0);
    case 'checkYaoTaLv':
      return String(userData()?.fuwentaMaxIndex ?? 0);
    case 'checkVipTrialNum':
      return model.copy?.getVipTotalLv() ?? 0;
    default:
      return '';
  }
}

/** A required value as text. */
export function getNameByMagicType(code: string, value: Param): string {
  switch (code) {
    case 'checkLv':
    case 'checkLevel':
      return model.user.getRoleLvStrByLv(Number(value));
    case 'checkGuanZhiLv':
      return rankName(value);
    case 'checkVipLevel':
    case 'checkYaoTaLv':
      return String(value);
    case 'checkVipTrialNum':
      return value + Lang.get(3829);
    default:
      return '';
  }
}

/** The items among costs or rewards, as pairs of id and count. */
export function getItemArrByAttAndPar(
  codes: readonly string[],
  params: readonly string[],
): [id: string, count: string][] {
  const items: [string, string][] = [];
  codes.forEach((code, i) => {
    if (code === 'e_AddMoney' || code === 'consumBindMoney') {
      items.push([model.props.coin_id, params[i]]);
    } else if (code === 'e_AddItem' || code === 'consumItem') {
      const [id, count] = params[i].split(',');
      items.push([id, count]);
    }
  });
  return items;
}

/** Of "九品·校尉" the second part. */
function rankName(id: Param): string {
  const name = model.redPacket?.redPacketVo[id]?.name;
  return name ? (name.split('·')[1] ?? name) : '无';
}
