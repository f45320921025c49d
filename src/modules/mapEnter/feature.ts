import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { isKeptFromDungeons } from '../../world/scene/isKeptFromDungeons';
import { mapEnterTables } from './tables';

export const tables = mapEnterTables;

export const windows = {
  [UIEnum.MAP_ENTER_LGF]: async () => (await import('./MapEnterLgfMediator')).MapEnterLgfMediator,
};

/**
 * Who is there already fights; the window that names it stays open for who can't go. Behind the map's id may stand where he goes on
 * to there.
 */
export const linkedWindows: Contributions['linkedWindows'] = {
  [UIEnum.MAP_ENTER_LGF](_params, extras) {
    const { scene, tabBase } = Global.model;
    const isThere = tabBase.mapEnterLgfVos[Number(extras[0])]?.mapId === scene.currentMapID;
    if (!isThere && isKeptFromDungeons()) return false;
    UIManager.show(UIEnum.MAP_ENTER_LGF, extras);
    return true;
  },
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
