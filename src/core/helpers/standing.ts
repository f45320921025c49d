// The conditions that follow from a player's login reply and his bag. The client and the realm both test them here.
import type { SC2_PlayerLogin } from '#proto/login';
import { dayNumber } from './days';

/** What is known of a player on either side. */
export interface Standing {
  readonly state: SC2_PlayerLogin | undefined;
  readonly now: number;
  /** Of an item, or of the money that it stands for. Worn pieces don't count. */
  count(id: string): number;
  isWorn(id: string): boolean;
  isTaskComplete(id: string): boolean;
}

export type StandingTest = (standing: Standing, param: string) => boolean;

type Value = (standing: Standing) => number | undefined;

/** A parameter that is no number is never reached. */
export const atLeast =
  (value: Value): StandingTest =>
  (standing, param) =>
    (value(standing) ?? 0) >= Number(param);

/** From a first to a last; the last may be missing. */
const within =
  (value: Value): StandingTest =>
  (standing, param) => {
    const [first, last] = param.split(',');
    const own = value(standing) ?? 0;
    return own >= Number(first) && (!last || own <= Number(last));
  };

/** A single number is the last day, "3,5" the days 3 to 5 and "3," all from 3 on. */
const untilDay =
  (day: Value): StandingTest =>
  (standing, param) =>
    within(day)(standing, param.includes(',') ? param : `0,${Number(param)}`);

const lv: Value = ({ state }) => state?.playerData?.commonData?.lv;
const rebirth: Value = ({ state }) => state?.zhuanshengLv;
const vip: Value = ({ state }) => state?.playerData?.vipLv;
const noble: Value = ({ state }) => state?.playerData?.nobleLv;
const office: Value = ({ state }) => state?.playerData?.huoyueduId;
const power: Value = ({ state }) => state?.power;
const gold: Value = ({ state }) => state?.gold;
const openDay: Value = ({ state, now }) => dayNumber(state?.serverOpenTime ?? 0, now);

const holds: StandingTest = (standing, param) => {
  const [id, count] = param.split(',');
  return standing.count(id) >= Number(count);
};

/** By the tables' codes. What guards a map has often a name of its own. */
export const standingTests = {
  checkLv: atLeast(lv),
  checkLevel: atLeast(lv),
  checkLv2: within(lv),
  checkTask: (standing, param) => standing.isTaskComplete(param),
  checkZhuanShengLv: within(rebirth),
  checkZhuanShengLevel: within(rebirth),
  checkNobleLevel: atLeast(noble),
  checkNobleLv: atLeast(noble),
  checkVip: atLeast(vip),
  checkVipLv: atLeast(vip),
  checkVipLevel: atLeast(vip),
  checkGuanZhi: atLeast(office),
  checkGuanZhiLv: atLeast(office),
  /** At that row or above; those on trial are not his. */
  checkElves: atLeast(({ state }) => state?.elfId),
  checkFamily: ({ state }) => !!state?.playerData?.commonData?.familyId,
  checkPower: atLeast(power),
  checkZhandouli: atLeast(power),
  checkCourseId: atLeast(({ state }) => state?.playerData?.courseId),
  checkYaoTaLv: atLeast(({ state }) => state?.fuwentaMaxIndex),
  checkRecharge: atLeast(({ state }) => state?.allRecharge),
  checkEveryDayRecharge2: atLeast(({ state }) => state?.everyDayRecharge),
  checkAlreadyFirstRecharge: ({ state }) => (state?.allRecharge ?? 0) > 0,
  /** Whoever leads to the map asks for the title; the map refuses nobody. */
  checkFengHao: () => true,

  consumItem: holds,
  checkItem: holds,
  consumItemWear(standing, param) {
    const [id, count] = param.split(',');
    return standing.count(id) + Number(standing.isWorn(id)) >= Number(count);
  },
  consumMoney: atLeast(({ state }) => state?.bindMoney),
  consumBindMoney: atLeast(({ state }) => state?.bindMoney),
  consumNoBindMoney: atLeast(({ state }) => state?.money),
  consumGold: atLeast(gold),
  consumGoldCondition: atLeast(gold),
  checkGoldIntoRule: atLeast(gold),
  consumHeavenlyCoin: atLeast(({ state }) => state?.heavenlyCoin),

  checkSpecialOpenTime: ({ state }, param) => (state?.serverOpenTime ?? 0) < Number(param),
  checkIsHefu: ({ state }) => !!state?.hefuTime,
  checkOpenTime: untilDay(openDay),
  checkHeFuTime: untilDay(({ state, now }) => dayNumber(state?.hefuTime ?? 0, now)),
  // Unlike "checkOpenTime", a single number is the first day here.
  checkOpenServerDay: within(openDay),
} satisfies Record<string, StandingTest>;
