/*
 * Each row sends one piece through `toSale` with stubbed models and checks whether `curSaleItem`
 * was set.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { ItemInfoSchema } from '#proto/item';
import { giveModels } from '../../core/testModels';
import { ToSaleBuyModel } from './ToSaleBuyModel';

// Vitest lifts this above the imports, so the model gets the stub: no popup counts as open, and
// showing one does nothing.
vi.mock('../../ui/UIManager', () => ({ UIManager: { isShow: () => false, show() {} } }));

const WORN = 7;
/**
 * Grades 3 and 4 may be suggested, and a rival must be more than 1 grade higher: 5 beats 3, but 4
 * does not.
 */
const settings: Record<string, string> = { salePhase: '3,4', recommendLimiting: '1' };
/**
 * On its own this is not suggested: the gold-body set takes grade 3 but its slot is empty, as
 * `piece(0)` is undefined. Rows fill that slot or move the set's range away.
 */
const usual = {
  phase: 3,
  worn: 5,
  gold: 0,
  goldRange: [1, 3],
  lv: 1,
  star: 0,
  bind: false,
  source: 0,
  isSpare: true,
  autoUseTip: 1,
};
/** A piece is named by its grade. */
const piece = (phase: number) => (phase ? { id: String(phase), star: 0 } : undefined);

test.for<[string, Partial<typeof usual>, boolean]>([
  ['two grades below what is worn and in the set', { gold: 5 }, true],
  ['only one grade below', { gold: 5, worn: 4 }, false],
  ['for an empty slot', { gold: 5, worn: 0 }, false],
  ['that the gold body lacks', {}, false],
  ["outside the gold body's grades", { goldRange: [4, 6] }, true],
  ['of the highest grade that is suggested', { phase: 4, worn: 9 }, true],
  ['above that', { phase: 5, worn: 9 }, false],
  ['that is bound', { gold: 5, bind: true }, false],
  ['that was just taken off', { gold: 5, source: WORN }, false],
  ['for a later level, and stronger by its stars', { gold: 5, lv: 99, star: 3 }, false],
  ['for his own level, and stronger by its stars', { gold: 5, lv: 50, star: 3 }, true],
  ['that is never offered to be worn, and stronger by its stars', { gold: 5, autoUseTip: 0, star: 3 }, false],
  ['that the recycler would keep', { gold: 5, isSpare: false }, false],
])('a piece %s', ([, differences, isSuggested]) => {
  const { phase, worn, gold, goldRange, lv, star, bind, source, isSpare, autoUseTip } = {
    ...usual,
    ...differences,
  };
  const template = { subType: '0', marketInfo: '1,2', poss: [2], autoUseTip, lv };
  giveModels({
    market: {},
    systemPrem: { checkSysOpen: () => true },
    user: { lv: 50, getGameSetVo: (key: string) => ({ value: settings[key] }) },
    props: {
      getEquipVoById: (id: string) => ({
        ...template,
        id,
        phase: +id,
        // Power is grade plus stars. With 3 stars, grade 3 reaches 6 and tops the worn 5, which
        // matters only where power is compared: for level 99 against the player's 50, or with
        // `autoUseTip` 0.
        starFight: (stars: number) => +id + stars,
      }),
      checkIsNormalEquipCont: (container: number) => container === WORN,
      getEquipContainerType: () => WORN,
      dispensable: () => () => isSpare,
      allEquips: { [WORN]: { 2: piece(worn) } },
    },
    goldEquipment: {
      goldEquipmentArr: [{ isOpen: true, levelData: { gradeArr: goldRange }, equip: { 2: piece(gold) } }],
    },
  });
  const model = ToSaleBuyModel.instance;
  // The instance is shared by the rows, so a suggestion from an earlier one would otherwise pass
  // for this one's.
  model.curSaleItem = undefined;
  model.toSale(create(ItemInfoSchema, { id: String(phase), type: 2, star, bind }), source);
  expect(!!model.curSaleItem).toBe(isSuggested);
});
