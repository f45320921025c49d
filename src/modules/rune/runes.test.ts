/*
 * Checks which runes a slot is offered, which gains are pointed out, how totals are cut, and how
 * the resolve selection survives changes. The slot tests hand a fresh RuneModel and small tables
 * to giveModels, then fill slots through propID. The selection test is one sequence: each step
 * starts from the state the last one left.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { ResolveSelection } from './ResolveSelection';
import { type BagRune, RuneModel } from './RuneModel';
import { runeTotals } from './terms';

/** "23" is a rune of type 2 and quality 3. */
const rune = (id: string, count = 1): BagRune => ({ id, realId: id, count, type: +id[0], quality: +id[1] });
const ids = ['12', '13', '14', '22', '25', '32', '33', '34'];

// Slot 1 holds 13 and slot 2 holds 22, so types 1 and 2 are taken. Slot 1 therefore gets 14 as the
// better one of its type, and 33 and 34 of the free type; 32 is below quality 3. Slot 3 is empty
// and takes any quality of type 3.
test.each<[slot: number, string[]]>([
  [1, ['14', '33', '34']],
  [2, ['25', '32', '33', '34']],
  [3, ['32', '33', '34']],
])('slot %i takes a better rune of its type, or one of a free type that is no worse', (slot, offered) => {
  const model = new RuneModel();
  const byId = Object.fromEntries(ids.map((id) => [id, rune(id)]));
  const slots = Object.fromEntries(
    [1, 2, 3].map((id) => [id, { id, needGod: id > 2 ? 'checkFuture' : '', addExp: '' }]),
  );
  giveModels({
    rune: model,
    props: { itemVos: byId, allBags: { values: Object.values(byId) } },
    tabBase: { tbRuneItemData: byId, tbRunePosData: slots },
  });
  model.slots[0].propID = '13';
  model.slots[1].propID = '22';
  expect(model.posData.get(slot)!.candidates.map(({ realId }) => realId)).toEqual(offered);
  // 32 is better than neither 13 nor 22, so by gainsByRune it can be a gain for the empty third
  // slot alone.
  expect(model.bagRunes.filter((one) => model.isAGain(one)).map(({ id }) => id)).toEqual([
    '14',
    '25',
    '32',
    '33',
    '34',
  ]);
});

test('an empty place takes a rune before a raised one is replaced', () => {
  const model = new RuneModel();
  const byId = Object.fromEntries(['22', '25', '33'].map((id) => [id, rune(id)]));
  giveModels({
    rune: model,
    props: { itemVos: byId, allBags: { values: [byId[25], byId[33]] } },
    tabBase: {
      tbRuneItemData: byId,
      tbRunePosData: Object.fromEntries([1, 2].map((id) => [id, { id, needGod: '', addExp: '' }])),
    },
  });
  const [raised, empty] = model.slots;
  raised.propID = '22';
  // 25 would already better the 22, yet that slot reports no gain while the other is empty.
  expect([model.newFirstData, raised.hasGain]).toEqual([empty, false]);
  empty.propID = '33';
  expect([model.newFirstData, raised.hasGain]).toEqual([raised, true]);
});

test('the heart raises the sums; whole numbers are floored, rates are not', () => {
  const each = [
    { key: 'life', value: 10 },
    { key: 'rate', value: 0.025 },
  ];
  // 20 × 1.07 = 21.4 becomes 21, while 0.05 × 1.07 = 0.0535 keeps its four places.
  expect(runeTotals([...each, ...each], 0.07).map(({ value }) => value)).toEqual([21, 0.0535]);
});

test('the selection follows ticks and bag, and keeps what the player has chosen', () => {
  const selection = new ResolveSelection('1,绿;2,蓝;3,紫');
  const chosen = () => selection.selected.map(({ id, count }) => `${id}×${count}`);
  const bag = [rune('11', 5), rune('22'), rune('11', 3), rune('33')];
  selection.reset(
    [
      { type: 1, select: 0 },
      { type: 3, select: 1 },
    ],
    bag,
  );
  expect(chosen()).toEqual(['33×1']);
  selection.reset(
    [
      { type: 1, select: 1 },
      { type: 3, select: 0 },
      { type: 9, select: 1 },
    ],
    bag,
  );
  // The two stacks of 11 count as one entry, 5 + 3 = 8. Type 9 has no tab and selects nothing.
  expect(chosen()).toEqual(['11×8']);
  selection.set(rune('33'), true);
  // Tabs are counted from 0, so this ticks quality 2 and brings in 22.
  selection.toggleTab(1);
  expect(chosen()).toEqual(['11×8', '33×1', '22×1']);

  bag.push(rune('41'), rune('45'));
  selection.follow(bag);
  // 41 joins because the tab of quality 1 is ticked; 45 has no tab and stays out.
  expect(chosen()).toEqual(['11×8', '22×1', '33×1', '41×1']);
  selection.set(rune('41'), false);
  selection.toggleTab(1);
  selection.follow(bag);
  // 41 was taken out by hand and stays out, though its tab is still ticked; 33, added by hand,
  // stays in.
  expect(chosen()).toEqual(['11×8', '33×1']);
});
