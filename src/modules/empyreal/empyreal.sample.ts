import { create } from '@bufbuild/protobuf';
import { SC1111_GetEmpyrealRankSchema } from '#proto/empyreal';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { EmpyrealRankMediator } from './hall/EmpyrealRankMediator';
import { EMPYREAL_SETTLE_ACCOUNTS, RankMode } from './terms';
import { EmpyrealGoNextCountdown } from './track/EmpyrealGoNextCountdown';
import { EmpyrealTrackTopMediator } from './track/EmpyrealTrackTopMediator';

export const windowSamples: WindowSamples = {
  [EMPYREAL_SETTLE_ACCOUNTS]: {
    // The settlement reads its places from the model, so they are put there and no parameter is
    // passed.
    params: () =>
      void Object.assign(Global.model.empyreal, { personRank: 2, personScore: 1860, familyRank: 1 }),
  },
  EmpyrealRank: { type: EmpyrealRankMediator },
  EmpyrealTrackTop: {
    type: EmpyrealTrackTopMediator,
    withoutRealm: true,
    // Computed when the sample is opened, so the transfer lies two seconds ahead at that moment.
    params: () =>
      void Object.assign(Global.model.empyreal, {
        transferNextTime: Global.currentTime + 2 * SECOND,
        ascends: true,
      }),
  },
  EmpyrealGoNext: { type: EmpyrealGoNextCountdown, params: () => 3 },
};

/**
 * Scores fall with the place: 3000, 1500, 1000 for three names.
 */
const ranking = (mode: number, names: readonly string[]) =>
  create(SC1111_GetEmpyrealRankSchema, {
    mode,
    list: names.map((name, i) => ({ serverId: String(i), name, score: 3000 / (i + 1) })),
  });

/**
 * A function, because the player's name has to be read when the rankings are asked for and not
 * when the module loads.
 */
export const told: Told = () => [
  ranking(RankMode.PLAYERS, ['风清扬', Global.model.user.playerName, '令狐冲']),
  ranking(RankMode.GUILDS, ['青云宗', '华山剑宗']),
];
