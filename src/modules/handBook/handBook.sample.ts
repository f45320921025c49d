import { create } from '@bufbuild/protobuf';
import { SC2370_HandBookInfoSchema } from '#proto/handbook';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { PropertyType } from '../../core/attributes/PropertyType';
import { Global } from '../../core/Global';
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

/** Of the first cards he has one, and the third. */
export const told: Told = () => {
  const [first, , third] = Global.model.handBook.entries;
  return [
    create(SC2370_HandBookInfoSchema, {
      info: [first, third].map(({ id }, i) => ({ key: String(id), value: i + 1 })),
    }),
  ];
};
