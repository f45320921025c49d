/*
 * Supplies made-up data with which the arena's windows can be shown without a real fight. Each
 * entry of windowSamples names a window or refers to another entry, and its params either return
 * the window's parameters or put a result into the model. The told function builds the server
 * messages that the ranking and reward windows draw on, from the current user and the loaded
 * tables.
 */
import { create } from '@bufbuild/protobuf';
import { ArenaFastChallengeDataSchema, SC2608_ArenaChallengeInfoSchema } from '#proto/arena';
import { RankingTypeEnum } from '#proto/base';
import { SC1066_CopyFightResultSchema } from '#proto/copymap';
import { SC750_ShowRankingSchema } from '#proto/rank';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { ArenaCountDownTime } from './fight/ArenaCountDownTime';
import { ArenaSkipMediator } from './fight/ArenaSkipMediator';
import { ArenaQuickChallengeMediator } from './quick/ArenaQuickChallengeMediator';
import { ArenaQuickChallengePrompt } from './quick/ArenaQuickChallengePrompt';
import { ArenaRankMediator2 } from './ranking/ArenaRankMediator2';
import { ArenaRewardMediator } from './rewards/ArenaRewardMediator';
import { ARENA_END } from './terms';

const spoils = ['I0200001,5', 'I0200003,2'];

/** All five fights are told at once. */
class SampleResults extends ArenaQuickChallengeMediator {
  /**
   * Integer keys come in ascending order, so id is the lowest row of the level table. The five
   * results then climb through id, id, id+1, id+1, id+2 with stars 0, 1, 0, 1, 0, and the third,
   * which is lost, brings only the second of the spoils.
   */
  protected override opened() {
    const { arena, tabBase } = Global.model;
    const [id] = Object.keys(tabBase.tbArenaLevelData).map(Number);
    arena.quickChallengeList = [true, true, false, true, true].map((isSuccess, i) =>
      create(ArenaFastChallengeDataSchema, {
        isSuccess,
        rewardItems: spoils.slice(isSuccess ? 0 : 1),
        id: id + Math.floor(i / 2),
        star: i % 2,
      }),
    );
    // TypeScript lets bracket access reach members that the dotted form would refuse.
    this['reveal'](arena.quickChallengeList.length);
  }
}

/**
 * Returns a function, so the model is changed only when the params are asked for. The won and the
 * lost sample share one window and one model field, and whichever ran last decides what is shown.
 */
const fought = (success: boolean) => () => {
  Global.model.arena.arenaResult = create(SC1066_CopyFightResultSchema, { success, items: spoils });
};

export const windowSamples: WindowSamples = {
  [ARENA_END]: { params: fought(true) },
  ArenaLost: { of: ARENA_END, params: fought(false) },
  ArenaCountDown: { type: ArenaCountDownTime, params: () => ({ seconds: 600 }) },
  ArenaSkip: { type: ArenaSkipMediator },
  ArenaQuickPrompt: {
    type: ArenaQuickChallengePrompt,
    params: () => ({
      most: 1,
      challenge: (count: number) => Global.model.arenaProxy.send_2606(count),
    }),
  },
  ArenaQuickResults: { type: SampleResults },
  ArenaRankPopup: { type: ArenaRankMediator2 },
  ArenaReward: { type: ArenaRewardMediator },
};

/** Of these rankings he is the second. He has fought enough for two rewards of the day, and has taken one. */
export const told: Told = () => {
  const { id, playerName } = Global.model.user;
  const people = [
    ['rich', '金满堂'],
    [id, playerName],
    ['here', '风清扬'],
    ['away', '令狐冲'],
  ];
  // Falls with the place: counters 9, 8, 7, 6 and values 40, 37, 34, 31. The user is second in the
  // list, which is what index 2 below says.
  const rankInfo = people.map(([one, name], i) => ({ id: one, name, counter: 9 - i, value: 40 - 3 * i }));
  const playerInfo = { id: 'rich', viewName: '金满堂', lv: 99, vocation: 1, sex: 1 };
  const { ARENARANK, DRAGONFIGHT, FENGHAO, PLAYERWING, SHENWEI, TIANGUAN, VIPTRIAL } = RankingTypeEnum;
  const [first, second] = Object.values(Global.model.tabBase.tbArenaChallengeData);
  return [
    ...[ARENARANK, DRAGONFIGHT, FENGHAO, PLAYERWING, SHENWEI, TIANGUAN, VIPTRIAL].map((type) =>
      create(SC750_ShowRankingSchema, { type, rankInfo, playerInfo, index: 2, moBaiCount: 1 }),
    ),
    create(SC2608_ArenaChallengeInfoSchema, { count: second.conts, receiveCounts: [first.conts] }),
  ];
};
