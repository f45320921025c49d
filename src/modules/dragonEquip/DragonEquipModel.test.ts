/*
 * Checks which spare piece the model offers for a slot, and that the order of the bag has no say
 * in it. One slot gets two pieces from small tables, and the bag model is filled with them in both
 * orders. For each order the worn piece then goes from none to the weaker and on to the stronger.
 */
import { expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { AttInfoVo } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { EquipVo } from '../../core/tables/EquipVo';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { PropsModel } from '../bag/PropsModel';
import { DragonEquipModel } from './DragonEquipModel';

// An empty object stands in for the window manager, so its real module is not loaded.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

const { HP } = PropertyType;
const SLOT = EquipPosEnum.LZ_WUQI;

test('the strongest piece is put on, wherever it lies, unless the worn one has come as far', () => {
  const piece = (id: string, hp: number, phase: number) => ({
    id,
    phase,
    quality: 5,
    posStr: String(SLOT),
    subType: GameEnum.DRAGON_EQUIP,
    attributeNames: [HP],
    attributeValues: [String(hp)],
  });
  // With a power rate of 1 for health, E2 with 30 is stronger than E1 with 10. Its phase is higher
  // too, 2 against 1.
  Global.initTable(
    writeTables([
      ['unlike_serverConfig_3', writeTable('unlike_serverConfig_3', AttInfoVo, [{ id: HP, powerRate: 1 }])],
      ['item_equip_1', writeTable('item_equip_1', EquipVo, [piece('E1', 10, 1), piece('E2', 30, 2)])],
    ]),
  );
  const props = PropsModel.Instance;
  giveModels({ props });
  for (const order of [
    ['E1', 'E2'],
    ['E2', 'E1'],
  ]) {
    props.init();
    props.fill(
      ItemContainerTypeEnum.BACKPACK,
      order.map((id, position) => Object.assign(itemInfo(id, 1), { position, realId: id })),
    );
    const spare = () => new DragonEquipModel().spareFor(SLOT)?.id;
    const wear = (id: string) =>
      props.fill(ItemContainerTypeEnum.HeroEquip1, [Object.assign(itemInfo(id, 1), { position: SLOT })]);
    expect(spare()).toBe('E2');
    wear('E1');
    expect([spare(), new DragonEquipModel().isRed(SLOT)]).toEqual(['E2', true]);
    // Phase 2 against phase 2: an equal does not outdo the worn piece, so the E2 in the bag is no
    // longer offered.
    wear('E2');
    expect(spare()).toBeUndefined();
  }
});
