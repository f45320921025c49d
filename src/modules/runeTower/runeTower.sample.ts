/*
 * Provides made-up data for looking at the tower's windows without playing. `windowSamples` names
 * a mediator for each window and, where it needs data, a function that puts it into the model
 * first; `told` gives the messages a pretended server would send. Both use the same `climbers`, so
 * the ranking looks alike whichever way it arrives.
 */
import { create } from '@bufbuild/protobuf';
import {
  type CrossLayerInfo,
  CrossLayerInfoSchema,
  SC1300_TianGuanInfoSchema,
  SC1302_TianGuanRankSchema,
  TianGuanRankDataSchema,
} from '#proto/copymap';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { CopyFaileMediator } from './CopyFaileMediator';
import { LuckyTurnplateMediator } from './LuckyTurnplateMediator';
import { NewRuneTowerRewardMediator } from './NewRuneTowerRewardMediator';
import { NewRunetowerTrackMediator } from './NewRunetowerTrackMediator';
import type { RuneTowerModel } from './RuneTowerModel';
import { RuneTowerRankMediator } from './RuneTowerRankMediator';
import { RunetowerSweepMediator } from './RunetowerSweepMediator';

/**
 * Writes straight into the model and announces nothing itself, so it has to run before the window
 * draws.
 */
const tell = (news: Partial<RuneTowerModel>) => void Object.assign(Global.model.runeTower, news);

/**
 * Made anew for each call, so the reward and the sweep don't share messages. The counts are 12, 8
 * and 4.
 */
const spoils = (): CrossLayerInfo[] =>
  ['I0200001', 'I0200003', 'I0300002'].map((itemId, i) =>
    create(CrossLayerInfoSchema, { itemId, itemCount: 12 - 4 * i }),
  );

/**
 * Ranks run from 1, and the layers fall by four: 30, 26, 22, 18, 14. The order is already best
 * first, which `rankEntries` relies on, as it doesn't sort.
 */
const climbers = ['独孤求一败', '一剑霜寒十四州外', '阿青', '燕十三', '苏小小'].map((name, i) =>
  create(TianGuanRankDataSchema, { rank: i + 1, name, tianGuanId: 30 - 4 * i }),
);

/**
 * `params` are functions, so the model is touched when a window is asked for and not while this
 * module loads.
 */
export const windowSamples: WindowSamples = {
  CopyFaileMediator: { type: CopyFaileMediator },
  LuckyTurnplate: {
    type: LuckyTurnplateMediator,
    // A realm knows better.
    params: () =>
      Global.isSocketConnect
        ? Global.model.runeTowerProxy.getinfo()
        : tell({ lotteryPond: 1, idlist: [3, 8], rewardcount: 2 }),
  },
  RuneTowerRank: { type: RuneTowerRankMediator, params: () => tell({ runeRank: climbers }) },
  RuneTowerReward: { type: NewRuneTowerRewardMediator, params: () => tell({ crossReward: spoils() }) },
  RuneTowerTrack: { type: NewRunetowerTrackMediator, ...inDungeon(GameEnum.MAP_COPY_TYPE_RUNE_TOWER) },
  RuneTowerSweep: { type: RunetowerSweepMediator, params: () => tell({ sweepInfo: spoils() }) },
};

/** He has climbed past the floors that open the second and the third place of a rune, and has swept for free today. */
const standing = {
  id: 13,
  paySweepCount: 2,
  isHasRanking: 3,
  lotteryLv: 10,
  lotteryCount: 1,
  lotteryPond: 1,
};

/**
 * `myRanking` repeats the 3 of `isHasRanking` in `standing`; keep the two alike, or the messages
 * contradict each other.
 */
export const told: Told = () => [
  create(SC1300_TianGuanInfoSchema, standing),
  create(SC1302_TianGuanRankSchema, { rankData: climbers, myRanking: 3 }),
];
