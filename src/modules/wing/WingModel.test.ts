/*
 * Runs the real wing model on small tables written for the purpose: two levels, two pieces for one
 * slot, four suits and one pill. The cases cover what a slot suggests, how power adds up, and that
 * a viewed wing stays apart from the player's own. Models are shared between the tests, so
 * `beforeEach` puts the level, pills and bag back.
 */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { PlayerInfoSchema } from '#proto/player';
import { AttInfoVo } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { EquipVo } from '../../core/tables/EquipVo';
import { SuitVo } from '../../core/tables/SuitVo';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { PropsModel } from '../bag/PropsModel';
import { ViewPlayerModel } from '../viewPlayer/ViewPlayerModel';
import { levelLines } from './levelLines';
import { WingBaseVo, WingDanYaoVo, WingEquioVo } from './tables';
import { pillBonus } from './terms';
import { WingModel } from './WingModel';

// Vitest lifts this above the imports, so the models load against an empty `UIManager`.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

const { HP, RHURT_RATIO, ATTRIBUTEALL } = PropertyType;
const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;
const SLOT = 181;
/** Any server's own. */
const PILL = 'I7';

const life = (hp: number) => ({ attributeNames: [HP], attributeValues: [String(hp)] });
/**
 * Life is 1005 and 2005, and the grade equals the id, so a result tells which level it came from.
 */
const levels = [1, 2].map((id) => ({
  id,
  grade: id,
  attributeNames: [HP, RHURT_RATIO],
  attributeValues: [`${id}005`, '0.003'],
}));
/**
 * Life equals the phase, 10 or 11. Only E11 belongs to a suit, 403053.
 */
const pieces = [10, 11].map((phase) => ({
  id: `E${phase}`,
  phase,
  posStr: String(SLOT),
  subType: GameEnum.WING_EQUIP,
  suitIdStr: phase === 11 ? '403053' : '',
  ...life(phase),
}));
/**
 * The first step leads from E10 to E11. The second names no next piece and so ends the chain.
 */
const steps = [
  {
    pos: SLOT,
    id: 10,
    conditionPars: ['2', '1'],
    propertyValues: ['0', 'I1,0', '50', 'E10,1'],
    currentequipid: 'E10',
    nextequipid: 'E11',
  },
  { pos: SLOT, id: 11, currentequipid: 'E11' },
];
// Only life has a power rate, so the second attribute of the levels adds nothing to the power.
Global.initTable(
  writeTables([
    [
      'unlike_serverConfig_3',
      writeTable('unlike_serverConfig_3', AttInfoVo, [{ id: HP, powerRate: 1 }, { id: RHURT_RATIO }]),
    ],
    ['item_equip_1', writeTable('item_equip_1', EquipVo, pieces)],
    [
      'item_suit_1',
      writeTable('item_suit_1', SuitVo, [
        ...[403050, 403051, 403052].map((id) => ({ id, count: 2, equipId: 'E11' })),
        { id: 403053, count: 1, equipId: 'E11', ...life(300) },
      ]),
    ],
    ['wing_1', writeTable('wing_1', WingBaseVo, levels)],
    ['wing_2', writeTable('wing_2', WingEquioVo, steps)],
    [
      'wing_4',
      writeTable('wing_4', WingDanYaoVo, [
        { id: PILL, ...life(20), otherNames: [ATTRIBUTEALL], otherValues: ['0.05'] },
      ]),
    ],
  ]),
);
const wing = WingModel.instance;
const props = PropsModel.Instance;
const viewPlayer = new ViewPlayerModel();
giveModels({ wing, props, viewPlayer, user: { money: '50' } });

/**
 * Fills a container with one piece in the tested slot; an empty id leaves it empty. The container
 * is part of `realId`, so the same piece worn and in the bag remains two items.
 */
function hold(container: ItemContainerTypeEnum, id: string) {
  if (id)
    props.fill(container, [Object.assign(itemInfo(id, 1), { position: SLOT, realId: `${container}${id}` })]);
}

// `activeSlots` is not reset here; the slot cases set it themselves, and the last one leaves it
// empty.
beforeEach(() => {
  props.init();
  wing.role1Winginfo.ID = 1;
  wing.role1Winginfo.danYaoData = [{ key: PILL, value: 2 }];
});

// A spare piece is worn only if it betters the slot: E10 over E10 gives no red point, E11 over E10
// does. A spare E10 for an empty slot first needs the slot's step, unless that is already paid.
// With E11 worn the chain has ended, so nothing is left to do.
test.each([
  { worn: '', spare: '', shown: 'E10', istrue: false, does: 'E10', red: false },
  { worn: '', spare: 'E10', shown: 'E10', istrue: false, does: 'E10', red: true },
  { worn: '', spare: 'E10', isPaid: true, shown: 'E10', istrue: false, does: 'wear', red: true },
  { worn: '', spare: 'E11', shown: 'E11', istrue: false, does: 'wear', red: true },
  { worn: 'E10', spare: 'E10', shown: 'E10', istrue: true, does: 'E11', red: false },
  { worn: 'E10', spare: 'E11', shown: 'E11', istrue: false, does: 'wear', red: true },
  { worn: 'E11', spare: 'E11', shown: 'E11', istrue: true, does: undefined, red: false },
])('a slot with $worn worn and $spare in the bag leads to $does', ({ worn, spare, isPaid, ...expected }) => {
  wing.activeSlots = isPaid ? [SLOT] : [];
  hold(HeroEquip1, worn);
  hold(BACKPACK, spare);
  const { equip, istrue, spareId, step, red } = wing.arr()[0];
  // A spare piece to wear goes before the next step.
  expect({ shown: equip?.id, istrue, does: spareId ? 'wear' : step?.pieceId, red }).toEqual(expected);
});

test('the bonus on all attributes raises the power of the level, not that of pieces, suits and pills', () => {
  expect(wing.listedSuits).toEqual([403050, 403051]);
  hold(HeroEquip1, 'E11');
  // What ten of the next step give takes nothing from what five give.
  expect(wing.listedSuits).toEqual([403050, 403053]);
  // Two pills give 10% on all attributes: 1005 × 1.1 = 1105.5, cut to 1105. The piece adds 11, its
  // suit 300 and the pills 2 × 20 = 40, none of them raised.
  expect(wing.upDataPower()).toBe(1105 + 11 + 300 + 40);
  const { baseData, nextData } = wing.role1Winginfo;
  // The bracket holds what the pills bring: 10% of 1005, cut to 100, plus 40 of their own makes
  // 140. For the ratio, a tenth of 0.30% is 0.03%. The next level is shown without any bonus.
  expect(
    levelLines(baseData!, nextData, { list: pillBonus(baseData!, wing.ofPills()), sign: '+' }),
  ).toMatchObject([
    { now: '1005(+140)', next: '2005' },
    { now: '0.30%(+0.03%)', next: '0.30%' },
  ]);
  // Without a level there is no power at all, not a power of zero.
  wing.role1Winginfo.ID = undefined;
  expect(wing.upDataPower()).toBeUndefined();
});

test('a viewed wing has its own level, pieces and pills, and leaves the player’s alone', () => {
  hold(HeroEquip1, 'E11');
  viewPlayer.sourceData = create(PlayerInfoSchema, { wingLv: 2, danYaoData: [{ key: PILL, value: 1 }] });
  // Level 2 with one pill gives 2005 × 1.05 = 2105.25, cut to 2105, plus 20. The player's E11 is
  // not counted, and his own grade is still 1.
  expect([wing.upDataPower(true), wing.viewedWinginfo().curgrade, wing.grade]).toEqual([2105 + 20, 2, 1]);
  viewPlayer.sourceData = create(PlayerInfoSchema);
  // A record that carries no wing level is shown at the first one.
  expect(wing.viewedWinginfo().ID).toBe(1);
});
