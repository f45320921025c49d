import { expect, test, vi } from 'vitest';
import { GameEnum } from '../../core/GameEnum';
import { itemInfo } from '../../core/helpers/itemInfo';
import { EquipVo } from '../../core/tables/EquipVo';
import { giveModels, tableOf } from '../../core/testModels';
import { UIManager } from '../../ui/UIManager';
import { PropsModel } from '../bag/PropsModel';
import { AutoUsePropModel } from './AutoUsePropModel';
import { waiting } from './waiting';

vi.mock('../../ui/UIManager', () => ({ UIManager: { show: vi.fn() } }));
vi.spyOn(EquipVo.prototype, 'fight', 'get').mockReturnValue(5);

test('a piece that waits for a level or a rebirth is offered at every look from then on, until he declines it', () => {
  const row = { posStr: '1', subType: '0', autoUseTip: 1 };
  const props = Object.defineProperties(new PropsModel(), {
    itemVos: { value: {} },
    equipVos: {
      value: tableOf(EquipVo, 'id', [
        { ...row, id: 'Elevel', lv: 30 },
        { ...row, id: 'Erebirth', rct: 1 },
        { ...row, id: 'Eseal', posStr: '21', subType: GameEnum.SHEJI_EQUIP, lv: 30 },
      ]),
    },
  });
  const common = { lv: 29 };
  const userData = { zhuanshengLv: 0, playerData: { vocation: 1, commonData: common } };
  const kept = new Map<number, string>();
  const gameSetting = {
    getData: (key: number) => kept.get(key),
    setData: (key: number, value: string) => kept.set(key, value),
  };
  giveModels({ props, gameSetting, autoUse: new AutoUsePropModel(), user: { lv: 1, userData } });
  ['Elevel', 'Erebirth', 'Eseal'].forEach((id, position) =>
    props.put(Object.assign(itemInfo(id), { realId: id, itemContainerType: 1, type: 2, position })),
  );
  const offered = () => {
    vi.mocked(UIManager.show).mockClear();
    for (const { isDue, offer } of waiting) if (isDue()) offer();
    return vi.mocked(UIManager.show).mock.calls.map(([, params]) => (params as { id: string }[])[3].id);
  };
  expect(offered()).toEqual([]);
  common.lv = 30;
  expect([offered(), offered()]).toEqual([
    ['Elevel', 'Eseal'],
    ['Elevel', 'Eseal'],
  ]);
  userData.zhuanshengLv = 1;
  new AutoUsePropModel().decline({ realId: 'Elevel' });
  expect(offered()).toEqual(['Erebirth', 'Eseal']);
});
