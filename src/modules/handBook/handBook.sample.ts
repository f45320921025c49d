import type { WindowSamples } from '../../app/gallery/windowSamples';
import { PropertyType } from '../../core/attributes/PropertyType';
import { HAND_BOOK_TIP } from './terms';

export const windowSamples: WindowSamples = {
  [HAND_BOOK_TIP]: {
    params: () => ({
      itemId: 'I3309001',
      propertys: [
        { key: PropertyType.HP, value: 1200 },
        { key: PropertyType.HURT_RATIO, value: 0.02 },
      ],
    }),
  },
};
