/*
 * Supplies the gallery with samples of the material dungeon windows and with the server message
 * that sets their state. The sweep window appears twice, once after a command that concerns the
 * privilege. The message gives the first dungeon two challenges and the others none, so both
 * states of a row can be seen.
 */
import { create } from '@bufbuild/protobuf';
import { SC1990_MaterialCopyInfoSchema } from '#proto/copymap';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { MaterialCopyMediator } from './MaterialCopyMediator';
import { MaterialCopyTrackMediator } from './MaterialCopyTrackMediator';
import { MaterialSweepMediator } from './MaterialSweepMediator';
import { COPY_SETTLE_SWEEP } from './terms';

export const windowSamples: WindowSamples = {
  [COPY_SETTLE_SWEEP]: {
    isMadeUp: true,
    // Pairs of item and count, the same shape that `sweep` hands to this window.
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
  MaterialSweepPaid: { type: MaterialSweepMediator, withoutRealm: true, commands: ['@privilege 1'] },
  MaterialWanted: {
    type: MaterialCopyMediator,
    withoutRealm: true,
    // Picks the last dungeon. Being a function, it reads the map when the sample is shown, not on
    // import.
    params: () => [...Global.model.materialCopy.materialCopyTypeMap.keys()].at(-1),
  },
  MaterialSweep: { type: MaterialSweepMediator },
};

/** Each has been fought in; only the first may be again. */
export const told: Told = () => [
  create(SC1990_MaterialCopyInfoSchema, {
    info: [...Global.model.materialCopy.materialCopyTypeMap.keys()].map((mapId, i) => ({
      mapId,
      leftChallengeCount: i ? 0 : 2,
      buyCount: i % 2,
      guanKa: 1,
      areadyKill: true,
    })),
  }),
];
