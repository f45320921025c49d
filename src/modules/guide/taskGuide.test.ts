/*
 * Runs the delayed task guide on a clock that the test moves by hand.
 */
import { expect, test, vi } from 'vitest';
import { giveModels } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { onChangeTask } from './taskGuide';

const pass = (ms: number) => timer.update(timer.currTimer + ms);

test("a task's guide shows after its delay, unless its monsters are near", () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const curTaskVo = { id: '10002', guides: '3000;7' };
  const guideManager = { onTaskChange() {}, onTryShowGuide: vi.fn() };
  const guideRow = { openTerm: '0' };
  const enmity = { isHasMon: vi.fn() };
  giveModels({
    user: { curTaskVo, mainTaskStatus: 2, appointMonBaseID: 'wolf' },
    guideManager,
    enmity,
    tabBase: { tbGuideData: { 7: guideRow } },
  });
  // Both rounds wait the full 3000 ms. The near one ends without a call, so the check at 2999 ms
  // still holds in the second round, and one call is left in the end.
  for (const isNear of [true, false]) {
    enmity.isHasMon.mockReturnValue(isNear);
    onChangeTask();
    pass(2999);
    expect(guideManager.onTryShowGuide).not.toHaveBeenCalled();
    pass(1);
  }
  expect([guideManager.onTryShowGuide.mock.calls, guideRow.openTerm]).toEqual([[[7]], '1,10002,2']);
});
