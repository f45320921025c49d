import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { FieldBossCopy } from './FieldBossCopy';
import { FieldBossModel } from './FieldBossModel';
import { FieldBossProxy } from './FieldBossProxy';
import { FIELD_BOSS_TRACK, FIELD_BOSS_END, FIELD_BOSS_HELP_SUCCESS } from './terms';

export const models = { fieldBoss: FieldBossModel, fieldBossProxy: FieldBossProxy };

export const windows = {
  [FIELD_BOSS_TRACK]: async () => (await import('./FieldBossTrackModule')).FieldBossTrackModule,
  [UIEnum.FIELD_BOSS_REVIVE]: async () => (await import('./FieldBossReviveModule')).FieldBossReviveModule,
  [FIELD_BOSS_END]: async () => (await import('./FieldBossEndMediator')).FieldBossEndMediator,
  [FIELD_BOSS_HELP_SUCCESS]: async () =>
    (await import('./FieldBossHelpSuccessMediator')).FieldBossHelpSuccessMediator,
};

export const entityFacts: Contributions['entityFacts'] = {
  ownsBoss: (playerId) => Global.model.fieldBoss.curOwnID === playerId,
};

export const copyKinds: CopyKinds = {
  [GameEnum.MAP_COPY_TYPE_FIELD_BOSS]: FieldBossCopy,
  [GameEnum.MAP_COPY_TYPE_RARE_BOSS1]: FieldBossCopy,
  [GameEnum.MAP_COPY_TYPE_RARE_BOSS2]: FieldBossCopy,
  [GameEnum.MAP_COPY_TYPE_RARE_BOSS3]: FieldBossCopy,
  [GameEnum.MAP_COPY_TYPE_RARE_BOSS4]: FieldBossCopy,
};

export const start = () => Global.model.fieldBossProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    FIELD_BOSS_ShowInfo: [];
  }
}
