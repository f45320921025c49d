import { expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { WeekMonthCardModel } from './WeekMonthCardModel';

const cards = new WeekMonthCardModel();
Global.serverTime = 10 * HOUR;

test.each([
  ['not while cells can be bought', 279, 0, false],
  ['for its own cells', 280, 0, true],
  ['again when it has run out', 280, 9 * HOUR, true],
  ['not to who holds it', 280, 11 * HOUR, false],
])('the week card is offered %s', (_case, packIndex, weekCardEndTime, isOffered) => {
  const toLink = vi.fn();
  giveModels({
    assist: { toLink },
    props: { MaxCell: 300 },
    user: { userData: { packIndex, weekCardEndTime } },
    tabBase: { tbWeekMonthCardData: { [WeekMonthCardModel.TYPE_WEEK]: { bagExtend: 20 } } },
  });
  expect([cards.showBagExtend(), toLink.mock.calls.length]).toEqual([isOffered, Number(isOffered)]);
});
