/*
 * Checks which suits the tip lists for a special set and for the ordinary clothes. Small tables of
 * pieces and suits are written first and given to the real props model; each test then fills the
 * worn container and asks for the list through the outfit, as the page does.
 */
import { expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { itemInfo } from '../../../core/helpers/itemInfo';
import { EquipVo } from '../../../core/tables/EquipVo';
import { SuitVo } from '../../../core/tables/SuitVo';
import { writeTable, writeTables } from '../../../core/tables/writeTable';
import { giveModels } from '../../../core/testModels';
import { PropsModel } from '../../bag/PropsModel';
import { ordinarySuits, suitList } from './suitList';

// Replaced by an empty object, so that importing the model does not bring in the real window
// manager.
vi.mock('../../../ui/UIManager', () => ({ UIManager: {} }));

const [FIRST, SECOND] = [EquipPosEnum.LZ_WUQI, EquipPosEnum.LZ_YIFU];
const [LOW, HIGH, TOP] = [402010, 402013, 402016];

/** Of the clothes. */
const [PLAIN, FINE] = [7, 8];

/**
 * Two pieces for each of three phases. Those of phase 4 carry two suits, so they count towards the
 * lower one as well.
 */
const pieces = [1, 4, 8].flatMap((phase) =>
  [FIRST, SECOND].map((slot) => ({
    id: `E${phase}_${slot}`,
    phase,
    posStr: String(slot),
    subType: GameEnum.DRAGON_EQUIP,
    suitIdStr: { 1: `${LOW}`, 4: `${LOW};${HIGH}`, 8: `${TOP}` }[phase],
  })),
);
/**
 * Both pieces of a phase make up its suit, and coverID names the suit one step below.
 */
const suit = (id: number, phase: number, coverID: string) => ({
  id,
  count: 2,
  canCheckHigh: '1',
  equipId: [FIRST, SECOND].map((slot) => `E${phase}_${slot}`).join(';'),
  coverID,
});
Global.initTable(
  writeTables([
    [
      'item_equip_1',
      writeTable('item_equip_1', EquipVo, [...pieces, { id: 'E', posStr: String(EquipPosEnum.WUQI) }]),
    ],
    [
      'item_suit_1',
      writeTable('item_suit_1', SuitVo, [
        suit(LOW, 1, ''),
        suit(HIGH, 4, String(LOW)),
        suit(TOP, 8, String(HIGH)),
        { id: PLAIN, count: 1, equipId: 'E', coverID: '' },
        { id: FINE, count: 1, equipId: 'E', coverID: String(PLAIN) },
      ]),
    ],
  ]),
);
const props = PropsModel.Instance;
giveModels({ props });

// Phases go to the slots in order. For [4, 1] both pieces count towards LOW, which is complete,
// while HIGH has one of its two; both are listed. For [4, 4] HIGH is complete and covers LOW.
test.each([
  [[], [LOW]],
  [[1, 1], [LOW]],
  [[4], [HIGH]],
  [
    [4, 1],
    [LOW, HIGH],
  ],
  [[4, 4], [HIGH]],
  // The next step, however far his best piece is.
  [
    [8, 1],
    [LOW, HIGH],
  ],
])('with the phases %j worn the tip lists %j', (phases, listed) => {
  props.init();
  props.fill(
    ItemContainerTypeEnum.HeroEquip1,
    phases.map((phase, i) => {
      const slot = [FIRST, SECOND][i];
      return Object.assign(itemInfo(`E${phase}_${slot}`, 1), { position: slot, realId: String(slot) });
    }),
  );
  // These two are expected at the end whatever is worn.
  expect(suitList(GameEnum.DRAGON_EQUIP, props.getOutfit())).toEqual([...listed, 402011, 402012]);
});

test('beside the clothes the tip lists their own suits, whatever their numbers', () => {
  props.init();
  expect(ordinarySuits(props.getOutfit())).toEqual([PLAIN]);
});
