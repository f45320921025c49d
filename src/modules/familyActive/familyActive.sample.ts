/*
 * Supplies the gallery with what it needs to show this module's windows: server answers for the
 * trackers, and for each window the mediator or the parameters that open it. Some `params`
 * functions also write to `Global.model`, because the windows read the map and the layer from
 * there and not from their parameters.
 */
import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import { SC889_FamilyBossInfoSchema, SC893_FamilyFengMoInfoSchema } from '#proto/family';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { FamilyBossGuwuMediator } from './boss/FamilyBossGuwuMediator';
import { FamilyBossTrackMediator } from './boss/FamilyBossTrackMediator';
import { FamilyFengmoTrackMediator } from './fengmo/FamilyFengmoTrackMediator';
import { CopyReady, FAMILY_FENGMO_RESULT } from './terms';

/**
 * Gives back a function, so the layer is written when the sample is opened and not while the table
 * is built. `currentLayer` reads it from `extraParam`.
 */
const endOf = (layer: number, result: ResultTypeEnum) => () => {
  Global.model.copy.extraParam = String(layer);
  return result;
};

/**
 * Damage falls with the rank: 90000, 45000, 30000, 22500. The player's own fourth place and his
 * guild's second in `told` must keep to these figures.
 */
const ranks = (names: readonly string[]) =>
  names.map((name, i) => ({ name, rank: i + 1, damage: 90_000 / (i + 1) }));

/** The server's answer to the tracker of the boss, and two passed layers of fengmo. */
export const told: Told = () => [
  create(SC893_FamilyFengMoInfoSchema, { showLayer: 3, passNum: 2 }),
  create(SC889_FamilyBossInfoSchema, {
    myPlayerRank: { name: '沈青崖', rank: 4, damage: 22_500 },
    myFamilyRank: { name: '华山剑宗', rank: 2, damage: 45_000 },
    allPlayerRank: ranks(['风清扬', '阿青', '令狐冲', '沈青崖']),
    allFamilyRank: ranks(['青云宗', '华山剑宗']),
  }),
];

/**
 * `CopyReady` hides itself at once on a map without `autoTime`, so the first map that has one is
 * made the current one.
 */
function beginTrial() {
  const { scene } = Global.model;
  scene.currentMap = Object.values(scene.mapCfgClient).find(({ autoTime }) => autoTime > 0);
}

export const windowSamples: WindowSamples = {
  [CopyReady]: { withoutRealm: true, params: beginTrial },
  FamilyBossTrack: { type: FamilyBossTrackMediator, ...inDungeon(GameEnum.MAP_COPY_TYPE_FAMILY_BOSS) },
  FamilyFengmoTrack: {
    type: FamilyFengmoTrackMediator,
    ...inDungeon(GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO, { extraParam: '2' }),
  },
  [FAMILY_FENGMO_RESULT]: { params: endOf(1, ResultTypeEnum.SUCCESS) },
  FamilyFengmoFailure: { of: FAMILY_FENGMO_RESULT, params: endOf(1, ResultTypeEnum.FAILURE) },
  // The next one waits for a higher level of his guild.
  FamilyFengmoLimit: {
    of: FAMILY_FENGMO_RESULT,
    withoutRealm: true,
    // Called at once, so that `params` yields the result and not another function. With a limit of
    // 3, layer 3 is won and the window asks about layer 4.
    params: () => endOf(Global.model.family.myLvVo?.fengmoLimit ?? 0, ResultTypeEnum.SUCCESS)(),
  },
  FamilyBossGuwu: { type: FamilyBossGuwuMediator },
};
