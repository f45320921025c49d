import { Global } from '../Global';
import { Lang } from '../Lang';
import { atLeast, type Standing, type StandingTest, standingTests } from './standing';

// The codes by which tables say what the player must have, reach or pay ("checkLevel", "consumGold"), each with
// a parameter at the same place of the list beside it.

/** The word behind the number of a trial's stage. */
const TEXT_STAGE = 3829;

type Param = string | number;

const { model } = Global;
const userData = () => model.user.userData;
const player = () => userData()?.playerData;

const standing: Standing = {
  get state() {
    return userData();
  },
  get now() {
    return Global.serverTime;
  },
  count: (id) => model.props.getPropCount(id),
  isWorn: (id) => model.props.isInwear(id) > 0,
  isTaskComplete: (id) => model.user.checkTaskIsComplete(id),
};

const boughtOnce = (gift: { readonly overBuyNum: number } | undefined) => (gift?.overBuyNum ?? 0) > 0;

const tests: Record<string, StandingTest | undefined> = {
  ...standingTests,
  checkPetLevel: atLeast(() => model.pet.curPetVo.ID),
  consumLotteryScore: atLeast(() => model.treasure.integral),
  checkHasTeam: () => model.team.myTeamList.length > 0,
  // Any text asks for being there, also "0"; the empty one for not being there.
  checkIsInCrossServer: (_, param) => model.login.isInCrossServer === !!param,
  checkPlatform: (_, param) => checkPlatformAct(param),
  checkLilian: atLeast(() => model.user.lilianValue),
  checkTreasureID: (_, param) => model.treasure.curID === Number(param),
  checkVipTrialNum: atLeast(() => model.copy.getVipTotalLv()),
  checkBuyeveryDayGift: (_, param) => boughtOnce(model.fuli.everyDayRewardArr[param]),
  checkBuyeveryWeekGift: (_, param) => boughtOnce(model.fuli.everyWeekRewardArr[param]),
};

/** Whether all requirements are met, or any one of them. No codes ask for nothing; an unknown code is not met. */
export function checkIsEnough(
  codes: readonly string[] | null | undefined,
  params: readonly Param[],
  isAnd = true,
): boolean {
  if (!codes?.length || (codes.length === 1 && codes[0] === '')) return true;
  // A missing parameter is no number either.
  const isMet = (code: string, i: number) => tests[code]?.(standing, String(params[i])) ?? false;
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
      return model.copy.getVipTotalLv();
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
      return value + Lang.get(TEXT_STAGE);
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
  const name = model.redPacket.redPacketVo[id]?.name;
  return name ? (name.split('·')[1] ?? name) : '无';
}
