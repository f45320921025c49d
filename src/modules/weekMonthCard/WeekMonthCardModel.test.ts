/*
 * Checks the card model and the reminder at entry against a fixed clock and made-up models. One
 * `cards` instance serves the whole run, and `standing` sets up the player anew for each case.
 */
import { expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { HOUR } from '../../core/timeUnits';
import { enter } from './feature';
import { WeekMonthCardModel } from './WeekMonthCardModel';

const cards = new WeekMonthCardModel();
// The ends below are measured against this hour: 9 has run out, 11 still holds.
Global.serverTime = 10 * HOUR;

const row = { bagExtend: 20, expireRemind: 24 };
/**
 * `others` is spread first, so the props, user and tables given here win over the same keys in it.
 * There is no month row, so the month card falls back to the one that grants nothing.
 */
const standing = (userData: object, others = {}) =>
  giveModels({
    ...others,
    props: { MaxCell: 300 },
    user: { userData: { packIndex: 100, ...userData } },
    tabBase: { tbWeekMonthCardData: { [WeekMonthCardModel.TYPE_WEEK]: row } },
  });

test('the week card promises its cells once, and then what can be bought with it', () => {
  const promised = (packIndex: number, hasCells: boolean) => {
    standing({ packIndex });
    cards.hasCells = hasCells;
    const { gained, buyable } = cards.cellsOf(cards.weekVo);
    return [gained, buyable];
  };
  // With 290 of 300 cells, only 10 of the card's 20 fit. At 300 nothing is left to gain or to buy.
  expect([promised(100, false), promised(120, true), promised(290, true), promised(300, true)]).toEqual([
    [20, 0],
    [0, 20],
    [0, 10],
    [0, 0],
  ]);
});

test('a card reminds of its end in its last hours', () => {
  const reminds = [9, 11, 34, 35].map((hour) => {
    standing({ weekCardEndTime: hour * HOUR });
    return cards.endsSoon;
  });
  // The window is open at its start and closed at its end: with 24 hours from hour 10, 34 still
  // reminds and 35 does not.
  expect(reminds).toEqual([false, true, true, false]);
});

test('where the tables have no button for that, it is said', () => {
  const showCommonTip = vi.fn();
  standing({ weekCardEndTime: 11 * HOUR }, { tips: { showCommonTip }, weekMonthCard: cards });
  // With an empty notice table `enter` finds no button and falls back to the tip.
  Object.assign(Global.model.tabBase, { tbNoticeButtonData: {} });
  enter();
  expect(showCommonTip).toHaveBeenCalledOnce();
});

test('who has looked at his cards is reminded at his next entry all the same', () => {
  const showCommonTip = vi.fn();
  const enterAt = (weekCardEndTime: number) => {
    standing({ weekCardEndTime }, { tips: { showCommonTip }, weekMonthCard: cards });
    Object.assign(Global.model.tabBase, { tbNoticeButtonData: {} });
    enter();
    return showCommonTip.mock.calls.length;
  };
  // The mock is shared, so the counts add up: 35 is too early, then 34 and 33 each add a tip.
  expect([enterAt(35 * HOUR), enterAt(34 * HOUR), enterAt(33 * HOUR)]).toEqual([0, 1, 2]);
});

// The offer starts at 300 - 20 = 280 cells, so 279 is one short. An end at hour 9 has passed and
// counts as no card.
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
