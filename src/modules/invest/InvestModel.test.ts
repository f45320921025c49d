import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { InvestDataSchema } from '#proto/activity';
import { giveModels } from '../../core/testModels';
import { InvestModel } from './InvestModel';
import type { TbInvest } from './tables';
import { InvestType, PAID_PLAN } from './terms';

const { DAILY_AWARD, VIP_AWARD, POWER_AWARD, LV_AWARD } = InvestType.MAIN_TYPE;
/**
 * Any number but PAID_PLAN will do: the model lists VIP rewards for every other plan.
 */
const OTHER_PLAN = PAID_PLAN + 1;

test('a plan pays its day and what the player has reached, each once, and only who has bought it', () => {
  const row = (id: number, module: number, type: number, conditionParam: number, vipDay = 0) =>
    ({ id, module, type, conditionParam, vipDay }) as TbInvest;
  const rows = [
    ...[1, 2, 3].map((day) => row(day, OTHER_PLAN, DAILY_AWARD, day)),
    ...[1, 2, 3].map((day) => row(10 + day, OTHER_PLAN, VIP_AWARD, 2, day)),
    row(21, PAID_PLAN, DAILY_AWARD, 1),
    row(31, PAID_PLAN, POWER_AWARD, 500),
    row(41, PAID_PLAN, LV_AWARD, 90),
  ];
  // The level of 90 and VIP level 2 just meet their rows, while a power of 499 falls one short of
  // the 500 that row 31 wants.
  const userData = { playerData: { commonData: { lv: 90 }, vipLv: 2 }, power: 499 };
  giveModels({ tabBase: { tbInvestData: rows }, user: { userData } });
  const model = new InvestModel();
  const due = () => rows.filter((one) => model.canGetAward(one)).map(({ id }) => id);
  Object.assign(model, { isInvest: false, nowDay: 2, investInfo: create(InvestDataSchema, { ids: [11] }) });
  expect(due()).toEqual([]);
  model.isInvest = true;
  // Row 2 is the return of day 2, row 12 has its VIP level and day, and row 41 its level. Row 11
  // is already taken, 13 waits for day 3, and 21 was due on day 1 only.
  expect(due()).toEqual([2, 12, 41]);
  expect(model.getAward(OTHER_PLAN).map((one) => [one.investData1.id, one.investData2?.id])).toEqual([
    [1, 11],
    [2, 12],
    [3, 13],
  ]);
  expect(model.getAward(PAID_PLAN)[0].investData2?.id).toBe(31);
  // The paid plan gives -1 although row 41 is due, because getAward lists no level rewards.
  expect([OTHER_PLAN, PAID_PLAN].map((plan) => model.getDayVipAwardIndex(plan))).toEqual([1, -1]);
});
