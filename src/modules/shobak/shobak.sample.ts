import { create } from '@bufbuild/protobuf';
import { SpriteSexEnum } from '#proto/base';
import {
  SandCityPlayerDataSchema,
  SC691_SandCityInfoSchema,
  SC692_SandCityActivityInfoSchema,
  SC694_SandCityRewardInfoSchema,
} from '#proto/sandcity';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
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

/** A guild holds the castle, with two of its offices taken. One reward can be claimed, another has been. */
export const told: Told = () => [
  create(SC691_SandCityInfoSchema, {
    familyId: 'holders',
    familyName: '青云宗',
    playerData: [
      create(SandCityPlayerDataSchema, { pos: 1, name: '柳眠', sex: SpriteSexEnum.female, vocation: 1 }),
      create(SandCityPlayerDataSchema, { pos: 3, name: '沈青崖', sex: SpriteSexEnum.male, vocation: 2 }),
    ],
  }),
  create(SC694_SandCityRewardInfoSchema, { id: 1, type: 2, claimed: 1 }),
];
