/*
 * Gathers what the boss feature contributes to the program: its models, tables, windows, dungeon
 * kind, tracker and item equivalents, and the functions start and enter. The declarations at the
 * end merge the types of these into the shared interfaces, so that Global.model, the window names
 * and the events are typed without the core importing this module's values.
 */
import type { SC178_JiZhanBossInfo, SC179_JiZhanBossDropRecord } from '#proto/monster';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { BattleBossModel } from './BattleBossModel';
import { BattleBossProxy } from './BattleBossProxy';
import { PersonalBossCopy } from './personal/PersonalBossCopy';
import { battleBossTabBase } from './tables';
import { PERSONAL_BOSS_FAIL, PERSONAL_BOSS_REWARD, BOSSBATTLETIP, BOSS_DIAMOND } from './terms';

/**
 * The keys are the names under which Global.model offers them.
 */
export const models = { battleBoss: BattleBossModel, battleBossProxy: BattleBossProxy };
export const tables = battleBossTabBase;

/**
 * Each window is imported when its loader is called, which keeps its code out of the initial load.
 */
export const windows = {
  [UIEnum.BATTLE_BOSS]: async () => (await import('./BattleBossModule')).BattleBossModule,
  [BOSSBATTLETIP]: async () => (await import('./follow/BossBattleTipModule')).BossBattleTipModule,
  [BOSS_DIAMOND]: async () => (await import('./diamond/DiamondResourceMediator')).DiamondResourceMediator,
  [PERSONAL_BOSS_REWARD]: async () =>
    (await import('./personal/PersonalRewardMediator')).PersonalRewardMediator,
  [PERSONAL_BOSS_FAIL]: async () => (await import('./personal/PersonalFailMediator')).PersonalFailMediator,
};

/**
 * Imported directly, unlike the windows and the tracker.
 */
export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS]: PersonalBossCopy };

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS,
    load: async () =>
      (await import('./personal/PersonalBossCopyTrackMediator')).PersonalBossCopyTrackMediator,
  },
];

export const equivalents: Contributions['equivalents'] = {
  /** Several trophies may go for one reward. */
  trophy(id) {
    // The first exchange that takes the item decides; if none does, the result is undefined.
    const exchanges = Object.values(Global.model.tabBase.tbBossDiamondData);
    const row = exchanges.find(({ counsumePars }) => counsumePars[0] === id);
    // The count is for a single trophy and may be a fraction: if 4 trophies give 2, one is worth
    // 0.5.
    return row && [{ id: row.awardPars[0], count: Number(row.awardPars[1]) / Number(row.counsumePars[1]) }];
  },
};

/**
 * Has to precede enter, whose request is answered through the listeners that are registered here.
 */
export const start = () => BattleBossProxy.instance.init();
/**
 * The answer replaces the whole state of the followed bosses and checks their tips.
 */
export const enter = () => BattleBossProxy.instance.sendBossFollowTipsInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * Each tuple lists the arguments that go with the event; an empty one means that it carries none.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    PERSONAL_BOSS_INFO: [];
    OptBossFollowList: [];
    BossTipRefresh: [];
    WORLDBOSS_INFO: [reply: SC178_JiZhanBossInfo];
    WORLDBOSS_TYPE_INDEX: [subType: number];
    BOSS_DROP_RECORD: [reply: SC179_JiZhanBossDropRecord];
    FIELD_BOSS_INFO: [type: number];
  }
}
