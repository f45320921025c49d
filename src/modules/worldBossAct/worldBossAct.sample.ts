/*
 * Prepares the trackers and the result window for display without a real fight. The samples of the
 * boss write a fixed state into the shared model through `fight`, and differ in their window and
 * in whether the boss is dead.
 */
import { create } from '@bufbuild/protobuf';
import { WorldBossPvePlayerDamageDataSchema } from '#proto/activity';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { WORLD_BOSS_END } from './terms';
import { WorldBossOptMediator } from './WorldBossOptMediator';
import { WorldBossTrackMediator } from './WorldBossTrackMediator';
import { WorldFirstTrackMediator } from './WorldFirstTrackMediator';

/**
 * The damage falls with the place: 900000 for the first, 450000 for the second.
 */
const rankList = ['沈青崖', '风清扬'].map((name, i) =>
  create(WorldBossPvePlayerDamageDataSchema, { rank: i + 1, name, damage: 900_000 / (i + 1) }),
);

/**
 * Leaves `end` as it is, which in a fresh model is `FELLED`. With `[3, 0]` left, the second button
 * shows its disabled state. `void` drops the assigned model, so `params` returns nothing.
 */
const fight = (bossDied = false) =>
  void Object.assign(Global.model.worldBossAct, {
    bossDied,
    inspireEffect: 20,
    inspireLeft: [3, 0],
    rankList,
    myInfo: rankList[1],
  });

export const windowSamples: WindowSamples = {
  WorldBossOptions: {
    type: WorldBossOptMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_WORLD_BOSS, {}, () => fight()),
  },
  WorldBossTrack: {
    type: WorldBossTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_WORLD_BOSS, {}, () => fight()),
  },
  WorldBossFallen: {
    type: WorldBossTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_WORLD_BOSS, {}, () => fight(true)),
  },
  WorldBossWon: { of: WORLD_BOSS_END, withoutRealm: true, params: () => fight(true) },
  WorldFirstTrack: { type: WorldFirstTrackMediator, withoutRealm: true },
};
