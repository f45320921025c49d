/*
 * Supplies sample data: the row button opened for the leader, and a server reply for each of three
 * rankings, all with the same rows.
 */
import { create } from '@bufbuild/protobuf';
import { RankingTypeEnum } from '#proto/base';
import { SC750_ShowRankingSchema } from '#proto/rank';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { RankPlayerMediator } from './RankPlayerMediator';

const { PLAYERLV, PLAYERPOWER, SHENWEI } = RankingTypeEnum;

export const windowSamples: WindowSamples = {
  RankPlayer: {
    type: RankPlayerMediator,
    withoutRealm: true,
    // The id of the top row in the replies below.
    params: () => ({ id: 'first', kind: PLAYERPOWER }),
  },
};

/**
 * Places count from 1, so index 2 makes the player the row with id 1001.
 */
export const told: Told = () =>
  [PLAYERLV, PLAYERPOWER, SHENWEI].map((type) =>
    create(SC750_ShowRankingSchema, {
      type,
      rankInfo: [
        { id: 'first', name: '独孤求败', counter: 90 },
        { id: '1001', name: '沈青崖', counter: 86 },
        { id: 'third', name: '风清扬', counter: 76 },
      ],
      index: 2,
      moBaiCount: 1,
    }),
  );
