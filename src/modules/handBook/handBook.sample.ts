import type { WindowSamples } from '../../app/gallery/windowSamples';
import { PropertyType } from '../../core/attributes/PropertyType';
import { HandBookTipsMediator } from './spare/HandBookTipsMediator';
import { HANDBOOK } from './terms';

/** A card beside the first, which is chosen anyway, and just as many as it takes. */
const JUST_ENOUGH = '@item E9403 1';

export const windowSamples: WindowSamples = {
  [HANDBOOK]: { commands: [JUST_ENOUGH] },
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
