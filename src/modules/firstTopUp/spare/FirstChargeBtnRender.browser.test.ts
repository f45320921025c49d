import { expect, test, vi } from 'vitest';
import { single } from '../../../core/single';
import { giveModels } from '../../../core/testModels';
import { testStage } from '../../../kit/testing/stage';
import type { SubState } from '../../../ui/activity/claims';
import { DailyChargeModel } from './DailyChargeModel';
import { FirstChargeBtnRender } from './FirstChargeBtnRender';

await testStage();

test('a tier is paid by its own row, once the bag has room for what it brings', () => {
  const topUp = vi.fn();
  // Full at the first click, with room from the second on.
  const checkBagCellNum = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
  const topUpVo = { 3: { id: 6, index: 3, diamondNum: 60, rate: 10 } };
  giveModels({ user: { topUpVo, topUp }, props: { checkBagCellNum } });
  // Price 6 leads to index 3, the key of the row in `topUpVo`.
  single(DailyChargeModel).ChargeObj = { 6: 3 };
  const tier = (amount: string) =>
    ({
      subid: 'kfhd19_1',
      subData: { completeConditionPar: amount, awardPars: [['I1'], ['I2']] },
    }) as unknown as SubState;
  const paid = vi.fn();
  const cell = Object.assign(new FirstChargeBtnRender(), { paid });
  // Price 7 has no index, so the lookup falls back to 0, where no row stands, and the cell hides.
  cell.dataSource = tier('7');
  expect(cell.visible).toBe(false);
  cell.dataSource = tier('6');
  expect([cell.visible, cell.dataSource?.subid]).toEqual([true, 'kfhd19_1']);
  cell.btn_recharge.event('click');
  // The 2 is the number of awards. Nothing is paid and `paid` stays silent.
  expect([checkBagCellNum.mock.lastCall, topUp.mock.calls, paid.mock.calls]).toEqual([[2], [], []]);
  cell.btn_recharge.event('click');
  expect([topUp.mock.calls, paid.mock.calls.length]).toEqual([[[6, 60, 3]], 1]);
});
