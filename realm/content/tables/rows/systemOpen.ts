import { GameEnum } from '../../../../src/core/GameEnum';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { system } from '../systems';

/** The bag. All other systems stand with their features. */
export default [
  ...system({
    id: GameEnum.ID_BAG,
    name: '背包',
    icon: 'bag',
    window: UIEnum.BAG,
    menu: { place: 'bottom' },
  }),
];
