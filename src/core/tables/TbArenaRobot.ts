import { Global } from '../Global';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** Opponents that the arena finds when there is no player. */
export class TbArenaRobot extends record(
  {
    id: i32,
    /** Spawns of the robots. */
    templateId: str,
    /** Arena levels, one of which is shown. */
    arenaId: str,
    /** One per robot. */
    sex: str,
  },
  {
    templateIds: (row) => row.templateId.split(';'),
    sexs: (row) => row.sex.split(';'),
    realTemplateIds: (row) => {
      const spawns = Global.model.scene.mosterresPawn;
      return row.templateId.split(';').map((id) => spawns?.[id]?.monstermodelid);
    },
    arenas: (row): string[] | undefined => (row.arenaId ? row.arenaId.split(';') : undefined),
  },
) {}
