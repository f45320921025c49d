/*
 * Provides gallery samples: souls given straight to the suit window, and a server message that
 * tells the state of three souls.
 */
import { create } from '@bufbuild/protobuf';
import { SC2344_DaoPoInfoSchema } from '#proto/shenbing';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { KnifeSoulSuitMediator } from './KnifeSoulSuitMediator';

export const windowSamples: WindowSamples = {
  KnifeSoulSuit: {
    type: KnifeSoulSuitMediator,
    // The least level is 2, and the types count from 1 as the model expects.
    params: () => [2, 3, 2].map((level, i) => ({ type: i + 1, level, star: 1 })),
  },
};

/** Two are on their way, and the third is new. */
export const told: Told = () => [
  create(SC2344_DaoPoInfoSchema, {
    shenBingData: [
      { type: 1, level: 2, star: 3 },
      { type: 2, level: 3, star: 1 },
      { type: 3, level: 1 },
    ],
  }),
];
