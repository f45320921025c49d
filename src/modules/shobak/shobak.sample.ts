import { create } from '@bufbuild/protobuf';
import { SC692_SandCityActivityInfoSchema } from '#proto/sandcity';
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
