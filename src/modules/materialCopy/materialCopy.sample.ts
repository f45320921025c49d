import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { inDungeon } from '../../ui/testing/inDungeon';
import { MaterialCopyTrackMediator } from './MaterialCopyTrackMediator';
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
  MaterialTrack: {
    type: MaterialCopyTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_MATERIAL),
  },
  MaterialSweep: { type: MaterialSweepMediator },
};
