import { CellType } from '../../map/MapConfigFile';
import { EnumMotion } from '../EnumMotion';

/** How one stands, runs and walks on ground of its own kind; what isn't named stays as it is. */
export const terrainMotions: Record<number, Record<string, string> | undefined> = {
  [CellType.DEEPWATER_CANGO]: {
    [EnumMotion.STAND]: EnumMotion.IDLE_WATER,
    [EnumMotion.IDLE_0]: EnumMotion.IDLE_WATER,
    [EnumMotion.RUN]: EnumMotion.RUN_WATER,
  },
  [CellType.SANDY_CANGO]: { [EnumMotion.RUN]: EnumMotion.RUN_SANDY },
  [CellType.STAIRS_CANGO]: {
    [EnumMotion.STAND]: EnumMotion.IDLE_IN_SANDSTORM,
    [EnumMotion.RUN]: EnumMotion.WALK_IN_SANDSTORM,
    [EnumMotion.WALK]: EnumMotion.WALK_IN_SANDSTORM,
  },
  [CellType.SNEAK_CANGO]: { [EnumMotion.STAND]: EnumMotion.IDLE_4, [EnumMotion.RUN]: EnumMotion.RUN_4 },
  [CellType.BI_ZOU_CANGO]: { [EnumMotion.STAND]: EnumMotion.IDLE_5, [EnumMotion.RUN]: EnumMotion.RUN_5 },
  [CellType.CUISI_CANGO]: { [EnumMotion.STAND]: EnumMotion.IDLE_9, [EnumMotion.RUN]: EnumMotion.RUN_9 },
  [CellType.RUSH_CANGO]: { [EnumMotion.RUN]: EnumMotion.RUN_6 },
  [CellType.CRASH_CANGO]: { [EnumMotion.RUN]: EnumMotion.RUN_7 },
  [CellType.SLIDE_CANGO]: { [EnumMotion.RUN]: EnumMotion.RUN_8 },
  [CellType.WALK_CANGO]: { [EnumMotion.RUN]: EnumMotion.WALK },
  [CellType.NORMAL_CANGO]: { [EnumMotion.WALK]: EnumMotion.RUN },
};
