const baseResUrl = 'res/';

/** Where the files of maps lie. */
export const GamePath = {
  getMapConfigPath: (resource: string) => `${baseResUrl}scene/map/map_config/${resource}.config`,
  getSmallMapPath: (resource: string) => `${baseResUrl}scene/map/map_mini/${resource}.jpg`,
  getGroundPath: (resource: string, row: number, column: number) =>
    `${baseResUrl}scene/map/map_image/${resource}/${row}_${column}.jpg`,
  /** By the map's id, unlike the others. */
  getMapTriggerPath: (mapId: string) => `${baseResUrl}scene/trigger/${mapId}.json`,
  /** Below the 3D engine's own root. */
  getParticlePath: (name: string) => `content/particleresources/${name}.txt`,
};
