/*
 * Runs the list of waiting offers over hand-built bags and reads each offer from the arguments of
 * a faked show call. The first test moves one bag through a level, a rebirth, a give-away and a
 * refusal, looking again after the changes. The second drives the box entry alone, by widening a
 * full bag. Both tests share one fake, so its calls are cleared before those that count.
 */
import { expect, test, vi } from 'vitest';
import { GameEnum } from '../../core/GameEnum';
import { itemInfo } from '../../core/helpers/itemInfo';
import { EquipVo } from '../../core/tables/EquipVo';
import { ItemVo } from '../../core/tables/ItemVo';
import { giveModels, tableOf } from '../../core/testModels';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { PropsModel } from '../bag/PropsModel';
import { AutoUsePropModel } from './AutoUsePropModel';
import { JOB_BOX, WAITS } from './terms';
import { shutBox, waiting } from './waiting';

// Vitest lifts this above the imports, so the offers already get the fake manager when they are
// loaded.
vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn() } }));
vi.spyOn(EquipVo.prototype, 'fight', 'get').mockReturnValue(5);

test("a piece that waits for a level or a rebirth, and a pet's egg, are offered at every look, until he declines them or gives them away", () => {
  const row = { posStr: '1', subType: '0', autoUseTip: 1 };
  const props = Object.defineProperties(new PropsModel(), {
    itemVos: { value: tableOf(ItemVo, 'id', [{ id: 'Iegg', autoUseTip: WAITS, openLink: ['49'] }]) },
    equipVos: {
      value: tableOf(EquipVo, 'id', [
        { ...row, id: 'Elevel', lv: 30 },
        { ...row, id: 'Erebirth', rct: 1 },
        { ...row, id: 'Eseal', posStr: '21', subType: GameEnum.SHEJI_EQUIP, lv: 30 },
      ]),
    },
  });
  // The models hold this very object, so raising its level later is seen at the next look. 29 is
  // one short of what two of the pieces want.
  const common = { lv: 29 };
  const userData = { zhuanshengLv: 0, playerData: { vocation: 1, commonData: common } };
  const kept = new Map<number, string>();
  const gameSetting = {
    getData: (key: number) => kept.get(key),
    setData: (key: number, value: string) => kept.set(key, value),
  };
  const autoUse = new AutoUsePropModel();
  giveModels({ props, gameSetting, autoUse, user: { lv: 1, userData } });
  ['Elevel', 'Erebirth', 'Eseal'].forEach((id, position) =>
    props.put(Object.assign(itemInfo(id), { realId: id, itemContainerType: 1, type: 2, position })),
  );
  props.put(Object.assign(itemInfo('Iegg'), { realId: 'Iegg', itemContainerType: 1, type: 1, position: 3 }));
  // One look at the bag: each entry that is due makes its offers, and the item is read from the
  // fourth place of the window's parameters.
  const offered = () => {
    vi.mocked(UIManager.show).mockClear();
    for (const { isDue, offer } of waiting) if (isDue()) offer();
    return vi.mocked(UIManager.show).mock.calls.map(([, params]) => (params as { id: string }[])[3].id);
  };
  // Level 29 and no rebirth hold back all three pieces, which leaves the egg.
  expect(offered()).toEqual(['Iegg']);
  // A trade that came to nothing, long before he could wear it.
  autoUse.giveAway({ realId: 'Elevel' });
  common.lv = 30;
  // Giving the piece away at level 29 doesn't count against it at 30. Two looks in a row agree,
  // since an offer alone is not remembered. Pieces stand before the egg because their entry comes
  // first in the list.
  expect([offered(), offered()]).toEqual([
    ['Elevel', 'Eseal', 'Iegg'],
    ['Elevel', 'Eseal', 'Iegg'],
  ]);
  // The rebirth lets in the second piece. Now that the first can be worn, giving it away does drop
  // it, and the refusal drops the egg.
  userData.zhuanshengLv = 1;
  autoUse.giveAway({ realId: 'Elevel' });
  autoUse.decline({ realId: 'Iegg' });
  expect(offered()).toEqual(['Erebirth', 'Eseal']);
});

test('boxes of the main line that found the bag full are offered one by one, once what they hold has room', () => {
  const autoUse = new AutoUsePropModel();
  const row = { maxNum: 1, useMagicProId: JOB_BOX, useMagicPropar: 'E1,E2;E3,E4' };
  const props = Object.defineProperties(new PropsModel(), {
    itemVos: {
      value: tableOf(
        ItemVo,
        'id',
        ['Ifirst', 'Isecond'].map((id) => ({ ...row, id })),
      ),
    },
    equipVos: { value: {} },
  });
  const userData = { packIndex: 2 };
  giveModels({ props, autoUse, user: { lv: 1, userData, data: { vocation: 2 } } });
  const boxes = ['Ifirst', 'Isecond'].map((id, position) =>
    Object.assign(itemInfo(id), { realId: id, itemContainerType: 1, type: 1, position }),
  );
  boxes.forEach((box) => props.put(box));
  expect(shutBox.isDue()).toBe(false);
  // Two boxes fill a bag of two cells, and neither can be opened. The third cell is what makes one
  // due.
  userData.packIndex = 3;
  expect(shutBox.isDue()).toBe(true);
  vi.mocked(UIManager.show).mockClear();
  shutBox.offer();
  expect(UIManager.show).toHaveBeenCalledExactlyOnceWith(UIEnum.AUTO_USE_PROP, [0, 0, 0, boxes[0]]);
  // With the first box among the current offers, the second has to wait, though it is in the bag
  // as well.
  autoUse.appendVo(0, 0, 0, boxes[0]);
  expect(shutBox.isDue()).toBe(false);
});
