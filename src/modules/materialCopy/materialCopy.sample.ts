import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { MaterialSweepMediator } from './MaterialSweepMediator';

export const windowSamples: WindowSamples = {
  [UIEnum.COPY_SETTLE_SWEEP]: {
    params: () => ({
      swept: [
        ['I0200001', 12],
        ['I0200002', 20],
        ['I0200004', 2],
      ],
    }),
  },
  MaterialSweep: { type: MaterialSweepMediator },
};
