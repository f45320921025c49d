/*
 * Checks the tooltips and the item list against a handbook of three cards in two chapters. The
 * tables are laid over a real HandBookModel, so its own lookups are tested too, while showView
 * merely records what would open.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { giveModels, tableOf } from '../../../core/testModels';
import { HandBookModel } from '../HandBookModel';
import { HandBookEntryVo, HandBookListVo } from '../tables';
import { getHandBookAllList, handBookTips } from './cards';

const showView = vi.hoisted(() => vi.fn());
vi.mock('../../../ui/AppModule', () => ({ AppModule: { getInstance: () => ({ showView }) } }));
vi.mock('./HandBookTipsMediator', () => ({ HandBookTipsMediator: 'card' }));

beforeEach(() => {
  const handBook = Object.defineProperties(new HandBookModel(), {
    HandBookVos1: { value: { '7_1': { propertys: ['first'] }, '7_2': { propertys: ['second'] } } },
    HandBookListVos1: {
      value: tableOf(HandBookListVo, 'id', [
        { id: 1, listid: ['9', '7'] },
        { id: 2, listid: ['8'] },
      ]),
    },
    HandBookListVos2: {
      value: tableOf(
        HandBookEntryVo,
        'id',
        ['7', '8', '9'].map((id) => ({ id, typeitemid: `I${id}` })),
      ),
    },
  });
  giveModels({ handBook });
});

test('a card that is not activated yet shows what its first level gives', () => {
  // Level 0 counts as 1. Level 3 has no row and 404 no entry, so four calls open two tooltips.
  for (const [id, level] of [
    [7, 0],
    [7, 2],
    [7, 3],
    [404, 1],
  ])
    handBookTips(id, level);
  expect(showView.mock.calls.map(([, card]) => card)).toEqual([
    { itemId: 'I7', propertys: ['first'] },
    { itemId: 'I7', propertys: ['second'] },
  ]);
});

// Chapter 1 lists 9 before 7, which shows that the chapter's order counts and not the ids'.
test('the items of all cards, chapter by chapter', () => {
  expect(getHandBookAllList()).toEqual(['I9', 'I7', 'I8']);
});
