import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import { CopyModel } from './CopyModel';
import { CopyProxy } from './CopyProxy';
import { GoldGodCopy, MaterialCopy, PersonalBossCopy } from './kinds';

export const models = { copy: CopyModel, copyProxy: CopyProxy };

export const copyKinds: CopyKinds = {
  [GameEnum.MAP_COPY_TYPE_MATERIAL]: MaterialCopy,
  [GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS]: PersonalBossCopy,
  [GameEnum.MAP_COPY_TYPE_GOLD_GOD]: GoldGodCopy,
};

export const start = () => CopyProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
