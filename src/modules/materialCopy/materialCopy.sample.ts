import type { WindowSamples } from '../../app/gallery/windowSamples';
import { MaterialSweepMediator } from './MaterialSweepMediator';
import { COPY_SETTLE_SWEEP } from './terms';

export const windowSamples: WindowSamples = {
  [COPY_SETTLE_SWEEP]: {
    isMadeUp: true,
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
