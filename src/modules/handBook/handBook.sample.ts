import type { WindowSamples } from '../../app/gallery/windowSamples';
import { PropertyType } from '../../core/attributes/PropertyType';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.HAND_BOOK_TIP]: {
    params: () => ({
      itemId: 'I3309001',
      propertys: [
        { key: PropertyType.HP, value: 1200 },
        { key: PropertyType.HURT_RATIO, value: 0.02 },
      ],
    }),
  },
};
