import type { WindowSamples } from '../../app/gallery/windowSamples';
import { PropertyType } from '../../core/attributes/PropertyType';
import { HandBookTipsMediator } from './spare/HandBookTipsMediator';

export const windowSamples: WindowSamples = {
  HandBookTip: {
    type: HandBookTipsMediator,
    params: () => ({
      itemId: 'I3309001',
      propertys: [
        { key: PropertyType.HP, value: 1200 },
        { key: PropertyType.HURT_RATIO, value: 0.02 },
      ],
    }),
  },
};
