import { GameEnum } from '../../../../src/core/GameEnum';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { system } from '../systems';

/** Who asks for a system of this level is told that it is still to come. */
const NOT_YET = 999;

/** The bag, and systems that have no window yet. All others stand with their features. */
export default [
  ...system({
    id: GameEnum.ID_BAG,
    name: '背包',
    icon: 'bag',
    window: UIEnum.BAG,
    menu: { place: 'bottom' },
  }),
  ...system({ id: GameEnum.ID_RANK, name: '排行榜', level: NOT_YET }),
];
