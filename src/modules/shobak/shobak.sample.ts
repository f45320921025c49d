import { create } from '@bufbuild/protobuf';
import { SC692_SandCityActivityInfoSchema, SC694_SandCityRewardInfoSchema } from '#proto/sandcity';
import type { Told } from '../../app/gallery/spokenRealm';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MINUTE } from '../../core/timeUnits';
import { inDungeon } from '../../ui/testing/inDungeon';
import { ShobakTrackMediator } from './ShobakTrackMediator';

export const windowSamples: WindowSamples = {
  SiegeTrack: {
    type: ShobakTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_SHOBAK, {}, () => {
      Global.model.shobak.activityInfo = create(SC692_SandCityActivityInfoSchema, {
        familyName: '青云宗',
        totalScore: 120,
        totalGold: 45,
        robCdTime: Global.serverTime + MINUTE,
      });
    }),
  },
};

/** One reward can be claimed, another has been. */
export const told: Told = () => [create(SC694_SandCityRewardInfoSchema, { id: 1, type: 2, claimed: 1 })];
