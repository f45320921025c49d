/*
 * Supplies made-up data with which the windows of the dungeon and the trial can be shown without a
 * server. Messages fill the pages and the trial's tracker, the dungeon's tracker gets its numbers
 * through the model, and the remaining windows get theirs as parameters of show.
 */
import { create } from '@bufbuild/protobuf';
import { SC1320_GetLevelCopyPanelSchema, SC1321_SendLevelCopyInfoSchema } from '#proto/copymap';
import { SC2897_JingyanCopyDataSchema } from '#proto/jingyancopy';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { ExpCopyTrackSorceMediator } from './ExpCopyTrackSorceMediator';
import { EXP_TRAIL_SETTLE, EXP_COPY_VICTORY, EXP_COPY_COUNT_DOWN } from './terms';
import { ExpTrailTrackMediator } from './trail/ExpTrailTrackMediator';

/** What the pages and the tracker are told. */
export const told: Told = () => [
  create(SC2897_JingyanCopyDataSchema, { dayFightCount: 1, buyCount: 1, finishLayer: 2, finishGrade: 3 }),
  create(SC1320_GetLevelCopyPanelSchema, { activity: 120, showExp: 3_754_000 }),
  create(SC1321_SendLevelCopyInfoSchema, { activity: 240, leftTime: 480, count: 1_286_400, floor: 97 }),
];

/**
 * refreshTime holds the experience gained, not a time. The void drops the object that
 * Object.assign returns.
 */
const hunted = () => void Object.assign(Global.model.expCopy, { monsterkillNum: 12, refreshTime: 1_286_400 });

/**
 * The parameters follow the order of ExpResult, with the stay in milliseconds: 154000 is 2 minutes
 * 34 seconds, and 3754000 is an hour more. Only the trial's sample has a fourth value, the points
 * spent.
 */
export const windowSamples: WindowSamples = {
  ExpCopyTrack: {
    type: ExpCopyTrackSorceMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_EXP, {}, hunted),
  },
  ExpTrailTrack: { type: ExpTrailTrackMediator, ...inDungeon(GameEnum.MAP_COPY_TYPE_EXP_TRAIL) },
  [EXP_COPY_COUNT_DOWN]: { params: () => [60] },
  [EXP_COPY_VICTORY]: { params: () => [154_000, 1_286_400, 2] },
  [EXP_TRAIL_SETTLE]: { params: () => [3_754_000, 986_400, 1, 60] },
};
