import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { isKeptFromDungeons } from '../../world/scene/isKeptFromDungeons';
import { mapEnterTables } from './tables';

export const tables = mapEnterTables;

export const windows = {
  [UIEnum.MAP_ENTER_LGF]: async () => (await import('./MapEnterLgfMediator')).MapEnterLgfMediator,
};

/** Who is there already fights; the window that names it stays open for who can't go. */
export const linkedWindows: Contributions['linkedWindows'] = {
  [UIEnum.MAP_ENTER_LGF](params, [id]) {
    const { scene, tabBase } = Global.model;
    const isThere = tabBase.mapEnterLgfVos[Number(id)]?.mapId === scene.currentMapID;
    return isThere || !isKeptFromDungeons() ? params : false;
  },
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
