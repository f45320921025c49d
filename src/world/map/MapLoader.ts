import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Trace } from '../../core/Trace';
import { loader } from '../../kit/load/Loader';
import { LoginModel } from '../../net/login/LoginModel';
import { GamePath } from './GamePath';
import { readMapConfig } from './MapConfigFile';
import { MapEditorConfig } from './MapEditorConfig';
import type { TriggerFile } from './TriggerFile';

export interface LoadedMap {
  readonly config: MapEditorConfig;
  /** The picture of the whole map, once it is there to be shown; empty when it could not be had. */
  readonly miniMap: string;
  readonly trigger: TriggerFile | null;
}

/** Loads what a map consists of, but for the pictures of its ground. */
export class MapLoader {
  /** Nothing without a walk grid; the mini map and the trigger file may be missing. */
  static async loadMapConfig(
    resource: string,
    mapId: string,
    progress?: (fraction: number) => void,
  ): Promise<LoadedMap | undefined> {
    const miniMapUrl = GamePath.getSmallMapPath(resource);
    const grid = loader.load(GamePath.getMapConfigPath(resource), { type: 'bytes', cache: false, progress });
    const miniMap = loader.load(miniMapUrl, { type: 'image' });
    const trigger = loader.load(GamePath.getMapTriggerPath(mapId), { type: 'json', cache: false });

    const config = read(await grid, resource);
    if (!config) return undefined;
    tellNewRole(0.4);
    const hasMiniMap = !!(await miniMap);
    tellNewRole(0.5);
    const triggerFile = (await trigger) as TriggerFile | undefined;
    tellNewRole(0.6);
    return { config, miniMap: hasMiniMap ? miniMapUrl : '', trigger: triggerFile ?? null };
  }
}

function read(file: ArrayBuffer | undefined, resource: string): MapEditorConfig | undefined {
  if (!file) return undefined;
  try {
    return new MapEditorConfig(readMapConfig(new Uint8Array(file)));
  } catch (error) {
    Trace.error(`地图${resource}的配置文件已损坏`, error);
    return undefined;
  }
}

/** The way of a new character into its first map, on the loading screen. */
export function tellNewRole(fraction: number) {
  const { allLoaded, isNewRole } = LoginModel.instance;
  if (allLoaded && isNewRole) MessageManager.event(EventEnum.LOAD_PROGRESS, fraction);
}
